using System.Numerics;
using CheatsMenu.Attributes;
using Engine;
using Navigation;
using TileMap;

// Puts finds on the map, and keeps the saved list of those that lie there.
public sealed partial class CollectiblesManager
{
    private const int GrassSearchCutoff = 100;

    private static List<CondensedCollectibleOnMap> SavedFinds =>
        GameController.IsOwnedHouse() ? GameSave.GetCollectiblesOnMapSave() ?? [] : [];

    private readonly record struct Candidate(CollectionProperties Collection, int Number)
    {
        public Collectible Item => Collection.allCollectibles[Number];

        /// <summary>Only the ghost's story leads to her doll.</summary>
        public bool IsGhostsToy => Collection.name == "Toys" && Number == 3;

        public bool MeetsRequirements => Item.reqCollectible.TrueForAll(name => IsCollectibleUnlocked(name))
            && (string.IsNullOrEmpty(Item.reqEvent) || GameSave.HasTriggeredOnce(Item.reqEvent));

        public bool IsSurplus(bool onlyIfOnMap) =>
            !Collection.canSpawnMoreThanOnce && IsCollectibleUnlocked(Collection.name, Number, onlyIfOnMap);
    }

    /// <summary>One attempt to spawn a find in the main house.</summary>
    /// <param name="type">The collection to draw from; empty for any.</param>
    /// <param name="force">Ignores chance, weather and the items' requirements.</param>
    public static void SpawnRandomCollectible(string type, bool force)
    {
        if (Loaded is not { } manager)
            return;
        if (!force && RandomController.GetInt(100, 0) >= manager._spawnInfo.chanceToSpawn + manager._luckyRock.chanceIncrease)
            return;

        List<Candidate> candidates = [.. NonTripCollections
            .Where(collection => IsCollectionActive(collection, force) && (type.Length == 0 || collection.name == type))
            .SelectMany(CandidatesOf)
            .Where(find => force || CanSpawnAtHome(find))];
        if (manager.SpawnOneOf(candidates, manager.GetWeightFromRarity) is { } pickup)
            Record(pickup);
    }

    [Cheat("Spawn Random Resort Collectible", "Collectibles")]
    public static void SpawnRandomResortCollectible()
    {
        // Not saved: there is another one on the next arrival.
        if (Loaded is { } manager)
            manager.SpawnListed(House2Info.GetGeneralData().collectibles, manager.GetWeightFromRarity);
    }

    [Cheat("Spawn Trip Collectible", "Family Trip")]
    public static void SpawnTripCollectable()
    {
        if (Loaded is { tripDef: { tripCollectionIDs.Length: > 0 } trip } manager)
            manager.SpawnListed(trip.spawnableCollectibles, manager.GetWeightFromTripRarity);
    }

    [Cheat("Spawn Random Collectible", "Collectibles")]
    public static void SpawnRandomCollectibleCheat() => SpawnRandomCollectible("", force: true);

    [Cheat("Spawn Mineral Collectible", "Collectibles")]
    public static void SpawnMineralCollectibleCheat() => SpawnRandomCollectible("Minerals", force: true);

    [Cheat("Spawn Beach Rock Collectible", "Collectibles")]
    public static void SpawnBeachRockCollectibleCheat() => SpawnRandomCollectible("BeachRocks", force: true);

    /// <summary>Spawns a find on the grass nearest to a node, or else on any grass.</summary>
    public static PickupObject? SpawnCollectibleAt(string id, HvNode? node)
    {
        if (Loaded is not { } manager || CollectionHolding(id) is not { } collection)
            return null;

        HvNode? grass = node is null ? null : HvGrid.Instance.FindNearestNode(node, IsOpenGrass, GrassSearchCutoff);
        if ((grass?.WorldPosition ?? SpawnPlaces.Random(FMapMaterial.Grass)) is not { } place)
            return null;
        PickupObject? pickup = manager.SpawnCollectible(new Candidate(collection, GetCollectibleNum(collection.name, id)), place, Now);
        if (pickup is not null)
            Record(pickup);
        return pickup;
    }

    /// <summary>Removes a find from the saved list.</summary>
    public static void RemoveCollectible(string collectionName, int collectionNum, Vector3 oldLoc)
    {
        if (FindSaved(collectionName, collectionNum, oldLoc) is { } find)
            SavedFinds.Remove(find);
    }

    /// <summary>A find that somebody carries is still there if the game ends on the way.</summary>
    internal static void KeepPickedUp(PickupObject find) =>
        FindSaved(find.CollectionName, find.CollectionNum, find.Transform.Position)?.isPickedUp = true;

    /// <summary>Moves a find in the saved list.</summary>
    public static void MoveCollectible(string collectionName, int collectionNum, Vector3 oldLoc, Vector3 newLoc) =>
        FindSaved(collectionName, collectionNum, oldLoc)?.place = newLoc;

    /// <summary>Moves what lies under a piece of furniture, or hidden behind it, to where one sees it.</summary>
    internal static void MakeWay(PlaceableInteractiveObject piece)
    {
        if (piece.Owner.Get<Standing>() is not { HangsOnWall: false } standing)
            return;
        standing.Measure();
        foreach (PickupObject pickup in Pickups)
            if (!pickup.IsCarried && standing.HidesOnGround(pickup.Transform.Position.AsVector2())
                && SpawnPlaces.Beside(pickup.Transform.Position) is { } place)
                pickup.MoveOnMap(place);
    }

