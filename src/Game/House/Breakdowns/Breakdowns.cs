/// <summary>All that can break in the main house: how it looks, who reacts, and who repairs it with which plan.</summary>
internal static class Breakdowns
{
    /// <summary>Owning this upgrade makes repairs count towards the end of a breakdown.</summary>
    public const string BestTools = "WorkshopPortableToolBox";

    /// <summary>An outage of either ends the complaints about both.</summary>
    private static readonly string[] s_offline = ["ReadingManual", "FreakOutInternetDown", "FreakOutBrokenComputer"];

    /// <summary>
    /// Without a Repair plan the family can only remark on it and wait for the technician. All rows
    /// have to stay above All, because static fields are set in the order of the text and a row
    /// below it would enter the list as null.
    /// </summary>
    public static readonly HouseBreakdown Fridge = new("MalfunctionFridge", WorldState.Fridge)
    {
        Kinds = ["fridge"],
        Alarm = 4,
        Reaction = "FreakOutBrokenFridge",
        Remark = "NeedTechFixingFridge",
        Service = RepairService.Appliance,
        WorkerPlan = "TechFixingFridge",
        RepairedLabel = "FixingFridgeAdvanceState",
    };

    /// <summary>
    /// As a fire without its own HasEnoughWorkers, it needs no worker as soon as anybody is doing
    /// FixingStove or TechFixingStove.
    /// </summary>
    public static readonly HouseBreakdown Stove = new("MalfunctionStoveFire", WorldState.Stove)
    {
        Kinds = ["stovefire"],
        IsFire = true,
        Alarm = 2,
        Reaction = "FreakOutKitchenFire",
        Repair = "FixingStove",
        Remark = "eSayNeedFireExtinguisher",
        Service = RepairService.Appliance,
        WorkerPlan = "TechFixingStove",
        RepairedLabel = "FixingStoveAdvanceState",
    };

    /// <summary>
    /// The empty EndingReactions is deliberate input, not a default: left out, the property would
    /// fall back to the Reaction, and the panic would be listed as ending when the sign goes off.
    /// </summary>
    public static readonly MachineFire Dryer = new("DryerBroken")
    {
        Kinds = ["dryer"],
        IsFire = true,
        Alarm = 9,
        Reaction = "FreakOutLaundryFire",
        EndingReactions = [],
        Repair = "FixingLaundryFire",
        Service = RepairService.Appliance,
        WorkerPlan = "TechFixingDryer",
        RepairedLabel = "FixingLaundryFireStateCheck",
    };

    /// <summary>
    /// It has no Kinds, so OfKind never finds it and the tuned weights can't start it. Its alarm is
    /// the highest, which puts it last in ByAlarm.
    /// </summary>
    public static readonly MachineFire Washer = new("WasherBroken")
    {
        IsFire = true,
        Alarm = 10,
        Reaction = "FreakOutWasherFire",
        EndingReactions = [],
        Repair = "FixingWasherFire",
        Service = RepairService.Appliance,
        WorkerPlan = "TechFixingWasher",
    };

    /// <summary>
    /// HasEnoughWorkers replaces the usual rule of one worker: with one person on TechFixingBRSink
    /// it still needs a worker, with two it doesn't. That plan is also the WorkerPlan of Sink, so
    /// renaming it concerns both rows. The check is a lambda because the manager has to be read at
    /// each call, not while this class is initialised.
    /// </summary>
    public static readonly HouseBreakdown KitchenSink = new("MalfunctionKitchenSink", WorldState.KitchenSink)
    {
        Kinds = ["kitchensink"],
        Alarm = 3,
        Reaction = "FreakOutKitchenSinkLeak",
        Repair = "FixingKitchenSink",
        Remark = "NeedBasicTools",
        Service = RepairService.Plumber,
        WorkerPlan = "Sub-PlumbingRepairA",
        HasEnoughWorkers = () => VillagerManager.Instance.NumPeepsDoing("TechFixingBRSink") >= 2,
        RepairedLabel = "FixingKitchenSinkAdvanceState",
    };

