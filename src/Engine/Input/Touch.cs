using System.Numerics;

namespace Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended }

/// <summary>A finger on the screen. The mouse with its main button down is finger 0.</summary>
/// <param name="Speed">How fast it moved when it ended, in pixels per second.</param>
/// <param name="IsCancelled">It has ended without the player's doing, so it is no click. What it holds is put down.</param>
public readonly record struct Touch(
    int Id,
    TouchPhase Phase,
    Vector2 Position,
    Vector2 Delta,
    Vector2 Speed = default,
    bool IsCancelled = false);
