namespace Engine.Window;

/// <summary>Opens the window as large as the player left it.</summary>
internal static class WindowSize
{
    private const string Width = "windowWidth", Height = "windowHeight";

    public static GameOptions Recall(GameOptions options) => options with
    {
        Width = Math.Max(Preferences.GetInt(Width, options.Width), options.SmallestWidth),
        Height = Math.Max(Preferences.GetInt(Height, options.Height), options.SmallestHeight),
    };

    public static void Remember()
    {
        Preferences.Set(Width, (int)MathF.Round(Screen.Width / GameWindow.MonitorScale));
        Preferences.Set(Height, (int)MathF.Round(Screen.Height / GameWindow.MonitorScale));
        Preferences.Save();
    }
}
