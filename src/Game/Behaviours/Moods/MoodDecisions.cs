using System.Numerics;
using Navigation;
using static DecisionRows;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Being ill, low, bored or simply idle.</summary>
internal static class MoodDecisions
{
    /// <summary>Nobody is happier than this beside a grave: "a bit blue".</summary>
    private const int BestMoodInMourning = 45;

    /// <summary>Whoever is farther from the dead joins the others first.</summary>
    private const float BesideTheDead = 250;

    public static IEnumerable<Decision> Table() =>
    [
        new("Idle", person => person.Insert(person.IsCaringForBaby() ? "Sub-Idle-WithBaby" : "Sub-Idle-WithoutBaby")),
        new("FeelingDepressed", person => person.Insert(
            HasRoom("Room5_NW_RoundUpgrade") ? "Sub-FeelingDepressed-Round"
            : HasRoom("Room5_NW_BasicUpgrade") ? "Sub-FeelingDepressed-Basic"
            : "Sub-FeelingDepressed-EndLines")),
        new("Sub-DepressedBehaviors-2", person => person.Insert(
            HasRoom("Room1_BasicUpgrade_Paired_Rooms") ? "Sub-DepressedBehaviors-2-0" : "Sub-DepressedBehaviors-2-1")),
        new("Mourning", Mourn),
        new("Vigil", KeepVigil),
        // A child in the parents' bed would keep them out of it.
        new("FeelingVerySick", person => person.Insert(
            (BedCompany.IsMinor(person) && person.TakeSeat("KidsBedFurn", out _)) || person.TakeSeat("AdultBedFurn", out _)
                ? "Sub-FeelingVerySick-FoundFurn"
                : "Sub-FeelingVerySick-CantFindFurn")),
        ByFacing("FeelingVerySickBedOrient", "Sub-FeelingVerySick-FoundFurnSW", "Sub-FeelingVerySick-FoundFurnNE", "SW"),
        new("Sub-FeelingVerySick-CantFindFurn", person => person.Insert(
            SeatDecisions.TakeBed(person, "CouchFurn") >= 0
                ? "Sub-Sub-FeelingVerySick-CantFindFurn-1"
                : "Sub-Sub-FeelingVerySick-CantFindFurn-0")),
        new("NotFeelingWell", NotFeelingWell),
        new("SymptomLung", person => person.Append(person.inBed ? "Sub-SymptomLung-0" : "Sub-SymptomLung-1")),
        new("Bored", Bored),
        new("GettingSomeAir", GettingSomeAir),
        new("ShakeHead", StepAside),
        new("TryingToRemember", TryingToRemember),
    ];

    private static void Mourn(Villager person)
    {
        person.Happiness = Math.Min(person.Happiness, BestMoodInMourning);
        if (person.GetBev() != "MourningTheDead" || VillagerManager.Instance.Mourned is not { } dead
            || Vector2.Distance(dead.Position.AsVector2(), person.Position.AsVector2()) < BesideTheDead)
            return;
        Island.instance!.AddOrUpdateWaypoint("mournersSpot", HvGrid.Instance.NearestWalkable(dead.Position).AsVector2());
        person.Insert("Sub-JoinMourners");
    }

    private static void KeepVigil(Villager person)
    {
        if (VillagerManager.Instance.Vigil == person.GetBev())
            person.Insert("Sub-Vigil");
    }

    private static void NotFeelingWell(Villager person)
    {
        SinkInterObject? sink = person.FindSink(null);
        bool isFree = person.TryReserve(sink);
        if (isFree)
            person.planObject = sink;
        person.Insert(isFree ? "Sub-NotFeelingWell-0" : "Sub-NotFeelingWell-1");
    }

    private static void Bored(Villager person)
    {
        List<string> ideas = [HasFrontDeck ? "Sub-Bored-1" : "Sub-Bored-2"];
        if (HasBackDeck)
            ideas.Add("Sub-Bored-0");
        if (HasRoom("Room7_FrontDeck_Big"))
            ideas.Add("Sub-Bored-3");
        if (HasRoom("Room1_BasicUpgrade_Paired_Rooms"))
            ideas.Add("Sub-Bored-4");
        person.Append(ideas.GetRandom()!);
    }

    private static void GettingSomeAir(Villager person)
    {
        person.Append(
            RoomManager.IsRoomPurchased("Room8_BackDeck_Small")
                ? "Sub-GettingSomeAir-0"
                : AnyOf("Sub-GettingSomeAir-1", "Sub-GettingSomeAir-2"));
        person.Append("Sub-GettingSomeAir-3");
    }

    /// <summary>Steps a little to the side, so that refusals don't pile up on one spot.</summary>
    private static void StepAside(Villager person)
    {
        int distance = 12 + RandomController.GetInt(8, 0);
        foreach (Vector2 offset in (Vector2[])[new(0, distance), new(distance, 0), new(-distance, 0), new(0, -distance)])
        {
            if (HvGrid.Instance.NodeFromWorldPoint(person.Position + new Vector3(offset, 0)) is not { IsWalkable: true })
                continue;
            person.InsertWalk(person.Position.AsVector2() + offset);
            return;
        }
    }

    private static void TryingToRemember(Villager person)
    {
        List<string> places = ["Room4_12oClock", "OfficeBevRightSpeaker", "FrontDoor"];
        if (HasRoom("Room1_BasicUpgrade_Paired_Rooms", "Room1_EastBathroomUpgrade", "Room1_EastWorkroomUpgrade"))
            places.AddRange(
                HasRoom("Room1_EastWorkroomUpgrade") ? ["Room5BR_12oClock"] : ["Room5BR_12oClock", "Room5WS_12oClock", "Room5BR_2oClock"]);
        if (HasRoom("Room5_NW_BasicUpgrade", "Room5_NW_RoundUpgrade", "Room5_NW_WorkroomUpgrade"))
            places.Add("Room9_9oClock");
        person.InsertWalk(places.GetRandom()!);
    }
}
