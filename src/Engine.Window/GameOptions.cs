namespace Engine.Window;

public sealed record GameOptions
{
    public string Title { get; init; } = "";

    /// <summary>Inner size of the first window, before the monitor's own scale is applied.</summary>
    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>The player can't make the window smaller.</summary>
    public int SmallestWidth { get; init; } = 1024;

    public int SmallestHeight { get; init; } = 600;

    /// <summary>Runs without window and sound.</summary>
    public bool IsHeadless { get; init; }

    /// <summary>Pictures a second, if the machine can.</summary>
    public int FrameRate { get; init; } = 60;
}
