/// <summary>Newspapers and magazines.</summary>
internal static class ReadingDecisions
{
    private const int ChaiseChance = 30;

    public static IEnumerable<Decision> Table() =>
    [
        new("ReadingNewspaper", person => person.Insert(
            person.TakeSeat("CouchFurn", out _) ? "Sub-ReadingNewspaper-Couch"
            : person.TakeSeat("AdultBedFurn", out _) ? "Sub-ReadingNewspaper-Bed"
            : "Sub-ReadingNewspaper-NoFurn")),
        new("ReadingNewspaperGo", person => person.UseBooks("OfficeBookShelf")),
        new("ReadMagazine", person => GoToBooks(person, "Sub-ReadMagazine-0", "Sub-ReadMagazine-1")),
        new("SubReadMagazine2", person => GoToBooks(person, "Sub-ReadMagazine-5", "Sub-ReadMagazine-6")),
        new("SubReadMagazine1", SitWithMagazine),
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

    private static void SitOnChairWithMagazine(Villager person)
    {
        if (!person.TakeSeat("ChairFurn", out PlaceableInteractiveObject? chair))
            ReadStanding(person, chair);
        else
            // Plans for the two west sides are named the other way round.
            person.Append($"Sub-ReadMagazine-7{chair!.facingDirection switch { "NW" => "SW", "SW" => "NW", var facing => facing }}");
    }
}
