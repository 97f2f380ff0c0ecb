using System.Numerics;
using Tessel.Extensions;
using static HouseQueries;
using static PlanVerbs;

/// <summary>People look where another room or more furniture could be.</summary>
internal static class WishDecisions
{
    private const string Wish = "Sub-WishingForBedroomStuff-";

    /// <summary>The numbers of the plans "Sub-WishingForFixedRoom-".</summary>
    private enum RoomWish
    {
        TopRoom, OtherUseOfWorkroom, Workshop, EastBathroom, EastWorkshop, EastRooms, Entrance, FrontDeck, InnerRoom, YardBathroom,
        YardWorkshop, CornerBathroom, CornerRoom,
    }

    private static readonly (string Room, string Plan)[] s_otherBathrooms =
    [
        ("Room1_EastBathroomUpgrade", "0"), ("Room3_SE_Inside_Bath", "4"), ("Room4_SW_Bath", "5"), ("Room6_SE_Outside_Bath", "6"),
    ];

    private static readonly string[] s_beds = ["AdultBedFurn", "KidsBedFurn"];

    private static readonly string[] s_childrensThings =
        ["KidsToysFurn", "KidsBedFurn", "KidsDesk1Furn", "KidsKitchenFurn", "GiantBearFurn"];

    /// <summary>Where beds and toys could stand.</summary>
    private static readonly (string Room, string Plan)[] s_roomsToFurnish =
    [
        ("", Wish + "1"), ("Room1_BasicUpgrade_Paired_Rooms", Wish + "2"),
        ("Room3_SE_Inside_Basic", Wish + "3"), ("Room3_SE_Inside_Bath", Wish + "3"),
        ("Room5_NW_BasicUpgrade", Wish + "4"), ("Room5_NW_RoundUpgrade", Wish + "4"),
    ];

    public static IEnumerable<Decision> Table() =>
    [
        new("WishingForPorch", WishForPorch),
        new("WishingForFixedRoom", WishForRoom),
        new("WishingForBedroomStuff", person =>
            TourThings(person, s_beds, "bedroomStuff", "BedroomStuff", [.. s_roomsToFurnish, ("Room6_SE_Outside_Split", Wish + "5")])),
        new("WishingForChildrenStuff", person => TourThings(person, s_childrensThings, "kidStuff", "KidStuff", s_roomsToFurnish)),
        new("WishingForSecondBathroom", WishForSecondBathroom),
    ];

    private static void WishForPorch(Villager person)
    {
        if (HasFrontDeck && HasBackDeck)
            person.Append("WishingForPorchChangeName");
        person.Append(HasFrontDeck && !HasBackDeck ? "Sub-WishingForPorch-1" : "Sub-WishingForPorch-0");
    }

    private static void WishForRoom(Villager person)
    {
        bool hasWorkshop = RoomManager.HaveWorkshop(), hasBath = Rooms?.HaveSecondBathroom() == true;
        bool top = HasRoom("Room0_BasicUpgrade_Top_Room"), entrance = HasRoom("Room2_BasicUpgrade_Entrance");
        bool paired = HasRoom("Room1_BasicUpgrade_Paired_Rooms"), corner = HasRoom("Room6_SE_Outside_Basic", "Room6_SE_Outside_Split");
        bool innerRoom = HasRoom("Room3_SE_Inside_Basic"), inside = innerRoom || HasRoom("Room3_SE_Inside_Bath");
        (bool IsMissing, RoomWish Wish)[] wishes =
        [
            (!top, RoomWish.TopRoom),
            (top && HasRoom("Room5_NW_WorkroomUpgrade"), hasWorkshop ? RoomWish.OtherUseOfWorkroom : RoomWish.Workshop),
            (top && !HasRoom("Room1_EastBathroomUpgrade") && (!hasBath || paired && !hasWorkshop),
                !paired ? RoomWish.EastRooms : !hasBath ? RoomWish.EastBathroom : RoomWish.EastWorkshop),
            (!entrance, RoomWish.Entrance),
            (entrance && !HasFrontDeck, RoomWish.FrontDeck),
            (entrance && !inside, RoomWish.InnerRoom),
            (entrance && !HasRoom("Room4_SW_Work", "Room4_SW_Bath") && !(hasWorkshop && hasBath),
                hasWorkshop ? RoomWish.YardBathroom : RoomWish.YardWorkshop),
            ((innerRoom || inside && !HasRoom("Room6_SE_Outside_Work", "Room6_SE_Outside_Spa")) && !(corner && hasBath),
                corner ? RoomWish.CornerBathroom : RoomWish.CornerRoom),
        ];
        person.InsertAnyOrGiveUp(from row in wishes where row.IsMissing select $"Sub-WishingForFixedRoom-{(int)row.Wish}");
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

    /// <summary>Visits two to four places: the furniture that exists, then rooms where it could stand.</summary>
    private static void TourThings(Villager person, string[] types, string mark, string stopPlan, (string Room, string Plan)[] rooms)
    {
        List<PlaceableInteractiveObject> things = [.. types.SelectMany(FurnitureOnMapManager.Instance.GetAllFurnitureOfType)];
        string[] places = [.. PlansInBuiltRooms(rooms).Distinct()];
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
    }
}
