/// <summary>The plans for a person dropped on simple furniture, by item id or else by object type.</summary>
internal static class FurnitureUses
{
    private const int Child = 12, Grown = 14;

    /// <param name="MinAge">Years; 0 for no limit, as for <paramref name="MaxAge"/>.</param>
    private readonly record struct Use(string Plan, int MinAge = 0, int MaxAge = 0);

    private static readonly Dictionary<string, Use> s_uses = new()
    {
        ["FamilyFitTV"] = new("UseFamilyFitTV"),
        ["WaterBed"] = new("UseWaterBed"),
        ["VideoGamesBed"] = new("UseVideoGamesBed"),
        ["CookieCrumbsSofa"] = new("UseCookieCrumbsSofa"),
        ["ElectronicScreenDiningTable"] = new("UseElectronicScreenTable"),

        ["PicnicTable"] = new("PreparingPicnic", Grown),
        ["Mirror"] = new("AdmiringSelf"),
        ["BathroomScale"] = new("WeighingSelf", 13),
        ["BathroomTowelsFurn"] = new("UsingWarmTowel"),
        ["DresserFurn"] = new("CheckingOutfit"),
        ["HammockFurn"] = new("LieInHammock"),
        ["Chaise"] = new("LieOnChaise"),
        ["PatioUmbrella"] = new("SittingUnderUmbrella"),
        ["Tent"] = new("CampingInTent"),
        ["BookCaseFurn"] = new("ReadingBook"),
        ["PaintingFurn"] = new("AdjustingPainting", Grown),
        ["EaselFurn"] = new("DrawingOnEasel"),
        ["FireplaceFurn"] = new("WatchingFirePlace"),
        ["Clock"] = new("AdjustingStandingClock", Grown),
        ["WallClock"] = new("AdjustingClock", Grown),
        ["DryingRack"] = new("UseDryingRack", Grown),
        ["IroningBoardFurn"] = new("UseIroningBoard", Grown),
        ["TurtleTerrarium"] = new("CleanTerrarium", Grown),
        ["PlasticCastle"] = new("PlayInPlasticCastle", 0, Child),
        ["BubbleMaker"] = new("PlayWithBubbleMaker", 0, Child),
        ["KidsToysFurn"] = new("KidsPlayWithToys", 0, Child),
        ["TrampolineFurn"] = new("ToyTrampoline", 0, Child),
        ["DrumFurn"] = new("ToyDrumForKids", 0, Child),
        ["GiantBearFurn"] = new("ToyHugePlushBear", 0, Child),
        ["KidsKitchenFurn"] = new("ToySmallKitchenForKids", 0, Child),
        ["PlayCarFurn"] = new("ToyLargePlasticPlayCar", 0, Child),
        ["KidsDesk1Furn"] = new("ChildrenPlayAtKidsTable", 0, Child),
        ["TrainTableFurn"] = new("KidPlayTrain", 0, Child),
        ["CarouselEdge"] = new("RidingCarousel", 0, Child),
        ["Pool"] = new("PlayInPool", 5),
        ["DeskFurn"] = new("Studying", 6),
        ["FoosballTableSFurn"] = new("PlayingFoosball", 6),
        ["PingpongTable"] = new("PingpongDispatch", 6),
        ["PoolTableFurn"] = new("PlayingPooltable", Grown),
        ["PinballFurn"] = new("PlayingPinball", 6),
        ["Pachinko"] = new("PlayingPachinko", 6),
        ["SlotMachine"] = new("PlayingSlots", Grown),
        ["YogaStuff"] = new("DoingYoga", 13),
        ["Guitar"] = new("PlayingGuitar", 13),
        ["PianoFurn"] = new("PlayingPiano", 13),
        ["DrumSetFurn"] = new("PlayingDrums", 13),
        ["Telescope"] = new("UseTelescope"),
        ["BirthdayBalloons"] = new("PlayingWithBalloons"),
        ["BirthdayPresents"] = new("PokingBirthdayPresents"),
        ["BirthdayCake"] = new("PokingCake"),
        ["Dreidel"] = new("PlayingDreidel"),
        ["Menorah"] = new("LightingMenorah", Grown),
        ["XmasTree"] = new("AdmiringXmasTree"),
        ["XmasFigurineKnickKnacks"] = new("AdmiringXmasFigurines"),
        ["XmasHouseDecorations"] = new("AdmiringXmasDecorations"),
        ["GlassOfEggnog"] = new("DrinkingEggnog", Grown),
        ["SantasCookies"] = new("BakingSantasCookies", Grown),

        ["ParkBench"] = new("SittingOnParkBench"),
        ["Sunbed"] = new("LyingOnSunbed"),
        ["CabinStove"] = new("WarmingAtCabinStove"),
        ["FirePit"] = new("SittingAtFirePit"),
        ["KitchenNECounter"] = new("MakeCoffee"),
        ["OfficeBookShelf"] = new("GoToOfficeBookShelf"),
    };

    /// <summary>For fixtures that share their type with furniture, whose plans would look for a placed piece.</summary>
    private static readonly Dictionary<string, string> s_builtIn = new()
    {
        ["Chaise"] = "Sub-OnLawnChairs",
        ["YogaStuff"] = "Sub-OnYogaMats",
        ["PicnicTable"] = "FT-Generic-SitPicnicTable",
    };

    /// <summary>Assigns the object's plan, unless its class chooses one itself.</summary>
    public static void AddTo(InteractiveObject thing)
    {
        if (thing.hotSpotPlanID.Length > 0)
            return;
        if (thing is StationaryInteractiveObject && s_builtIn.TryGetValue(thing.ObjectType, out string? plan))
            thing.hotSpotPlanID = plan;
        else if (Find(thing.identifier, thing.ObjectType) is { } use)
            thing.hotSpotPlanID = use.Plan;
    }

    /// <returns>A plain piece, or an age-restricted one.</returns>
    public static PlaceableInteractiveObject Make(ObjectDesign design) =>
        Find(design.Id, design.ObjectType) is { } use && (use.MinAge > 0 || use.MaxAge > 0)
            ? new PlaceableIntObjectAgeGatePlan
            {
                minAge = use.MinAge,
                maxAge = use.MaxAge,
                failDealerSay = use.MinAge > 0 ? "eSayTooYoung" : "eSayTooOld",
                failBehavior = "ShakeHead",
            }
            : new PlaceableInteractiveObject();

    private static Use? Find(string item, string type) =>
        s_uses.TryGetValue(item, out Use use) || s_uses.TryGetValue(type, out use) ? use : null;
}
