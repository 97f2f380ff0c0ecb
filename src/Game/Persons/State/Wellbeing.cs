/// <summary>How a person or pet is: what the panels call it, and the face that goes with it.</summary>
internal static class Wellbeing
{
    public const string Sick = "ABitSick";

    // The moods of the persons' faces that tell how somebody is. Clips have others of their own.
    public const string Usual = "", Sad = "sad";
    private const string Happy = "happy", Serious = "serious", Tired = "tired", Weary = "weary", Frightened = "surprised";
    private const string Peaceful = "asleep";

    // The first match names the condition. What doesn't show in a face leaves that to the next match.
    private static readonly Condition[] s_conditions =
    [
        new("PassedAway", ChipTone.Tired, Peaceful) { Holds = static one => !one.IsAlive() },
        new(Sick, ChipTone.Bad, Weary) { Holds = static one => one.IsSick() },
        new("Starving", ChipTone.Bad, Sad) { Holds = static one => one.Hunger >= 80 },
        new("CloseToDeath", ChipTone.Bad, Weary) { Holds = static one => one.Health <= 15 },
        new("VeryWeak", ChipTone.Bad, Weary) { Holds = static one => one.Health <= 25 },
        new("Depressed", ChipTone.Bad, Sad) { Holds = static one => one.Happiness <= 25 },
        new("ABitWeak", ChipTone.Bad, Serious) { Holds = static one => one.Health <= 45 },
        new("Hungry", ChipTone.Bad, Serious) { Holds = static one => one.Hunger >= 55 },
        new("Exhausted", ChipTone.Tired, Tired) { Holds = static one => one.Energy <= 15 },
        new("NotFeelingFresh", ChipTone.Tired) { Holds = static one => one.Dirtiness >= 65 },
        new("Hyper", ChipTone.Good) { Holds = static one => one.Energy >= 85 },
        new("Tired", ChipTone.Tired) { Holds = static one => one.Energy <= 25 },
        new("ABitBlue", ChipTone.Tired, Serious) { Holds = static one => one.Happiness <= 50 },
        new("Elated", ChipTone.Good, Happy) { Holds = static one => one.Happiness >= 85 },
        new("Happy", ChipTone.Good, Usual),
    ];

    /// <summary>What guests show while they complain, by plan.</summary>
    private static readonly Dictionary<string, Condition> s_complaints = new()
    {
        ["GuestComplaining"] = new("ABitBlue", ChipTone.Tired, Serious),
        ["GuestHungry"] = new("Hungry", ChipTone.Bad, Serious),
    };

    /// <param name="Key">The text that names it.</param>
    /// <param name="Face">Null if it doesn't show in a face.</param>
    internal sealed record Condition(string Key, ChipTone Tone, string? Face = null)
    {
        public Func<AbstractVillager, bool> Holds { get; init; } = static _ => true;
    }

    public static Condition Of(AbstractVillager one) => Find(one, isForFace: false);

    /// <summary>The mood of a face at this moment: what somebody goes through counts before how they are.</summary>
    public static string FaceOf(Villager person) =>
        person.IsDoingPlanOfType(PlanType.alarm) ? Frightened
        : person.IsDoingPlanOfType(PlanType.sorrow) ? Sad
        : LastingFaceOf(person);

    /// <summary>The mood of a face that has nothing to do with the present plan.</summary>
    public static string LastingFaceOf(Villager person) => Find(person, isForFace: true).Face ?? Usual;

    private static Condition Find(AbstractVillager one, bool isForFace)
    {
        if (one is Villager { IsTempWorker: true } worker)
            return ConditionOf(worker);
        int i = 0;
        while ((isForFace && s_conditions[i].Face is null) || !s_conditions[i].Holds(one))
            i++;
        return s_conditions[i];
    }

    private static Condition ConditionOf(Villager worker)
    {
        if (worker.TypeOfVillager == VillagerType.ghost)
            return new(GameSave.GetWorldState(WorldState.ggLostToyFound) > 0 ? "GGStatusEnd" : "GGStatusStart", ChipTone.Tired);
        return s_complaints.GetValueOrDefault(worker.GetCurrentPlanId(), s_conditions[^1]);
    }
}
