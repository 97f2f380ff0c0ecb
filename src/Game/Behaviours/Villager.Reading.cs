public partial class Villager
{
    /// <summary>
    /// Percentage of tries, by day and in nice weather, in which a chaise is looked for.
    /// </summary>
    private const int ChaiseChance = 30;

    /// <summary>
    /// Searched from the top: the first room the house has decides the number in the plan name.
    /// </summary>
    private static readonly (string Room, string Plan)[] s_otherBathrooms =
    [
        ("Room1_EastBathroomUpgrade", "0"), ("Room3_SE_Inside_Bath", "4"), ("Room4_SW_Bath", "5"), ("Room6_SE_Outside_Bath", "6"),
    ];

    internal void GoToBooks(string plan, string withoutBooks)
    {
        PlaceableInteractiveObject? books = FindPiece("BookCaseFurn");
        // Without a bookcase the earlier planObject is kept for the other plan.
        planObject = books ?? planObject;
        Insert(books is null ? withoutBooks : plan);
    }

    /// <summary>Outside when the sun shines, else on a couch or a chair.</summary>
    internal void SitWithMagazine()
    {
        // TakeSeat stands last because it claims a seat; placed earlier, it would hold a chaise
        // even when the weather or the chance says no.
        if (GameSystem.AIIsDayTime() && WeatherManager.IsNice && RandomController.Chance(ChaiseChance) && TakeSeat("Chaise", out _))
        {
            Append("Sub-ReadMagazine-2");
            return;
        }

        // Whether a chair exists is remembered, because chairs get a second try below when the
        // coin chose the couch and no couch seat was free.
        bool hasChair = FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist("ChairFurn");
        if (hasChair && RandomController.Chance(50))
        {
            SitOnChairWithMagazine();
            return;
        }

        if (TakeSeat("CouchFurn", out PlaceableInteractiveObject? couch))
        {
            Append("Sub-ReadMagazine-2");
        }
        else if (hasChair)
        {
            SitOnChairWithMagazine();
        }
        else
        {
            planObject = couch ?? planObject;
            // A null couch means there is none at all; otherwise every one is taken.
            Append(couch == null ? "Sub-ReadMagazine-3" : "Sub-ReadMagazine-4");
        }
    }

    internal void WishForSecondBathroom()
    {
        // When nothing matches, Find returns a tuple whose Room is null, so the pattern fails and
        // the fallbacks below apply. Having Room4_SW_Bath, but neither of the rooms above it,
        // gives "Sub-WishingForSecondBathroom-5".
        if (Array.Find(s_otherBathrooms, bathroom => HasRoom(bathroom.Room)) is { Room: { } room, Plan: var plan })
        {
            planRoom = Rooms?.GetRoom(room, isSilent: false);
            Insert($"Sub-WishingForSecondBathroom-{plan}");
            return;
        }

        Insert(HasRoom("Room3_SE_Inside_Basic") ? "Sub-WishingForSecondBathroom-1"
            : HasRoom("Room2_BasicUpgrade_Entrance") ? "Sub-WishingForSecondBathroom-2"
            : "Sub-WishingForSecondBathroom-3");
    }

    private void SitOnChairWithMagazine()
    {
        bool hasSeat = TakeSeat("ChairFurn", out PlaceableInteractiveObject? chair);
        // Set even when no seat was free, so the plan for a taken chair still has its chair.
        planObject = chair ?? planObject;
        if (!hasSeat || chair == null)
            Append(chair == null ? "Sub-ReadMagazine-3" : "Sub-ReadMagazine-4");
        else
            // Plans for the two west sides are named the other way round.
            Append($"Sub-ReadMagazine-7{chair.facingDirection switch { "NW" => "SW", "SW" => "NW", var way => way }}");
    }
}
