using System.Numerics;
using Tessel.Extensions;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Reading, the weather, looking at things and wishing for more.</summary>
internal static class PastimeDecisions
{
    private const int ChaiseChance = 30;
    private const string Wish = "Sub-WishingForBedroomStuff-";

    /// <summary>The numbers of the plans "Sub-WishingForFixedRoom-".</summary>
    private enum RoomWish
    {
        TopRoom, OtherUseOfWorkroom, Workshop, EastBathroom, EastWorkshop, EastRooms, Entrance, FrontDeck, InnerRoom, YardBathroom,
        YardWorkshop, CornerBathroom, CornerRoom,
    }

    private static readonly string[] s_frontDecks = ["Room7_FrontDeck_Small", "Room7_FrontDeck_Big"];

    private static readonly string[] s_backDecks = ["Room8_BackDeck_Small", "Room8_BackDeck_Medium", "Room8_BackDeck_Large"];

    private static readonly (string Room, string Plan)[] s_otherBathrooms =
    [
        ("Room1_EastBathroomUpgrade", "0"), ("Room3_SE_Inside_Bath", "4"), ("Room4_SW_Bath", "5"), ("Room6_SE_Outside_Bath", "6"),
    ];

    private static readonly string[] s_childrensThings =
        ["KidsToysFurn", "KidsBedFurn", "KidsDesk1Furn", "KidsKitchenFurn", "GiantBearFurn"];

    public static IEnumerable<Decision> Table() =>
    [
        new("CheckingWeather", person => person.Insert(WeatherManager.IsNice ? "Sub-CheckingWeather-Good" : "Sub-CheckingWeather-Bad")),
        new("ReadingNewspaper", person => person.Insert(
            person.TakeSeat("CouchFurn", out _) ? "Sub-ReadingNewspaper-Couch"
            : person.TakeSeat("AdultBedFurn", out _) ? "Sub-ReadingNewspaper-Bed"
            : "Sub-ReadingNewspaper-NoFurn")),
        new("ReadingNewspaperGo", person => person.UseBooks("OfficeBookShelf")),
        new("ReadMagazine", person => GoToBooks(person, "Sub-ReadMagazine-0", "Sub-ReadMagazine-1")),
        new("SubReadMagazine2", person => GoToBooks(person, "Sub-ReadMagazine-5", "Sub-ReadMagazine-6")),
        new("SubReadMagazine1", SitWithMagazine),
        new("AdmiringStuff", person => person.Insert("Sub-AdmiringStuff-0")),
        new("AdoresNewFurniture", person => person.Insert("Sub-AdoresNewFurniture-0")),
        new("LookingAtHouse", person => person.Append(
            HasRoom("Room1_BasicUpgrade_Paired_Rooms") ? "Sub-LookingAtHouse-0" : "Sub-LookingAtHouse-1")),
        new("Sub-LookingAtHouse-1", person => person.Append(
            HasRoom("Room0_BasicUpgrade_Top_Room") ? "Sub-LookingAtHouse-2" : "Sub-LookingAtHouse-3")),
        new("Sub-LookingAtHouse-3", person => person.Append((HasRoom("Room5_NW_BasicUpgrade"), HasRoom("Room3_SE_Inside_Basic")) switch
        {
            (true, true) => AnyOf("Sub-LookingAtHouse-4", "Sub-LookingAtHouse-5"),
            (true, false) => "Sub-LookingAtHouse-4",
            (false, true) => "Sub-LookingAtHouse-5",
            _ => "Sub-LookingAtHouse-6",
        })),
        new("WorkingOut", person => person.Insert(
            WeatherManager.IsNice ? "Sub-WorkingOut-1"
            : !HasRoom(s_frontDecks) ? "Sub-WorkingOut-3"
            : HasRoom(s_backDecks) ? "Sub-WorkingOut-2"
            : "Sub-WorkingOut-0")),
        new("WishingForPorch", person =>
        {
            bool hasBack = HasRoom(s_backDecks), hasFront = HasRoom(s_frontDecks);
            if (hasFront && hasBack)
                person.Append("WishingForPorchChangeName");
            person.Append(hasFront && !hasBack ? "Sub-WishingForPorch-1" : "Sub-WishingForPorch-0");
        }),
        new("WishingForFixedRoom", WishForRoom),
        new("WishingForBedroomStuff", WishForBedroomThings),
        new("WishingForChildrenStuff", WishForChildrensThings),
        new("WishingForSecondBathroom", WishForSecondBathroom),
    ];

    private static void GoToBooks(Villager person, string plan, string withoutBooks)
    {
        PlaceableInteractiveObject? books = person.FindPiece("BookCaseFurn");
        person.planObject = books ?? person.planObject;
        person.Insert(books is null ? withoutBooks : plan);
    }

    /// <summary>Outside when the sun shines, else on a couch or a chair.</summary>
    private static void SitWithMagazine(Villager person)
    {
        if (WeatherManager.IsNice && !LightSourceManager.IsNight
            && RandomController.Chance(ChaiseChance) && person.TakeSeat("Chaise", out _))
        {
            person.Append("Sub-ReadMagazine-2");
            return;
        }

        bool hasChair = FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist("ChairFurn");
        if (hasChair && RandomController.Chance(50))
        {
            SitOnChairWithMagazine(person);
            return;
        }

        if (person.TakeSeat("CouchFurn", out PlaceableInteractiveObject? couch))
        {
            person.Append("Sub-ReadMagazine-2");
        }
        else if (hasChair)
        {
            SitOnChairWithMagazine(person);
        }
        else
        {
            ReadStanding(person, couch);
        }
    }

