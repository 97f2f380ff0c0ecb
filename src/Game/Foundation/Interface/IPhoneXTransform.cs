using Engine;
using Engine.Interface;

/// <summary>Marks a widget that would have to avoid a screen's notch. Windows have none, so it is never moved.</summary>
public sealed class IPhoneXTransform : Component
{
    /// <summary>How far it would have to give way.</summary>
    public float m_xOffset, m_yOffset, m_widthOffset, m_heightOffset, m_minWidthOffset, m_minHeightOffset;

    /// <summary>Which of the offsets would apply.</summary>
    public bool mod_position, mod_size, mod_min;

    public RectTransform? rect => Transform as RectTransform;

    public LayoutElement? layout { get; private set; }

    public static bool CheckForDevice() => true;

    public void CheckForLayout() => layout = Owner.GetOrAdd<LayoutElement>();

    public void DoCheck() => CheckForMod();

    public void CheckForMod()
    {
        // The whole window is safe, so no offset is applied.
    }

    protected override void OnEnabled() => layout = Owner.Get<LayoutElement>();
}
