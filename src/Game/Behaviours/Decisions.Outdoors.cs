// The garden, the weather, and lying in the sun.
public static partial class Decisions
{
    /// <summary>
    /// An empty room means the plan is open to every house. The first two entries are such, so
    /// SwitchingLightsOnOff has at least two plans to pick from.
    /// </summary>
    private static readonly (string Room, string Plan)[] s_lightSwitches =
    [
        ("", "Sub-SwitchingLightsOnOff-0"), ("", "Sub-SwitchingLightsOnOff-1"), ("Room5_EastWorkroomUpgrade", "Sub-SwitchingLightsOnOff-2"),
        ("Room8_Workroom", "Sub-SwitchingLightsOnOff-3"), ("Room9_WorkroomUpgrade", "Sub-SwitchingLightsOnOff-4"),
        ("10B_SE_Corner_Room__Workroom_Sk", "Sub-SwitchingLightsOnOff-5"),
    ];

    /// <summary>
    /// One room may open several plans. A house with only Room5_EastWorkroomUpgrade has three to
    /// pick from: the unconditional Room4 one and the two tied to that room.
    /// </summary>
    private static readonly (string Room, string Plan)[] s_windows =
    [
        ("", "GoToRoom4_12oClock"), ("Room5_EastBathroomUpgrade", "GoToRoom5BR_12oClock"), ("Room5_EastWorkroomUpgrade", "GoToRoom5WS_12oClock"),
        ("Room5_EastWorkroomUpgrade", "GoToRoom5BR_2oClock"),
    ];

    /// <summary>
    /// No entry here is unconditional, so the list can come out empty. The two Room9 entries share
    /// one plan, which is why GiggleParty applies Distinct: a house with both would otherwise offer
    /// GoToRoom9Center twice.
    /// </summary>
    private static readonly (string Room, string Plan)[] s_partyRooms =
    [
        ("Room4_BasicUpgrade", "GoToRoom4Center"), ("Room6_BasicUpgrade", "GoToRoom6Center"), ("Room9_BasicUpgrade", "GoToRoom9Center"),
        ("Room9_RoundUpgrade", "GoToRoom9Center"), ("10A_SE_Corner_Room__Empty_Split", "GoToRoom10Center"),
    ];

    /// <summary>
    /// Each name serves both as the label and as the prop passed to ToggleProp, so the two cannot
    /// be renamed apart.
    /// </summary>
    private static readonly string[] s_flowerBeds = ["WateringFlowerBedNE", "WateringFlowerBedSE", "WateringFlowerBedW", "WateringFlowerBedNW"];
    /// <summary>
    /// Each name is a label and also the middle of a plan name, so a new place needs a matching
    /// plan.
    /// </summary>
    private static readonly string[] s_snackPlaces = ["LookingForSnacks2", "LookingForSnacks3", "LookingForSnacks4"];

    /// <summary>
    /// Room tables are filtered by PlansOf when a decision runs, so rooms built later count without
    /// rebuilding this list. GiggleParty adds GoToRoom5WSCenter only while Room5_BasicUpgrade is
    /// there and Room5_EastWorkroomUpgrade is not.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Outdoors() =>
    [
        ("SwitchingLightsOnOff", person => person.InsertAnyOrGiveUp(PlansOf(s_lightSwitches))),
        ("WatchingRain", person => person.InsertAnyOrGiveUp(PlansOf(s_windows))),
        ("GiggleParty", person => person.InsertAnyOrGiveUp(PlansOf(s_partyRooms).Distinct()
            .Concat(Villager.HasRoom("Room5_BasicUpgrade") && !Villager.HasRoom("Room5_EastWorkroomUpgrade") ? ["GoToRoom5WSCenter"] : []))),
        .. s_flowerBeds.Select(bed => (bed, (Action<Villager>)(_ => Villager.ToggleProp(bed)))),
        ("FogInABottle", person => person.StartPlan("Sub-FogInABottle-1")),
        ("SnowInABottle", person => person.StartPlan("Sub-SnowInABottle-1")),
        ("SunInABottle", person => person.StartPlan("Sub-TropicalSunshine-1")),
        ("RainInABottle", person => person.StartPlan("Sub-TropicalRain-1")),
        ("GettingOutOfRain", person => person.GetOutOfRain()),
        ("PokingPlants", person => person.Append(Villager.IsWet() ? "Sub-PokingPlants-10" : "Sub-PokingPlants-11")),
        ("LookingForBugs", person => person.Append(Villager.IsWet() ? "Sub-LookingForBugs-3" : "Sub-LookingForBugs-4")),
        ("LieInHammockNoLeadIn", person => person.LieDown("HammockFurn", seat => "Sub-LieInHammockNoLeadIn-0")),
        ("DrinkAtPatioChair", person => person.LieDown("PatioChairs", seat => seat == 0 ? "Sub-DrinkAtPatioChair-NE" : "Sub-DrinkAtPatioChair-NW")),
        Facing("HammockDirection", "Sub-LieInHammock-SE", "Sub-LieInHammock-SW", "SE"),
        Facing("ChaiseLongDirection", "Sub-LieOnChaiseLong-SE", "Sub-LieOnChaiseLong-SW", "SE"),
        Facing("WaitDirection", "Wait23NW", "Wait23NE", "SE"),
        Facing("LieOnChaiseDirection", "Sub-LieOnChaiseSW", "Sub-LieOnChaiseSE", "SW"),
        ("LieOnChaise", person => person.LieOnChaise()),
        ("LieOnChaiseWeatherCheck", person =>
        {
            // In nice weather nothing is changed and the villager carries on with the plan at
            // hand.
            if (!WeatherManager.IsNice)
                person.StartPlan("Sub-LieOnChaiseBadWeather");
        }),
        ("SunbathingLink", person => person.SunBathe()),
        ("BBQing", person =>
        {
            person.SetPlanObject("BBQFurn");
            // Food is tested before direction. With 9 it is Sub-BBQing-0 whichever way the grill
            // stands; with 10 a grill facing SE gives Sub-BBQing-1-NW and any other gives
            // Sub-BBQing-1-NE. Without a grill to work with nothing is inserted.
            if (person.planObject != null)
                person.Insert(Food < 10 ? "Sub-BBQing-0" : person.PlanObjectFaces("SE") ? "Sub-BBQing-1-NW" : "Sub-BBQing-1-NE");
        }),
        ("EatAtPicnicTable", person => person.EatAtPicnicTable()),
        ("EatingABurger", person => person.Append(
            Food >= 10 && person.status?.nutrition.NutrientActive(FoodGroups.meats) == true ? "Sub-EatingABurger-1" : "Sub-EatingABurger-0")),
        ("LookingForSnacks1", person => person.Append(Food > 9 ? "Sub-LookingForSnacks1-4" : "Sub-LookingForSnacks1-3")),
        .. s_snackPlaces.Select(place => (place, (Action<Villager>)(person =>
        {
            // With Food at 9, LookingForSnacks2 inserts Sub-LookingForSnacks2-3; from 10 upwards
            // nothing is added.
            if (Food < 10)
                person.Insert($"Sub-{place}-3");
        }))),
    ];

    /// <summary>Those whose room is there; without a room always.</summary>
    private static IEnumerable<string> PlansOf((string Room, string Plan)[] choices) =>
        choices.Where(choice => choice.Room.Length == 0 || Villager.HasRoom(choice.Room)).Select(choice => choice.Plan);
}
