public partial class Villager
{
    private static readonly (string Type, string Plan)[] s_partyThings =
        [("BirthdayCake", "PokingCake"), ("BirthdayPresents", "PokingBirthdayPresents"), ("BirthdayBalloons", "PlayingWithBalloons")];

    private static readonly string[] s_decorations = ["BirthdayBanner", "BirthdayBalloons", "BirthdayPresents", "BirthdayCake"];

    /// <summary>Where children look for adults who are busy.</summary>
    private static readonly (string Plan, string Place)[] s_busyPlaces =
    [
        ("WorkKitchen0", "KitchenCenter"), ("PreparingAMeal", "KitchenCenter"), ("CleanUpMeal", "KitchenCenter"), ("ReadingEmail", "OfficeRug"),
        ("WritingToPlayer", "OfficeRug"), ("BrowsingWeb", "OfficeRug"), ("OfficeCarreerWork", "OfficeRug"),
    ];

    /// <summary>With a banner, or with enough else, everybody celebrates.</summary>
    internal void CelebrateBirthdays()
    {
        List<string> things = [.. s_partyThings.Where(thing => Stands(thing.Type)).Select(thing => thing.Plan)];
        if (things.Count >= 2 || Stands(s_decorations[0]))
            VillagerManager.Instance.MakeAllVillagersDoIt("CelebratingBirthday", 0, int.MaxValue, VillagerGender.none, 0);
        else if (things.Count == 1)
            Append(things[0]);
        else
            GiveUp();
    }

    internal void CelebrateBirthday()
    {
        List<string> types = [.. s_decorations.Where(Stands)];
        if (types.Count == 0 || types.Count == 1 && types[0] != s_decorations[0])
        {
            GiveUp();
            return;
        }

        planObject = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(types[0]);
        AppendAll(IsAdult() ? "Sub-CelebratingBirthday-1" : "Sub-CelebratingBirthday-0", "Sub-CelebratingBirthday-2");
    }

    internal void MissParents()
    {
        bool IsThere(VillagerGender gender) =>
            VillagerManager.Instance.villagers.Exists(other => other.Gender == gender && other.DisplayAge() >= _ageData.ageUntilLeaveHome);
        bool hasMother = IsThere(VillagerGender.female), hasFather = IsThere(VillagerGender.male);
        if (!hasMother && !hasFather)
            GiveUp();
        else
            InsertLabel(hasMother && (!hasFather || RandomController.Chance(50)) ? "LookingForMommy" : "LookingForDaddy");
    }

    internal void TearBook()
    {
        PlaceableInteractiveObject? bookcase = FindPiece("BookCaseFurn");
        int choice = RandomController.GetInt(3, 0);
        Append("TearingBookPlanA");
        if (choice == 2 && Takes(bookcase))
        {
            planObject = bookcase;
            InsertWalk("planObject");
        }
        else
        {
            InsertWalk(choice == 0 ? "KitchenBooks" : "OfficeBookShelf");
        }
    }

    /// <summary>Where an adult is busy, or else where it echoes.</summary>
    internal void HaveTantrum()
    {
        string? place = s_busyPlaces.FirstOrDefault(busy => VillagerManager.Instance.GetVillagerDoing(busy.Plan, false, false, default) != null).Place;
        InsertWalk(place ?? AnyOf("BathroomEntrance", "HallwayEntrance"), spread: 30);
    }
}
