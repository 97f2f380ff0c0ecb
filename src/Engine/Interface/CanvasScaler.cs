using System.Numerics;

namespace Engine.Interface;

/// <summary>How canvas units map to screen pixels.</summary>
public enum ScaleMode { ConstantPixelSize, ScaleWithScreenSize, ConstantPhysicalSize }

/// <summary>How to scale when the screen's aspect ratio differs from the reference.</summary>
public enum ScreenMatch { WidthOrHeight, Expand, Shrink }

/// <summary>Chooses the scale of its canvas for the screen's size.</summary>
public sealed class CanvasScaler : Component
{
    public ScaleMode Mode { get; set; } = ScaleMode.ScaleWithScreenSize;

    /// <summary>Pixels per unit with <see cref="ScaleMode.ConstantPixelSize"/>.</summary>
    public float ScaleFactor { get; set; } = 1;

    public Vector2 ReferenceResolution { get; set; } = new(1280, 720);

    public ScreenMatch ScreenMatch { get; set; } = ScreenMatch.Expand;

    /// <summary>0 matches the width, 1 by the height, with <see cref="ScreenMatch.WidthOrHeight"/>.</summary>
    public float Match { get; set; }

    public float ReferencePixelsPerUnit { get; set; } = 100;

    /// <summary>Texts would be too small to read below this scale.</summary>
    public float SmallestScale { get; set; }

    /// <summary>The units that the contents need at least. A screen without room for them goes below <see cref="SmallestScale"/>.</summary>
    public Vector2 LeastRoom { get; set; } = Vector2.One;

    /// <summary>Pixels per unit at this screen size.</summary>
    public float ScaleFor(Vector2 screen)
    {
        Vector2 ratio = screen / ReferenceResolution;
        float scale = Mode switch
        {
            ScaleMode.ConstantPixelSize => ScaleFactor,
            ScaleMode.ConstantPhysicalSize => (Screen.Dpi > 0 ? Screen.Dpi : 96) / 96,
            _ => ScreenMatch switch
            {
                ScreenMatch.Expand => MathF.Min(ratio.X, ratio.Y),
                ScreenMatch.Shrink => MathF.Max(ratio.X, ratio.Y),
                _ => float.Lerp(ratio.X, ratio.Y, Match),
            },
        };
        Vector2 room = screen / LeastRoom;
        float smallest = MathF.Min(SmallestScale, MathF.Min(room.X, room.Y));
        return MathF.Max(MathF.Max(scale, smallest), 0.01f);
    }
}
