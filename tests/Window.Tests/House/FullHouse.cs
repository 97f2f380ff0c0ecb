using System.Numerics;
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

    private static readonly (string Item, int X, int Y)[] s_furniture =
    [
        ("BedOakDouble", 749, 1617),
        ("DresserOak", 649, 1588),
        ("ClassicPianoRed", 562, 1545),
        ("ArmchairMossy", 610, 1500),
        ("TrainTableStd", 663, 1456),
        ("EaselStudent", 627, 1365),
        ("BedIronDouble", 1678, 1466),
        ("BookCaseOak", 1095, 1185),
        ("CouchCorduroy", 1009, 1092),
        ("FlatScreenLrg", 1174, 1128),
        ("CoffeeTableGlass", 1095, 1106),
        ("KidsBedPlain", 1225, 1077),
        ("KidsBedPlain", 1304, 1034),
        ("DresserMirrored", 1397, 1027),
        ("Picnic_table", 1484, 1272),
        ("PatioChairsTeak", 1369, 1322),
        ("ChaiseCanvas", 1613, 1185),
        ("BBQPairRed", 1657, 1243),
        ("PicnicTableStone", 951, 897),
        ("UmbrellaLantern", 836, 955),
        ("BedOakDouble", 1657, 883),
        ("LuxuryDresserGilt", 1815, 825),
        ("AquariumReef", 1590, 965),
        ("ChaiseVelvet", 1510, 775),
        ("LawnMower", 577, 955),
    ];

    public static void Build(Player player)
    {
        foreach (string room in s_rooms)
            RoomManager.instance!.TurnRoomOn(room, noWorkers: true);
        LawnAndGardenManager.SetWaterLevel(200_000);
        player.Wait(1);
        foreach ((string item, int x, int y) in s_furniture)
        {
            GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = item, ItemInstanceId = $"{x}", RemainingUses = 1 }, 1);
            PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
            piece.SetPosition(new Vector3(x, y, 0));
            if (!piece.IsValidDrop(out Vector3? nearby) && nearby is { } place)
                piece.SetPosition(place);
            Assert.True(FurnitureOnMapManager.Instance.AddToMap(piece));
        }
    }
}
