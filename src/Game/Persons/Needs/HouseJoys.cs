/// <summary>Furniture, rooms and gardens that please whoever likes such things.</summary>
internal static class HouseJoys
{
    private static readonly string[] s_gardens = ["Garden10_NE", "Garden13_NW", "Garden12_W", "Garden11_E"];

    /// <param name="Likes">One of them is enough.</param>
    public sealed record Joy(VillagerLikes[] Likes, Func<bool> IsThere, Func<SimLoopInfo.LoopHappinessData, int> Amount);

    public static IReadOnlyList<Joy> All { get; } =
    [
        new(
            [VillagerLikes.art],
            Furniture("WallPainting1Std", "WallPainting2Std", "WallPainting3Std", "WallPainting4Std"),
            joy => joy.likeArt),
        new([VillagerLikes.tools], () => GameSave.IsServerInventoryItemAcquired("WorkshopToolwall"), joy => joy.likeTools),
        new([VillagerLikes.fish], Furniture("FishBowlStd", "AquariumStd"), joy => joy.likeFish),
        new(
            [VillagerLikes.bathing],
            Rooms(
                "Room1_EastBathroomUpgrade",
                "Room3_SE_Inside_Bath",
                "Room4_SW_Bath",
                "Room6_SE_Outside_Bath",
                "Room6_SE_Outside_Spa"),
            joy => joy.likeBathing),
        new([VillagerLikes.exercising], Furniture("TreadmillStd"), joy => joy.likeExercise),
        new(
            [VillagerLikes.music],
            Furniture(
                "IpodSpeakersStd", "ClassicPianoClassic", "ClassicPianoRed", "ClassicPianoWhite", "PianoGrandStd", "PianoUprightStd",
                "GuitarAcousticStd", "AntiqueRadioStd", "Drumset", "PianoBlack", "Guitar"),
            joy => joy.likeMusic),
        new([VillagerLikes.pinball], Furniture("PinballStd"), joy => joy.likePinball),
        new([VillagerLikes.pinball], Furniture("PachinkoStd"), joy => joy.likePinballPachinko),
        new([VillagerLikes.swimming], Furniture("PoolLargeStd", "KidsPool", "Pool"), joy => joy.likeSwimming),
        new([VillagerLikes.solitude, VillagerLikes.quiet, VillagerLikes.resting], Furniture("HammockStd"), joy => joy.likeHammock),
        new(
            [VillagerLikes.bbq, VillagerLikes.burgers],
            Furniture("BBQPair", "BBQPairRed", "BBQSmallStd", "BBQUltimateStd"),
            joy => joy.likeBBQ),
    ];

    /// <summary>How much furniture stands in the house.</summary>
    public static int CountFurniture() => FurnitureOnMapManager.Present?.NumberOfItemsPlaced() ?? 0;

    /// <summary>How many pieces of a type stand in the house.</summary>
    public static int CountFurniture(string type) => FurnitureOnMapManager.Present?.CountObjectType(type) ?? 0;

    public static int CountUpgrades() => HouseManager.PlacesBought;

    /// <summary>Corners of the garden with flower beds, and those with mere lawn.</summary>
    public static (int Beds, int Lawns) CountGardens()
    {
        int beds = s_gardens.Count(garden => IsActive(garden + "_Flower"));
        return (beds, s_gardens.Count(garden => !IsActive(garden + "_Flower") && IsActive(garden + "_Lawn")));
    }

    private static Func<bool> Furniture(params string[] ids) =>
        () => FurnitureOnMapManager.Present is { } house && Array.Exists(ids, house.HasFurniture);

    private static Func<bool> Rooms(params string[] ids) => () => Array.Exists(ids, IsActive);

    private static bool IsActive(string room) => RoomManager.IsRoomActive(room);
}