    /// <param name="force">Ignores the weather.</param>
    public static bool IsCollectionActive(CollectionProperties collectionProps, bool force) =>
        (force || collectionProps.weatherReq.Contains(EWeather.None) || collectionProps.weatherReq.Contains(WeatherManager.Current))
        && collectionProps.minVersion <= DataStorage.VersionBundle;

    private static CondensedCollectibleOnMap? FindSaved(string collectionName, int collectionNum, Vector3 place) => SavedFinds.Find(find =>
        find.collectionName == collectionName && find.collectionNum == collectionNum && IsSamePlace(find.place, place));

    private static bool IsSamePlace(Vector3 one, Vector3 other) => one.X == other.X && one.Y == other.Y;

    private static bool IsOpenGrass(HvNode node) => node is { IsWalkable: true, TileData.Material: FMapMaterial.Grass };

    private static FMapMaterial GroundAt(Vector3 place) => HvGrid.Instance.NodeFromWorldPoint(place).Floor.Material;

    private static IEnumerable<Candidate> CandidatesOf(CollectionProperties collection) =>
        collection.allCollectibles.Select((_, number) => new Candidate(collection, number));

    private static bool CanSpawnAtHome(Candidate find) =>
        !find.IsGhostsToy && !find.IsSurplus(onlyIfOnMap: true) && find.MeetsRequirements
        && (find.Item.canSpawnInHouse || !GameController.IsMainHouse());

    private static void Record(PickupObject find)
    {
        SavedFinds.Add(new CondensedCollectibleOnMap
        {
            place = find.Transform.Position,
            collectionName = find.CollectionName,
            collectionNum = find.CollectionNum,
            timeSpawned = find.SpawnTime,
        });
    }

    private int GetWeightFromRarity(string rarity) =>
        WithLuck(rarity, Array.FindLast(collectibleWeights, one => one.name == rarity)?.weight ?? 0);

    private int GetWeightFromTripRarity(string rarity)
    {
        int? weight = rarity switch
        {
            "Common" => tripDef!.commonWeight,
            "Uncommon" => tripDef!.uncommonWeight,
            "Rare" => tripDef!.rareWeight,
            _ => null,
        };
        if (weight is null)
            Log.Info("Collectible Rarity Unrecognized");
        return WithLuck(rarity, weight ?? 0);
    }

    private int WithLuck(string rarity, int weight) => rarity == "Common" ? weight : (int)(weight * _luckyRock.weightMultiplier);

    private PickupObject? SpawnListed(string[] names, Func<string, int> weightOfRarity)
    {
        List<Candidate> candidates = [.. CombinedCollections
            .Where(collection => IsCollectionActive(collection, force: false))
            .SelectMany(CandidatesOf)
            .Where(find => names.Contains(find.Item.name) && find.MeetsRequirements && !find.IsSurplus(onlyIfOnMap: false))];
        PickupObject? pickup = SpawnOneOf(candidates, weightOfRarity);
        if (pickup is null)
            Log.Info("NO POSSIBLE OBJECTS");
        return pickup;
    }

    private PickupObject? SpawnOneOf(List<Candidate> candidates, Func<string, int> weightOfRarity)
    {
        List<int> weights = candidates.ConvertAll(find => Math.Max(0, weightOfRarity(find.Item.rarity)));
        return weights.Sum() > 0 && SpawnPlaces.Random(FMapMaterial.Grass) is { } place
            ? SpawnCollectible(candidates.GetRandomWeighted(weights), place, Now)
            : null;
    }

    private PickupObject? SpawnCollectible(Candidate find, Vector3 place, DateTime spawnTime)
    {
        if (Place(find.Item.pickupObject, place) is not { } pickup)
        {
            Log.Error($"pickup obj not found for collection {find.Item.name} {find.Item.pickupObject} {find.Collection.name}");
            return null;
        }

        CollectibleSpawnInfo spawn = GameController.IsOwnedHouse() ? _spawnInfo : tripDef?.collectionSpawnData ?? _spawnInfo;
        pickup.SetCollectible(find.Collection.name, find.Number, spawnTime, (int)spawn.timeOnMap);
        return pickup;
    }

    private PickupObject? Place(string assetName, Vector3 place)
    {
        if (PickupTemplates.Find(assetName)?.Create(Transform).Get<PickupObject>() is not { } pickup)
            return null;
        pickup.MoveTo(place);
        _pickups.Add(pickup);
        return pickup;
    }

    private void LoadPlayFabCollectibles() => SavedFinds.RemoveAll(saved => !Rebuild(saved));

    private bool Rebuild(CondensedCollectibleOnMap? saved)
    {
        if (saved is null || GetCollectible(saved.collectionName, saved.collectionNum) is null)
        {
            // Usual after an event has ended.
            Log.Info($"collection doesn't exist {saved?.collectionName}");
            return false;
        }

        var find = new Candidate(GetCollection(saved.collectionName)!, saved.collectionNum);
        PickupObject? pickup = SpawnCollectible(find, saved.place, saved.timeSpawned);
        if (saved.isPickedUp)
            pickup?.Keep();
        if (IsMapReady && GroundAt(saved.place) != FMapMaterial.Grass)
            pickup?.HideTopImage();
        return pickup is not null;
    }
}
