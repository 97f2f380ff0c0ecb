// What breaks in the house, who is upset about it, and who mends it.
public static partial class Decisions
{
    /// <summary>
    /// The same constant ties together the entries that find a fault and those that check for it,
    /// so that they look for the same prop. Change the text here and not in single entries.
    /// </summary>
    private const string SinkFault = "malfunctionSinkProp", ToiletFault = "malfunctionToiletProp", ShowerFault = "malfunctionShowerProp";
    /// <summary>
    /// Used by the upset villager, the technician and the final FinishUnclogging, which must agree
    /// on the prop.
    /// </summary>
    private const string ClogFault = "malfunctionCloggedBathroomProp";

    /// <summary>
    /// Entries with the same fault, such as FreakOutBathroomSinkLeak and TechFixBRSink, do the same
    /// thing here and differ only in label. Fetching tools, choosing a repair and finishing it are
    /// separate decisions. The one for the laundry fire only calls MendForGood, while those made by
    /// Mended also take a malfunction off a list.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Repairs() =>
    [
        InBathroom("FreakOutBathroomSinkLeak", SinkFault), InBathroom("FreakOutShowerLeak", ShowerFault),
        InBathroom("FreakOutToiletLeak", ToiletFault), InBathroom("FreakOutCloggedBathroom", ClogFault),
        InBathroom("TechFixBRSink", SinkFault), InBathroom("TechFixToilet", ToiletFault),
        InBathroom("FixingBRoomSinkMalfunctionFind", SinkFault), InBathroom("FixingToiletMalfunctionFind", ToiletFault),
        InBathroom("FixingShowerMalfunctionFind", ShowerFault),
        Only("FixingBRoomSinkMalfunctionCheck", () => Villager.FindFault(SinkFault) != null),
        Only("FixingToiletMalfunctionCheck", () => Villager.FindFault(ToiletFault) != null),
        Only("FixingShowerMalfunctionCheck", () => Villager.FindFault(ShowerFault) != null),
        ("TechFixShower", person =>
        {
            // GoToFault returns nothing that is used here; its outcome is read from planRoom, so
            // it has to run before the test below.
            person.GoToFault(ShowerFault);
            // Without a room there is no shower to go to and Kill is called. The entries made by
            // InBathroom have no such step.
            if (person.planRoom == null)
                person.Kill();
        }),
        ("TechFixingCloggedBathroom", person => person.UnclogBathroom(ClogFault)),
        ("FixingBRoomSinkMalfunctionDirection", person => person.RunSinkPlanRightDirection("Sub-FixingBRoomSink")),
        ("FreakOutLaundryFire", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("DryerBroken"))),
        ("FreakOutWasherFire", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("WasherBroken"))),
        ("FreakOutCableDown", person => person.SetPlanObject("TVFurn")),
        ("TechFixCableFindTV", person => person.FindRunningTelevision()),
        ("SetDryerBroken", person => person.GoToBrokenMachine("DryerBroken")),
        ("SetWasherBroken", person => person.GoToBrokenMachine("WasherBroken")),
        ("FixBrokenDryer", person => person.ReplaceMachine()),
        ("FixBrokenWasher", person => person.ReplaceMachine()),
        ("FixingFindExtinguisher", person =>
        {
            // The extinguisher is taken as plan object without asking Takes. When none is found,
            // the failure plan is started instead.
            if (person.FindPiece("FireExtinguisher") is { } extinguisher)
                person.planObject = extinguisher;
            else
                person.StartPlan("Sub-FixingFail-NoExtinguisher");
        }),
        ("FixingComputerSetWaypoint", _ => Villager.MarkDesks()),

        ("PlumbingRepairDispatch", person => person.ChoosePlumbing()),
        ("ApplianceRepairDispatch", person => person.ChooseAppliance()),
        ("ComputerRepair", person => person.ChooseComputerRepair()),
        ("TechFixingInternet", person => person.RepairOrLeave("TechFixingInternet", "MalfunctionInternet")),
        ("TechFixingCable", person => person.RepairOrLeave("TechFixingCable", "MalfunctionCableTV")),
        ("TechFixingBugs", person => person.RepairOrLeave("TechFixingBugs", "MalfunctionAnts1", "MalfunctionRoaches")),

        .. s_selfMade.Select(label => (label, (Action<Villager>)(person => person.FetchTools()))),
        ("FixingLaundryFireStateCheck", _ => Villager.MendForGood(WorldState.Dryer)),
        ("FixingStoveStateCheck", person =>
        {
            // The stove's state moves on only through the inserted plan, so without the best tools
            // nothing is inserted and the stove stays as it is.
            if (Villager.Owns(Villager.BestTools))
                person.Insert("Sub-FixingStove-AdvanceState");
        }),
        Mended("FixCableAdvanceState", WorldState.Cable, "MalfunctionCableTV"), Mended("FixAntsAdvanceState", WorldState.Ants, "MalfunctionAnts1"),
        Mended("FixingComputerAdvanceState", WorldState.Computer, "MalfunctionComputer"),
        Mended("FixingFridgeAdvanceState", WorldState.Fridge, "MalfunctionFridge"),
        Mended("FixingStoveAdvanceState", WorldState.Stove, "MalfunctionStoveFire"),
        Mended("FixingKitchenSinkAdvanceState", WorldState.KitchenSink, "MalfunctionKitchenSink"),
        Mended("FixingInternetAdvanceState", WorldState.Internet, "MalfunctionInternet"),
        ("FixingBRoomSinkAdvanceState", person => person.FinishBathroomRepair("Sink", "MalfunctionBRoomSink")),
        ("FixingToiletAdvanceState", person => person.FinishBathroomRepair("Toilet", "MalfunctionToilet")),
        ("FixingShowerAdvanceState", person => person.FinishBathroomRepair("Shower", "MalfunctionShower")),
        ("FixingCloggedBathroomsAdvanceState", _ => Villager.FinishUnclogging(ClogFault)),
    ];

    /// <summary>
    /// Labels that share one decision. FetchTools is given only the person and not the label, so it
    /// cannot learn from this table which of the four repairs it was called for.
    /// </summary>
    private static readonly string[] s_selfMade =
        ["FixingBRoomSinkPlanToFix", "FixingToiletPlanToFix", "FixingShowerPlanToFix", "FixingKitchenSinkPlanToFix"];

    /// <summary>
    /// The fault is fixed when the table is built, the villager comes in when the decision runs.
    /// GoToFault does all the work.
    /// </summary>
    private static (string Label, Action<Villager> Decide) InBathroom(string label, string fault) => (label, person => person.GoToFault(fault));

    /// <summary>
    /// Builds the last step of a repair. State and malfunction must name the same trouble, since
    /// nothing here checks that they belong together: a wrong pair would mend one thing and strike
    /// another off the list.
    /// </summary>
    private static (string Label, Action<Villager> Decide) Mended(string label, WorldState state, string malfunction)
    {
        return (label, _ => Finish());

        void Finish()
        {
            // The state is mended first and does not depend on a RoomManager being there. With no
            // manager the removal is skipped, yet the repair still counts.
            Villager.MendForGood(state);
            RoomManager.instance?.RemoveFromPlayFabList("", malfunction);
        }
    }
}
