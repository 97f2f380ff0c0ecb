using Engine;
using Engine.Interface;

/// <summary>A toggle made of two buttons; only the one that changes the state is shown.</summary>
public sealed class DualButtonToggle : Component
{
    public Button OnButton = null!;
    public Button OffButton = null!;

    private bool m_toggle;

    public event Action<bool>? ButtonToggled;

    public bool Toggle => m_toggle;

    public void HandleButton(bool isOn)
    {
        if (isOn == m_toggle)
            return;
        m_toggle = isOn;
        UpdateState();
        ButtonToggled?.Invoke(isOn);
    }

    public void UpdateState()
    {
        OnButton.Owner.SetActive(!m_toggle);
        OffButton.Owner.SetActive(m_toggle);
    }

    protected override void OnWake() => UpdateState();
}
