using Engine;

/// <summary>One to three dots after a status line, so that the player sees the game at work.</summary>
public struct WaitingDots
{
    private float _phase;

    /// <summary>The dots for this frame; the count cycles once a second.</summary>
    public string Next()
    {
        _phase = (_phase + 3 * Clock.UnscaledDelta) % 3;
        return _phase switch { > 2 => "...", > 1 => "..", > 0 => ".", _ => "" };
    }
}
