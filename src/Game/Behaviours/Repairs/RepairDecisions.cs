using Engine;
using static DecisionRows;
using static HouseQueries;

/// <summary>Malfunctions: reacting to them and repairing them.</summary>
internal static class RepairDecisions
{
    private const string SinkFault = "malfunctionSinkProp", ToiletFault = "malfunctionToiletProp", ShowerFault = "malfunctionShowerProp";
    private const string ClogFault = "malfunctionCloggedBathroomProp";

    /// <summary>Owning this upgrade makes repairs permanent.</summary>
    private const string BestTools = "WorkshopPortableToolBox";

    private static readonly string[] s_ownRepairs =
        ["FixingBRoomSinkPlanToFix", "FixingToiletPlanToFix", "FixingShowerPlanToFix", "FixingKitchenSinkPlanToFix"];

    /// <summary>Each bathroom with the prefix of the world states that count its permanent repairs.</summary>
    private static readonly (string Room, string Counter)[] s_repairedBathrooms =
    [
        ("Bathroom", "Default"), ("Room1_EastBathroomUpgrade", "Room1"), ("Room3_SE_Inside_Bath", "Room3"), ("Room4_SW_Bath", "Room4"),
        ("Room6_SE_Outside_Bath", "Room6"),
    ];

    public static IEnumerable<Decision> Table() =>
    [
        InBathroom("FreakOutBathroomSinkLeak", SinkFault),
        InBathroom("FreakOutShowerLeak", ShowerFault),
        InBathroom("FreakOutToiletLeak", ToiletFault),
        InBathroom("FreakOutCloggedBathroom", ClogFault),
        InBathroom("TechFixBRSink", SinkFault),
        InBathroom("TechFixToilet", ToiletFault),
        InBathroom("FixingBRoomSinkMalfunctionFind", SinkFault),
        InBathroom("FixingToiletMalfunctionFind", ToiletFault),
        InBathroom("FixingShowerMalfunctionFind", ShowerFault),
        Require("FixingBRoomSinkMalfunctionCheck", () => FindFault(SinkFault) != null),
        Require("FixingToiletMalfunctionCheck", () => FindFault(ToiletFault) != null),
        Require("FixingShowerMalfunctionCheck", () => FindFault(ShowerFault) != null),
        new("TechFixShower", person =>
        {
            GoToFault(person, ShowerFault);
            if (person.planRoom == null)
                person.Kill();
        }),
        new("TechFixingCloggedBathroom", person => UnclogBathroom(person, ClogFault)),
        new("FixingBRoomSinkMalfunctionDirection", person => person.RunSinkPlanRightDirection("Sub-FixingBRoomSink")),
        new("FreakOutLaundryFire", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("DryerBroken"))),
        new("FreakOutWasherFire", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("WasherBroken"))),
        new("FreakOutCableDown", person => person.SetPlanObject("TVFurn")),
        new("TechFixCableFindTV", FindTelevision),
        new("SetDryerBroken", person => GoToBrokenMachine(person, "DryerBroken")),
        new("SetWasherBroken", person => GoToBrokenMachine(person, "WasherBroken")),
        new("FixBrokenDryer", ReplaceMachine),
        new("FixBrokenWasher", ReplaceMachine),
        new("FixingFindExtinguisher", person =>
        {
            if (person.FindPiece("FireExtinguisher") is { } extinguisher)
                person.planObject = extinguisher;
            else
                person.StartPlan("Sub-FixingFail-NoExtinguisher");
        }),
        new("FixingComputerSetWaypoint", _ => MarkDesks()),

        new("PlumbingRepairDispatch", ChoosePlumbing),
        new("ApplianceRepairDispatch", ChooseAppliance),
        new("ComputerRepair", ChooseComputerRepair),
        new("TechFixingInternet", person => RepairOrLeave(person, "TechFixingInternet", "MalfunctionInternet")),
        new("TechFixingCable", person => RepairOrLeave(person, "TechFixingCable", "MalfunctionCableTV")),
        new("TechFixingBugs", person => RepairOrLeave(person, "TechFixingBugs", "MalfunctionAnts1", "MalfunctionRoaches")),

        .. s_ownRepairs.Select(label => new Decision(label, FetchTools)),
        new("FixingLaundryFireStateCheck", _ => RepairPermanently(WorldState.Dryer)),
        new("FixingStoveStateCheck", person =>
        {
            if (Owns(BestTools))
                person.Insert("Sub-FixingStove-AdvanceState");
        }),
        Repaired("FixCableAdvanceState", WorldState.Cable, "MalfunctionCableTV"),
        Repaired("FixAntsAdvanceState", WorldState.Ants, "MalfunctionAnts1"),
        Repaired("FixingComputerAdvanceState", WorldState.Computer, "MalfunctionComputer"),
        Repaired("FixingFridgeAdvanceState", WorldState.Fridge, "MalfunctionFridge"),
        Repaired("FixingStoveAdvanceState", WorldState.Stove, "MalfunctionStoveFire"),
        Repaired("FixingKitchenSinkAdvanceState", WorldState.KitchenSink, "MalfunctionKitchenSink"),
        Repaired("FixingInternetAdvanceState", WorldState.Internet, "MalfunctionInternet"),
        new("FixingBRoomSinkAdvanceState", person => FinishBathroomRepair(person, "Sink", "MalfunctionBRoomSink")),
        new("FixingToiletAdvanceState", person => FinishBathroomRepair(person, "Toilet", "MalfunctionToilet")),
        new("FixingShowerAdvanceState", person => FinishBathroomRepair(person, "Shower", "MalfunctionShower")),
        new("FixingCloggedBathroomsAdvanceState", _ => FinishUnclogging(ClogFault)),
    ];

    private static Decision InBathroom(string label, string fault) => new(label, person => GoToFault(person, fault));

    private static Decision Repaired(string label, WorldState state, string malfunction)
    {
        return new(label, _ => Finish());

        void Finish()
        {
            RepairPermanently(state);
            Rooms?.RemoveFromPlayFabList("", malfunction);
        }
    }

    /// <returns>The bathroom with this malfunction, or null.</returns>
    private static Room? FindFault(string fault) => Rooms?.FindMalfunctioningBathroom(fault).Ref();

    private static void GoToFault(Villager person, string fault)
    {
        person.planRoom = FindFault(fault);
        if (person.planRoom == null)
            person.GiveUp();
    }

    private static void UnclogBathroom(Villager person, string fault)
    {
        GoToFault(person, fault);
        if (person.planRoom is not { } bathroom)
            return;
        if (bathroom.roomID != "Room3_SE_Inside_Bath")
            person.Append("Sub-TechFixingCloggedBathroomA");
        person.Append("Sub-TechFixingCloggedBathroomB");
    }

    private static void FindTelevision(Villager person)
    {
        FurnitureOnMapManager.Instance.FindFurniture(
            "TVFurn",
            person.Position,
            out PlaceableInteractiveObject? television,
            needsToBeOn: true);
        // The worker has been paid, so a set that is switched off will do, or even the socket by the phone.
        person.UseOrGiveUp(television ?? person.FindPiece("TVFurn") ?? Island.instance?.GetInteractiveObjectFromId("OfficePhone"));
    }

    private static void GoToBrokenMachine(Villager person, string type)
    {
        person.currentObject = person.planObject;
        person.SetPlanObject(type);
    }

    private static void ReplaceMachine(Villager person)
    {
        if (person.planObject is PlaceableInteractiveObject broken)
            FurnitureOnMapManager.Instance.ReplaceBrokenLaundry(broken);
        person.planObject = person.currentObject;
        EventManager.Game.OnRoomPropDeactivate("");
    }

    private static void MarkDesks()
    {
        foreach ((string desk, string mark) in new[]
        {
            (OfficeDecisions.FirstDesk, "tempWayPointLeftComputerFix"),
            (OfficeDecisions.SecondDesk, "tempWayPointRightComputerFix"),
        })
            if (OfficeDecisions.Desk(desk)?.GetStandPointInWorld(ensureWalkablePoint: true) is { } place)
                Island.instance!.AddOrUpdateWaypoint(mark, AbstractVillager.Flat(place));
    }

    private static void ChoosePlumbing(Villager person)
    {
        if (House.PropIsActive("MalfunctionKitchenSink") && CountDoing("TechFixingBRSink") < 2)
            person.Append("Sub-PlumbingRepairA");
        else if (FindFault("malfunctionSinkProp") != null && NobodyDoes("TechFixingBRSink"))
            person.StartPlan("TechFixingBRSink");
        else if (FindFault("malfunctionToiletProp") != null && NobodyDoes("TechFixingToilet"))
            person.StartPlan("TechFixingToilet");
        else if (FindFault("malfunctionShowerProp") != null && NobodyDoes("TechFixingShower"))
            person.StartPlan("TechFixingShower");
        else if (FindFault("malfunctionCloggedBathroomProp") != null && NobodyDoes("TechFixingCloggedBathroom"))
            person.StartPlan("TechFixingCloggedBathroom");
        else
            person.Append("NothingToFix");
    }

    private static void ChooseAppliance(Villager person)
    {
        if (House.PropIsActive("MalfunctionFridge") && NobodyDoes("TechFixingFridge"))
            person.StartPlan("TechFixingFridge");
        else if (House.PropIsActive("MalfunctionStoveFire") && NobodyDoes("TechFixingStove", "FixingStove"))
            person.StartPlan("TechFixingStove");
        else if (HasFurniture("DryerBroken") && NobodyDoes("FixingLaundryFire", "TechFixingDryer"))
            person.StartPlan("TechFixingDryer");
        else if (HasFurniture("WasherBroken") && NobodyDoes("FixingWasherFire", "TechFixingWasher"))
            person.StartPlan("TechFixingWasher");
        else
            person.Append("NothingToFix");
    }

    private static void ChooseComputerRepair(Villager person)
    {
        if (House.PropIsActive("MalfunctionComputer") && CountDoing("ComputerRepair") < 2)
        {
            person.Append("Sub-ComputerRepair1");
            Rooms?.RemoveFromPlayFabList("", "MalfunctionComputer");
        }
        else if (House.PropIsActive("MalfunctionInternet") && CountDoing("ComputerTechFixingInternet") < 2)
        {
            person.StartPlan("TechFixingInternet");
        }
        else
        {
            person.Append("NothingToFix");
        }
    }

    /// <summary>Starts the repair unless somebody else is on it. The current plan resumes afterwards.</summary>
    private static void RepairOrLeave(Villager person, string plan, params ReadOnlySpan<string> faults)
    {
        bool isBroken = false;
        foreach (string fault in faults)
            isBroken |= House.PropIsActive(fault);
        person.SetIdlePlan(
            isBroken && CountDoing(plan) + CountDoing("Sub-" + plan) < 2 ? "Sub-" + plan : "NothingToFix",
            forgetPlans: false,
            triggerAbort: true);
    }

    /// <summary>A family member needs tools for a repair: the household's toolbox or the workshop's.</summary>
    private static void FetchTools(Villager person)
    {
        Room? workshop = Rooms?.FindWorkRoom("workStation1Object", person, null);
        bool hasTools = Tools("HouseholdTools"), hasDeluxe = Tools("DeluxeHouseholdTools");
        if (workshop != null && person.currentObject?.identifier is not ("HouseholdTools" or "DeluxeHouseholdTools"))
        {
            person.Insert(Owns("WorkshopToolwall") ? "Sub-PlanToFixToolWall"
                : Owns("WorkshopRedToolbox") ? "Sub-PlanToFixRedToolbox"
                : "Sub-PlanToFixWorkshopNoUpgrade");
            person.planRoom = workshop;
        }
        else if (!hasTools && !hasDeluxe)
        {
            person.StartPlan("Sub-PlanToFixFail");
        }
        else
        {
            person.Insert(hasTools ? "Sub-PlanToFixGetToolBox" : "Sub-PlanToFixGetDeluxeToolBox");
        }

        static bool Tools(string id) => Island.instance?.GetInteractiveObjectFromId(id) != null;
    }

    private static void RepairPermanently(WorldState state)
    {
        if (Owns(BestTools))
            Villager.AdvanceState(state.ToString(), null);
    }

    private static void FinishBathroomRepair(Villager person, string fixture, string malfunction)
    {
        if (person.planRoom is not { } bathroom)
        {
            Log.Error($"{person.FirstName} has mended a {fixture} nowhere");
            return;
        }

        string? counter = Array.Find(s_repairedBathrooms, known => known.Room == bathroom.roomID).Counter;
        if (fixture == "Sink" && counter == "Default")
            counter = "DefaultBathroom";
        if (counter is not null && Enum.TryParse(counter + fixture, out WorldState state))
            RepairPermanently(state);
        Rooms?.RemoveFromPlayFabList(bathroom.roomID, malfunction);
    }

    private static void FinishUnclogging(string malfunction)
    {
        RepairPermanently(WorldState.CloggedBathrooms);
        foreach ((string room, _) in s_repairedBathrooms)
            Rooms?.RemoveFromPlayFabList(room, malfunction);
    }

    private static int CountDoing(string plan) => VillagerManager.Instance.NumPeepsDoing(plan);

    private static bool NobodyDoes(params ReadOnlySpan<string> plans)
    {
        foreach (string plan in plans)
            if (CountDoing(plan) > 0)
                return false;
        return true;
    }
}
