namespace Engine.Window;

public sealed record GameOptions
{
    public string Title { get; init; } = "";

    /// <summary>What the desktop shows for the window, as a PNG file's contents; empty for its general picture.</summary>
    public byte[] Icon { get; init; } = [];

    /// <summary>Inner size of the first window, before the monitor's own scale is applied.</summary>
    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>The minimum window size, if the monitor has room for it.</summary>
    public int SmallestWidth { get; init; } = 1024;

    public int SmallestHeight { get; init; } = 600;

    /// <summary>The target frames per second.</summary>
    public int FrameRate { get; init; } = 60;
}
