namespace TileMap;

/// <summary>A cell's hotspot in the older file format. Kept only so that those files can be read.</summary>
#pragma warning disable CA1028, CA1707 // two bytes in the file; underscores set off a room or a side
public enum FMapHotSpot : ushort
#pragma warning restore CA1028, CA1707
{
    None, Fireplace, Workroom_Room8, BathroomSink_Room5, CollectionCabinet, Hammock, Workroom, Laundry, Treadmill, Toilet,
    BathroomSink, Shower, KitchenTable, KitchenGarbage, KitchenCounter, TV, PlayInPlace, Workroom_Room10, Computers, Books, Pool,
    Patio, Fridge, Pinball, Radio, Phone, KitchenSink, Blender, Mixer, Shredder, Router, Bath_Room5, Bbq, IroningBoard, AdultBed,
    KidsBed, Toys, StudyDesk, BasicTools_Room8, WateringCans, KidsTable, PlantBoxes, TableDining, DryingRack, BubbleMaker,
    PlayStructure, BathroomScale, Aquarium, Plunger, FireExtinguisher, WelcomeMat, SewingKit, NE_Lawn_Spigot, NE_FlowerBed_Spigot,
    NW_Lawn_Spigot, NW_FlowerBed_Spigot, W_Lawn_Spigot, W_FlowerBed_Spigot, SE_Lawn_Spigot, SE_FlowerBed_Spigot, BookCase,
    SoccerGoal, Tent, Toilet_Room5, Pachinko, Piano, Couch, Workroom_Room9, Bar, Foosball, PoolTable, SlotMachine, Telescope,
    SockPile, BasicTools, BasicTools_Room10, BasicTools_Room9, OutdoorTrash, AppleTree, FrontGate, Hose, Roses, Garden, Easel,
    Guitar, KidsKitchen, TrainTable, GiantBear, Trampoline, SandBox, Drum, PlayCar, PetFoodBowl, XmasTree, Dreidel, Menorah,
    XmasKnickKnacks, XmasDecorations, SantasCookies, XmasCandle, EggNog, XmasStockings, BirthdayBanner, BirthdayBalloons,
    BirthdayPresents, BirthdayCake, PatioUmbrella, PicnicTable, Chaise, PatioChairs, Lawnmower, Shower_Room5, Bath_Room7,
    BathroomSink_Room7, PlasticCastle, Toilet_Room7, Bath_Room8, BathroomSink_Room8, Shower_Room8, Toilet_Room8, Bath_Room10,
    BathroomSink_Room10, Shower_Room10, Toilet_Room10, BasicToolBox, SewingMachine, LaundryDetergentBox, LaundryBasket,
    PingpongTable, ToothbrushStd, ChairFurn, DrumSet, Spa, HotTub, FirePit, MassageTable, PetBed_Large, PetBed_Medium,
    PetBed_Small, PetFoodTray, ScratchingPost, Tennisball, Baseball, CatBallToy, ChewToy, DogBone, FeatherToy, FetchStick,
    HamsterBall, MouseToy, NumberOf,
}
