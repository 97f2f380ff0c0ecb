/// <summary>Shows a developer what a command of the console has found out.</summary>
internal static class CheatReport
{
    public static void Show(string id, string title, string text, int width = 600) => AlertPop.ShowAlert(id, title, text, width: width);
}
