using Engine;

/// <summary>A queued or visible alert.</summary>
public sealed record AlertQueue(
    string id, string title, string message, string[] buttons, int width, Colour[] buttonsColor, Action<string, int>? onClose, bool showBG)
{
    /// <summary>The alert's image; null for text only.</summary>
    public AlertPicture? Picture { get; init; }

    /// <summary>Whether it only tells something, so that Enter closes it, too. A question waits for an answer.</summary>
    public bool IsNotice => buttons.Length == 1 && buttonsColor.Length == 0;

    /// <summary>The button that Escape presses: the one that changes nothing. Null if there is none.</summary>
    public int? WayOut
    {
        get => IsNotice ? 0 : field ?? (buttons is [_, var last] && last == AlertPop.CancelString ? 1 : null);
        init;
    }
}
