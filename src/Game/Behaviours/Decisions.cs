/// <summary>The registry of decision labels. Each topic is a class with a table, listed in <see cref="Topics"/>.</summary>
public static class Decisions
{
    private static readonly Dictionary<string, Action<AbstractVillager>> s_all =
        Topics().ToDictionary(row => row.Label, Action<AbstractVillager> (row) => person => row.Decide((Villager)person));

    private static readonly Dictionary<string, Func<bool>> s_needs =
        Topics().Where(row => row.Needs is not null).ToDictionary(row => row.Label, row => row.Needs!);

    public static IReadOnlyDictionary<string, Action<AbstractVillager>> All => s_all;

    /// <summary>Whether plans may use a label.</summary>
    public static bool IsKnown(string label) => s_all.ContainsKey(label);

    /// <summary>Whether the decision with which a plan begins can lead to anything now.</summary>
    public static bool CanBegin(VillagerPlan plan)
    {
        PlanSteps? first = plan.steps.Find(static step => step.action is not ("set behavior label" or "start cooldown"));
        return first is not { action: "decision" } || !s_needs.TryGetValue(first.data.miscStr, out Func<bool>? holds) || holds();
    }

    private static IEnumerable<Decision> Topics() =>
    [
        .. BabyDecisions.Table(),
        .. BathroomDecisions.Table(),
        .. ChoreDecisions.Table(),
        .. CompanyDecisions.Table(),
        .. ExperienceDecisions.Table(),
        .. FindDecisions.Table(),
        .. GameDecisions.Table(),
        .. GardenDecisions.Table(),
        .. GhostDecisions.Table(),
        .. GroomingDecisions.Table(),
        .. GuardDecisions.Table(),
        .. HobbyDecisions.Table(),
        .. LifeDecisions.Table(),
        .. LoungeDecisions.Table(),
        .. MealDecisions.Table(),
        .. MischiefDecisions.Table(),
        .. MoodDecisions.Table(),
        .. OfficeDecisions.Table(),
        .. OutdoorDecisions.Table(),
        .. PastimeDecisions.Table(),
        .. PetCareDecisions.Table(),
        .. ReadingDecisions.Table(),
        .. RepairDecisions.Table(),
        .. ResortDecisions.Table(),
        .. RoamingDecisions.Table(),
        .. RoomDecisions.Table(),
        .. SeatDecisions.Table(),
        .. SetterDecisions.Table(),
        .. StudyDecisions.Table(),
        .. TelevisionDecisions.Table(),
        .. ToyDecisions.Table(),
        .. TripDecisions.Table(),
        .. WishDecisions.Table(),
        .. WorkshopDecisions.Table(),
        .. WrapperDecisions.Table(),
    ];
}