    /// <summary>
    /// Several bathrooms can have this at once, and Places counts them. With two broken sinks and
    /// one relative at work, IsLeftToOthers is still false, so a second person can take the other
    /// one. The last argument picks the counter of the bathroom that was repaired.
    /// </summary>
    public static readonly BathroomBreakdown Sink = new("MalfunctionBRoomSink", "malfunctionSinkProp", static bathroom => bathroom.Sink)
    {
        Kinds = ["brsink"],
        Alarm = 5,
        Reaction = "FreakOutBathroomSinkLeak",
        Repair = "FixingBRoomSink",
        Remark = "NeedBasicTools",
        Service = RepairService.Plumber,
        WorkerPlan = "TechFixingBRSink",
        RepairedLabel = "FixingBRoomSinkAdvanceState",
    };

    /// <summary>
    /// Once anybody carries out either repair plan, Alarms turns false and nobody new panics. The
    /// leaking sink and shower lack this flag and go on alarming people during the repair.
    /// </summary>
    public static readonly BathroomBreakdown Toilet = new("MalfunctionToilet", "malfunctionToiletProp", static bathroom => bathroom.Toilet)
    {
        Kinds = ["toilet"],
        Alarm = 7,
        Reaction = "FreakOutToiletLeak",
        IsForgottenInRepair = true,
        Repair = "FixingToilet",
        Remark = "NeedBasicTools",
        Service = RepairService.Plumber,
        WorkerPlan = "TechFixingToilet",
        RepairedLabel = "FixingToiletAdvanceState",
    };

    /// <summary>
    /// One bathroom has WorldState.none as its shower counter; CountLastingRepair skips that value,
    /// so a repair there only removes the saved breakdown.
    /// </summary>
    public static readonly BathroomBreakdown Shower = new("MalfunctionShower", "malfunctionShowerProp", static bathroom => bathroom.Shower)
    {
        Kinds = ["shower"],
        Alarm = 6,
        Reaction = "FreakOutShowerLeak",
        Repair = "FixingShower",
        Remark = "NeedBasicTools",
        Service = RepairService.Plumber,
        WorkerPlan = "TechFixingShower",
        RepairedLabel = "FixingShowerAdvanceState",
    };

    /// <summary>
    /// The first name is the one it is saved under, the second only helps Find. Because it is
    /// everywhere, FinishRepair counts a single repair and clears the sign from all bathrooms, and
    /// the counter ignores which bathroom it is given.
    /// </summary>
    public static readonly BathroomBreakdown Clog =
        new("malfunctionCloggedBathroomProp", "MalfunctionCloggedBathroom", static _ => WorldState.CloggedBathrooms)
        {
            Kinds = ["cloggedbr"],
            IsEverywhere = true,
            Alarm = 8,
            Reaction = "FreakOutCloggedBathroom",
            Remark = "NeedPlumber",
            Service = RepairService.Plumber,
            WorkerPlan = "TechFixingCloggedBathroom",
            RepairedLabel = "FixingCloggedBathroomsAdvanceState",
        };

    /// <summary>
    /// Any of the three kinds leads to this one row. It names no plan for family or worker, so the
    /// usual rule never sees a worker at it, and NeedsWorker holds for as long as the ants are
    /// there.
    /// </summary>
    public static readonly HouseBreakdown Ants = new("MalfunctionAnts1", WorldState.Ants)
    {
        Kinds = ["ants", "pest2", "pest3"],
        Alarm = 1,
        Reaction = "StompAnts",
        Odds = OddsOfStomping,
        Remark = "NeedExterminator",
        Service = RepairService.Exterminator,
        RepairedLabel = "FixAntsAdvanceState",
    };

    /// <summary>
    /// Without an Alarm nobody is distracted by it in passing: Alarms is false for zero. The
    /// reaction is tied to the plan that Prevents names, watching television.
    /// </summary>
    public static readonly HouseBreakdown Cable = new("MalfunctionCableTV", WorldState.Cable)
    {
        Kinds = ["cable"],
        NeededFurniture = "TVFurn",
        Prevents = static plan => plan == "WatchTVDispatch",
        Reaction = "FreakOutCableDown",
        Remark = "NeedTechFixCable",
        Service = RepairService.CableTV,
        RepairedLabel = "FixCableAdvanceState",
    };

