/*
 * Keeps the found collectibles, and the trash and finds lying about in each of the two houses.
 * LoadCollectibles reads each record once from the loaded data, registers it for comparison and
 * then has the manager create the objects. Found items are shared by both houses, while trash and
 * finds are stored per house, and the accessors pick the record by the house the family is in. A
 * record that is still null has not been loaded, and the save methods skip it.
 */
using Engine;

public sealed partial class GameSave
{
    private Dictionary<string, List<string>> newCollectionSave = [];
    private bool collectionsLoaded;
    private bool h2_collectionsLoaded;

    public Dictionary<int, CondensedTrash>? allTrash { get; set; }

    public Dictionary<int, CondensedTrash>? h2_allTrash { get; set; }

    public List<CondensedCollectibleOnMap>? onMapCollectibles { get; set; }

    public List<CondensedCollectibleOnMap>? h2_onMapCollectibles { get; set; }

    /// <summary>Loads the current house's collectible data, then has the collectibles created.</summary>
    public static void LoadCollectibles()
    {
        if (Instance is not { } save)
            return;

        if (GameController.IsSecondHouse() && !save.h2_collectionsLoaded)
        {
            save.h2_collectionsLoaded = true;
            // An absent record becomes an empty dictionary, so null keeps its meaning of not
            // loaded yet.
            save.h2_allTrash = save.ReadLoaded<Dictionary<int, CondensedTrash>>("h2trashOnMap") ?? [];
            save.h2_onMapCollectibles = save.ReadLoaded<List<CondensedCollectibleOnMap>>("h2collectiblesOnMap") ?? [];
        }

        // Runs whichever house is entered first, because the found items belong to both.
        if (!save.collectionsLoaded)
        {
            // Must be set before ReadCollections, which may call SaveCollections. That method does
            // nothing while the flag is false, so converted or newly created collections would not
            // be sent.
            save.collectionsLoaded = true;
            save.ReadCollections();
            save.allTrash = save.ReadLoaded<Dictionary<int, CondensedTrash>>("trashOnMap") ?? [];
            save.onMapCollectibles = save.ReadLoaded<List<CondensedCollectibleOnMap>>("collectiblesOnMap") ?? [];
        }

        // Comes after the reads because they put new objects into the fields, and the comparison
        // needs those objects rather than the earlier ones.
        save.MeetRecords();
        CollectiblesManager.LoadCollectibles();
    }

    /// <summary>The found items, by collection.</summary>
    public static Dictionary<string, List<string>> GetCollectionSave() => Instance?.newCollectionSave ?? [];

    /// <summary>Does nothing before the collections were read: it would erase them.</summary>
    public static void SaveCollections()
    {
        if (Instance is { collectionsLoaded: true } save)
            SendRecordNow("collections", save.newCollectionSave);
    }

    /// <summary>
    /// The id counts as found whichever collection lists it. Without a save the search runs over an
    /// empty dictionary and gives false.
    /// </summary>
    public static bool FoundCollectible(string id) => GetCollectionSave().Values.Any(found => found.Contains(id));

    /// <summary>Clears all found items but keeps the collections.</summary>
    public static void ResetCollection()
    {
        if (Instance is not { } save)
            return;

        // Each list is replaced, not emptied, so a list that a caller already holds keeps its
        // items. Nothing is sent here; that is left to SaveCollections or WriteChangedRecords.
        foreach (string name in save.newCollectionSave.Keys.ToArray())
            save.newCollectionSave[name] = [];
    }

    /// <summary>
    /// Null means that this house's trash is not loaded yet. Without a save the result is a new
    /// dictionary that nobody keeps, so changes to it are lost.
    /// </summary>
    public static Dictionary<int, CondensedTrash>? GetAllTrashCollectiblesSave()
    {
        if (Instance is not { } save)
            return [];

        return GameController.IsSecondHouse() ? save.h2_allTrash : save.allTrash;
    }

