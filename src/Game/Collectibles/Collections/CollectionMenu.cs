using Engine;
using Screens;

/// <summary>The collections: a tab for each, with what has been found and what is still out there.</summary>
public sealed partial class CollectionMenu : AbstractScreen
{
    private static readonly SceneInstance<CollectionMenu> s_instance = new();

    private List<CollectionProperties> _collections = [];
    private HvEventSystem.EventInstanceBase? _activeEvent;

    public static CollectionMenu? Instance => s_instance.Value;

    /// <summary>The name of the collection that is shown.</summary>
    public string SelectedTab { get; private set; } = "";

    public override void Open()
    {
        base.Open();
        GameSave.MarkEventsOpened("Collectibles");
        RefreshCollections();
    }

    /// <summary>Opens with this collection in front, so that only its finds count as looked at.</summary>
    public void OpenAt(string id)
    {
        SelectedTab = id;
        Open();
    }

    /// <summary>Shows a collection, if it has a tab.</summary>
    public void SetTab(string id)
    {
        int index = _collections.FindIndex(collection => collection.name == id);
        if (index < 0)
            return;
        _tabs.Open = index;
        SelectTab(index);
    }

    protected override void OnWake()
    {
        base.OnWake();
        s_instance.Set(this);
    }

    protected override void OnEnabled() => CollectiblesManager.OnCollectionsUpdated += HandleCollectionsUpdated;

    protected override void OnDisabled() => CollectiblesManager.OnCollectionsUpdated -= HandleCollectionsUpdated;

    protected override void OnFrame()
    {
        if (_activeEvent is not null)
            _eventTime.Text = TimeLeftText(_activeEvent);
    }

    /// <returns>The running event that a collection ends with, or null.</returns>
    private static HvEventSystem.EventInstanceBase? EventOf(CollectionProperties collection) => collection.isEventCollection
        ? CollectiblesManager.EventInstances.FirstOrDefault(running => running.CollectionId == collection.name)
        : HvEventSystem.GetActiveEventInstancesOf<HvEventSystem.FamilyTripInstance>()
            .FirstOrDefault(running => collection.IsTimeLimited && running.FamilyTripId == collection.familyTrip);

    private static string TimeLeftText(HvEventSystem.EventInstanceBase running) => Utils.Localize("eCollectionsTimeRemaining")
        .Replace("<Time>", Utils.GetTimeLeftText(running.GetTimeRemaining()), StringComparison.Ordinal);

    private static TabData TabOf(CollectionProperties collection)
    {
        int owned = CollectiblesManager.GetNumAcquiredInCollection(collection.name), total = collection.allCollectibles.Count;
        return new TabData(
            collection.title,
            collection.icon,
            News: CollectiblesManager.CountUnviewed(collection),
            Share: Math.Min(1, (float)owned / total),
            Note: Kit.CountText(owned, total));
    }

    private void HandleCollectionsUpdated(IEnumerable<CollectionProperties> collectionProps) => RefreshCollections();

    private void RefreshCollections()
    {
        // What ends soonest comes first.
        _collections = [.. CollectiblesManager.CombinedCollections.OrderBy(one => EventOf(one)?.EndDate ?? DateTime.MaxValue)];
        ShowTabs();
        if (_collections.Count > 0)
            SetTab(_collections.Exists(collection => collection.name == SelectedTab) ? SelectedTab : _collections[0].name);
    }

    private void SelectTab(int index)
    {
        CollectionProperties collection = _collections[index];
        SelectedTab = collection.name;
        _activeEvent = EventOf(collection);
        _timer.Owner.SetActive(_activeEvent is not null);
        OnFrame();
        ShowCollection(collection, CollectiblesManager.GetSavedCollection(collection.name));
        CollectiblesManager.MarkViewed(collection);
    }
}
