using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Where something was after the last two steps of the game. There are more pictures than steps, and those in between
/// show it on its way.
/// </summary>
internal struct InterpolatedPosition
{
    // What moves further in one step than anybody runs was put there.
    private const float Jump = 64;

    private Matrix3x2 _from, _to;
    private bool _isKnown, _isMoving;

    /// <summary>Forgets the past, so that the next step begins where the thing then is.</summary>
    public void Forget() => _isKnown = false;

    public void Step(in Matrix3x2 now)
    {
        if (!_isKnown)
            _to = now;
        _isKnown = true;
        _from = _to;
        _to = now;
        _isMoving = _from != _to && Vector2.DistanceSquared(_from.Translation, _to.Translation) < Jump * Jump && _from.M11 * _to.M11 >= 0;
    }

    /// <param name="now">The present place: what is drawn before its first step, and what stands still.</param>
    /// <param name="blend">How far the time has come from the last step to the next one, 0 to 1.</param>
    public readonly Matrix3x2 At(in Matrix3x2 now, float blend) =>
        _isKnown && _isMoving && now == _to ? Matrix3x2.Lerp(_from, _to, blend) : now;

    public static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
}
