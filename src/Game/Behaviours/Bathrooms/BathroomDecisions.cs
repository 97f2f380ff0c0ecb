using System.Numerics;
using Engine;
using static HouseQueries;

/// <summary>Sinks, showers, towels and toilets.</summary>
internal static class BathroomDecisions
{
    public const int UrgeForToilet = 25;
    public const string BathroomSink = "BathroomSink";

    public static IEnumerable<Decision> Table() =>
    [
        new("PoppingPimple", person => UseFreeSink(person, "Sub-PoppingPimple")),
        new("PoppingPimpleDirection", person => person.RunSinkPlanRightDirection("Sub-PoppingPimple")),
        new("PuttingEyedrops", person => UseSink(person, "Sub-PuttingEyedrops-0")),
        new("PuttingEyedropsDirection", person => person.RunSinkPlanRightDirection("Sub-PuttingEyedrops")),
        new("GeneralBathroom", person => UseSink(
            person, person.Gender == VillagerGender.male ? "Sub-BathroomGroomingGeneral-Boy" : "Sub-BathroomGroomingGeneral-Girl")),
        new("BathroomDrinkWater", person => UseSink(person, "BathroomDrinkWater")),
        new("BathroomDrinkWaterDirection", person => person.RunSinkPlanRightDirection("Sub-BathroomDrinkWater")),
        new("WashingInBathroomSink", person => UseSink(person, "Sub-WashingInBathroomSink-0")),
        new("WashingInBathroomDirection", person => person.RunSinkPlanRightDirection("Sub-WashingInBathroomSink")),
        new("BrushTeeth", person => UseSink(person, "BrushTeeth", "BrushTeethPlanA")),
        new("FlossingAnyBathroom", person => person.GetFreeSink("Flossing", insert: false)),
        new("FlossingDirection", person => RunPlanAtFreeSink(person, "Sub-Flossing")),
        new("Shower", TakeShower),
        new("TurnOffShower", TurnOffShower) { Needs = static () => Rooms?.IsShowerLeftOn == true },
        new("WarmingHands", person => UseTowel(person, "Sub-WarmingHands")),
        new("UsingWarmTowel", person => UseTowel(person, "Sub-UsingWarmTowel")),
        new("FindBathroomTowel", person => person.FindBathroomTowel()),
        new("Pre-PlayingInToilet", person => person.PrePlayingInToilet()),
        new("PlayingInToilet", PlayingInToilet),
        new("PlayingInToiletEnd", person => person.AdjustHappiness(GameSave.ToiletState == "Basic" ? 0 : 1)),
        new("ToiletCheckPoop", ToiletCheckPoop),
        new("PeepPoop", person => person.PoopAnyBathroom()),
        new("ClosePlanRoomBathroomDoor", ClosePlanRoomBathroomDoor),
    ];

    private static void TakeShower(Villager person)
    {
        if (person.FindShower(null) is not { } shower)
            return;
        if (ReactToLeak(person, shower, Breakdowns.Shower))
            return;
        person.planRoom = Rooms?.FindRoomWithObject(shower);
        if (!person.TryReserve(shower))
        {
            person.Append("ShowerFail");
            return;
        }

        person.planObject = shower;
        person.planProp = "Shower";
        person.Append("Shower");
    }

    private static void TurnOffShower(Villager person)
    {
        if (Rooms?.FindRunningShower(person).Ref() is not { } shower)
        {
            person.GiveUp();
            return;
        }

        person.planObject = shower;
        person.planProp = shower.props.FirstOrDefault()?.id ?? "";
        // Who goes to a place, and not to the thing that is there, stops before it and stays dry.
        Island.instance?.AddOrUpdateWaypoint("runningShower", shower.GetStandPointInWorld(ensureWalkablePoint: false).AsVector2());
        if (shower.PropIsActive(person.planProp))
            person.Append("Sub-TurnOffShower-0");
    }

