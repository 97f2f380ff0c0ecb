using Engine;
using Engine.Interface;

/// <summary>Marks a widget that would have to avoid a screen's notch. Windows have none, so it is never moved.</summary>
public sealed class IPhoneXTransform : Component
{
    public LayoutElement? layout { get; private set; }

    public static bool CheckForDevice() => true;

    public void CheckForLayout() => layout = Owner.GetOrAdd<LayoutElement>();

    protected override void OnEnabled() => layout = Owner.Get<LayoutElement>();
}