    /// <summary>
    /// s_offline has to be declared above this row. Were it still null here, EndingReactions would
    /// quietly fall back to this row's own Reaction, and the complaints about the computer would
    /// not be listed.
    /// </summary>
    public static readonly HouseBreakdown Internet = new("MalfunctionInternet", WorldState.Internet)
    {
        Kinds = ["internet"],
        Prevents = DataStorage.IsComputerBehavior,
        Reaction = "FreakOutInternetDown",
        CalmReaction = "ReadingManual",
        EndingReactions = s_offline,
        Remark = "NeedComputerTechFixingInternet",
        Service = RepairService.Internet,
        RepairedLabel = "FixingInternetAdvanceState",
    };

    /// <summary>
    /// Shares the prevented plans and the ending reactions with Internet. NeedsWorker stays true
    /// until two people are doing ComputerRepair, which is a different plan from the WorkerPlan
    /// that continues the visit.
    /// </summary>
    public static readonly HouseBreakdown Computer = new("MalfunctionComputer", WorldState.Computer)
    {
        Kinds = ["computer"],
        Prevents = DataStorage.IsComputerBehavior,
        Reaction = "FreakOutBrokenComputer",
        CalmReaction = "ReadingManual",
        EndingReactions = s_offline,
        Remark = "NeedTechFixingComputer",
        Service = RepairService.Computer,
        WorkerPlan = "Sub-ComputerRepair1",
        HasEnoughWorkers = () => VillagerManager.Instance.NumPeepsDoing("ComputerRepair") >= 2,
        RepairedLabel = "FixingComputerAdvanceState",
    };

    /// <summary>In the order in which a worker takes them on.</summary>
    public static IReadOnlyList<Breakdown> All { get; } =
    [
        Fridge, Stove, Dryer, Washer, KitchenSink, Sink, Toilet, Shower, Clog, Ants,
        new HouseBreakdown("MalfunctionRoaches") { Service = RepairService.Exterminator, RepairedLabel = Ants.RepairedLabel },
        Cable, Internet, Computer,
    ];

    /// <summary>Those that alarm people most come last.</summary>
    public static IReadOnlyList<Breakdown> ByAlarm { get; } = [.. All.OrderBy(static one => one.Alarm)];

    /// <summary>
    /// Filters All anew at each use and keeps its order: Sink, Toilet, Shower, Clog.
    /// </summary>
    public static IEnumerable<BathroomBreakdown> OfBathrooms => All.OfType<BathroomBreakdown>();

    /// <param name="prop">A name of the prop that shows it.</param>
    public static Breakdown? Find(string prop) => All.FirstOrDefault(one => one.Props.Contains(prop));

    /// <param name="kind">Its key in the tuned weights.</param>
    public static Breakdown? OfKind(string kind) => All.FirstOrDefault(one => one.Kinds.Contains(kind));

    /// <summary>Whether a plan goes to something because it is broken.</summary>
    public static bool IsReason(string plan) => All.Any(one => plan == one.Reaction || plan == one.Repair);

    /// <summary>Brings the thing closer to never breaking again, if the household owns the best tools.</summary>
    public static void CountLastingRepair(WorldState counter)
    {
        // The name of the enum value is the key of the state, so renaming a WorldState member
        // changes which state is advanced.
        if (counter != WorldState.none && HouseQueries.Owns(BestTools))
            Villager.AdvanceState(counter.ToString(), null);
    }

    /// <summary>
    /// Gives a percentage for Alarms, which rolls it before it checks whether there are ants at
    /// all. Liking ants is tested first, then disliking; everybody else gets the general odds.
    /// </summary>
    private static int OddsOfStomping(Villager person)
    {
        SimLoopInfo.LoopHappinessData tuning = SimLoopInfo.GetSimLoopHappyData();
        return person.Likes(VillagerLikes.ants) ? tuning.stompAnt_odds_likeAnts
            : person.Dislikes(VillagerLikes.ants) ? tuning.stompAnt_odds_dislikeAnts
            : tuning.stompAnt_odds;
    }
}
