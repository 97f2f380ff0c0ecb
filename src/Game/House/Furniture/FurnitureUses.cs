/// <summary>The plans for a person dropped on simple furniture, by item id or else by object type.</summary>
internal static class FurnitureUses
{
    /// <param name="From">Younger people are refused.</param>
    /// <param name="Before">Who has reached this is refused; <see cref="LifeStage.Any"/> for no limit.</param>
    private readonly record struct Use(string Plan, LifeStage From = LifeStage.Any, LifeStage Before = LifeStage.Any);

    private static readonly Dictionary<string, Use> s_uses = new()
    {
        ["ElectronicScreenDiningTable"] = new("UseElectronicScreenTable"),
        ["CafeteriaTable"] = new("SittingAtTable"),
        ["BlossomTeaTable"] = new("SittingAtTeaTable"),
        ["BarCounterOak"] = new("SittingAtBar"),
        ["SuiteBar"] = new("SittingAtBar"),
        ["BarFurn"] = new("MixingADrink", LifeStage.Adult),

        ["PicnicTable"] = new("PreparingPicnic", LifeStage.Adult),
        ["Mirror"] = new("AdmiringSelf"),
        ["BathroomScale"] = new("WeighingSelf", LifeStage.Teenager),
        ["BathroomTowelsFurn"] = new("UsingWarmTowel"),
        ["DresserFurn"] = new("CheckingOutfit"),
        ["HammockFurn"] = new("LieInHammock"),
        ["Chaise"] = new("LieOnChaise"),
        ["PatioUmbrella"] = new("SittingUnderUmbrella"),
        ["Tent"] = new("CampingInTent"),
        ["BookCaseFurn"] = new("ReadingBook"),
        ["PaintingFurn"] = new("AdjustingPainting", LifeStage.Adult),
        ["EaselFurn"] = new("DrawingOnEasel"),
        ["FireplaceFurn"] = new("WatchingFirePlace"),
        ["Clock"] = new("AdjustingStandingClock", LifeStage.Adult),
        ["Candles"] = new("LightingCandles", LifeStage.Adult),
        ["WallClock"] = new("AdjustingClock", LifeStage.Adult),
        ["DryingRack"] = new("UseDryingRack", LifeStage.Adult),
        ["IroningBoardFurn"] = new("UseIroningBoard", LifeStage.Adult),
        ["TurtleTerrarium"] = new("CleanTerrarium", LifeStage.Adult),
        ["PlasticCastle"] = new("PlayInPlasticCastle", Before: LifeStage.Teenager),
        ["BubbleMaker"] = new("PlayWithBubbleMaker", Before: LifeStage.Teenager),
        ["KidsToysFurn"] = new("KidsPlayWithToys", Before: LifeStage.Teenager),
        ["TrampolineFurn"] = new("ToyTrampoline", Before: LifeStage.Teenager),
        ["DrumFurn"] = new("ToyDrumForKids", Before: LifeStage.Teenager),
        ["GiantBearFurn"] = new("ToyHugePlushBear", Before: LifeStage.Teenager),
        ["KidsKitchenFurn"] = new("ToySmallKitchenForKids", Before: LifeStage.Teenager),
        ["PlayCarFurn"] = new("ToyLargePlasticPlayCar", Before: LifeStage.Teenager),
        ["KidsDesk1Furn"] = new("ChildrenPlayAtKidsTable", Before: LifeStage.Teenager),
        ["TrainTableFurn"] = new("KidPlayTrain", Before: LifeStage.Teenager),
        ["CarouselEdge"] = new("RidingCarousel", Before: LifeStage.Teenager),
        ["PlayStructure"] = new("PlayOnPlayStructure", Before: LifeStage.Parent),
        ["Pool"] = new("PlayInPool", LifeStage.Swimmer),
        ["DeskFurn"] = new("Studying", LifeStage.Pupil),
        ["FoosballTableSFurn"] = new("PlayingFoosball", LifeStage.Pupil),
        ["PingpongTable"] = new("PingpongDispatch", LifeStage.Pupil),
        ["PoolTableFurn"] = new("PlayingPooltable", LifeStage.Adult),
        ["PinballFurn"] = new("PlayingPinball", LifeStage.Pupil),
        ["Pachinko"] = new("PlayingPachinko", LifeStage.Pupil),
        ["SlotMachine"] = new("PlayingSlots", LifeStage.Adult),
        ["YogaStuff"] = new("DoingYoga", LifeStage.Teenager),
        ["Guitar"] = new("PlayingGuitar", LifeStage.Pupil),
        ["PianoFurn"] = new("PlayingPiano", LifeStage.Pupil),
        ["DrumSetFurn"] = new("PlayingDrums", LifeStage.Pupil),
        ["Telescope"] = new("UseTelescope"),
        ["BirthdayBalloons"] = new("PlayingWithBalloons"),
        ["BirthdayPresents"] = new("PokingBirthdayPresents"),
        ["BirthdayCake"] = new("PokingCake"),
        ["Dreidel"] = new("PlayingDreidel"),
        ["Menorah"] = new("LightingMenorah", LifeStage.Adult),
        ["XmasTree"] = new("AdmiringXmasTree"),
        ["XmasFigurineKnickKnacks"] = new("AdmiringXmasFigurines"),
        ["XmasHouseDecorations"] = new("AdmiringXmasDecorations"),
        ["GlassOfEggnog"] = new("DrinkingEggnog", LifeStage.Adult),
        ["SantasCookies"] = new("BakingSantasCookies", LifeStage.Adult),

        ["ParkBench"] = new("SittingOnParkBench"),
        ["Sunbed"] = new("LyingOnSunbed"),
        ["FirePit"] = new("SittingAtFirePit"),
        ["OfficeBookShelf"] = new("ReadingBook"),
    };

