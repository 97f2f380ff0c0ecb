/// <summary>The small panel that says what the game waits for.</summary>
public static partial class AdPop
{
    /// <param name="message">A text key.</param>
    public static void Show(string message)
    {
    }

    public static void Hide()
    {
    }
}
