using System.Numerics;
using Engine;
using static DecisionRows;
using static HouseQueries;

/// <summary>Malfunctions: reacting to them and repairing them.</summary>
internal static class RepairDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        // Such as "FixingToiletPlanToFix".
        .. Breakdowns.All.Where(one => one.Repair.Length > 0 && !one.IsFire)
            .Select(one => new Decision(one.Repair + "PlanToFix", FetchTools)),
        .. Breakdowns.OfBathrooms.Where(one => one.Repair.Length > 0).SelectMany(one => new[]
        {
            Require(one.Repair + "MalfunctionCheck", () => one.IsActive),
            InBathroom(one.Repair + "MalfunctionFind", one),
        }),
        .. Breakdowns.OfBathrooms.Select(one => InBathroom(one.Reaction, one)),
        InBathroom("TechFixBRSink", Breakdowns.Sink),
        InBathroom("TechFixToilet", Breakdowns.Toilet),
        new("TechFixShower", person =>
        {
            GoToFault(person, Breakdowns.Shower);
            if (person.planRoom == null)
                person.Kill();
        }),
        new("TechFixingCloggedBathroom", UnclogBathroom),
        new("FixingBRoomSinkMalfunctionDirection", person => person.RunSinkPlanRightDirection("Sub-FixingBRoomSink")),
        // They kneel in it, before its taps.
        new("FixingShowerMalfunctionDirection", person => person.Insert(
            "Sub-FixingShower-" + (person.planRoom?.GetInteractiveObject("Shower")?.facingDirection == "SW" ? "NE" : "NW"))),
        .. Breakdowns.All.OfType<MachineFire>().Select(fire => new Decision(fire.Reaction, person => RunToFire(person, fire))),
        new("FreakOutCableDown", person => person.SetPlanObject("TVFurn")),
        new("TechFixCableFindTV", FindTelevision),
        new("SetDryerBroken", person => GoToBrokenMachine(person, Breakdowns.Dryer)),
        new("SetWasherBroken", person => GoToBrokenMachine(person, Breakdowns.Washer)),
        new("FixBrokenDryer", person => ReplaceMachine(person, Breakdowns.Dryer)),
        new("FixBrokenWasher", person => ReplaceMachine(person, Breakdowns.Washer)),
        new("FixingFindExtinguisher", FindExtinguisher),
        new("FixingComputerSetWaypoint", _ => MarkDesks()),

        new("PlumbingRepairDispatch", person => ChooseRepair(person, RepairService.Plumber)),
        new("ApplianceRepairDispatch", person => ChooseRepair(person, RepairService.Appliance)),
        new("ComputerRepair", ChooseComputerRepair),
        .. new[] { RepairService.Internet, RepairService.CableTV, RepairService.Exterminator }
            .Select(service => new Decision(service.Job, person => RepairOrLeave(person, service))),

        new("FixingStoveStateCheck", person =>
        {
            if (Owns(Breakdowns.BestTools))
                person.Insert("Sub-FixingStove-AdvanceState");
        }),
        .. Breakdowns.All.Where(breakdown => breakdown.RepairedLabel.Length > 0).GroupBy(breakdown => breakdown.RepairedLabel)
            .Select(repaired => new Decision(repaired.Key, person => FinishRepairs(person, repaired))),
    ];

    private static Decision InBathroom(string label, BathroomBreakdown breakdown) => new(label, person => GoToFault(person, breakdown));

    private static void FinishRepairs(Villager person, IEnumerable<Breakdown> repaired)
    {
        foreach (Breakdown breakdown in repaired)
        {
            breakdown.FinishRepair(person);
            StopOthers(person, breakdown);
        }
    }

    /// <summary>Whoever else was at the same repair stops. A worker asks for the next job.</summary>
    private static void StopOthers(Villager person, Breakdown repaired)
    {
        Villager[] others = [.. VillagerManager.Instance.Everybody.Where(other => other != person && repaired.IsRepairedBy(other))];
        foreach (Villager other in others)
        {
            // The same can be broken in another bathroom.
            if (repaired.IsActive && (other.planRoom is null || other.planRoom != person.planRoom))
                continue;
            if (other.IsTempWorker)
                other.StartPlan(repaired.Service!.Job);
            else
                other.GiveUp();
        }
    }

    private static void GoToFault(Villager person, BathroomBreakdown breakdown)
    {
        person.planRoom = breakdown.FindRoomFor(person);
        // The toolbox has been fetched, and isn't what they turn to.
        person.planObject = null;
        if (person.planRoom == null)
            person.GiveUp();
    }

    private static void UnclogBathroom(Villager person)
    {
        GoToFault(person, Breakdowns.Clog);
        if (person.planRoom is not { } bathroom)
            return;
        if (bathroom.props.Find(static prop => prop.propType == Breakdowns.Clog.Sign) is { } flood)
            person.InsertWalk(flood.Transform.Position.AsVector2());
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

    private static void RunToFire(Villager person, MachineFire fire) =>
        person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(fire.Sign));

    private static void GoToBrokenMachine(Villager person, MachineFire fire)
    {
        person.currentObject = person.planObject;
        person.SetPlanObject(fire.Sign);
    }

    private static void ReplaceMachine(Villager person, MachineFire fire)
    {
        if (person.planObject is PlaceableInteractiveObject broken)
            FurnitureOnMapManager.Instance.ReplaceBrokenLaundry(broken);
        person.planObject = person.currentObject;
        EventManager.Game.OnRoomPropDeactivate("");
        StopOthers(person, fire);
    }

    /// <summary>The one that they were sent to, or else the nearest, if possible one that nobody else is on the way to.</summary>
    private static void FindExtinguisher(Villager person)
    {
        List<Villager> others = VillagerManager.Instance.villagers.FindAll(
            other => other != person && Breakdowns.All.Any(fire => fire.IsFire && fire.IsRepairedBy(other)));
        PlaceableInteractiveObject? extinguisher = FurnitureOnMapManager.Instance.GetAllFurnitureOfType("FireExtinguisher")
            .Where(static piece => piece.Owner.ActiveSelf)
            .MinBy(piece => (
                piece != person.currentObject,
                others.Exists(other => other.planObject == piece),
                Vector3.Distance(piece.Transform.Position, person.Position)));
        if (extinguisher is not null)
            person.planObject = extinguisher;
        else
            person.StartPlan("Sub-FixingFail-NoExtinguisher");
    }

    private static void MarkDesks()
    {
        foreach ((string desk, string mark) in new[]
        {
            (OfficeDecisions.FirstDesk, "tempWayPointLeftComputerFix"),
            (OfficeDecisions.SecondDesk, "tempWayPointRightComputerFix"),
        })
            if (OfficeDecisions.Desk(desk)?.GetStandPointInWorld(ensureWalkablePoint: true) is { } place)
                Island.instance!.AddOrUpdateWaypoint(mark, place.AsVector2());
    }

    private static void ChooseRepair(Villager worker, RepairService service)
    {
        string plan = Breakdowns.All.FirstOrDefault(one => one.Service == service && one.NeedsWorker)?.WorkerPlan
            ?? (IsMoved(service) ? service.Job : "NothingToFix");
        if (plan == "NothingToFix" || plan.StartsWith("Sub-", StringComparison.Ordinal))
            worker.Append(plan);
        else
            worker.StartPlan(plan);
    }

    /// <summary>Whether the player is moving a machine that the service repairs. Its worker asks again until it stands somewhere.</summary>
    private static bool IsMoved(RepairService service) => World.FindAll<PlaceableInteractiveObject>()
        .Any(piece => piece.dragging && Breakdowns.All.Any(one => one.Service == service && one.Sign == piece.ObjectType));

    private static void ChooseComputerRepair(Villager worker)
    {
        bool isBroken = Breakdowns.Computer.NeedsWorker;
        if (!isBroken && Breakdowns.Internet.IsActive)
        {
            worker.StartPlan(RepairService.Internet.Job);
            return;
        }

        ChooseRepair(worker, RepairService.Computer);
        if (isBroken)
            Rooms?.RemoveFromPlayFabList("", Breakdowns.Computer.Sign);
    }

    /// <summary>Starts the repair unless others are on it. The current plan resumes afterwards.</summary>
    private static void RepairOrLeave(Villager worker, RepairService service)
    {
        string repair = "Sub-" + service.Job;
        bool isNeeded = Breakdowns.All.Any(one => one.Service == service && one.IsActive)
            && CountDoing(service.Job) + CountDoing(repair) < 2;
        worker.SetIdlePlan(isNeeded ? repair : "NothingToFix", forgetPlans: false, triggerAbort: true);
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
            bool takesDeluxe = !hasTools || person.currentObject?.identifier == "DeluxeHouseholdTools";
            person.Insert(takesDeluxe ? "Sub-PlanToFixGetDeluxeToolBox" : "Sub-PlanToFixGetToolBox");
        }

        static bool Tools(string id) => Island.instance?.GetInteractiveObjectFromId(id) != null;
    }

    private static int CountDoing(string plan) => VillagerManager.Instance.NumPeepsDoing(plan);
}
