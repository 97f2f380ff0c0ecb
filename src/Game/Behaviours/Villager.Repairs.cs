/*
 * Decides what gets repaired, with which tools, and what is recorded afterwards. The Choose
 * methods go through faults in a fixed order and skip those that enough people are working on.
 * GoToFault stores the broken bathroom in planRoom, which FinishBathroomRepair later needs to find
 * the right counter. In the same way GoToBrokenMachine and ReplaceMachine form a pair that shares
 * planObject and currentObject.
 */
using Engine;

public partial class Villager
{
    /// <summary>With these a repair lasts.</summary>
    internal const string BestTools = "WorkshopPortableToolBox";

    /// <summary>Bathrooms, and how the counters of their lasting repairs begin.</summary>
    private static readonly (string Room, string Counter)[] s_repairedBathrooms =
    [
        ("Bathroom", "Default"), ("Room1_EastBathroomUpgrade", "Room1"), ("Room3_SE_Inside_Bath", "Room3"), ("Room4_SW_Bath", "Room4"),
        ("Room6_SE_Outside_Bath", "Room6"),
    ];

    /// <returns>The bathroom in which something is broken, or none.</returns>
    internal static Room? FindFault(string fault) => Rooms?.FindMalfunctioningBathroom(fault).Ref();

    internal void GoToFault(string fault)
    {
        // Overwrites planRoom even when nothing is broken; callers test it for null to notice that
        // the villager has given up.
        planRoom = FindFault(fault);
        if (planRoom == null)
            GiveUp();
    }

    internal void UnclogBathroom(string fault)
    {
        GoToFault(fault);
        if (planRoom.Ref() is not { } bathroom)
            return;
        // This one bathroom skips the first part and gets only the second.
        if (bathroom.roomID != "Room3_SE_Inside_Bath")
            Append("Sub-TechFixingCloggedBathroomA");
        Append("Sub-TechFixingCloggedBathroomB");
    }

    internal void FindRunningTelevision()
    {
        FurnitureOnMapManager.Instance.FindFurniture("TVFurn", Position, out PlaceableInteractiveObject? television, needsToBeOn: true);
        // The search leaves null when no television is running, and then the villager gives up.
        UseOrGiveUp(television);
    }

    internal void GoToBrokenMachine(string type)
    {
        // Puts the present planObject aside, because the next line replaces it with the machine.
        // ReplaceMachine restores it from currentObject, which therefore must not change in
        // between.
        currentObject = planObject;
        SetPlanObject(type);
    }

    internal void ReplaceMachine()
    {
        if (planObject.Ref() is PlaceableInteractiveObject broken)
            FurnitureOnMapManager.Instance.ReplaceBrokenLaundry(broken);
        planObject = currentObject;
        EventManager.Game.OnRoomPropDeactivate("");
    }

    internal static void MarkDesks()
    {
        // A desk that is missing or has no stand point gets no waypoint; the other is still
        // marked.
        foreach ((string desk, string mark) in new[] { (FirstDesk, "tempWayPointLeftComputerFix"), (SecondDesk, "tempWayPointRightComputerFix") })
            if (Desk(desk)?.GetStandPointInWorld(true) is { } place)
                Island.instance!.AddOrUpdateWaypoint(mark, Flat(place));
    }

    internal void ChoosePlumbing()
    {
        // The order is the priority: the kitchen sink comes before the bathroom faults. It still
        // allows one villager doing TechFixingBRSink, while each bathroom fault needs nobody on
        // its plan.
        if (House.PropIsActive("MalfunctionKitchenSink") && CountDoing("TechFixingBRSink") < 2)
            Append("Sub-PlumbingRepairA");
        else if (FindFault("malfunctionSinkProp") != null && NobodyDoes("TechFixingBRSink"))
            StartPlan("TechFixingBRSink");
        else if (FindFault("malfunctionToiletProp") != null && NobodyDoes("TechFixingToilet"))
            StartPlan("TechFixingToilet");
        else if (FindFault("malfunctionShowerProp") != null && NobodyDoes("TechFixingShower"))
            StartPlan("TechFixingShower");
        else if (FindFault("malfunctionCloggedBathroomProp") != null && NobodyDoes("TechFixingCloggedBathroom"))
            StartPlan("TechFixingCloggedBathroom");
        else
            Append("NothingToFix");
    }

    internal void ChooseAppliance()
    {
        // Fridge and stove report faults through house props, while a broken dryer or washer is
        // recognised by the broken piece standing there. Repairs under either listed plan name
        // block a second helper.
        if (House.PropIsActive("MalfunctionFridge") && NobodyDoes("TechFixingFridge"))
            StartPlan("TechFixingFridge");
        else if (House.PropIsActive("MalfunctionStoveFire") && NobodyDoes("TechFixingStove", "FixingStove"))
            StartPlan("TechFixingStove");
        else if (Stands("DryerBroken") && NobodyDoes("FixingLaundryFire", "TechFixingDryer"))
            StartPlan("TechFixingDryer");
        else if (Stands("WasherBroken") && NobodyDoes("FixingWasherFire", "TechFixingWasher"))
            StartPlan("TechFixingWasher");
        else
            Append("NothingToFix");
    }

