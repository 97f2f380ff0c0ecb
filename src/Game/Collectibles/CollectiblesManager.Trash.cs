using System.Numerics;
using CheatsMenu.Attributes;
using Hearthvale.GardenAndLawn;
using TileMap;

// Socks, wrappers, smudges and weeds. Each piece has an index, under which the save keeps its kind and place.
public sealed partial class CollectiblesManager
{
    /// <summary>The index of a piece that couldn't be placed.</summary>
    public const int NoTrash = -1;

    private readonly Dictionary<int, PickupObject> allTrashGameObjects = [];

    public static int SockCount => Count(TrashKind.Sock);

    public static int WrapperCount => Count(TrashKind.Wrapper);

    public static int SmudgeCount => Count(TrashKind.Smudge);

    public static int WeedCount => Count(TrashKind.Weed);

    public static int Count(TrashKind kind) => Instance?.allTrashGameObjects.Values.Count(piece => piece.Trash == kind) ?? 0;

    /// <summary>All trash in the house and garden.</summary>
    public static int DebrisCount => Instance?.allTrashGameObjects.Count ?? 0;

    // On a trip the save would hand out the main house's table.
    private static Dictionary<int, CondensedTrash> SavedTrash =>
        GameController.IsOwnedHouse() ? GameSave.GetAllTrashCollectiblesSave() ?? [] : [];

    /// <summary>Whether so much lies on the floors that nothing more falls by itself. Events still bring theirs.</summary>
    public static bool IsHouseFull => TrashCountMaid() >= (Instance?._garbageDefaults.GarbageLimit ?? 0);

    /// <summary>The same for weeds, which leave the house its own room for litter.</summary>
    public static bool IsGardenFull => WeedCount >= (Instance?._garbageDefaults.WeedLimit ?? 0);

    public static int TrashCountMaid() => DebrisCount - WeedCount;

    /// <summary>Places a piece on a random free cell.</summary>
    /// <returns>Its index, or <see cref="NoTrash"/>.</returns>
    public static int SpawnTrash(string typeOfTrash, FMapMaterial location) =>
        HasLoaded && TrashKind.Of(typeOfTrash) is { } kind && SpawnPlaces.Random(location) is { } place
            ? SpawnTrash(kind, place)
            : NoTrash;

    /// <summary>Places a weed there, or beside the furniture that would hide it.</summary>
    /// <returns>The weed's index, or <see cref="NoTrash"/>.</returns>
    public static int SpawnWeedAt(Vector3 position) => SpawnTrash(
        TrashKind.Weed, SpawnPlaces.IsCovered(position) && SpawnPlaces.Beside(position) is { } beside ? beside : position);

    /// <summary>Draws a kind of trash and places it, unless a hired worker takes care of that kind.</summary>
    public static void SpawnRandomTrash(bool maid, bool gardener)
    {
        List<ItemWeight> types = Instance?._garbageDefaults.GarbageSpawnWeights.FindAll(type => type.weight > 0) ?? [];
        if (types.Count == 0 || TrashKind.Of(types.GetRandomWeighted(types.ConvertAll(type => type.weight)).name) is not { } kind)
            return;
        if (!(kind == TrashKind.Weed ? gardener : maid))
            SpawnTrash(kind.Name, kind.Ground);
    }

    [Cheat("Spawn Random Trash", "Collectibles")]
    public static void SpawnRandomTrashCheat() => SpawnRandomTrash(maid: false, gardener: false);

    public static void RemoveTrash(int id, bool fromMaidOrGardener)
    {
        if (Loaded is not { } manager || !SavedTrash.Remove(id, out CondensedTrash? removed))
            return;
        if (manager.allTrashGameObjects.Remove(id, out PickupObject? piece))
            Discard(piece);
        ForgetOnLawn(id);
        if (GameController.IsMainHouse())
            AdvanceTidyGoals();
        EventManager.Game.OnTrashIncrease(removed.type, 1, fromMaidOrGardener);
    }

    /// <summary>Removes the first piece of a kind that lies exactly there.</summary>
    public static void RemoveTrash(string trashType, Vector3 position, bool fromMaidOrGardener)
    {
        List<int> found = IndexesOf(piece =>
            piece.type.StartsWith(trashType, StringComparison.Ordinal) && IsSamePlace(piece.place, position));
        if (found.Count > 0)
            RemoveTrash(found[0], fromMaidOrGardener);
    }

    public static void MoveTrash(int id, Vector3 newPosition)
    {
        if (!SavedTrash.TryGetValue(id, out CondensedTrash? piece))
            return;
        piece.place = newPosition;
        ForgetOnLawn(id);
    }

    /// <summary>Moves the first piece with this identifier that lies exactly there.</summary>
    public static void MoveTrash(string objectType, Vector3 oldPosition, Vector3 newPosition)
    {
        if (IndexesOf(piece => piece.type == objectType && IsSamePlace(piece.place, oldPosition)) is [var id, ..])
            MoveTrash(id, newPosition);
    }

