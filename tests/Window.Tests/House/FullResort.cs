using System.Numerics;
using UI.Store.Furniture;

namespace Window.Tests.House;

/// <summary>The resort of a family that has finished a room on every plot and furnished them.</summary>
internal static class FullResort
{
    private static readonly string[] s_rooms =
    [
        "h2_SmallRoom1_LuxuryBedroom", "h2_SmallRoom2_DeluxeBedroom", "h2_LargeRoom1_Cafeteria", "h2_LargeRoom2_CommunityRoom",
        "h2_Cabin1_ModernCabin", "h2_Cabin2_RusticCabin", "h2_Patio_Jacuzzi", "h2_Garden1_Flower", "h2_Garden2_Rock",
    ];

    /// <summary>Where a piece doesn't stand well by itself: the table is kept away from the bed.</summary>
    private static readonly Dictionary<string, Vector2[]> s_chosenPlaces = new()
    {
        ["ModernTable"] = [new(1880, 470), new(1860, 460), new(1840, 470), new(1820, 440)],
    };

    /// <summary>Room for a bunk bed in each cabin and bedroom, so that the family and six guests can sleep.</summary>
    private static readonly Vector2[] s_bunkBeds = [new(2452, 616), new(2516, 1000), new(1796, 480), new(1866, 1352)];

    private static readonly Vector2[] s_ways = [new(1, 0.5f), new(1, -0.5f), new(-1, 0.5f), new(-1, -0.5f), new(1, 0), new(-1, 0)];

    public static void Build(Player player)
    {
        foreach (string room in s_rooms)
            RoomManager.instance!.TurnRoomOn(room, noWorkers: true);
        // The walls have come up around people, who may be on their way through them.
        VillagerManager.Instance.ShuffleAllVillagers(firstLoad: false);
        EventManager.Game.OnPropActivate("WateringFlowerBedNE");
        player.Wait(1);
        foreach (FurnStore page in GameSave.ResortStores!.Where(page => s_rooms.Contains(page.requiredRoom)))
            Furnish(page);
        // The resort's first bed stands in the reception.
        FurnitureInUse.Remove(FurnitureOnMapManager.Instance.GetAllFurniture().First(static piece => piece.identifier == "ResortBedBasic"));
        foreach (Vector2 place in s_bunkBeds)
            Add("CabinBunk", [.. from away in Enumerable.Range(0, 6) from way in s_ways select place + 16 * away * way]);
    }

    public static void InviteGuests(int count)
    {
        for (int i = 0; i < count; i++)
            VillagerManager.Instance.SpawnTempWorkersDoing("", setFocus: false, VillagerType.guest, lastOfCrew: false, null);
    }

    /// <summary>Puts the pieces of a store page into its room, if possible between the middle and a corner or a wall.</summary>
    private static void Furnish(FurnStore page)
    {
        IReadOnlyList<Vector2> corners = RoomManager.instance!.GetRoom(page.requiredRoom, isSilent: false)!.Design!.Area;
        Vector2 middle = corners.Aggregate(Vector2.Add) / corners.Count;
        Vector2[] rim = [.. corners.Concat(corners.Zip(corners.Skip(1), (one, next) => (one + next) / 2))];
        Vector2[] places =
        [
            .. from share in (float[])[0.5f, 0.35f, 0.65f, 0.2f, 0.8f] from edge in rim select Vector2.Lerp(middle, edge, share),
        ];
        foreach (string item in FurnitureStore.AllItems(GameSettings.ResortFurnitureStoreName)
            .Where(item => item.FurnitureStoreTabs.Contains(page.id)).Select(item => item.Id).Take(rim.Length))
            Add(item, s_chosenPlaces.GetValueOrDefault(item, places));
    }

    private static void Add(string item, Vector2[] places)
    {
        GameSave.AddServerItemToClient(
            new ServerInventoryItem { ItemId = item, ItemInstanceId = $"{item} {places[0]}", RemainingUses = 1 });
        PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
        Assert.True(Array.Exists(places, place => Fits(piece, place)) || Array.Exists(places, place => FitsNear(piece, place)), item);
        Assert.True(FurnitureOnMapManager.Instance.AddToMap(piece));
    }

    private static bool Fits(PlaceableInteractiveObject piece, Vector2 place)
    {
        piece.SetPosition(new Vector3(place + new Vector2(0, 20), 0));
        return piece.IsValidDrop(out _);
    }

    /// <summary>Clocks and pictures find the nearest wall.</summary>
    private static bool FitsNear(PlaceableInteractiveObject piece, Vector2 place)
    {
        piece.SetPosition(new Vector3(place, 0));
        piece.IsValidDrop(out Vector3? nearby);
        if (nearby is { } spot)
            piece.SetPosition(spot);
        return nearby is not null;
    }
}