    private static void UseTowel(Villager person, string basePlan)
    {
        person.FindBathroomTowel();
        if (person.planObject is not null)
            person.Insert(basePlan + (person.PlanObjectFaces("SE") ? "-SE" : "-SW"));
    }

    private static void ToiletCheckPoop(Villager person)
    {
        if (GameSave.ComfortableToiletPurchased)
            person.AdjustEnergy(5);
        if (GameSave.EnergyToiletPurchased)
            person.AdjustHappiness(2);
    }

    private static void PlayingInToilet(Villager person)
    {
        if (person.planRoom is not { } room)
            return;
        if (person.TryReserve(room.GetInteractiveObject("Toilet")))
        {
            person.Insert(
                room.GetInteractiveObject("ToiletDoor")?.facingDirection == "SE"
                    ? "Sub-PlayingInToilet-0-NW"
                    : "Sub-PlayingInToilet-0-NE");
            person.Append("PlayingInToiletPlanA");
        }
        else
        {
            person.Insert("Sub-PlayingInToilet-1");
        }

        person.Append("Sub-PlayingInToilet-End");
    }

    private static void ClosePlanRoomBathroomDoor(Villager person) =>
        person.planRoom?.GetInteractiveObject("Toilet")?.props.FirstOrDefault()?.Activate(playSound: true);

    /// <summary>The bathroom that somebody uses or is on the way to.</summary>
    public static Room? BathroomOf(AbstractVillager person) =>
        person.planObject is SinkInterObject or ShowerInterObject or ToiletInterObject ? Rooms?.FindRoomWithObject(person.planObject)
        : person.planRoom?.ContainsObject("Toilet") == true ? person.planRoom
        : null;

    /// <returns>Whether the fixture leaks, so that the person only reacts to it.</returns>
    public static bool ReactToLeak(Villager person, InteractiveObject fixture, Breakdown leak)
    {
        if (!leak.IsShownBy(fixture))
            return false;
        person.StartPlan(leak.Reaction);
        person.planObject = fixture;
        return true;
    }

    /// <summary>Chooses a sink, taken or not, and appends the plans to run there.</summary>
    private static void UseSink(Villager person, params ReadOnlySpan<string> plans)
    {
        if (person.FindSink(null) is not { } sink)
            MissSink(person, null);
        else if (!ReactToLeak(person, sink, Breakdowns.Sink))
            WashAt(person, sink, plans);
    }

    /// <summary>As <see cref="UseSink"/>, but only if the sink is free.</summary>
    private static void UseFreeSink(Villager person, string plan)
    {
        SinkInterObject? sink = person.FindSink(null);
        if (sink is not null && ReactToLeak(person, sink, Breakdowns.Sink))
            return;
        if (sink is not null && person.TryReserve(sink))
            WashAt(person, sink, plan);
        else
            MissSink(person, sink);
    }

    private static void WashAt(Villager person, SinkInterObject sink, params ReadOnlySpan<string> plans)
    {
        UseFixture(person, sink);
        person.planProp = sink.props.FirstOrDefault()?.id ?? "";
        person.AppendAll(plans);
    }

    private static void MissSink(Villager person, SinkInterObject? taken)
    {
        person.Append("NoBathroomSinkFree");
        person.planRoom = taken is null ? null : Rooms?.FindRoomWithObject(taken);
    }

    public static void RunPlanAtFreeSink(Villager person, string basePlan)
    {
        if (person.CanUseSinkSemaphoreHere())
            person.RunSinkPlanRightDirection(basePlan);
        else
            person.GiveUp();
    }

    /// <summary>Makes a fixture the plan object and reserves it again, since starting a plan releases reservations.</summary>
    public static void UseFixture(Villager person, InteractiveObject fixture)
    {
        person.planObject = fixture;
        person.TryReserve(fixture);
    }

    public static InteractiveObject? PlanSink(Villager person)
    {
        person.planObject = person.planObject ?? person.planRoom?.GetInteractiveObject(BathroomSink);
        return person.planObject;
    }
}
