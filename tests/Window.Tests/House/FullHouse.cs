using System.Numerics;
using Engine;
using Hearthvale.GardenAndLawn;

namespace Window.Tests.House;

/// <summary>The house of a family that has bought a room for every plot, and furniture for them.</summary>
internal static class FullHouse
{
    private static readonly string[] s_rooms =
    [
        "Room0_BasicUpgrade_Top_Room", "Room1_EastBathroomUpgrade", "Room2_BasicUpgrade_Entrance", "Room3_SE_Inside_Basic", "Room4_SW_Work",
        "Room5_NW_RoundUpgrade", "Room6_SE_Outside_Split", "Room7_FrontDeck_Deluxe", "Room8_BackDeck_HotTub", "Room9_Path_Cobble",
        "Room9_Path_Lamps", "Garden10_NE_Lawn", "Garden11_E_Cactus", "Garden12_W_Flower", "Garden13_NW_Lawn",
    ];

    private static readonly (string Item, string Facing, int X, int Y)[] s_furniture =
    [
        ("BedOakDouble", "SE", 880, 1600),
        ("DresserOak", "SW", 1030, 1600),
        ("ClassicPianoRed", "SE", 452, 1660),
        ("ArmchairMossy", "SE", 560, 1420),
        ("TrainTableStd", "SE", 760, 1440),
        ("EaselStudent", "SE", 740, 1340),
        ("BedIronDouble", "SE", 1678, 1466),
        ("BookCaseOak", "SW", 1310, 1108),
        ("CouchCorduroy", "NE", 1110, 1070),
        ("FlatScreenLrg", "SW", 1224, 1190),
        ("CoffeeTableGlass", "SW", 1160, 1106),
        ("KidsBedPlain", "SW", 1400, 1046),
        ("KidsBedPlain", "SW", 1500, 996),
        ("DresserMirrored", "SW", 1620, 936),
        ("Picnic_table", "SE", 1484, 1272),
        ("PatioChairsTeak", "SE", 1369, 1322),
        ("ChaiseCanvas", "SE", 1613, 1185),
        ("BBQPairRed", "SE", 1657, 1243),
        ("PicnicTableStone", "SE", 951, 897),
        ("UmbrellaLantern", "SE", 836, 955),
        ("BedOakDouble", "SE", 1657, 883),
        ("LuxuryDresserGilt", "SE", 1815, 825),
        ("AquariumReef", "SE", 1660, 1092),
        ("ChaiseVelvet", "SE", 1750, 738),
        ("LawnMower", "SE", 577, 955),
    ];

    public static void Build(Player player)
    {
        foreach (string room in s_rooms)
            RoomManager.instance!.TurnRoomOn(room, noWorkers: true);
        // The walls have come up around people, who may be on their way through them.
        VillagerManager.Instance.ShuffleAllVillagers(firstLoad: false);
        LawnAndGardenManager.SetWaterLevel(200_000);
        player.Wait(1);
        foreach (string lawn in s_rooms.Where(static room => room.EndsWith("_Lawn")))
            LawnAndGardenManager.SetLawnAsLong(lawn);
        foreach (Lawn lawn in World.FindAll<Lawn>())
            lawn.MowWholeLawn();
        foreach ((string item, string facing, int x, int y) in s_furniture)
        {
            GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = item, ItemInstanceId = $"{x}", RemainingUses = 1 });
            PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
            piece.RotateTo(facing);
            piece.SetPosition(new Vector3(x, y, 0));
            if (!piece.IsValidDrop(out Vector3? nearby) && nearby is { } place)
                piece.SetPosition(place);
            Assert.True(FurnitureOnMapManager.Instance.AddToMap(piece));
        }
    }
}
