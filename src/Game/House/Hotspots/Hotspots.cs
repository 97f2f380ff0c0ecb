using static Hotspot;

/// <summary>How objects choose plans for the people who are dropped on them.</summary>
internal static partial class Hotspots
{
    private const string Refusal = "ShakeHead", RefusalAtOnce = "ShakeHeadNoStart", TooYoung = "eSayTooYoung", Hungry = "eWorriedFood";

    /// <param name="Plan">The default plan.</param>
    /// <param name="From">Younger persons get a message and shake their head.</param>
    private sealed record Spot(string Kind, string Plan = "", LifeStage From = LifeStage.Any);

    private static readonly Dictionary<string, Choice> s_kinds = new()
    {
        ["HotspotAquarium"] = WatchFish,
        ["HotspotBasicTools"] = RepairAnything,
        ["HotspotBeachBar"] = MixDrink,
        ["HotspotBoards"] = Decline("eSayNoWaves"),
        ["HotspotBoatHouse"] = Decline("eSayBoatsAway"),
        ["HotspotBBQ"] = Grill,
        ["HotspotCleaningSupplies"] = Clean,
        ["HotSpotCouch"] = RestOnCouch,
        ["HotspotDiningTable"] = EatAtTable,
        ["HotspotFireExtinguisher"] = PutOutFire,
        ["HotspotHotTub"] = Bathe("RelaxingInHotTub"),
        ["HotspotLaundry"] = WashClothes,
        ["HotspotLawnMower"] = Mow,
        ["HotspotMakeAll"] = CallEverybody,
        ["HotSpotOfficeChair"] = static (Hotspot _, Villager _, InteractiveObject _, ref Target _) => "UseChair",
        ["HotspotMassageTable"] = LieDownForMassage,
        ["HotspotPatioChairs"] = SitOnPatio,
        ["HotspotRadio"] = ListenToRadio,
        ["HotspotSpa"] = EnterSpa,
        ["HotspotSpaBasin"] = Bathe("RelaxingInSpaBasin"),
        ["HotspotSpigots"] = WaterBed,
        ["HotspotTreadmill"] = RunOnTreadmill,
        ["HotspotWorkRoom"] = WorkAtBench,
    };

    /// <summary>By the type of the object.</summary>
    private static readonly Dictionary<string, Spot> s_spots = new()
    {
        ["AquariumFurn"] = new("HotspotAquarium"),
        ["BasicToolBox"] = new("HotspotBasicTools"),
        ["DeluxeHouseholdTools"] = new("HotspotBasicTools"),
        ["BBQFurn"] = new("HotspotBBQ", "BBQing", LifeStage.Adult),
        ["BeachBar"] = new("HotspotBeachBar", "MixingAtBeachBar", LifeStage.Adult),
        ["BoardRack"] = new("HotspotBoards"),
        ["BoatHouse"] = new("HotspotBoatHouse"),
        ["BirthdayBanner"] = new("HotspotMakeAll", "CelebratingBirthday"),
        ["CleaningSuppliesFurn"] = new("HotspotCleaningSupplies"),
        ["CouchFurn"] = new("HotSpotCouch"),
        ["ChairFurn"] = new("HotSpotOfficeChair"),
        ["FireExtinguisher"] = new("HotspotFireExtinguisher"),
        ["HotTub"] = new("HotspotHotTub"),
        ["LaundryWasherFurn"] = new("HotspotLaundry", "DoingLaundry", LifeStage.Adult),
        ["LaundryDryerFurn"] = new("HotspotLaundry", "DoingLaundry", LifeStage.Adult),
        ["WasherBroken"] = new("HotspotLaundry", "", LifeStage.Adult),
        ["DryerBroken"] = new("HotspotLaundry", "", LifeStage.Adult),
        ["Lawnmower"] = new("HotspotLawnMower"),
        ["MassageTable"] = new("HotspotMassageTable"),
        ["PatioChairs"] = new("HotspotPatioChairs"),
        ["RadioFurn"] = new("HotspotRadio"),
        ["Spa"] = new("HotspotSpa"),
        ["SpaBasin"] = new("HotspotSpaBasin"),
        ["TableDining"] = new("HotspotDiningTable", "PreparingAMeal", LifeStage.Adult),
        ["TreadmillFurn"] = new("HotspotTreadmill"),
        ["NE_FlowerBed_Spigot"] = new("HotspotSpigots", "WateringFlowerBedNE"),
        ["NW_FlowerBed_Spigot"] = new("HotspotSpigots", "WateringFlowerBedNW"),
        ["W_FlowerBed_Spigot"] = new("HotspotSpigots", "WateringFlowerBedW"),
        ["SE_FlowerBed_Spigot"] = new("HotspotSpigots", "WateringFlowerBedSE"),
        ["Garden1_Spigot"] = new("HotspotSpigots", "WateringFlowerBedNE"),
        ["Garden2_Spigot"] = new("HotspotSpigots", "WateringFlowerBedSE"),
        ["NE_Lawn_Spigot"] = new("HotspotSpigots", "WateringLawnNE"),
        ["SE_Lawn_Spigot"] = new("HotspotSpigots", "WateringLawnSE"),
        ["W_Lawn_Spigot"] = new("HotspotSpigots", "WateringLawnW"),
        ["NW_Lawn_Spigot"] = new("HotspotSpigots", "WateringLawnNW"),
        ["workStation1Object"] = new("HotspotWorkRoom"),
        ["workStation2Object"] = new("HotspotWorkRoom"),
        ["workStation3Object"] = new("HotspotWorkRoom"),
    };

    /// <summary>Adds the hotspot for the object's type, if there is one.</summary>
    /// <param name="room">The room that the object is built into, if any.</param>
    public static void AddTo(InteractiveObject thing, Room? room = null)
    {
        if (!s_spots.TryGetValue(thing.ObjectType, out Spot? spot))
            return;
        var hotspot = new Hotspot
        {
            Choose = s_kinds[spot.Kind],
            hotSpotPlanID = spot.Plan,
            minAge = VillagerInfo.GetAgeData().FirstYearOf(spot.From),
            myRoom = room,
        };
        if (hotspot.minAge > 0)
        {
            hotspot.failDealerSay = TooYoung;
            hotspot.failBehavior = Refusal;
        }
        thing.Owner.Add(hotspot);
    }

    /// <summary>Shows the message and returns the plan.</summary>
    private static string Say(InteractiveObject obj, string key, string plan)
    {
        Hotspot.Say(obj.Identifier, Utils.Localize(key));
        return plan;
    }

    private static bool Stands(string type) =>
        FurnitureOnMapManager.Present?.DoesFurnitureOfTypeExist(type) == true;
}
