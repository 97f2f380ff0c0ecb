using Hearthvale.GardenAndLawn;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Birthday parties, conversations, and children who look for company.</summary>
internal static class CompanyDecisions
{
    private static readonly (string Room, string Place)[] s_lawns =
        [
            ("Garden10_NE_Lawn", "LawnPlot13"),
            ("Garden13_NW_Lawn", "LawnPlot14"),
            ("Garden12_W_Lawn", "LawnPlot15"),
            ("Garden11_E_Lawn", "LawnPlot16"),
        ];

    private static readonly (string Type, string Plan)[] s_partyThings =
        [("BirthdayCake", "PokingCake"), ("BirthdayPresents", "PokingBirthdayPresents"), ("BirthdayBalloons", "PlayingWithBalloons")];

    private static readonly string[] s_decorations = ["BirthdayBanner", "BirthdayBalloons", "BirthdayPresents", "BirthdayCake"];

    public static IEnumerable<Decision> Table() =>
    [
        new("AllPeepsCelebratingBirthday", CelebrateBirthdays) { Needs = IsReadyForParty },
        new("CelebratingBirthday", CelebrateBirthday),
        new("PlayInGrassGo", person => person.InsertWalk(ChooseLawn(), spread: 45)),
        new("HuntMosquito", person => person.Insert(AnyOf("Sub-HuntMosquito-0", "Sub-HuntMosquito-1", "Sub-HuntMosquito-2"))),
        new("LookingForAttention", person =>
        {
            FurnitureOnMapManager.Instance.FindPeepOnFurniture(out PlaceableInteractiveObject? piece, needAdult: false, "");
            person.UseOrGiveUp(piece);
        }) { Needs = static () => FurnitureOnMapManager.Instance.FindPeepOnFurniture(out _, needAdult: false, "") },
        new("CheckAdults", MissParents),
        new("TearingBook", TearBook),
        new("LeavingHouseForSchool", person => person.Insert("Sub-LeavingHouseForSchool-0")),
        new("LeftHouse", person => person.LeftHouse()),
    ];

    private static string ChooseLawn()
    {
        string[] lawns = [.. PlansInBuiltRooms([.. s_lawns.Where(static lawn => !IsBare(lawn.Room))])];
        return lawns.Length > 0 ? AnyOf(lawns) : "NE_Lawn_Spigot";
    }

    private static bool IsBare(string lawn) =>
        LawnAndGardenManager.GetActiveLawns().Exists(plot => plot.Room.roomID == lawn && plot.IsBare);

    /// <summary>Everybody celebrates if there is a banner or at least two other party items.</summary>
    private static bool IsReadyForParty() => StandsDry(s_decorations[0]) || s_decorations.Count(StandsDry) >= 2;

    /// <summary>The piece around which all celebrate, or null.</summary>
    private static PlaceableInteractiveObject? FindParty() =>
        IsReadyForParty() ? FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(s_decorations.First(StandsDry)) : null;

    private static void CelebrateBirthdays(Villager person)
    {
        if (FindParty() is { } party)
            person.StartWithFamily("CelebratingBirthday", party);
        else if (Array.Find(s_partyThings, static thing => HasFurniture(thing.Type)).Plan is { } plan)
            person.Append(plan);
        else
            person.GiveUp();
    }

    private static void CelebrateBirthday(Villager person)
    {
        person.UseOrGiveUp(person.planObject ?? FindParty());
        if (person.planObject is not null)
            person.AppendAll(person.IsAdult() ? "Sub-CelebratingBirthday-1" : "Sub-CelebratingBirthday-0", "Sub-CelebratingBirthday-2");
    }

    private static void MissParents(Villager person)
    {
        bool IsThere(VillagerGender gender) =>
            VillagerManager.Instance.villagers.Exists(other =>
                other.IsHere() && !other.IsHired() && other.Gender == gender && other.DisplayAge() >= person._ageData.ageUntilLeaveHome);
        bool hasMother = IsThere(VillagerGender.female), hasFather = IsThere(VillagerGender.male);
        if (!hasMother && !hasFather)
            person.GiveUp();
        else
            person.InsertLabel(hasMother && (!hasFather || RandomController.Chance(50)) ? "LookingForMommy" : "LookingForDaddy");
    }

    private static void TearBook(Villager person)
    {
        PlaceableInteractiveObject? bookcase = person.FindPiece("BookCaseFurn");
        int choice = RandomController.GetInt(3, 0);
        person.Append("TearingBookPlanA");
        if (choice == 2 && person.TryReserve(bookcase))
        {
            person.planObject = bookcase;
            person.InsertWalk("planObject");
        }
        else
        {
            person.InsertWalk(choice switch { 0 => "KitchenBooks", 1 => "OfficeBookShelf", _ => AnyOf("OfficeBookShelf", "KitchenBooks") });
        }
    }
}