    /// <summary>For fixtures that share their type with furniture, whose plans would look for a placed piece.</summary>
    private static readonly Dictionary<string, string> s_builtIn = new()
    {
        ["Chaise"] = "Sub-OnLawnChairs",
        ["YogaStuff"] = "Sub-OnYogaMats",
        ["PicnicTable"] = "FT-Generic-SitPicnicTable",
        ["CabinStove"] = "WarmingAtCabinStove",
        ["BarStool"] = "SittingAtBeachBar",
        ["Stage"] = "SingingOnStage",
    };

    /// <summary>Assigns the object's plan, unless its class chooses one itself.</summary>
    public static void AddTo(InteractiveObject thing)
    {
        if (thing.hotSpotPlanID.Length > 0)
            return;
        if (thing is StationaryInteractiveObject && s_builtIn.TryGetValue(thing.ObjectType, out string? plan))
            thing.hotSpotPlanID = plan;
        else if (Find(thing.identifier, thing.ObjectType) is { } use)
            Offer(thing, use);
    }

    /// <returns>A plain piece, or an age-restricted one.</returns>
    public static PlaceableInteractiveObject Make(ObjectDesign design) =>
        Find(design.Id, design.ObjectType) is { } use && IsRestricted(use)
            ? new PlaceableIntObjectAgeGatePlan()
            : new PlaceableInteractiveObject();

    private static void Offer(InteractiveObject thing, Use use)
    {
        thing.hotSpotPlanID = use.Plan;
        if (!IsRestricted(use))
            return;
        if (thing is not PlaceableIntObjectAgeGatePlan restricted)
            throw new InvalidOperationException(
                $"{thing.ObjectType} is not for all ages: derive {thing.GetType()} from the age-restricted kind");

        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        restricted.minAge = ages.FirstYearOf(use.From);
        restricted.maxAge = Math.Max(0, ages.FirstYearOf(use.Before) - 1);
        restricted.failDealerSay = restricted.minAge > 0 ? "eSayTooYoung" : "eSayTooOld";
        restricted.failBehavior = "ShakeHead";
    }

    private static bool IsRestricted(Use use) => use is not { From: LifeStage.Any, Before: LifeStage.Any };

    private static Use? Find(string item, string type) =>
        s_uses.TryGetValue(item, out Use use) || s_uses.TryGetValue(type, out use) ? use : null;
}
