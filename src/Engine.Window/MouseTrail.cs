using System.Numerics;

namespace Engine.Window;

/// <summary>Measures how fast the mouse moves.</summary>
internal sealed class MouseTrail
{
    /// <summary>Milliseconds. A hand that has rested for so long throws nothing.</summary>
    private const uint Span = 50;

    private readonly List<(uint Time, Vector2 Place)> _steps = [];

    /// <summary>Pixels per second.</summary>
    public Vector2 Speed => (_steps[^1].Place - _steps[0].Place) * 1000 / Math.Max(_steps[^1].Time - _steps[0].Time, Span);

    /// <param name="time">In milliseconds. It wraps around.</param>
    public void Add(uint time, Vector2 place)
    {
        // The first one that stays is the last one before the span.
        while (_steps.Count > 1 && time - _steps[1].Time >= Span)
            _steps.RemoveAt(0);
        _steps.Add((time, place));
    }
}
