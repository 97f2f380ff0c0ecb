namespace TileMap;

/// <summary>The object on a cell in the older file format. Kept only so that those files can be read.</summary>
#pragma warning disable CA1028, CA1707 // two bytes in the file; underscores set off a room or a side
public enum FMapObject : ushort
#pragma warning restore CA1028, CA1707
{
    None, TableDining, WorkshopWorkStation3, KitchenBooks, TreadmillFurn, WorkShopStation1Seat, PatioFurniture, Pool,
    PaintingFurn, WorkShopStation2Seat, SlotMachine, Telescope, PinballFurn, TVFurn, ChairFurn, BBQFurn, BBQMeatFurn, SockPile,
    AdultBedFurn, LocSeat1, LocSeat2, KitchenCounter1, KitchenCounter2, KitchenCounter3, KitchenLowerStorage, KitchenFridge,
    KitchenSink, KitchenOven, KitchenDishwasher, KitchenFloor, BathroomScale, KidsToysFurn, BathroomSink, Bathroom5_Sink,
    BathroomShowerEdge, BathroomShowerInside, BathroomToilet, Bathroom5_Toilet, BubbleMaker, Pachinko, BathroomEntrance,
    Bathroom5_ShowerEdge, OfficeRouter, FireplaceFurn, BookCaseFurn, FoosballTableSFurn, FoosballTalbeNFurn, PianoFurn,
    DrumSetFurn, FirePit, OutdoorTrash, SpaSteps, Spa, MassageTable, PoolTableFurn, AquariumFurn, CleaningSuppliesFurn, SewingKit,
    BarFurn, BathroomToiletDoor, Bathroom5_ToiletDoor, OfficeWorkStation1, OfficeWorkStation2, WorkshopWorkStation1,
    WorkshopWorkStation2, KitchenWorkStation1, KitchenWorkStation2, WorkshopToolbox1, WorkshopToolbox2, GardenHose,
    LaundryRoomShelf, LaundryWasherFurn, LaundryDryerFurn, FireExtinguisher, KitchenStove, OfficeBookShelf, OfficeSupplies1,
    OfficeSupplies2, KidsDesk1Furn, KidsDesk2Furn, BathroomTowelsFurn, LocArtSpot, SofaKidsFurn, LocSeat3, LocSeat4, RadioFurn,
    EaselFurn, IroningBoardFurn, PSSlideBottom, KitchenCounter4, CouchFurn, HammockFurn, DryingRack, KitchenCounter5,
    PSLadderBottom, PSLadderTop, KidsBedFurn, PSSlideTop, KitchenTrash, KitchenTableSeat1, KitchenTableSeat2, KitchenTableSeat3,
    KitchenTableSeat4, KitchenTableSeat5, KitchenTableAccess, Phone, FrontGate, NE_Lawn_Spigot, NE_FlowerBed_Spigot,
    NW_Lawn_Spigot, Bathroom7_Sink, Bathroom8_Sink, CollectionCabinet, Guitar, Balloons, Clock, WallClock, YogaStuff, WoodPile,
    CarouselEdge, CarouselHorse, DresserFurn, FrontDoor, PoolSteps, WallCabinetFurn, LargeCradenzaFurn, PetWaterBowl, PetFoodBowl,
    KidsKitchenFurn, TrainTableFurn, GiantBearFurn, TrampolineFurn, SandBoxFurn, DrumFurn, PlayCarFurn, PetSleepLoc, XmasTree,
    CandleOnHolder, Dreidel, GlassOfEggnog, XmasFigurineKnickKnacks, XmasHouseDecorations, Menorah, SantasCookies, XmasStockngs,
    BirthdayBanner, BirthdayBalloons, BirthdayPresents, BirthdayCake, Chaise, PatioUmbrella, PicnicTable, PatioChairs, Lawnmower,
    Bathroom5_ShowerInside, Bathroom5_Entrance, MassageTable2, HotTub, Bathroom7_Toilet, Bathroom7_ToiletDoor, Bathroom7_Entrance,
    Bathroom8_ShowerEdge, Bathroom8_ShowerInside, Bathroom8_Toilet, Bathroom8_ToiletDoor, Bathroom8_Entrance, Bathroom10_Sink,
    Bathroom10_ShowerEdge, Bathroom10_ShowerInside, Bathroom10_Toilet, Bathroom10_ToiletDoor, Bathroom10_Entrance,
    WorkshopWorkStation1_Room8, WorkshopWorkStation2_Room8, WorkshopWorkStation3_Room8, WorkshopToolbox1_Room8,
    WorkshopToolbox2_Room8, WorkShopStation1Seat_Room8, WorkShopStation2Seat_Room8, WorkshopWorkStation1_Room9,
    WorkshopWorkStation2_Room9, WorkshopWorkStation3_Room9, WorkshopToolbox1_Room9, WorkshopToolbox2_Room9,
    WorkShopStation1Seat_Room9, WorkShopStation2Seat_Room9, WorkshopWorkStation1_Room10, WorkshopWorkStation2_Room10,
    WorkshopWorkStation3_Room10, WorkshopToolbox1_Room10, WorkshopToolbox2_Room10, WorkShopStation1Seat_Room10,
    WorkShopStation2Seat_Room10, BasicToolBox, NW_FlowerBed_Spigot, W_Lawn_Spigot, W_FlowerBed_Spigot, SE_Lawn_Spigot,
    SE_FlowerBed_Spigot, OfficeRug, SoccerGoal, Tent, SewingMachine, LaundryDetergentBox, LaundryBasket, PingpongTableSide1,
    PingpongTableSide2, ToothbrushStd, LocSeat5, LocSeat6, LocSeat7, LocSeat8, HotTubSteps, PlasticCastle, PetBed_Large,
    PetBed_Medium, PetBed_Small, PetFoodTray, ScratchingPost, Tennisball, Baseball, CatBallToy, ChewToy, DogBone, FeatherToy,
    FetchStick, HamsterBall, MouseToy, NumberOf,
}
