using System.Numerics;
using static DecisionRows;
using static PlanVerbs;

/// <summary>Couches, chairs, beds, tickling and celebrations.</summary>
internal static class SeatDecisions
{
    private const int TiredEnergy = 35;

    private static readonly string[] s_chases =
        ["GoToOfficeEntrance", "GoToKitchenEntrance", "GoToHallwayEntrance", "GoToKitchenCenter", "GoToOfficeRug"];

    public static IEnumerable<Decision> Table() =>
    [
        new("NappingCouch", NappingCouch),
        ByFacing("NappingCouchOrient", "Sub-NappingCouch-NW", "Sub-NappingCouch-NE", "NW", "SW"),
        new("UseCouch", person => SitDown(person, "CouchFurn")),
        new("UseChair", person => SitDown(person, "ChairFurn")),
        SitAt("Table"),
        SitAt("CoffeeTable"),
        SitAt("BarFurn"),
        new("SleepAdult", SleepAdult),
        new("SleepKids", SleepKids),
        new("FindFloorToSleepOn", FindFloorToSleepOn),
        new("Tickeling", person => PlayTickling(person, isTickler: true)),
        new("BeingTickeled", person => PlayTickling(person, isTickler: false)),
        ByGender("CelebratingBaby", "Sub-CelebratingBaby", (person, plan) => person.Append(plan)),
        ByGender("CelebratingMarriage", "Sub-Celebrating", (person, plan) => person.Insert(plan)),
    ];

    private static Decision ByGender(string label, string basePlan, Action<Villager, string> run)
    {
        return new(label, RunFitting);

        void RunFitting(Villager person)
        {
            if (person.Gender != VillagerGender.none)
                run(person, basePlan + (person.Gender == VillagerGender.female ? "-Female" : "-Male"));
        }
    }

    /// <summary>Takes a seat at a table that has some.</summary>
    private static Decision SitAt(string type)
    {
        return new("SitAt" + type, TakeSeat) { Needs = HasSeats };

        bool HasSeats() =>
            FurnitureOnMapManager.Present?.GetAllFurnitureOfType(type).Exists(static piece => piece.SitPointCount > 0) == true;

        void TakeSeat(Villager person)
        {
            if (!person.TakeSeat(type, out _, findNearest: true))
                person.GiveWay();
        }
    }

    private static void NappingCouch(Villager person)
    {
        if (TakeBed(person, "CouchFurn") >= 0)
        {
            person.Insert("Sub-NappingCouch-0");
            return;
        }

        person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("CouchFurn"));
        if (person.planObject is not null)
            person.Insert("Sub-NappingCouch-1");
    }

    /// <summary>Sits on a couch or a chair. Tired people and those who find no free seat get other plans.</summary>
    private static void SitDown(Villager person, string type)
    {
        if (!person.TakeSeat(type, out _, findNearest: true))
        {
            person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(type));
            if (person.planObject is not null)
                person.Insert("Sub-UseCouch-0");
            return;
        }

        bool isTired = person.Energy <= TiredEnergy;
        person.Insert(isTired ? "Sub-UseCouch-2" : $"Sub-UseCouch-1{SideOf(person.planObject!)}");
        person.Append(isTired ? "UseCouchPlanA-2" : "UseCouchPlanA-1");
    }

    private static void SleepAdult(Villager person)
    {
        // Teenagers have a bed of their own.
        string[] beds = BedCompany.IsTeenager(person)
            ? ["KidsBedFurn", "AdultBedFurn", "CouchFurn"]
            : ["AdultBedFurn", "CouchFurn", "KidsBedFurn"];
        if (TakeBed(person, beds) >= 0)
            person.Insert($"Sub-SleepAdult-0{FrontOf(person.planObject!)}");
        else
            person.Insert("SleepKids");
    }

    private static void SleepKids(Villager person)
    {
        int bed = TakeBed(person, "KidsBedFurn", "AdultBedFurn", "CouchFurn");
        if (bed < 0)
            person.Insert(AnyOf("Sub-SleepKids-3SE", "Sub-SleepKids-3SW"));
        else
            person.Insert($"Sub-SleepKids-{bed}{FrontOf(person.planObject!)}");
    }

    /// <summary>Walks to free floor, if possible in the bedroom.</summary>
    private static void FindFloorToSleepOn(Villager person)
    {
        Vector2 bedroom = Island.instance?.GetTargetWayPoint("Room4_Center")?.Loc() ?? person.Position.AsVector2();
        if (StandingRoom.FindToLie(person, bedroom) is { } place)
            person.InsertWalk(place);
    }

    /// <summary>Takes the bed or couch that the player chose, or else the first that is free: one with room to lie, if possible.</summary>
    /// <returns>The index of its type, or -1.</returns>
    public static int TakeBed(Villager person, params string[] types)
    {
        Predicate<PlaceableInteractiveObject>[] wishes =
        [
            piece => person.IsDoingAsTold && piece == person.currentObject,
            piece => IsAmongFriends(piece) && HasRoomToLie(piece),
            IsAmongFriends,
            piece => !BedCompany.HoldsStranger(piece, person),
            static _ => true,
        ];
        foreach (Predicate<PlaceableInteractiveObject> suits in wishes)
        {
            int taken = Array.FindIndex(types, type => person.TakeSeat(type, out _, suits: suits));
            if (taken < 0)
                continue;
            TelevisionDecisions.MakeQuietFor(person);
            return taken;
        }

        return -1;

        bool IsAmongFriends(PlaceableInteractiveObject piece) =>
            !BedCompany.HoldsStranger(piece, person) && !KeptBeds.IsKeptFrom(person, piece);

        bool HasRoomToLie(PlaceableInteractiveObject piece) =>
            piece is BedIntObject || piece.Look is { IsToLieOn: true } couch && couch.IsOnlyFor(person);
    }

    private static string FrontOf(InteractiveObject piece) => piece.facingDirection is "SE" or "SW" ? piece.facingDirection : "";

    /// <summary>The plan suffix for a facing. Chair sprites face the other way than couch sprites.</summary>
    private static string SideOf(InteractiveObject piece) => (piece.ObjectType, piece.facingDirection) switch
    {
        ("ChairFurn", "NW") => "-SW",
        ("ChairFurn", "SE") when piece.Identifier.Contains("Office", StringComparison.Ordinal) => "-NE",
        ("ChairFurn", "SW") or (_, "NW") => "",
        (_, var facing) => $"-{facing}",
    };

    /// <summary>Finds a partner for tickling, or joins in if the partner has started it.</summary>
    private static void PlayTickling(Villager person, bool isTickler)
    {
        (string own, string theirs) = isTickler ? ("Tickeling", "BeingTickeled") : ("BeingTickeled", "Tickeling");
        if (VillagerManager.Instance.GetVillagerDoing(theirs, includeTempWorkers: false, isRandom: false, default) is { } partner
            && partner == person.currentObject)
        {
            person.Insert($"Sub-{own}-1");
            if (isTickler)
                person.planObject = partner;
            return;
        }

        if (VillagerManager.Instance.GetOthersWithTime(person).FindAll(static one => !one.IsCaringForBaby()).GetRandom() is not { } other)
        {
            person.GiveUp();
            return;
        }

        person.currentObject = other;
        other.StartPlan($"Sub-{theirs}-0");
        other.currentObject = person;
        string chase = AnyOf(s_chases);
        other.Append(chase);
        person.Append(chase);
        person.Append($"Sub-{own}-1");
        other.Append($"Sub-{theirs}-1");
        if (isTickler)
            person.planObject = other;
        else
            other.planObject = person;
    }
}