    /// <summary>Looks for a place on a piece whose seats are all taken, and reads there nevertheless.</summary>
    private static void ReadStanding(Villager person, PlaceableInteractiveObject? taken)
    {
        person.planObject = taken ?? person.planObject;
        if (taken != null)
            person.Append("Sub-ReadMagazine-4");
        person.Append("Sub-ReadMagazine-3");
    }

    private static void WishForSecondBathroom(Villager person)
    {
        if (Array.Find(s_otherBathrooms, bathroom => HasRoom(bathroom.Room)) is { Room: { } room, Plan: var plan })
        {
            person.planRoom = Rooms?.GetRoom(room, isSilent: false);
            person.Insert($"Sub-WishingForSecondBathroom-{plan}");
            return;
        }

        person.Insert(HasRoom("Room3_SE_Inside_Basic") ? "Sub-WishingForSecondBathroom-1"
            : HasRoom("Room2_BasicUpgrade_Entrance") ? "Sub-WishingForSecondBathroom-2"
            : "Sub-WishingForSecondBathroom-3");
    }

    private static void SitOnChairWithMagazine(Villager person)
    {
        if (!person.TakeSeat("ChairFurn", out PlaceableInteractiveObject? chair))
            ReadStanding(person, chair);
        else
            // Plans for the two west sides are named the other way round.
            person.Append($"Sub-ReadMagazine-7{chair!.facingDirection switch { "NW" => "SW", "SW" => "NW", var facing => facing }}");
    }

    private static void WishForRoom(Villager person)
    {
        bool hasWorkshop = RoomManager.HaveWorkshop(), hasBath = Rooms?.HaveSecondBathroom() == true;
        bool top = HasRoom("Room0_BasicUpgrade_Top_Room"), entrance = HasRoom("Room2_BasicUpgrade_Entrance");
        bool paired = HasRoom("Room1_BasicUpgrade_Paired_Rooms");
        bool inside = HasRoom("Room3_SE_Inside_Basic", "Room3_SE_Inside_Bath");
        List<RoomWish> wishes = [];
        void Add(bool isMissing, RoomWish wish)
        {
            if (isMissing)
                wishes.Add(wish);
        }

        Add(!top, RoomWish.TopRoom);
        Add(top && HasRoom("Room5_NW_WorkroomUpgrade"), hasWorkshop ? RoomWish.OtherUseOfWorkroom : RoomWish.Workshop);
        if (top && !HasRoom("Room1_EastBathroomUpgrade"))
            Add(
                !hasBath || paired && !hasWorkshop,
                !paired ? RoomWish.EastRooms : !hasBath ? RoomWish.EastBathroom : RoomWish.EastWorkshop);
        Add(!entrance, RoomWish.Entrance);
        Add(entrance && !HasRoom("Room7_FrontDeck_Small", "Room7_FrontDeck_Big"), RoomWish.FrontDeck);
        Add(entrance && !inside, RoomWish.InnerRoom);
        Add(
            entrance && !HasRoom("Room4_SW_Work", "Room4_SW_Bath") && !(hasWorkshop && hasBath),
            hasWorkshop ? RoomWish.YardBathroom : RoomWish.YardWorkshop);
        if (HasRoom("Room3_SE_Inside_Basic") || inside && !HasRoom("Room6_SE_Outside_Work", "Room6_SE_Outside_Spa"))
        {
            bool hasCorner = HasRoom("Room6_SE_Outside_Basic", "Room6_SE_Outside_Split");
            Add(!hasCorner || !hasBath, hasCorner ? RoomWish.CornerBathroom : RoomWish.CornerRoom);
        }

        person.InsertAnyOrGiveUp(wishes.Select(wish => $"Sub-WishingForFixedRoom-{(int)wish}"));
    }

    private static void WishForBedroomThings(Villager person) =>
        TourThings(
            person,
            ["AdultBedFurn", "KidsBedFurn"],
            "bedroomStuff",
            "BedroomStuff",
            hasCorner: HasRoom("Room6_SE_Outside_Split"));

    private static void WishForChildrensThings(Villager person) =>
        TourThings(person, s_childrensThings, "kidStuff", "KidStuff", hasCorner: false);

    /// <summary>Visits two to four places: the furniture that exists, then rooms where it could stand.</summary>
    private static void TourThings(Villager person, string[] types, string mark, string stopPlan, bool hasCorner)
    {
        List<PlaceableInteractiveObject> things = [.. types.SelectMany(FurnitureOnMapManager.Instance.GetAllFurnitureOfType)];
        string[] places =
        [
            Wish + "1",
            .. Some("2", HasRoom("Room1_BasicUpgrade_Paired_Rooms")),
            .. Some("3", HasRoom("Room3_SE_Inside_Basic", "Room3_SE_Inside_Bath")),
            .. Some("4", HasRoom("Room5_NW_BasicUpgrade", "Room5_NW_RoundUpgrade")),
            .. Some("5", hasCorner),
        ];
        int stops = 2 + RandomController.GetInt(3, 0);
        for (int i = 0; i < stops; i++)
        {
            if (things.Random() is { } thing)
            {
                things.Remove(thing);
                Island.instance
                    ?.AddOrUpdateWaypoint(mark + i, thing.GetStandPointInWorld(ensureWalkablePoint: true).AsVector2());
                person.Insert(stopPlan + i);
            }
            else
            {
                person.Insert(AnyOf(places));
            }

            person.Insert(Wish + "0");
        }

        static string[] Some(string place, bool isThere) => isThere ? [Wish + place] : [];
    }
}
