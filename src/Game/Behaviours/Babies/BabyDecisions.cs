using System.Numerics;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Caring for babies.</summary>
internal static class BabyDecisions
{
    /// <summary>Two people who are farther apart than this first walk to a meeting place.</summary>
    private const float HandOverDistance = 70;

    private const float HalfApart = 20;

    private static readonly (string Room, string Plan)[] s_babyWalks =
    [
        ("", "GoToYardGeneral1"), ("", "GoToYardGeneral2"), ("", "GoToYardGeneral3"), ("", "GoToYardGeneral4"),
        ("Garden10_NE_Flower", "GoToNE_Lawn_Spigot"), ("Garden10_NE_Cactus", "GoToNE_Lawn_Spigot"),
        ("Garden13_NW_Flower", "GoToNW_Lawn_Spigot"), ("Garden13_NW_Cactus", "GoToNW_Lawn_Spigot"),
        ("Garden12_W_Flower", "GoToW_Lawn_Spigot"), ("Garden12_W_Cactus", "GoToW_Lawn_Spigot"),
        ("Garden11_E_Flower", "GoToSE_Lawn_Spigot"), ("Garden11_E_Cactus", "GoToSE_Lawn_Spigot"),
    ];

    public static IEnumerable<Decision> Table() =>
    [
        new("ShowingBabyGarden", person =>
        {
            person.InsertAnyOrGiveUp(PlansInBuiltRooms(s_babyWalks));
            person.Append("Sub-ShowingBabyGarden-End");
        }),
        new("ChangingDiapers", ChangeDiapers),
        new("SwitchBaby", SwitchBaby),
        new("DoBabyExchange", HandOverBaby),
        new("MoveToTheLeft", person => StepAside(person, "leftBaby", -HalfApart)),
        new("MoveToTheRight", person => StepAside(person, "rightBaby", HalfApart)),
        new("GiggleIfChild", person =>
        {
            if (!person.IsAdult())
                person.Insert("ChildrenGiggle");
        }),
        new("OhOrChildrensGiggle", person => person.Insert(
            !person.IsAdult() ? "ChildrenGiggle" : person.Gender == VillagerGender.male ? "MaleOh" : "FemalOh")),
    ];

    private static void ChangeDiapers(Villager person)
    {
        person.PlaySound("BabyCry", ignoreLoc: false);
        string plan = "Sub-ChangingDiapers-2";
        if ((person.FindPiece("AdultBedFurn") ?? person.FindPiece("CouchFurn")) is { } piece)
        {
            person.planObject = piece;
            bool isLeft = piece.facingDirection == "SW" || piece.ObjectType == "CouchFurn" && piece.facingDirection == "NE";
            plan = isLeft ? "Sub-ChangingDiapers-0" : "Sub-ChangingDiapers-1";
        }
        else
        {
            person.planRoom = Rooms?.FindBathroom("BathroomSink", person.Position, null);
        }

        person.Append(plan);
        person.Append("Sub-ChangingDiapers-3");
        person.Append("ChangingDiapersPlanA");
    }

    private static void SwitchBaby(Villager person)
    {
        if (person.IsCaringForBaby() && VillagerManager.Instance.CanRelieve(person))
            person.StartPlan("DoBabyExchange");
        else
            person.GiveUp();
    }

    private static void HandOverBaby(Villager person)
    {
        List<Villager> available = VillagerManager.Instance.GetOtherAvailableVillagers(
            person, adultNeeded: true, careGiverNeeded: true, notPregnant: false);
        // The player may have chosen one.
        if ((available.Find(other => other == person.currentObject) ?? available.LeastBusy()) is not { } partner)
        {
            person.GiveUp();
            return;
        }

        person.currentObject = partner;
        partner.StartPlan("DoBabyExchange-1");
        partner.currentObject = person;
        Vector2 middle = Middle(person, partner);
        if (Vector3.Distance(person.Position, partner.Position) > HandOverDistance)
        {
            string place = GameController.IsSecondHouse()
                ? "GoToResortBabyMeet"
                : AnyOf("GoToOfficeEntrance", "GoToKitchenEntrance", "GoToHallwayEntrance", "GoToKitchenCenter", "GoToOfficeRug");
            partner.Append(place);
            person.Append(place);
            middle = Island.instance?.GetTargetWayPoint(place["GoTo".Length..])?.Loc() ?? middle;
        }

        SetMeetingPoint("leftBaby", middle, -HalfApart);
        SetMeetingPoint("rightBaby", middle, HalfApart);
        person.Append("MoveToTheLeft");
        partner.Append("MoveToTheRight");
        person.Append("DoBabyExchange-0");
        partner.Append("DoBabyExchange-2");
    }

    // Those who are still apart keep to the places at which they are to meet. A pet stays where it is by now, and is stepped up to.
    private static void StepAside(Villager person, string id, float beside)
    {
        (person.currentObject as Pet)?.StopHere();
        if (person.currentObject is Pet pet)
            // Nobody walks round it: others may be on that side.
            SetMeetingPoint(id, pet.Position.AsVector2(), MathF.CopySign(beside, person.Position.X - pet.Position.X));
        else if (person.currentObject is not Villager other)
            SetMeetingPoint(id, person.Position.AsVector2(), beside);
        else if (Vector3.Distance(person.Position, other.Position) <= HandOverDistance)
            SetMeetingPoint(id, Middle(person, other), beside);
    }

    private static void SetMeetingPoint(string id, Vector2 middle, float beside) =>
        Island.instance?.AddOrUpdateWaypoint(id, AbstractVillager.BeforeWall(middle, middle + new Vector2(beside, 0)));

    private static Vector2 Middle(Villager one, Villager other) => ((one.Position + other.Position) / 2).AsVector2();
}
