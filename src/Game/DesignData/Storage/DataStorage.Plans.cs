using System.Collections;
using Engine;

/// <content>What people and pets can do, at home and on the map in use.</content>
public sealed partial class DataStorage
{
    private const string Resort = "House2";

    /// <summary>Keywords in the ids of main-house plans that are also available everywhere, or at the resort.</summary>
    private static readonly string[] s_everywhere = ["Collectable", "Mineral", "RockHound", "Weed"];
    private static readonly string[] s_atTheResort = ["Gardening", "Maid", "Dusting"];

    private List<VillagerPlan> idlePlans = [];
    private List<VillagerPlan> tripPlans = [];
    private List<VillagerPlan> guestPlans = [];

    /// <summary>The plans of the map in use.</summary>
    public static List<VillagerPlan> IdlePlans =>
        instance is not { } storage ? [] : GameController.IsMainHouse() ? storage.idlePlans : storage.tripPlans;

    public static List<VillagerPlan> GuestPlans => instance is not { } storage || GameController.IsMainHouse() ? [] : storage.guestPlans;

    /// <summary>Null for a plan that doesn't belong to the map in use. To start a plan, take <see cref="FindPlan"/>.</summary>
    public static VillagerPlan? GetIdlePlan([ContentId("plan")] string id) => Find(IdlePlans, id);

    public static VillagerPlan? GetGuestPlan([ContentId("plan")] string id) => Find(GuestPlans, id);

    /// <summary>
    /// The plan to start under this name: that of the map in use, for guests else their own, or else that of the main house, which nobody
    /// chooses elsewhere.
    /// </summary>
    public static VillagerPlan? FindPlan([ContentId("plan")] string id, bool isGuest = false) =>
        GetIdlePlan(id) ?? (isGuest ? GetGuestPlan(id) : null) ?? (instance is { } storage ? Find(storage.idlePlans, id) : null);

    public static bool GetIdlePlanExists(string id) => GetIdlePlan(id) is not null;

    public static bool GetGuestPlanExists(string id) => GetGuestPlan(id) is not null;

    public static bool IsComputerBehavior(string planId) => FindPlan(planId)?.Is(PlanType.computer) == true;

    /// <summary>Loads the plans of a trip or of the resort.</summary>
    /// <param name="guestsPresent">Guests get plans of their own.</param>
    public IEnumerator LoadTripPlans(string tripId, bool guestsPresent)
    {
        tripPlans = [];
        guestPlans = [];
        string table = tripId + "plans";
        yield return Download(tripId, table, Take<List<VillagerPlan>>(table, plans =>
        {
            tripPlans = plans;
            LogCount(plans.Count);
            foreach (VillagerPlan plan in idlePlans.Where(plan => Find(plans, plan.id) is null))
                TakeAlong(plan, tripId == Resort);
            if (guestsPresent)
                SplitOffGuests();
        }));
    }

    /// <summary>Call before a journey: people arrive before the plans of the new place, and mustn't choose among the old.</summary>
    public void ForgetTripPlans()
    {
        tripPlans = [];
        guestPlans = [];
    }

    private void TakeAlong(VillagerPlan plan, bool toTheResort)
    {
        if (HasWord(plan, s_everywhere))
            tripPlans.Add(plan);
        if (toTheResort && HasWord(plan, s_atTheResort))
            tripPlans.Add(plan);
        if (toTheResort && plan.id.Contains("NPCLeaving", StringComparison.Ordinal))
            guestPlans.Add(plan);
    }

    private void SplitOffGuests()
    {
        guestPlans.AddRange(tripPlans.Where(plan => plan.requirements.canBeGuest || plan.requirements.mustBeGuest));
        tripPlans.RemoveAll(plan => plan.requirements is { mustBeGuest: true, canBeGuest: false });
    }

    private void TakePlans(List<VillagerPlan> plans)
    {
        idlePlans = plans;
        LogCount(plans.Count);
    }

    /// <summary>Later plans replace those with the same id.</summary>
    private void MergePlans(List<VillagerPlan> plans)
    {
        foreach (VillagerPlan plan in plans)
        {
            int place = idlePlans.FindIndex(old => old.id == plan.id);
            if (place >= 0)
            {
                Log.Warning($"overwriting plan with dlc version {idlePlans[place].id} {plan.id}");
                idlePlans[place] = plan.Clone();
            }
            else
            {
                Log.Warning("adding dlc plan " + plan.id);
                idlePlans.Add(plan);
            }
        }

        LogCount(plans.Count);
    }

    private static void LogCount(int count) => Log.Info($"plans loaded {count}");

    private static bool HasWord(VillagerPlan plan, string[] words) =>
        Array.Exists(words, word => plan.id.Contains(word, StringComparison.Ordinal));

    private static VillagerPlan? Find(List<VillagerPlan> plans, string? id)
    {
        if (string.IsNullOrEmpty(id))
            return null;

        foreach (VillagerPlan plan in plans)
            if (plan.id == id)
                return plan;
        return null;
    }
}
