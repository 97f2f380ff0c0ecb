using Engine;

/// <summary>The number of collectibles found but not yet viewed, in the collections that can be looked at now.</summary>
public sealed class CollectionsMeterCount : Component
{
    public Badge m_holder { get; set; } = null!;

    protected override void OnWake() => EventManager.Game.CollectiblesUpdated += Write;

    protected override void OnEnabled() => Write();

    protected override void OnRemoved() => EventManager.Game.CollectiblesUpdated -= Write;

    private void Write() => m_holder.Count = CollectiblesManager.CombinedCollections.Sum(CollectiblesManager.CountUnviewed);
}
