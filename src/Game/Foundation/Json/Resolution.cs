namespace Tessel.JsonConverters;

/// <summary>Size of a screen in pixels, and pictures a second.</summary>
public readonly record struct Resolution(int Width, int Height, int RefreshRate);
