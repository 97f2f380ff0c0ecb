using Engine;

/// <summary>Holds a scene's appearance groups. No scene has any yet, so nothing starts or updates them.</summary>
public sealed class CollectibleAppearanceGroupManager : Component
{
    public CollectibleAppearanceGroup[] m_appearanceGroups = [];

    public void Init() => Array.ForEach(m_appearanceGroups, group => group.Init());

    protected override void OnRemoved() => Array.ForEach(m_appearanceGroups, group => group.Destroy());
}
