// Most plans begin by choosing what they work with.
public static partial class Decisions
{
    /// <summary>
    /// Each name gives the label and the type to look for: CouchFurn becomes SetObjectToCouchFurn
    /// and is handed to SetObjectToString. A name that is no furniture type would still make a
    /// label.
    /// </summary>
    private static readonly string[] s_anyPiece =
    [
        "CoffeeTable", "CouchFurn", "Credenza", "Curtain", "DeskFurn", "DresserFurn", "TrainTableFurn", "BookCaseFurn", "BarFurn", "NightStand",
        "AdultBedFurn", "KidsBedFurn", "BathroomTowelsFurn",
    ];

    /// <summary>
    /// These get the shorter prefix and go to SetPlanObject, so BarFurn and BookCaseFurn can stand
    /// in both lists: SetBarFurn and SetObjectToBarFurn do not clash. Don't add TreadmillFurn,
    /// CleaningSuppliesFurn or PicnicTable, as their labels are written out below with methods of
    /// their own and would appear twice.
    /// </summary>
    private static readonly string[] s_nearestPiece =
    [
        "LaundryWasherFurn", "LaundryDryerFurn", "DryingRack", "IroningBoardFurn", "YogaStuff", "Tent", "BarFurn", "BookCaseFurn", "PatioChairs",
        "PatioUmbrella", "SlotMachine", "PinballFurn", "Pachinko", "AquariumFurn", "PaintingFurn", "Telescope", "WallClock", "Clock", "Pool",
        "PlasticCastle", "KidsToysFurn", "BirthdayBalloons", "BirthdayCake", "BirthdayPresents", "XmasTree", "GlassOfEggnog", "Menorah",
        "XmasFigurineKnickKnacks", "SantasCookies", "XmasHouseDecorations",
    ];

    /// <summary>
    /// Entries are written out where the label does not follow from the type, as with SetBBQ and
    /// BBQFurn, or where the search is a special one. ToothbrushCheck keeps the earlier plan object
    /// when no brush is found within 150, whereas those that go through UseOrGiveUp pass on
    /// whatever the search returned, null included. Each lambda made from a list holds its own
    /// type, so the entries do not share one.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Setters() =>
    [
        .. s_anyPiece.Select(type => ($"SetObjectTo{type}", (Action<Villager>)(person => person.SetObjectToString(type)))),
        .. s_nearestPiece.Select(type => ($"Set{type}", (Action<Villager>)(person => person.SetPlanObject(type)))),
        ("SetObjectToLaundryDetergent", person => person.SetObjectToString("LaundryDetergentBox")),
        ("SetBBQ", person => person.SetPlanObject("BBQFurn")),
        ("RadioCheck", person => person.SetPlanObject("RadioFurn")),
        ("BubbleMaker", person => person.SetPlanObject("BubbleMaker")),
        ("Sandbox", person => person.UseOrGiveUp(person.FindPiece("KidsToysFurn", id: "Sandbox"))),
        ("IroningShirt", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("IroningBoardFurn"))),
        ("SetPicnicTable", person => person.SetPicnicTable()),
        ("SetTreadmillFurn", person => person.SetTreadmillFurn()),
        ("SetCleaningSuppliesFurn", person => person.SetCleaningSupplies()),
        ("ToothbrushCheck", person => person.planObject = person.FindPiece("ToothbrushStd", maxDistance: 150) ?? person.planObject),
        ("CheckKitchenBooksFurnStudying", person => person.UseBooks("KitchenBooks")),
        ("CheckBookShelfFurnStudying", person => person.UseBooks("OfficeBookShelf")),
        ("FindBookShelf", person => person.FindBookShelf()),
        ("CallingChildrenToEatRectTable", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("TableDining", "MealRectTable"))),
        ("CallingChildrenToEatOvalTable", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("TableDining", "MealOvalTable"))),
        ("SetToClosestDryingRack", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.FindClosestFurnitureToPeep(person, "DryingRack", 500))),
        ("SetToClosestWasher", person => person.UseOrGiveUp(FurnitureOnMapManager.Instance.FindClosestFurnitureToPeep(person, "LaundryWasherFurn", 500))),
        ("SetHotTub", person => person.UseRoom("Room8_BackDeck_HotTub")),
        ("SetRoomSpa", person => person.UseRoom("10D_SE_Corner_Room__Spa_Skin")),
        ("SetRoomMiniSpa", person => person.UseRoom("07B_South_Split__East_Side_Mini_Spa")),
    ];
}
