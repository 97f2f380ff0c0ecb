/// <summary>The rooms of the main house.</summary>
public class HouseManager : RoomManager
{
    private const string Sink = "MalfunctionBRoomSink", Shower = "MalfunctionShower", Toilet = "MalfunctionToilet";

    /// <summary>Bathrooms, and which lasting repairs count for each of their fixtures.</summary>
    private static readonly (string Room, WorldState Sink, WorldState Shower, WorldState Toilet)[] s_bathrooms =
    [
        ("Bathroom", WorldState.DefaultBathroomSink, WorldState.DefaultShower, WorldState.DefaultToilet),
        ("Room1_EastBathroomUpgrade", WorldState.Room1Sink, WorldState.Room1Shower, WorldState.Room1Toilet),
        ("Room3_SE_Inside_Bath", WorldState.Room3Sink, WorldState.none, WorldState.Room3Toilet),
        ("Room4_SW_Bath", WorldState.Room4Sink, WorldState.Room4Shower, WorldState.Room4Toilet),
        ("Room6_SE_Outside_Bath", WorldState.Room6Sink, WorldState.Room6Shower, WorldState.Room6Toilet),
    ];

    /// <summary>One row per building site; it counts as bought if any room in its row is.</summary>
    private static readonly string[][] s_places =
    [
        ["Room0_BasicUpgrade_Top_Room"],
        ["Room1_BasicUpgrade_Paired_Rooms"],
        ["Room2_BasicUpgrade_Entrance"],
        ["Room3_SE_Inside_Basic"],
        ["Room4_SW_Work", "Room4_SW_Bath"],
        ["Room5_NW_BasicUpgrade"],
        ["Room6_SE_Outside_Basic", "Room6_SE_Outside_Split"],
        ["Room7_FrontDeck_Small", "Room7_FrontDeck_Big"],
        ["Room8_BackDeck_Small"],
        ["Garden10_NE_Cactus", "Garden10_NE_Flower", "Garden10_NE_Lawn"],
        ["Garden13_NW_Cactus", "Garden13_NW_Flower", "Garden13_NW_Lawn"],
        ["Garden12_W_Cactus", "Garden12_W_Flower", "Garden12_W_Lawn"],
        ["Garden11_E_Cactus", "Garden11_E_Flower", "Garden11_E_Lawn"],
    ];

    public override void CheckAllRoomsPurchased(string justPurchased)
    {
        if (!AchievementManager.IsAchievementComplete("OldHouse") && Enumerable.Range(0, 10).All(IsRoomUnlocked))
            AchievementManager.UpdateAchievement("OldHouse", 1);
    }

    /// <summary>The number of building sites bought.</summary>
    public static int PlacesBought => s_places.Count(place => Array.Exists(place, IsRoomPurchased));

    public override int GetNumRooms() => PlacesBought;

    public override bool CreateBathroomMalfunction(string type)
    {
        List<string> candidates = [.. s_bathrooms.Where(CanBreak).Select(bathroom => bathroom.Room)];
        if (candidates.Count == 0)
            return false;
        if (type == ClogProp)
        {
            Clog(candidates);
            return true;
        }

        string chosen = candidates[RandomController.GetInt(candidates.Count, 0)];
        GetRoom(chosen, isSilent: false)?.ActivateProp(type);
        AddToPlayfabMalfunctions(chosen, type, save: true);
        return true;

        bool CanBreak((string Room, WorldState Sink, WorldState Shower, WorldState Toilet) bathroom) =>
            (bathroom.Room == "Bathroom" || IsRoomActive(bathroom.Room)) && type switch
            {
                Sink => IsBelowCap(bathroom.Sink),
                Shower => IsBelowCap(bathroom.Shower),
                Toilet => IsBelowCap(bathroom.Toilet),
                ClogProp => IsBelowCap(WorldState.CloggedBathrooms),
                _ => false,
            };
    }

    /// <returns>The resort's lounge in the yard, open or closed, or null.</returns>
    public static Room? FindVIP() =>
        Array.Find(["VIP_Open", "VIP_Closed"], IsRoomActive) is { } id ? instance!.GetRoom(id, isSilent: false) : null;

    public static void OpenVIP()
    {
        if (!GameSave.GetVIPLounge().VIPLoungeOpen || instance == null)
            return;
        IfRoomActiveClose("VIP_Closed");
        if (!IsRoomActive("VIP_Open"))
            instance!.TurnRoomOn("VIP_Open", noWorkers: true);
    }

    public static void CloseVIP()
    {
        IfRoomActiveClose("VIP_Open");
        if (!GameSave.GetVIPLounge().VIPLounge)
            IfRoomActiveClose("VIP_Closed");
        else if (instance != null && !IsRoomActive("VIP_Closed"))
            instance!.TurnRoomOn("VIP_Closed", noWorkers: true);
    }

    /// <summary>Opens the lounge once it is offered.</summary>
    public static void UpdateVIP()
    {
        VIPSettings lounge = GameSave.GetVIPLounge();
        if (!lounge.VIPLounge && !lounge.VIPLoungeOpen)
            return;
        lounge.VIPLoungeOpen = true;
        OpenVIP();
    }

    // The pipes are shared, so every bathroom is on the list, built or not.
    private void Clog(List<string> broken)
    {
        foreach (string id in broken)
            GetRoom(id, isSilent: false)?.ActivateProp(ClogProp);
        foreach ((string room, _, _, _) in s_bathrooms)
            AddToPlayfabMalfunctions(room, ClogProp, save: false);
        SendMalfunctionListToSave();
    }
}
