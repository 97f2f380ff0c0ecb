using Engine;

// Developer tools: which plans can run in an empty house.
public partial class Villager
{
    public static void TestMainBev()
    {
        string[] plans = [.. DataStorage.IdlePlans.Where(NeedsNothing).Select(plan => plan.id)];
        Log.Info($"possible plans {plans.Length} {string.Concat(plans.Select(id => id + ","))}");
    }

    /// <returns>Whether the step leads to a place that every house has.</returns>
    public static bool TestGoStep(PlanSteps step) =>
        step.data.objectTarget.Count == 0
        || !(step.data.objectTarget[0] == PlanObjectTarget
            || step.data.objectTarget[0].StartsWith(PlanRoomPrefix, StringComparison.Ordinal));

    /// <returns>Whether all that the step may insert could run anywhere.</returns>
    public static bool TestInsertStep(PlanSteps step) => InsertsFreePlans(step, []);

    /// <param name="seen">Plans already visited; a plan may insert itself to loop.</param>
    private static bool InsertsFreePlans(PlanSteps step, HashSet<VillagerPlan> seen) =>
        !step.action.Contains("insert", StringComparison.Ordinal)
        || step.data.miscStr.Split(',').Select(id => DataStorage.FindPlan(id)).OfType<VillagerPlan>().All(plan => IsFree(plan, seen));

    private static bool NeedsNothing(VillagerPlan plan) =>
        plan.requirements is { enabled: true, propActivatedReq: "", occupiedRoomReq: "", reqObject: "", reqUpgrade: "" }
        && IsFree(plan, []);

    private static bool IsFree(VillagerPlan plan, HashSet<VillagerPlan> seen) => !seen.Add(plan)
        || plan.steps.TrueForAll(step =>
            step.action != "decision" && (step.action != "go" || TestGoStep(step)) && InsertsFreePlans(step, seen));
}
