using static DecisionRows;
using static HouseQueries;

/// <summary>The garden, the weather, and lying in the sun.</summary>
internal static class OutdoorDecisions
{
    private static readonly (string Room, string Plan)[] s_lightSwitches =
    [
        ("", "Sub-SwitchingLightsOnOff-0"), ("", "Sub-SwitchingLightsOnOff-1"), ("Room1_EastWorkroomUpgrade", "Sub-SwitchingLightsOnOff-2"),
        ("Room4_SW_Work", "Sub-SwitchingLightsOnOff-3"), ("Room5_NW_WorkroomUpgrade", "Sub-SwitchingLightsOnOff-4"),
        ("Room6_SE_Outside_Work", "Sub-SwitchingLightsOnOff-5"),
    ];

    private static readonly (string Room, string Plan)[] s_windows =
    [
        ("", "GoToRoom4_12oClock"),
        ("Room1_EastBathroomUpgrade", "GoToRoom5BR_12oClock"),
        ("Room1_EastWorkroomUpgrade", "GoToRoom5WS_12oClock"),
        ("Room1_EastWorkroomUpgrade", "GoToRoom5BR_2oClock"),
    ];

    private static readonly (string Room, string Plan)[] s_partyRooms =
    [
        ("Room0_BasicUpgrade_Top_Room", "GoToRoom4Center"), ("Room2_BasicUpgrade_Entrance", "GoToRoom6Center"),
        ("Room5_NW_BasicUpgrade", "GoToRoom9Center"), ("Room5_NW_RoundUpgrade", "GoToRoom9Center"),
        ("Room6_SE_Outside_Split", "GoToRoom10Center"),
    ];

    private static readonly string[] s_flowerBeds =
        ["WateringFlowerBedNE", "WateringFlowerBedSE", "WateringFlowerBedW", "WateringFlowerBedNW"];

    private static readonly string[] s_snackPlaces = ["LookingForSnacks2", "LookingForSnacks3", "LookingForSnacks4"];

    public static IEnumerable<Decision> Table() =>
    [
        new("SwitchingLightsOnOff", person => person.InsertAnyOrGiveUp(PlansInBuiltRooms(s_lightSwitches))),
        new("WatchingRain", person => person.InsertAnyOrGiveUp(PlansInBuiltRooms(s_windows))),
        new("GiggleParty", person => person.InsertAnyOrGiveUp(FindParty() is { } room ? [room] : PartyRooms()))
        {
            Needs = () => PartyRooms().Any(),
        },
        .. s_flowerBeds.Select(bed => new Decision(bed, _ => ToggleProp(bed))),
        new("FogInABottle", person => person.GoOnWith("Sub-FogInABottle-1")),
        new("SnowInABottle", person => person.GoOnWith("Sub-SnowInABottle-1")),
        new("SunInABottle", person => person.GoOnWith("Sub-TropicalSunshine-1")),
        new("RainInABottle", person => person.GoOnWith("Sub-TropicalRain-1")),
        new("GettingOutOfRain", GetOutOfRain),
        new("PokingPlants", person => person.Append(IsWet() ? "Sub-PokingPlants-10" : "Sub-PokingPlants-11")),
        new("LookingForBugs", person => person.Append(IsWet() ? "Sub-LookingForBugs-3" : "Sub-LookingForBugs-4")),
        new("LieInHammockNoLeadIn", person => LieDown(person, "HammockFurn", seat => "Sub-LieInHammockNoLeadIn-0")),
        new("GoToBarOrCounter", GoToBarOrCounter),
        new("DrinkAtPatioChair", person => LieDown(
            person, "PatioChairs", seat => seat == 0 ? "Sub-DrinkAtPatioChair-NE" : "Sub-DrinkAtPatioChair-NW", served: "PatioDrinks"))
        {
            Needs = static () => FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("PatioChairs", "PatioDrinks") is not null,
        },
        ByFacing("HammockDirection", "Sub-LieInHammock-SE", "Sub-LieInHammock-SW", "SE"),
        ByFacing("ChaiseLongDirection", "Sub-LieOnChaiseLong-SE", "Sub-LieOnChaiseLong-SW", "SE"),
        ByFacing("WaitDirection", "Wait23NW", "Wait23NE", "SE"),
        ByFacing("LieOnChaiseDirection", "Sub-LieOnChaiseSW", "Sub-LieOnChaiseSE", "SW"),
        new("LieOnChaise", LieOnChaise),
        new("LieOnChaiseWeatherCheck", LeaveChaiseInBadWeather),
        new("SunbathingLink", SunBathe),
        new("BBQing", Barbecue),
        new("EatAtPicnicTable", EatAtPicnicTable),
        new("EatingABurger", person => person.Append(
            Food >= 10 && person.status?.nutrition.NutrientActive(FoodGroups.meats) == true
                ? "Sub-EatingABurger-1"
                : "Sub-EatingABurger-0")),
        new("LookingForSnacks1", person => person.Append(Food > 9 ? "Sub-LookingForSnacks1-4" : "Sub-LookingForSnacks1-3")),
        .. s_snackPlaces.Select(place => new Decision(place, person =>
        {
            if (Food < 10)
                person.Insert($"Sub-{place}-3");
        })),
    ];