    internal void ChooseComputerRepair()
    {
        // Up to one villager may already be counted on the plan; with two, the next fault is
        // tried.
        if (House.PropIsActive("MalfunctionComputer") && CountDoing("ComputerRepair") < 2)
        {
            Append("Sub-ComputerRepair1");
            Rooms?.RemoveFromPlayFabList("", "MalfunctionComputer");
        }
        else if (House.PropIsActive("MalfunctionInternet") && CountDoing("ComputerTechFixingInternet") < 2)
        {
            StartPlan("TechFixingInternet");
        }
        else
        {
            Append("NothingToFix");
        }
    }

    /// <summary>One person at a time; the running plan goes on afterwards.</summary>
    internal void RepairOrLeave(string plan, params ReadOnlySpan<string> faults)
    {
        bool isBroken = false;
        // One active fault is enough, and an empty list counts as nothing broken.
        foreach (string fault in faults)
            isBroken |= House.PropIsActive(fault);
        // Counts the plan and its "Sub-" form together: 1 + 0 lets the repair go ahead, 1 + 1
        // gives "NothingToFix".
        SetIdlePlan(isBroken && CountDoing(plan) + CountDoing("Sub-" + plan) < 2 ? "Sub-" + plan : "NothingToFix", false, true);
    }

    /// <summary>Whoever mends something without a repairer needs tools: the house's own, or those of the workshop.</summary>
    internal void FetchTools()
    {
        Room? workshop = Rooms?.FindWorkRoom("workStation1Object", this, null);
        bool hasTools = Tools("HouseholdTools"), hasDeluxe = Tools("DeluxeHouseholdTools");
        // The workshop comes first unless the villager's current object is already one of the
        // household tool boxes. No current object also leads to the workshop.
        if (workshop != null && currentObject.Ref()?.identifier is not ("HouseholdTools" or "DeluxeHouseholdTools"))
        {
            Insert(Owns("WorkshopToolwall") ? "Sub-PlanToFixToolWall"
                : Owns("WorkshopRedToolbox") ? "Sub-PlanToFixRedToolbox"
                : "Sub-PlanToFixWorkshopNoUpgrade");
            planRoom = workshop;
        }
        else if (!hasTools && !hasDeluxe)
        {
            StartPlan("Sub-PlanToFixFail");
        }
        else
        {
            // At least one box exists here, so a missing ordinary box means the deluxe one is
            // there.
            Insert(hasTools ? "Sub-PlanToFixGetToolBox" : "Sub-PlanToFixGetDeluxeToolBox");
        }

        static bool Tools(string id) => Island.instance?.GetInteractiveObjectFromId(id) != null;
    }

    internal static void MendForGood(WorldState state)
    {
        // Without the best tools nothing is advanced, so the repair leaves no lasting mark.
        if (Owns(BestTools))
            AdvanceState(state.ToString(), null);
    }

    internal void FinishBathroomRepair(string fixture, string malfunction)
    {
        if (planRoom.Ref() is not { } bathroom)
        {
            Log.Error($"{FirstName} has mended a {fixture} nowhere");
            return;
        }

        // An unknown bathroom gives a default tuple with a null counter; the state is then
        // skipped, but the list entry is still removed below.
        string? counter = Array.Find(s_repairedBathrooms, known => known.Room == bathroom.roomID).Counter;
        // Sinks of the default bathroom have a longer state name: "DefaultBathroomSink", against
        // "DefaultToilet" for a toilet and "Room1Sink" for another room.
        if (fixture == "Sink" && counter == "Default")
            counter = "DefaultBathroom";
        // A combination that is no WorldState name is passed over silently.
        if (counter is not null && Enum.TryParse(counter + fixture, out WorldState state))
            MendForGood(state);
        Rooms?.RemoveFromPlayFabList(bathroom.roomID, malfunction);
    }

    internal static void FinishUnclogging(string malfunction)
    {
        MendForGood(WorldState.CloggedBathrooms);
        // Clogging has one state for all bathrooms, so the fault is removed for every known room,
        // whichever was worked on.
        foreach ((string room, _) in s_repairedBathrooms)
            Rooms?.RemoveFromPlayFabList(room, malfunction);
    }

    private static int CountDoing(string plan) => VillagerManager.Instance.NumPeepsDoing(plan);

    /// <summary>
    /// True for an empty list, and false at the first plan that somebody is doing.
    /// </summary>
    private static bool NobodyDoes(params ReadOnlySpan<string> plans)
    {
        foreach (string plan in plans)
            if (CountDoing(plan) > 0)
                return false;
        return true;
    }
}
