using System.Numerics;

namespace Engine;

public enum InputKind { PointerMoved, ButtonDown, ButtonUp, ButtonLost, Wheel, KeyDown, KeyUp, Typed }

/// <summary>A raw input event. Positions are pixels from the window's lower left corner.</summary>
public readonly record struct InputEvent(
    InputKind Kind,
    Vector2 Position = default,
    int Code = 0,
    float Amount = 0)
{
    /// <summary>How fast the pointer moved, in pixels per second. Only a release tells.</summary>
    public Vector2 Speed { get; init; }

    public static InputEvent Moved(Vector2 position) => new(InputKind.PointerMoved, position);

    /// <param name="button">0 is the main button, 1 the second one, 2 the middle one.</param>
    public static InputEvent Press(Vector2 position, int button = 0) => new(InputKind.ButtonDown, position, button);

    public static InputEvent Release(Vector2 position, int button = 0) => new(InputKind.ButtonUp, position, button);

    /// <summary>The player hasn't released the button, but nobody will hear it when they do.</summary>
    public static InputEvent Lose(Vector2 position, int button = 0) => new(InputKind.ButtonLost, position, button);

    /// <param name="notches">Above 0 away from the player.</param>
    public static InputEvent Wheel(float notches) => new(InputKind.Wheel, Amount: notches);

    public static InputEvent Down(Key key) => new(InputKind.KeyDown, Code: (int)key);

    public static InputEvent Up(Key key) => new(InputKind.KeyUp, Code: (int)key);

    public static InputEvent Typed(int character) => new(InputKind.Typed, Code: character);
}
