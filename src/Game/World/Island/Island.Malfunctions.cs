using CheatsMenu.Attributes;

// Things in the house break, one at a time.
public partial class Island
{
    private const string MalfunctionCheats = "Malfunctions";
    private const string MalfunctionTutorial = "tutorial_first_malfunction";

    /// <summary>Nothing breaks in the first minutes of a new game.</summary>
    private static readonly TimeSpan s_malfunctionGrace = TimeSpan.FromSeconds(360);

    /// <summary>By kind: the prop that shows it, and the counter of its lasting repairs.</summary>
    private static readonly Dictionary<string, (string Prop, WorldState Repairs)> s_houseFaults = new()
    {
        ["stovefire"] = ("MalfunctionStoveFire", WorldState.Stove),
        ["fridge"] = ("MalfunctionFridge", WorldState.Fridge),
        ["kitchensink"] = ("MalfunctionKitchenSink", WorldState.KitchenSink),
        ["ants"] = ("MalfunctionAnts1", WorldState.Ants),
        ["pest2"] = ("MalfunctionAnts1", WorldState.Ants),
        ["pest3"] = ("MalfunctionAnts1", WorldState.Ants),
        ["internet"] = ("MalfunctionInternet", WorldState.Internet),
        ["computer"] = ("MalfunctionComputer", WorldState.Computer),
        ["cable"] = ("MalfunctionCableTV", WorldState.Cable),
    };

    private static readonly Dictionary<string, string> s_bathroomFaults = new()
    {
        ["brsink"] = "MalfunctionBRoomSink",
        ["toilet"] = "MalfunctionToilet",
        ["shower"] = "MalfunctionShower",
        ["cloggedbr"] = "malfunctionCloggedBathroomProp",
    };

    private static IEnumerable<string> HouseFaultProps => s_houseFaults.Values.Select(fault => fault.Prop).Append("MalfunctionRoaches");

    /// <summary>Draws a kind of malfunction and starts it, unless something is broken already.</summary>
    /// <returns>Whether the house was in order.</returns>
    public bool CheckForMalfunction()
    {
        if (!GameController.IsMainHouse() || IsAnyMalfunctionActive())
            return false;

        Dictionary<string, int> weights = SimLoopInfo.GetMalfunctionWeightData().malWeights;
        if (weights.Count == 0 || GameSystem.GetGameDateTime() - GameSave.FirstLaunchDate <= s_malfunctionGrace)
            return true;
        if (StartMalfunction(weights.Keys.ToList().GetRandomWeighted(weights.Values.ToList()))
            && !TutorialWindowController.IsTutorialCompleted(MalfunctionTutorial))
            TutorialWindowController.DisplayTutorialState(MalfunctionTutorial, isResort: false);
        return true;
    }

    public bool IsAnyMalfunctionActive() =>
        HouseQueries.Rooms?.GetBathroomMalfunction() != null || HouseFaultProps.Any(House.PropIsActive)
        || HouseQueries.HasFurniture("DryerBroken") || HouseQueries.HasFurniture("WasherBroken");

    [Cheat("Clear Malfunctions", MalfunctionCheats)]
    public static void ClearAllMalfunctions()
    {
        // The props of all bathrooms share their ids.
        string[] inBathrooms = ["MalfunctionBRoomSink", "MalfunctionShower", "MalfunctionToilet", "MalfunctionCloggedBathroom"];
        foreach (string prop in HouseFaultProps.Distinct().Concat(inBathrooms))
            EventManager.Game.OnPropDeactivate(prop);
        HouseQueries.Rooms?.RemoveAllMalfunctions();
    }

    [Cheat("Break a Laundry Machine", MalfunctionCheats)]
    public static void MakeDryerBreak() => BreakLaundryMachine();

    [Cheat("Break Stove", MalfunctionCheats)]
    public static void MakeStoveFire() => Break("MalfunctionStoveFire");

    [Cheat("Break BRSink", MalfunctionCheats)]
    public static void MakeBRSinkBreak()
    {
        if (HouseQueries.Rooms?.GetRoom("Bathroom", isSilent: true) is not { } bathroom)
            return;
        bathroom.ActivateProp("MalfunctionBRoomSink");
        // Saved under its room, where the repair looks for it.
        HouseQueries.Rooms.AddToPlayfabMalfunctions("Bathroom", "MalfunctionBRoomSink", save: true);
    }

    [Cheat("Break Computers", MalfunctionCheats)]
    public static void MakeComputerBreak() => Break("MalfunctionComputer");

    [Cheat("Spawn Ants", MalfunctionCheats)]
    public static void MakeAnts() => Break("MalfunctionAnts1");

    [Cheat("Break Internet", MalfunctionCheats)]
    public static void BreakInternet() => Break("MalfunctionInternet");

    [Cheat("Break Cable", MalfunctionCheats)]
    public static void BreakCable() => Break("MalfunctionCableTV");

    /// <returns>Whether anything broke.</returns>
    private static bool StartMalfunction(string kind)
    {
        if (s_bathroomFaults.TryGetValue(kind, out string? prop))
            return RoomManager.instance!.CreateBathroomMalfunction(prop);
        if (kind == "dryer")
            return RoomManager.instance!.IsBelowCap(WorldState.Dryer) && BreakLaundryMachine();
        if (!s_houseFaults.TryGetValue(kind, out (string Prop, WorldState Repairs) fault)
            || !RoomManager.instance!.IsBelowCap(fault.Repairs)
            || (kind == "cable" && !HouseQueries.HasFurniture("TVFurn")))
            return false;
        Break(fault.Prop);
        return true;
    }

    private static void Break(string prop)
    {
        EventManager.Game.OnPropActivate(prop);
        HouseQueries.Rooms?.AddToPlayfabMalfunctions("", prop, save: true);
    }

    private static bool BreakLaundryMachine()
    {
        if (FurnitureOnMapManager.IsNull())
            return false;
        bool hasWasher = HouseQueries.HasFurniture("LaundryWasherFurn"), hasDryer = HouseQueries.HasFurniture("LaundryDryerFurn");
        FurnitureOnMapManager.Instance.ReplaceLaundryWithBroken(hasWasher, hasDryer);
        return hasWasher || hasDryer;
    }
}
