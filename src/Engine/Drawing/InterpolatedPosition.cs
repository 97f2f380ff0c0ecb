using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// An object's transform at the last two ticks. Frames are drawn more often than ticks run, and interpolate between the two.
/// </summary>
internal struct InterpolatedPosition
{
    private Matrix3x2 _from, _to;
    private bool _isKnown, _isMoving;

    /// <summary>Discards the history, so that the next tick starts from the object's position at that time.</summary>
    public void Forget() => _isKnown = false;

    /// <param name="jump">A move longer than this in one tick is a teleport and is not interpolated.</param>
    public void Step(in Matrix3x2 now, float jump)
    {
        if (!_isKnown)
            _to = now;
        _isKnown = true;
        _from = _to;
        _to = now;
        _isMoving = _from != _to && Vector2.DistanceSquared(_from.Translation, _to.Translation) < jump * jump && _from.M11 * _to.M11 >= 0;
    }

    /// <param name="now">The current transform, used before the first tick and for stationary objects.</param>
    /// <param name="blend">The fraction of the tick interval that has elapsed, 0 to 1.</param>
    public readonly Matrix3x2 At(in Matrix3x2 now, float blend) =>
        _isKnown && _isMoving && now == _to ? Matrix3x2.Lerp(_from, _to, blend) : now;

    public static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
}
