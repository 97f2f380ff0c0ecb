using Engine;
using Engine.Interface;

/// <summary>Presses the button on the same object again and again while it is held.</summary>
public sealed class ButtonRepeat : Component, IPointerDown, IPointerUp
{
    /// <summary>Seconds until the first repetition, and between the others.</summary>
    public float m_repeatDelay = 1;
    public float m_repeatRetriggerInterval = 0.1f;

    private double _next;
    private bool _isHeld;

    public void PointerPressed(PointerEvent pointer)
    {
        _isHeld = true;
        _next = Utils.realtimeSinceStartup + m_repeatDelay;
    }

    public void PointerReleased(PointerEvent pointer) => _isHeld = false;

    protected override void OnDisabled() => _isHeld = false;

    protected override void OnFrame()
    {
        double now = Utils.realtimeSinceStartup;
        if (!_isHeld || now < _next)
            return;
        _next = now + m_repeatRetriggerInterval;
        Owner.Get<Button>()?.Submit();
    }
}
