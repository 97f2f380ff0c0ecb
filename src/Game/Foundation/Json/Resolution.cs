namespace Tessel.JsonConverters;

/// <summary>Screen size in pixels, and refresh rate in Hz.</summary>
public readonly record struct Resolution(int Width, int Height, int RefreshRate);
