using System.Numerics;

namespace Engine;

/// <summary>The window's inner size in pixels. Without a window it is what a test sets.</summary>
public static class Screen
{
    private static Vector2 s_size = new(1280, 720);

    /// <summary>Raised in the frame after the size changed.</summary>
    public static event Action? Resized;

    public static Vector2 Size
    {
        get => s_size;
        set
        {
            if (s_size == value || value.X < 1 || value.Y < 1)
                return;
            s_size = value;
            Resized?.Invoke();
        }
    }

    public static float Width => s_size.X;

    public static float Height => s_size.Y;

    /// <summary>False while the player works in another window.</summary>
    public static bool HasFocus { get; set; } = true;

    /// <summary>Dots per inch; 0 if unknown.</summary>
    public static float Dpi { get; set; }
}
