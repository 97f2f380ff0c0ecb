namespace Engine.Window;

/// <summary>Opens the window as large as the player left it.</summary>
internal static class WindowSize
{
    private const string Width = "windowWidth", Height = "windowHeight";

    // Of the largest monitors. The system ends the program if it asks for a window that is far larger.
    private const int MostWidth = 7680, MostHeight = 4320;

    public static GameOptions Recall(GameOptions options) => options with
    {
        Width = Math.Clamp(Preferences.GetInt(Width, options.Width), options.SmallestWidth, MostWidth),
        Height = Math.Clamp(Preferences.GetInt(Height, options.Height), options.SmallestHeight, MostHeight),
    };

    public static void Remember()
    {
        Preferences.Set(Width, (int)MathF.Round(Screen.Width / GameWindow.MonitorScale));
        Preferences.Set(Height, (int)MathF.Round(Screen.Height / GameWindow.MonitorScale));
        Preferences.Save();
    }
}
