/// <summary>Building and finishing rooms.</summary>
internal static class RoomDecisions
{
    /// <summary>The label with which the last builder finishes each room.</summary>
    private static readonly (string Label, string Room)[] s_finishes =
    [
        ("NPCBuildRm4-Done", "Room0_BasicUpgrade_Top_Room"),
        ("NPCBuildRm5-Done", "Room1_BasicUpgrade_Paired_Rooms"),
        ("NPCBuildRm5BR-Done", "Room1_EastBathroomUpgrade"),
        ("NPCBuildRm5WS-Done", "Room1_EastWorkroomUpgrade"),
        ("NPCBuildRm6-Done", "Room2_BasicUpgrade_Entrance"),
        ("NPCBuildRm7-Done", "Room3_SE_Inside_Basic"),
        ("NPCBuildRm7BR-Done", "Room3_SE_Inside_Bath"),
        ("NPCBuildRm7MS-Done", "Room3_SE_Inside_Mini_Spa"),
        ("NPCBuildRm8-Bath-Done", "Room4_SW_Bath"),
        ("NPCBuildRm8-Done", "Room4_SW_Work"),
        ("NPCBuildRm9-Done", "Room5_NW_BasicUpgrade"),
        ("NPCBuildRm9-Round-Done", "Room5_NW_RoundUpgrade"),
        ("NPCBuildRm9-Work-Done", "Room5_NW_WorkroomUpgrade"),
        ("NPCBuildRm10-Done", "Room6_SE_Outside_Basic"),
        ("NPCBuildRm10-Bath-Done", "Room6_SE_Outside_Bath"),
        ("NPCBuildRm10-Spa-Done", "Room6_SE_Outside_Spa"),
        ("NPCBuildRm10-Split-Done", "Room6_SE_Outside_Split"),
        ("NPCBuildRm10-Work-Done", "Room6_SE_Outside_Work"),
        ("NPCBuildRm11-Done", "Room7_FrontDeck_Big"),
        ("NPCBuildRm11Deluxe-Done", "Room7_FrontDeck_Deluxe"),
        ("NPCBuildRm11Sm-Done", "Room7_FrontDeck_Small"),
        ("NPCBuildRm12-Done", "Room8_BackDeck_Large"),
        ("NPCBuildRm12Med-Done", "Room8_BackDeck_Medium"),
        ("NPCBuildRm12Sm-Done", "Room8_BackDeck_Small"),
        ("NPCBuildPath-Stone-Done", "Room9_Path_Cobble"),
        ("NPCBuildPathGolden-Done", "Room9_Path_Golden"),
        ("NPCBuildPath-Done", "Room9_Path_Gravel"),
        ("NPCBuildCactus_NE-Done", "Garden10_NE_Cactus"),
        ("NPCBuildFlowerBed_NE-Done", "Garden10_NE_Flower"),
        ("NPCBuildCactus_SEDone", "Garden11_E_Cactus"),
        ("NPCBuildFlowerBed_SE-Done", "Garden11_E_Flower"),
        ("NPCBuildCactus_W-Done", "Garden12_W_Cactus"),
        ("NPCBuildFlowerBed_W-Done", "Garden12_W_Flower"),
        ("NPCBuildFCactus_NW-Done", "Garden13_NW_Cactus"),
        ("NPCBuildFlowerBed_NW-Done", "Garden13_NW_Flower"),
        ("NPCBuildBasicCabin-Done", "h2_Cabin1_BasicCabin"),
        ("NPCBuildHauntedCabin-Done", "h2_Cabin1_HauntedCabin"),
        ("NPCBuildModernCabin-Done", "h2_Cabin1_ModernCabin"),
        ("NPCBuildStorageShed-Done", "h2_Cabin1_StorageShed"),
        ("NPCBuildRusticCabin-Done", "h2_Cabin2_RusticCabin"),
        ("NPCBuildCafeteria-Done", "h2_LargeRoom1_Cafeteria"),
        ("NPCBuildSuite-Done", "h2_LargeRoom1_Suite"),
        ("NPCBuildCommunityRoom-Done", "h2_LargeRoom2_CommunityRoom"),
        ("NPCBuildGym-Done", "h2_LargeRoom2_Gym"),
        ("NPCBuildJacuzzi-Done", "h2_Patio_Jacuzzi"),
        ("NPCBuildPatio-Done", "h2_Patio_Regular"),
        ("NPCBuildCozyBedroom-Done", "h2_SmallRoom1_CozyBedroom"),
        ("NPCBuildLuxuryBedroom-Done", "h2_SmallRoom1_LuxuryBedroom"),
        ("NPCBuildDeluxeBedroom-Done", "h2_SmallRoom2_DeluxeBedroom"),
        ("NPCBuildWelcomingBedroom-Done", "h2_SmallRoom2_WelcomingBedroom"),
        ("NPCBuildFlowerGarden1-Done", "h2_Garden1_Flower"),
        ("NPCBuildRockGarden1-Done", "h2_Garden1_Rock"),
        ("NPCBuildFlowerGarden2-Done", "h2_Garden2_Flower"),
        ("NPCBuildRockGarden2-Done", "h2_Garden2_Rock"),
    ];

    public static IEnumerable<Decision> Table() =>
    [
        new("PlanToBuildLoop", BuildingCrew.WaitForOthers),
        .. s_finishes.Select(finish => new Decision(finish.Label, _ => Finish(finish.Room))),
        new("RoomDonePopup", _ => Villager.RoomDonePopup()),
    ];

    private static void Finish(string room) => HouseQueries.Rooms?.GetRoom(room, isSilent: false)?.FinishConstruction(removeWorkers: false);
}
