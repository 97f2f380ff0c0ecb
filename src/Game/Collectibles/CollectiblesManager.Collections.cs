// Which collections are in play, and what the player owns of them.
public sealed partial class CollectiblesManager
{
    private CollectionProperties[] _allCollections = [], collections = [], _eventCollections = [], _tripCollections = [];
    private HvEventSystem.TimeLimitedCollectionEventInstance[] _eventInstances = [];
    private TripEventDefinition? tripDef;

    /// <summary>Raised with the combined collections whenever they were rebuilt.</summary>
    public static event Action<IEnumerable<CollectionProperties>>? OnCollectionsUpdated;

    /// <summary>The regular collections, then those of running events, then those of the latest trip.</summary>
    public static IEnumerable<CollectionProperties> CombinedCollections => NonTripCollections.Concat(Instance?._tripCollections ?? []);

    public static IEnumerable<CollectionProperties> NonTripCollections =>
        Instance is { } manager ? manager.collections.Concat(manager._eventCollections) : [];

    public static IReadOnlyList<HvEventSystem.TimeLimitedCollectionEventInstance> EventInstances => Instance?._eventInstances ?? [];

    public static void RefreshEventCollections()
    {
        if (Instance is not { } manager)
            return;

        manager._eventInstances = [.. HvEventSystem.GetActiveEventInstancesOf<HvEventSystem.TimeLimitedCollectionEventInstance>()];
        manager._eventCollections = [.. manager._eventInstances
            .Select(running => Array.Find(manager._allCollections, collection => collection.name == running.CollectionId))
            .OfType<CollectionProperties>()
            .Distinct()];
        manager.tripDef = FamilyTripController.CurrentEventDefinition;
        manager._tripCollections = Array.FindAll(manager._allCollections, manager.BelongsToTrip);
        OnCollectionsUpdated?.Invoke(CombinedCollections);
    }

    public static CollectionProperties? GetCollection(string name) => CombinedCollections.FirstOrDefault(one => one.name == name);

    public static CollectionProperties? GetTripCollection() => Instance?._tripCollections.FirstOrDefault();

    public static bool CollectionExists(string collectionName) => GetCollection(collectionName) is not null;

    public static bool CollectibleExists(string name) => CollectionHolding(name) is not null;

    /// <returns>The name of the collection that has this name or holds such an item; empty if there is none.</returns>
    public static string GetCollectionLockLocation(string name) => (GetCollection(name) ?? CollectionHolding(name))?.name ?? "";

    /// <summary>The names of a collection's items.</summary>
    public static List<string> GetCollectionCollectibles(string id) => ItemsOf(id).ConvertAll(item => item.name);

    public static Collectible? GetCollectible(string collectionName, int collectionNum) =>
        ItemsOf(collectionName).ElementAtOrDefault(collectionNum);

    public static Collectible? GetCollectible(string collectionName, string collectible) =>
        ItemsOf(collectionName).Find(item => item.name == collectible);

    /// <returns>The item's position in the collection, or -1.</returns>
    public static int GetCollectibleNum(string collectionName, string collectible) =>
        ItemsOf(collectionName).FindIndex(item => item.name == collectible);

    public static string GetRarity(string collectionName, int num) => GetCollectible(collectionName, num)?.rarity ?? "";

    public static string GetRarity(string collectionName, string collectibleName) =>
        GetCollectible(collectionName, collectibleName)?.rarity ?? "";

    public static int GetSellPrice(string collectionName, int num) => GetCollectible(collectionName, num)?.sellPrice ?? 0;

    /// <param name="addingToMap">Whether a copy must also lie on the map.</param>
    public static bool IsCollectibleUnlocked(string collectionName, int num, bool addingToMap = false) =>
        GetCollectible(collectionName, num) is { } item
        && OwnedOf(collectionName).Contains(item.name)
        && (!addingToMap || IsOnMap(collectionName, num));

