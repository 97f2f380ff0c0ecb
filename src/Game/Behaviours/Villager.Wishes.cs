/*
 * Sends people to places where something is missing or could stand. WishForRoom collects a number
 * for each extension the house still lacks and hands the matching plans over as candidates. The
 * two tours share TourThings, which mixes stops at real furniture with stops at empty places and
 * adds a wishing plan to each.
 */
using Engine;
using Tessel.Extensions;

// What the house still lacks: people walk to where it would be.
public partial class Villager
{
    private const string Wish = "Sub-WishingForBedroomStuff-";

    private static readonly string[] s_childrensThings = ["KidsToysFurn", "KidsBedFurn", "KidsDesk1Furn", "KidsKitchenFurn", "GiantBearFurn"];

    internal void WishForRoom()
    {
        bool hasWorkshop = RoomManager.HaveWorkshop(), hasBath = Rooms?.HaveSecondBathroom() == true;
        bool top = HasRoom("Room4_BasicUpgrade"), entrance = HasRoom("Room6_BasicUpgrade"), paired = HasRoom("Room5_BasicUpgrade");
        bool inside = HasRoom("Room7_BasicUpgrade", "Room7_EastBathroomUpgrade");
        List<int> wishes = [];
        // Both arguments are worked out before the call, so the number must be valid to compute
        // even when nothing is missing.
        void Add(bool isMissing, int wish)
        {
            if (isMissing)
                wishes.Add(wish);
        }

        Add(!top, 0);
        Add(top && HasRoom("Room9_WorkroomUpgrade"), hasWorkshop ? 1 : 2);
        // Without Room5 only a missing bath counts, as 5. With Room5 a missing bath gives 3, and a
        // bath without a workshop gives 4.
        if (top && !HasRoom("Room5_EastBathroomUpgrade"))
            Add(!hasBath || paired && !hasWorkshop, !paired ? 5 : !hasBath ? 3 : 4);
        Add(!entrance, 6);
        Add(entrance && !HasRoom("11A_Front_Deck_Small", "FrontDeck"), 7);
        Add(entrance && !inside, 8);
        // Left out once both workshop and bath exist. Wish 9 therefore means that only the bath is
        // lacking, and 10 that the workshop is.
        Add(entrance && !HasRoom("Room8_Workroom", "Room8_Bathroom") && !(hasWorkshop && hasBath), hasWorkshop ? 9 : 10);
        // The && binds first, so Room7_BasicUpgrade alone is enough and the corner skins matter
        // only for the bathroom variant. No corner gives 12, a corner without bath gives 11, and
        // with both nothing is added.
        if (HasRoom("Room7_BasicUpgrade") || inside && !HasRoom("10B_SE_Corner_Room__Workroom_Sk", "10D_SE_Corner_Room__Spa_Skin"))
        {
            bool hasCorner = HasRoom("Room10", "10A_SE_Corner_Room__Empty_Split");
            Add(!hasCorner || !hasBath, hasCorner ? 11 : 12);
        }

        InsertAnyOrGiveUp(wishes.Select(wish => $"Sub-WishingForFixedRoom-{wish}"));
    }

    internal void WishForBedroomThings() =>
        TourThings(["AdultBedFurn", "KidsBedFurn"], "bedroomStuff", "BedroomStuff", hasCorner: HasRoom("10A_SE_Corner_Room__Empty_Split"));

    internal void WishForChildrensThings() => TourThings(s_childrensThings, "kidStuff", "KidStuff", hasCorner: false);

    /// <summary>Two to four stops, each at something that there is or where it could be.</summary>
    private void TourThings(string[] types, string mark, string stopPlan, bool hasCorner)
    {
        // A list of its own, because the loop removes what it has used.
        List<PlaceableInteractiveObject> things = [.. types.SelectMany(FurnitureOnMapManager.Instance.GetAllFurnitureOfType)];
        // Place 1 needs no room, so AnyOf has at least one entry to choose from.
        string[] places =
        [
            Wish + "1", .. Some("2", HasRoom("Room5_BasicUpgrade")), .. Some("3", HasRoom("Room7_BasicUpgrade", "Room7_EastBathroomUpgrade")),
            .. Some("4", HasRoom("Room9_BasicUpgrade", "Room9_RoundUpgrade")), .. Some("5", hasCorner),
        ];
        // GetInt(3, 0) gives 0 to 2, hence two to four stops.
        int stops = 2 + RandomController.GetInt(3, 0);
        for (int i = 0; i < stops; i++)
        {
            if (things.Random() is { } thing)
            {
                // Prevents a second stop at the same thing. Once the list is used up, the
                // remaining stops go to places, which may repeat.
                things.Remove(thing);
                // The waypoint and the plan share the index, so kidStuff0 belongs to KidStuff0 and
                // each stop keeps its own target.
                Island.instance.Ref()?.AddOrUpdateWaypoint(mark + i, Flat(thing.GetStandPointInWorld(true)));
                Insert(stopPlan + i);
            }
            else
            {
                Insert(AnyOf(places));
            }

            Insert(Wish + "0");
        }

        static string[] Some(string place, bool isThere) => isThere ? [Wish + place] : [];
    }
}