    public static void RemoveAllTrash(bool includeWeeds) => RemoveEach(piece => includeWeeds || !IsWeed(piece));

    public static void RemoveAllWeeds() => RemoveEach(IsWeed);

    /// <summary>It reaches every weed, however far away.</summary>
    public static void UseWeedBomb() => RemoveAllWeeds();

    public static bool IsWeed(int weedIndex) => SavedTrash.TryGetValue(weedIndex, out CondensedTrash? piece) && IsWeed(piece);

    public static void RemoveWeed(int weedIndex)
    {
        if (IsWeed(weedIndex))
            RemoveTrash(weedIndex, fromMaidOrGardener: false);
    }

    /// <summary>The ground under each piece, by index.</summary>
    public static Dictionary<int, FMapMaterial> GroundOfTrash() =>
        IndexesOf(static _ => true).ToDictionary(static id => id, static id => GroundAt(SavedTrash[id].place));

    /// <summary>Removes the weeds under a new room, and the trash that a removed room left on the grass.</summary>
    /// <param name="before">What <see cref="GroundOfTrash"/> gave before the rooms changed. Where it is the same, trash stays.</param>
    public static void UpdateTrashWithRoomChanges(IReadOnlyDictionary<int, FMapMaterial> before)
    {
        foreach ((int id, FMapMaterial old) in before)
            if (GroundAt(SavedTrash[id].place) is var ground && ground != old && ground != TrashKind.Of(SavedTrash[id].type)?.Ground)
                RemoveTrash(id, fromMaidOrGardener: false);
    }

    public static PickupObject? FindNearestTrashMaid(Vector3 position) => FindNearestCollectible(position, "Sock", "Garbage", "Smudge");

    /// <returns>The nearest pickup of one of the object types that nobody carries, or null.</returns>
    public static PickupObject? FindNearestCollectible(Vector3 position, params string[] types) => Pickups
        .Where(pickup => !pickup.IsCarried && types.Contains(pickup.ObjectType))
        .MinBy(pickup => Vector3.DistanceSquared(pickup.Transform.Position, position));

    private static bool IsWeed(CondensedTrash piece) => TrashKind.Of(piece.type) == TrashKind.Weed;

    private static List<int> IndexesOf(Func<CondensedTrash, bool> matches) =>
        HasLoaded ? [.. SavedTrash.Where(entry => matches(entry.Value)).Select(entry => entry.Key)] : [];

    private static void RemoveEach(Func<CondensedTrash, bool> matches, bool fromMaidOrGardener = false)
    {
        foreach (int id in IndexesOf(matches))
            RemoveTrash(id, fromMaidOrGardener);
    }

    // The resort numbers its trash anew, and has no lawn.
    private static void ForgetOnLawn(int id)
    {
        if (GameController.IsMainHouse())
            LawnAndGardenManager.Instance.ForgetWeed(id);
    }

    private static void AdvanceTidyGoals()
    {
        if (WeedCount == 0)
            AchievementManager.UpdateAchievement("OrderGarden", 1);
        if (TrashCountMaid() == 0)
            AchievementManager.UpdateAchievement("SpringCleaning", 1);
        if (DebrisCount == 0)
            AchievementManager.UpdateAchievement("HomeGarden", 1);
    }

    private static int GetNewTrashIndex()
    {
        int index = 0;
        while (SavedTrash.ContainsKey(index))
            index++;
        return index;
    }

    private static int SpawnTrash(TrashKind kind, Vector3 place)
    {
        if (Loaded is not { } manager || !GameController.IsOwnedHouse())
            return NoTrash;

        int index = GetNewTrashIndex();
        var piece = new CondensedTrash { place = place, type = kind.RandomAsset() };
        if (!manager.PlaceTrash(index, piece))
            return NoTrash;
        SavedTrash[index] = piece;
        return index;
    }

    private bool PlaceTrash(int index, CondensedTrash saved)
    {
        if (TrashKind.Of(saved.type) is null || Place(saved.type, saved.place) is not { } piece)
            return false;
        piece.TrashIndex = index;
        allTrashGameObjects[index] = piece;
        return true;
    }

    private void LoadPlayFabGarbage()
    {
        foreach (int damaged in IndexesOf(piece => piece?.type is null))
            SavedTrash.Remove(damaged);
        ClearSurplus(IndexesOf(static piece => !IsWeed(piece)), _garbageDefaults.GarbageLimit);
        ClearSurplus(IndexesOf(IsWeed), _garbageDefaults.WeedLimit);
        foreach ((int index, CondensedTrash piece) in SavedTrash)
            PlaceTrash(index, piece);
    }

    // Before there was a limit, hundreds of pieces could pile up: hours of work. A few too many are an event's, and stay.
    private static void ClearSurplus(List<int> pieces, int limit)
    {
        if (pieces.Count <= 2 * limit)
            return;
        foreach (int id in pieces.Skip(limit))
        {
            SavedTrash.Remove(id);
            ForgetOnLawn(id);
        }
    }
}