    private static void GoToBarOrCounter(Villager person)
    {
        person.planObject = person.FindPiece("BarFurn");
        person.Insert(person.planObject is null ? "Sub-PreparingDrinksInKitchen" : "GoToPlanObject");
    }

    private static void LeaveChaiseInBadWeather(Villager person)
    {
        if (!WeatherManager.IsNice)
            person.StartPlan("Sub-LieOnChaiseBadWeather");
    }

    private static void Barbecue(Villager person)
    {
        person.UseNearest("BBQFurn");
        if (person.planObject != null)
            person.Insert(Food < 10 ? "Sub-BBQing-0" : person.PlanObjectFaces("SE") ? "Sub-BBQing-1-NW" : "Sub-BBQing-1-NE");
    }

    private static IEnumerable<string> PartyRooms()
    {
        bool hasPlayroom = HasRoom("Room1_BasicUpgrade_Paired_Rooms") && !HasRoom("Room1_EastWorkroomUpgrade");
        return PlansInBuiltRooms(s_partyRooms).Distinct().Concat(hasPlayroom ? ["GoToRoom5WSCenter"] : []);
    }

    /// <returns>The way to the room to which others already run, or null.</returns>
    private static string? FindParty() => PartyRooms().FirstOrDefault(static room =>
        VillagerManager.Instance.villagers.Exists(other => other.GetBev() == "GiggleParty" && other.GetSubBev() == room));

    private static void ToggleProp(string prop)
    {
        if (House.PropIsActive(prop))
            EventManager.Game.OnPropDeactivate(prop);
        else
            EventManager.Game.OnPropActivate(prop);
    }

    private static void GetOutOfRain(Villager person)
    {
        if (!WeatherManager.IsBad || !Shelter.IsUnderTheSky(person.Position))
            person.GiveUp();
        else if (!GameController.IsMainHouse())
            Shelter.RunToNearest(person);
        else if (HasRoom("Room2_BasicUpgrade_Entrance") && RandomController.Chance(19))
            person.Insert("Sub-GettingOutOfRain-0");
        else if (HasRoom("Room1_BasicUpgrade_Paired_Rooms") && RandomController.Chance(49))
            person.Insert("GoToRoom5BR_12oClock_Run");
        else
            person.Insert("GoToRoomHallwayEntrance_Run");
    }

    /// <summary>Lies down on any furniture of a type, or complains if all of it is taken.</summary>
    /// <param name="served">A state; pieces that show it come first.</param>
    private static void LieDown(Villager person, string type, Func<int, string> planOfSeat, string served = "")
    {
        if (person.TakeSeat(type, out PlaceableInteractiveObject? piece, suits: one => one.PropIsActive(served))
            || person.TakeSeat(type, out piece))
        {
            person.Append(planOfSeat(person.planSeat));
            return;
        }

        person.UseOrGiveUp(piece);
        if (person.planObject is not null)
            person.Append("NoChairsLeft");
    }

    private static void SunBathe(Villager person)
    {
        if (!person.TakeSeat("Chaise", out PlaceableInteractiveObject? chaise, findNearest: true))
        {
            person.planObject = chaise ?? person.planObject;
            person.Append(chaise == null ? "Sub-SunbathFail2" : "Sub-SunbathFail");
        }
        else if (WeatherManager.Current == EWeather.Sunny && Shelter.StandsUnderTheSky(chaise!))
        {
            person.Append(chaise!.facingDirection == "SE" ? "SunBathing-SE" : "SunBathing-SW");
        }
    }

    private static void EatAtPicnicTable(Villager person)
    {
        if (person.planObject is { } table)
            person.planSeat = FurnitureOnMapManager.Instance.FindPeepSlot(table, person) is >= 0 and int seat ? seat : person.planSeat;
        else if (!FurnitureOnMapManager.Instance.LinkPeepToFurniture(
            "PicnicTable", person, out PlaceableInteractiveObject? found, out _, propActive: "PicnicMeal"))
            person.UseOrGiveUp(found);
        else
            person.planObject = found;
        if (person.planObject is null)
            return;
        if (person.planSeat < 0)
            person.Append("NoChairsLeft");
        else
            person.Append(person.PlanObjectFaces("SE") == person.planSeat is 0 or 1 ? "Sub-EatAtPicnicTable-1" : "Sub-EatAtPicnicTable-2");
    }

    private static void LieOnChaise(Villager person)
    {
        if (person.TakeSeat("Chaise", out PlaceableInteractiveObject? chaise, findNearest: true))
            return;
        if (chaise != null)
            person.StartPlan("Sub-SunbathFail");
        person.UseOrGiveUp(chaise);
    }
}
