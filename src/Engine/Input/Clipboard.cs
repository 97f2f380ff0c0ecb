namespace Engine;

/// <summary>The system's clipboard, or an in-memory one when there is no window.</summary>
public static class Clipboard
{
    private static string s_own = "";

    public static Func<string> Read { get; set; } = static () => s_own;

    public static Action<string> Write { get; set; } = static text => s_own = text;
}
