using Engine;
using Engine.Interface;

/// <summary>Catches the eye when it appears: blinks for a while, or until the pointer has found it.</summary>
public sealed class Blinking : Component, IPointerEnter
{
    private const double Seconds = 14, HalfSeconds = 0.7;

    /// <summary>Never fully transparent, so that it isn't missed.</summary>
    private const float Pale = 0.35f;

    private CanvasGroup _look = null!;
    private double _end;

    public void PointerEntered(PointerEvent pointer) => _end = 0;

    protected override void OnWake() => _look = Owner.GetOrAdd<CanvasGroup>();

    protected override void OnEnabled() => _end = Clock.SinceStart + Seconds;

    protected override void OnFrame()
    {
        double left = _end - Clock.SinceStart;
        _look.Alpha = left > 0 && (int)(left / HalfSeconds) % 2 == 0 ? Pale : 1;
    }
}
