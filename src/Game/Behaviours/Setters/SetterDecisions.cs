using Engine;
using static HouseQueries;

/// <summary>Labels that choose the plan object or room, as most plans do first.</summary>
internal static class SetterDecisions
{
    private static readonly string[] s_anyPiece =
    [
        "CoffeeTable", "CouchFurn", "Credenza", "Curtain", "DeskFurn", "DresserFurn",
        "TrainTableFurn", "BookCaseFurn", "BarFurn", "NightStand",
        "AdultBedFurn", "KidsBedFurn", "BathroomTowelsFurn",
    ];

    private static readonly string[] s_nearestPiece =
    [
        "LaundryWasherFurn", "LaundryDryerFurn", "DryingRack",
        "YogaStuff", "Tent", "BarFurn", "BookCaseFurn", "PatioChairs",
        "PatioUmbrella", "SlotMachine", "PinballFurn", "Pachinko", "AquariumFurn",
        "Telescope", "Pool",
        "PlasticCastle", "KidsToysFurn", "BirthdayBalloons", "BirthdayCake", "BirthdayPresents", "XmasTree", "GlassOfEggnog", "Menorah",
        "XmasFigurineKnickKnacks", "SantasCookies", "XmasHouseDecorations",
    ];

    /// <summary>Two who iron on one board or adjust one clock would be in each other's way.</summary>
    private static readonly string[] s_pieceForOne = ["IroningBoardFurn", "PaintingFurn", "WallClock", "Clock"];

    public static IEnumerable<Decision> Table() =>
    [
        .. s_anyPiece.Select(type => new Decision($"SetObjectTo{type}", person => person.SetObjectToString(type))),
        .. s_nearestPiece.Select(type => new Decision($"Set{type}", person => person.SetPlanObject(type))),
        .. s_pieceForOne.Select(type => new Decision($"Set{type}", person => person.UseAlone(person.FindPiece(type)))),
        new("SetObjectToLaundryDetergent", person => person.SetObjectToString("LaundryDetergentBox")),
        new("SetBBQ", person => person.UseNearest("BBQFurn")),
        new("RadioCheck", person => person.SetPlanObject("RadioFurn")),
        new("BubbleMaker", person => person.SetPlanObject("BubbleMaker")),
        new("Sandbox", person => person.UseOrGiveUp(person.FindPiece("KidsToysFurn", id: "Sandbox"))),
        new("IroningShirt", person => person.UseAlone(person.FindAnyPiece("IroningBoardFurn"))),
        new("SetPicnicTable", SetPicnicTable),
        new("SetTreadmillFurn", SetTreadmillFurn),
        new("SetCleaningSuppliesFurn", SetCleaningSupplies),
        new("ToothbrushCheck", person => person.planObject = person.FindPiece("ToothbrushStd", maxDistance: 150) ?? person.planObject),
        new("CheckKitchenBooksFurnStudying", person => person.UseBooks("KitchenBooks")),
        new("CheckBookShelfFurnStudying", person => person.UseBooks("OfficeBookShelf")),
        new("FindBookShelf", FindBookShelf),
        new("CallingChildrenToEatRectTable", person => person.UseOrGiveUp(
            FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("TableDining", "MealRectTable"))),
        new("CallingChildrenToEatOvalTable", person => person.UseOrGiveUp(
            FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("TableDining", "MealOvalTable"))),
        new("SetToClosestDryingRack", person => person.UseOrGiveUp(
            FurnitureOnMapManager.Instance.FindClosestFurnitureToPeep(person, "DryingRack", 500))),
        new("SetToClosestWasher", person => person.UseOrGiveUp(
            FurnitureOnMapManager.Instance.FindClosestFurnitureToPeep(person, "LaundryWasherFurn", 500)))
        {
            Needs = static () => HasFurniture("LaundryWasherFurn"),
        },
        new("SetHotTub", person => UseRoom(person, "Room8_BackDeck_HotTub")),
        new("SetRoomSpa", person => UseRoom(person, "Room6_SE_Outside_Spa")),
        new("SetRoomMiniSpa", person => UseRoom(person, "Room3_SE_Inside_Mini_Spa")),
    ];

    private static void UseRoom(Villager person, string room)
    {
        if (HasRoom(room) && Bather.HasRoom(person.GetBev(), person))
            person.planRoom = RoomManager.instance!.GetRoom(room, isSilent: false);
        else
            person.GiveUp();
    }

    private static void SetPicnicTable(Villager person)
    {
        if (VillagerManager.Instance.GetAmountOfVillagerDoingContains("PreparingPicnic") > 1)
            person.GiveWay("eSaySeenTo");
        else
            person.SetPlanObject("PicnicTable");
    }

    private static void SetTreadmillFurn(Villager person)
    {
        person.UseNearest("TreadmillFurn");
        if (person.planObject is null)
            Log.Warning("no treadmill found for SetTreadmillFurn");
    }

    private static void SetCleaningSupplies(Villager person)
    {
        if (FurnitureOnMapManager.Instance.FindFurnPeepIsUsing("CleaningSuppliesFurn", person).Ref() is { } own)
            person.planObject = own;
        else
            person.UseNearest("CleaningSuppliesFurn");
    }

    private static void FindBookShelf(Villager person)
    {
        PlaceableInteractiveObject? shelf = person.currentObject switch
        {
            // Who is dropped on a desk finds books there.
            PlaceableInteractiveObject { ObjectType: "DeskFurn" } desk => desk,
            StationaryInteractiveObject { Identifier: "OfficeBookShelf" } => null,
            _ => person.FindPiece("BookCaseFurn"),
        };
        person.planObject = shelf ?? person.planObject;
        person.Insert(shelf is null ? "GoToOfficeBookShelf" : "GoToPlanObject");
    }
}
