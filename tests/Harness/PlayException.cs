namespace Harness;

/// <summary>The game didn't get where a test or a measure wanted it. The message lists what was on screen.</summary>
public sealed class PlayException(string message) : Exception(message)
{
    /// <summary>Whether the game itself is at fault: an error in its log, a broken text, or a window that can't be left.</summary>
    public bool IsFault { get; init; }

    /// <summary>The text on screen that is broken, or null.</summary>
    public string? Text { get; init; }
}
