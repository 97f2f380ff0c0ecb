using static Hotspot;

/// <summary>How objects choose plans for the people who are dropped on them.</summary>
internal static partial class Hotspots
{
    private const string Refusal = "ShakeHead", RefusalAtOnce = "ShakeHeadNoStart", TooYoung = "eSayTooYoung", Hungry = "eWorriedFood";

    /// <param name="Plan">The default plan.</param>
    /// <param name="From">Younger persons get a message and shake their head.</param>
    private sealed record Spot(Choice Choose, string Plan = "", LifeStage From = LifeStage.Any);

    /// <summary>By the type of the object.</summary>
    private static readonly Dictionary<string, Spot> s_spots = new()
    {
        ["AquariumFurn"] = new(WatchFish),
        ["BasicToolBox"] = new(RepairAnything),
        ["DeluxeHouseholdTools"] = new(RepairAnything),
        ["BBQFurn"] = new(Grill, "BBQing", LifeStage.Adult),
        ["BeachBar"] = new(MixDrink, "MixingAtBeachBar", LifeStage.Adult),
        ["BoardRack"] = new(Decline("eSayNoWaves")),
        ["BoatHouse"] = new(Decline("eSayBoatsAway")),
        ["BirthdayBanner"] = new(CallEverybody, "CelebratingBirthday"),
        ["CleaningSuppliesFurn"] = new(Clean, From: LifeStage.Teenager),
        ["CouchFurn"] = new(RestOnCouch),
        ["ChairFurn"] = new(static (Hotspot _, Villager _, InteractiveObject _, ref Target _) => "UseChair"),
        ["FireExtinguisher"] = new(PutOutFire),
        ["HotTub"] = new(Bathe, "RelaxingInHotTub", LifeStage.Swimmer),
        ["LaundryWasherFurn"] = new(WashClothes, "DoingLaundry", LifeStage.Adult),
        ["LaundryDryerFurn"] = new(WashClothes, "DoingLaundry", LifeStage.Adult),
        ["WasherBroken"] = new(WashClothes, "", LifeStage.Adult),
        ["DryerBroken"] = new(WashClothes, "", LifeStage.Adult),
        ["Lawnmower"] = new(Mow, From: LifeStage.Teenager),
        ["MassageTable"] = new(LieDownForMassage),
        ["PatioChairs"] = new(SitOnPatio, "DrinkAtPatioChair"),
        ["RadioFurn"] = new(ListenToRadio),
        ["Spa"] = new(Bathe, "RelaxingInSpa", LifeStage.Swimmer),
        ["SpaBasin"] = new(Bathe, "RelaxingInSpaBasin", LifeStage.Swimmer),
        ["TableDining"] = new(EatAtTable, "PreparingAMeal"),
        ["TreadmillFurn"] = new(RunOnTreadmill, "RunningOnTreadmill"),
        ["NE_FlowerBed_Spigot"] = new(WaterBed, "WateringFlowerBedNE"),
        ["NW_FlowerBed_Spigot"] = new(WaterBed, "WateringFlowerBedNW"),
        ["W_FlowerBed_Spigot"] = new(WaterBed, "WateringFlowerBedW"),
        ["SE_FlowerBed_Spigot"] = new(WaterBed, "WateringFlowerBedSE"),
        ["Garden1_Spigot"] = new(WaterBed, "WateringFlowerBedNE"),
        ["Garden2_Spigot"] = new(WaterBed, "WateringFlowerBedSE"),
        ["NE_Lawn_Spigot"] = new(WaterBed, "WateringLawnNE"),
        ["SE_Lawn_Spigot"] = new(WaterBed, "WateringLawnSE"),
        ["W_Lawn_Spigot"] = new(WaterBed, "WateringLawnW"),
        ["NW_Lawn_Spigot"] = new(WaterBed, "WateringLawnNW"),
        ["workStation1Object"] = new(WorkAtBench),
        ["workStation2Object"] = new(WorkAtBench),
        ["workStation3Object"] = new(WorkAtBench),
        ["WorkshopFan"] = new(WorkAtBench),
        ["WorkshopFurnace"] = new(WorkAtBench),
        ["WorkshopLathe"] = new(WorkAtBench),
        ["WorkshopRedToolbox"] = new(WorkAtBench),
        ["WorkshopShopvac"] = new(WorkAtBench),
        ["OfficeAirPurifier"] = new(WorkAtDesk),
        ["OfficeBatteryBackup"] = new(WorkAtDesk),
        ["OfficeCircularFile"] = new(WorkAtDesk),
        ["OfficeFaxUpgrade"] = new(WorkAtDesk),
        ["OfficePrinterUpgrade"] = new(WorkAtDesk),
        ["OfficeShredder"] = new(WorkAtDesk),
        ["OfficeWhiteboard"] = new(WorkAtDesk),
    };

    /// <summary>Adds the hotspot for the object's type, if there is one.</summary>
    /// <param name="room">The room that the object is built into, if any.</param>
    public static void AddTo(InteractiveObject thing, Room? room = null)
    {
        if (!s_spots.TryGetValue(thing.ObjectType, out Spot? spot))
            return;
        var hotspot = new Hotspot
        {
            Choose = spot.Choose,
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
