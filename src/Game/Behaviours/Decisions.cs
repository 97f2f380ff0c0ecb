using Engine;

/// <summary>
/// The registry of decision labels. Each topic is a class with a table, listed in <see cref="Topics"/>.
/// A known label that is in no table only logs a line.
/// </summary>
public static partial class Decisions
{
    private static readonly Dictionary<string, Action<Villager>> s_written = [];
    private static readonly Dictionary<string, Action<AbstractVillager>> s_all = [];

    static Decisions()
    {
        foreach ((string label, Action<Villager> decide) in Topics())
            s_written.Add(label, decide);
        foreach ((string label, Action<Villager> decide) in s_written)
            s_all.Add(label, person => decide((Villager)person));
        foreach (string label in Labels.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            s_all.TryAdd(label, person => Log.Info($"{person.Name} passes \"{label}\" by"));
    }

    public static IReadOnlyDictionary<string, Action<AbstractVillager>> All => s_all;

    /// <summary>Whether plans may use a label.</summary>
    public static bool IsKnown(string label) => s_all.ContainsKey(label);

    /// <summary>Whether a label does anything yet.</summary>
    public static bool IsWritten(string label) => s_written.ContainsKey(label);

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
        .. WorkshopDecisions.Table(),
        .. WrapperDecisions.Table(),
    ];
}
