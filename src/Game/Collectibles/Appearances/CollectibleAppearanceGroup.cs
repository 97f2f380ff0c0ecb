using System.Numerics;
using Engine;

/// <summary>Now and then shows one of its items for a while, somewhere in one of its areas.</summary>
public sealed class CollectibleAppearanceGroup(string id, List<Rect> spawnPoints)
{
    private CollectibleAppearanceGroupDefinition? m_definition;
    private List<CollectibleItemDefinition> m_collectibles = [];
    private CollectibleItemDefinition? m_activeCollectible;
    private double m_lastUpdateTime;
    private DateTime m_lastAppearanceCheckTime, m_lastActivationTime;

    private IEnumerable<CollectibleItemDefinition> AllItems => DataStorage.CollectibleItems.Where(item => item.appearanceGroup == id);

    public static CollectibleAppearanceGroupDefinition? GetDefinition(string id) =>
        DataStorage.CollectibleAppearanceGroups.Find(group => group.id == id);

    public void Init()
    {
        m_definition = GetDefinition(id);
        if (m_definition is null)
        {
            Log.Warning($"No definition found for appearance group: {id}");
            return;
        }

        RefreshCollectiblesList();
        EventManager.Game.CollectiblesUpdated += HandleCollectiblesUpdated;
    }

    public void Destroy() => EventManager.Game.CollectiblesUpdated -= HandleCollectiblesUpdated;

    public void Update()
    {
        if (m_definition is null || GameSave.IsSimulating || Clock.SinceStart - m_lastUpdateTime < 1 || m_collectibles.Count == 0)
            return;

        m_lastUpdateTime = Clock.SinceStart;
        DateTime now = GameSystem.GetGameDateTime();
        if (m_activeCollectible is { } shown)
        {
            if ((now - m_lastActivationTime).TotalSeconds >= m_definition.appearanceDuration)
                Deactivate(shown);
        }
        else if ((now - m_lastAppearanceCheckTime).TotalSeconds >= m_definition.appearanceInterval)
        {
            m_lastAppearanceCheckTime = now;
            if (RandomController.Chance(m_definition.appearanceChance))
                Activate(now);
        }
    }

    /// <summary>Coming back from a pause begins a new session.</summary>
    public void HandlePaused(bool isPaused)
    {
        if (isPaused)
            return;
        foreach (CollectibleItemDefinition item in AllItems)
            item.numAppearancesThisSession = 0;
        RefreshCollectiblesList();
    }

    private static bool IsUsedUp(CollectibleItemDefinition item) =>
        item.appearancesPerSession > 0 && item.numAppearancesThisSession >= item.appearancesPerSession;

    private void HandleCollectiblesUpdated() => RefreshCollectiblesList();

    private void RefreshCollectiblesList() => m_collectibles = [.. AllItems.Where(item =>
        !IsUsedUp(item) && GameSave.VillageAge.TotalDays >= item.appearanceMinDay && GameSave.GetItemCount(item.id) == 0)];

    private void Activate(DateTime now)
    {
        m_activeCollectible = m_collectibles.GetRandom()!;
        m_lastActivationTime = now;
        Rect area = spawnPoints.GetRandom();
        Vector2 place = RandomController.GetVec2(area.MaxX, area.MaxY, area.X, area.Y);
        CollectiblesManager.ActivateCollectible(m_activeCollectible, place);
    }

    private void Deactivate(CollectibleItemDefinition item)
    {
        CollectiblesManager.DeactivateCollectible(item);
        item.numAppearancesThisSession++;
        m_collectibles.RemoveAll(IsUsedUp);
        m_activeCollectible = null;
    }
}