    public static void SaveAllTrashCollectibles()
    {
        // Skipping null keeps a house that was never entered from replacing its stored trash.
        if (Exists() && GetAllTrashCollectiblesSave() is { } trash)
            SendRecord(GameController.IsSecondHouse() ? "h2trashOnMap" : "trashOnMap", trash);
    }

    /// <summary>Also counts while the family is elsewhere.</summary>
    public static int GetMainHouseTrashCount() => Instance is { } save ? TrashCount(save, save.allTrash, "trashOnMap") : 0;

    /// <inheritdoc cref="GetMainHouseTrashCount"/>
    public static int GetSecondHouseTrashCount() => Instance is { } save ? TrashCount(save, save.h2_allTrash, "h2trashOnMap") : 0;

    public static List<CondensedCollectibleOnMap>? GetCollectiblesOnMapSave()
    {
        if (Instance is not { } save)
            return [];

        return GameController.IsSecondHouse() ? save.h2_onMapCollectibles : save.onMapCollectibles;
    }

    /// <summary>Saves nothing during trips.</summary>
    public static void SaveCollectiblesOnMap()
    {
        if (!Exists() || !GameController.IsOwnedHouse())
            return;

        // The key is chosen with IsMainHouse but the list with IsSecondHouse, so the two must
        // agree for an owned house.
        if (GetCollectiblesOnMapSave() is { } finds)
            SendRecord(GameController.IsMainHouse() ? "collectiblesOnMap" : "h2collectiblesOnMap", finds);
    }

    // What was downloaded at login holds only until the house is entered.
    private static int TrashCount(GameSave save, Dictionary<int, CondensedTrash>? current, string key) =>
        (current ?? save.ReadLoaded<Dictionary<int, CondensedTrash>>(key))?.Count ?? 0;

    /// <summary>
    /// Flags and items are matched by position: flags true, false, true for items A, B, C give A
    /// and C. Items beyond the end of the flags count as not found, and surplus flags are ignored.
    /// </summary>
    private static List<string> NamesOf(CollectionProperties collection, bool[] found) =>
        [.. collection.allCollectibles.Where((_, index) => index < found.Length && found[index]).Select(item => item.name)];

    private void ReadCollections()
    {
        // Starts as true because a new or converted record must be sent. Only reading the current
        // format clears it, and adding a missing collection sets it again.
        bool isStored = loadedData?.ContainsKey("collections") == true, hasChanged = true;
        if (!isStored)
        {
            newCollectionSave = [];
        }
        else if (ReadLoaded<CollectionSave>("collections") is { collection: not null } old)
        {
            Log.Warning("Formatting old collections save to new format");
            newCollectionSave = ConvertCollections(old);
        }
        else
        {
            newCollectionSave = ReadLoaded<Dictionary<string, List<string>>>("collections") ?? [];
            hasChanged = false;
        }

        // The filter runs lazily, just before each pass of the loop, so a second collection with
        // the same name finds the entry made by the first and is skipped.
        foreach (CollectionProperties collection in CollectiblesManager.CombinedCollections.Where(collection =>
            !newCollectionSave.ContainsKey(collection.name)))
        {
            if (isStored)
                Log.Warning($"Creating new collection {collection.name}");
            newCollectionSave[collection.name] = [];
            hasChanged = true;
        }

        if (hasChanged)
            SaveCollections();
    }

    private static Dictionary<string, List<string>> ConvertCollections(CollectionSave old)
    {
        Dictionary<string, List<string>> converted = [];
        // Names and flags are paired by position up to the end of the shorter list; if either is
        // null, nothing is converted.
        foreach ((string name, bool[] found) in (old.names ?? []).Zip(old.collection ?? []))
        {
            // Collections that are unknown or have no items are dropped here. ReadCollections
            // afterwards adds an empty entry for each known collection that is missing.
            if (CollectiblesManager.CombinedCollections.LastOrDefault(collection => collection.name == name)
                is { allCollectibles.Count: > 0 } known)
                converted[name] = NamesOf(known, found);
        }

        return converted;
    }
}
