using Engine;

/// <summary>A message that waits or shows.</summary>
public sealed record AlertQueue(
    string id, string title, string message, string[] buttons, int width, Colour[] buttonsColor, Action<string, int>? onClose, bool showBG)
{
    /// <summary>What the message is about; none for words alone.</summary>
    public AlertPicture? Picture { get; init; }
}
