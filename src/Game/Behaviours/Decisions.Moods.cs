// Being ill, low, bored or simply idle.
public static partial class Decisions
{
    /// <summary>
    /// The order of the tests decides when several hold: a house with both the round and the basic
    /// Room5_NW upgrade gets the Round plan. In the two FeelingVerySick choices TakeSeat runs while
    /// the argument for Insert is worked out, so the seat has been tried for before any plan goes
    /// in.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Moods() =>
    [
        ("Idle", person => person.Insert(person.status is { isPregnant: true } ? "Sub-Idle-WithBaby" : "Sub-Idle-WithoutBaby")),
        ("FeelingDepressed", person => person.Insert(
            Villager.HasRoom("Room5_NW_RoundUpgrade") ? "Sub-FeelingDepressed-Round"
            : Villager.HasRoom("Room5_NW_BasicUpgrade") ? "Sub-FeelingDepressed-Basic"
            : "Sub-FeelingDepressed-EndLines")),
        ("Sub-DepressedBehaviors-2", person => person.Insert(
            Villager.HasRoom("Room1_BasicUpgrade_Paired_Rooms") ? "Sub-DepressedBehaviors-2-0" : "Sub-DepressedBehaviors-2-1")),
        ("FeelingVerySick", person => person.Insert(
            person.TakeSeat("AdultBedFurn", out _) ? "Sub-FeelingVerySick-FoundFurn" : "Sub-FeelingVerySick-CantFindFurn")),
        Facing("FeelingVerySickBedOrient", "Sub-FeelingVerySick-FoundFurnSW", "Sub-FeelingVerySick-FoundFurnNE", "SW"),
        ("Sub-FeelingVerySick-CantFindFurn", person => person.Insert(
            person.TakeSeat("CouchFurn", out _) ? "Sub-Sub-FeelingVerySick-CantFindFurn-1" : "Sub-Sub-FeelingVerySick-CantFindFurn-0")),
        ("NotFeelingWell", person => person.NotFeelingWell()),
        ("SymptomLung", person => person.Append(person.inBed ? "Sub-SymptomLung-0" : "Sub-SymptomLung-1")),
        ("Bored", person => person.Bored()),
        ("GettingSomeAir", person => person.GettingSomeAir()),
        ("ShakeHead", person => person.StepAside()),
        ("TryingToRemember", person => person.TryingToRemember()),
    ];

    /// <summary>One plan for a piece of furniture that stands in one of some ways, another for all others.</summary>
    private static (string Label, Action<Villager> Decide) Facing(string label, string plan, string otherwise, params string[] ways)
    {
        // Only the pair is built here. The local function keeps plan, otherwise and ways, and asks
        // about the furniture when the decision is run.
        return (label, InsertFitting);

        void InsertFitting(Villager person)
        {
            // A missing plan object does not count as facing another way: neither plan is
            // inserted. With "SW" as the only way, a bed facing SW gives plan, and one facing NE
            // gives otherwise.
            if (person.planObject != null)
                person.Insert(person.PlanObjectFaces(ways) ? plan : otherwise);
        }
    }
}