    /// <inheritdoc cref="IsCollectibleUnlocked(string, int, bool)"/>
    public static bool IsCollectibleUnlocked(string collectibleName, bool addingToMap = false) =>
        CollectionHolding(collectibleName) is { } collection
        && IsCollectibleUnlocked(collection.name, GetCollectibleNum(collection.name, collectibleName), addingToMap);

    public static bool IsOnMap(string collectionName, int num) =>
        Pickups.Any(pickup => pickup.CollectionName == collectionName && pickup.CollectionNum == num);

    public static bool IsOnMap(string collectionName, string name) => IsOnMap(collectionName, GetCollectibleNum(collectionName, name));

    /// <returns>For each item of the collection, whether it is owned.</returns>
    public static bool[] GetSavedCollection(string name)
    {
        Instance?.OnStartup();
        return [.. ItemsOf(name).Select(item => OwnedOf(name).Contains(item.name))];
    }

    public static bool HasOneOfCollectionType(string collection) => OwnedOf(collection).Count > 0;

    public static int GetNumAcquiredInCollection(string collectionId) => OwnedOf(collectionId).Count;

    public static int GetTotalNumInCollection(string collectionId) => ItemsOf(collectionId).Count;

    public static bool IsCollectionComplete(string name) =>
        GameSave.GetCollectionSave().GetValueOrDefault(name)?.Count >= GetTotalNumInCollection(name);

    public static int GetTotalCollectiblesCount() => CombinedCollections.Sum(collection => collection.allCollectibles.Count);

    /// <summary>Includes the finds of past events and trips.</summary>
    public static int GetTotalCollectiblesFoundCount() => GameSave.GetCollectionSave().Keys.Sum(GetNumAcquiredInCollection);

    /// <summary>How many items of the collection the player has found but not looked at.</summary>
    public static int CountUnviewed(CollectionProperties collection) =>
        collection.allCollectibles.Count(static item => GameSave.IsUnviewedCollectible(item.name));

    public static void MarkViewed(CollectionProperties collection)
    {
        if (CountUnviewed(collection) == 0)
            return;
        collection.allCollectibles.ForEach(static item => GameSave.RemoveUnviewedCollectible(item.name));
        EventManager.Game.OnCollectiblesUpdated();
    }

    /// <summary>How many items of a rarity the player owns.</summary>
    public static int AmountOfCollectiblesByRarity(string rare) =>
        GameSave.GetCollectionSave().Keys.Sum(name => AmountOfCollectiblesByRarityAndCollectionFound(name, rare));

    public static int AmountOfCollectiblesByRarityAndCollection(string name, string rare) =>
        ItemsOf(name).Count(item => item.rarity == rare);

    public static int AmountOfCollectiblesByRarityAndCollectionFound(string name, string rare) =>
        OwnedOf(name).Count(owned => GetCollectible(name, owned)?.rarity == rare);

    /// <summary>The item's rank among those of its rarity, from 1.</summary>
    public static int RarityIndex(string name, string rare, int index) => 1 + ItemsOf(name).Take(index).Count(item => item.rarity == rare);

    private static List<Collectible> ItemsOf(string collectionName) => GetCollection(collectionName)?.allCollectibles ?? [];

    private static List<string> OwnedOf(string collectionName) => GameSave.GetCollectionSave().GetValueOrDefault(collectionName) ?? [];

    private static CollectionProperties? CollectionHolding(string item) =>
        CombinedCollections.FirstOrDefault(collection => collection.allCollectibles.Exists(one => one.name == item));

    private bool BelongsToTrip(CollectionProperties collection) =>
        tripDef?.tripCollectionIDs.Contains(collection.name, StringComparison.Ordinal) == true;

    private void ReadCollections()
    {
        _allCollections = Array.FindAll(
            GameSave.TitleFlagCollectionProperties("CollectionsTitleData"), one => one is { name.Length: > 0, allCollectibles.Count: > 0 });
        collections = Array.FindAll(_allCollections, one => !one.IsTimeLimited && one.minVersion <= DataStorage.VersionBundle);
        RefreshEventCollections();
    }
}
