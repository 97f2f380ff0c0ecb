/// <summary>The rooms of the main house.</summary>
public class HouseManager : RoomManager
{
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

    /// <param name="type">A name of the prop that shows it.</param>
    public override bool CreateBathroomMalfunction(string type)
    {
        if (Breakdowns.Find(type) is not BathroomBreakdown breakdown)
            return false;
        List<Room> candidates =
            [.. BathroomCounters.All.Where(CanBreak).Select(bathroom => GetRoom(bathroom.Room, isSilent: false)).OfType<Room>()];
        if (candidates.Count == 0)
            return false;
        if (breakdown.IsEverywhere)
            BreakEverywhere(candidates, breakdown);
        else
            BreakIn(candidates[RandomController.GetInt(candidates.Count, 0)], breakdown);
        return true;

        bool CanBreak(BathroomCounters bathroom) =>
            (bathroom == BathroomCounters.All[0] || IsRoomActive(bathroom.Room)) && IsBelowCap(breakdown.Counter(bathroom));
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

    // Every bathroom is on the list, built or not.
    private void BreakEverywhere(List<Room> bathrooms, BathroomBreakdown breakdown)
    {
        foreach (Room bathroom in bathrooms)
            bathroom.ActivateProp(breakdown.Sign);
        foreach (BathroomCounters bathroom in BathroomCounters.All)
            AddToPlayfabMalfunctions(bathroom.Room, breakdown.Sign);
    }
}
