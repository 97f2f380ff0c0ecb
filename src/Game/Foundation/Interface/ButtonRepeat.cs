using Engine;
using Engine.Interface;

/// <summary>Presses the button on the same object again and again while it is held.</summary>
public sealed class ButtonRepeat : Component, IPointerDown, IPointerUp
{
    /// <summary>Seconds until the first repetition, and between the others.</summary>
    public float m_repeatDelay = 1;
    public float m_repeatRetriggerInterval = 0.1f;

    private Button? m_button;
    private PointerEvent? m_pointerData;
    private double m_lastTrigger;

    public void PointerPressed(PointerEvent pointer)
    {
        m_pointerData = pointer;
        m_lastTrigger = Utils.realtimeSinceStartup;
    }

    public void PointerReleased(PointerEvent pointer) => Release();

    protected override void OnWake() => m_button = Owner.Get<Button>();

    protected override void OnDisabled() => Release();

    protected override void OnFrame()
    {
        double now = Utils.realtimeSinceStartup;
        if (m_pointerData is null || now - m_lastTrigger < m_repeatDelay)
            return;
        m_lastTrigger = now - (m_repeatDelay - m_repeatRetriggerInterval);
        m_button?.Submit();
    }

    private void Release()
    {
        m_pointerData = null;
        m_lastTrigger = 0;
    }
}
