using ContentBuilder.Building;

namespace ContentBuilder.Plans;

/// <summary>Consistency checks across plans and across the steps of a plan.</summary>
internal static class PlanChecks
{
    private static readonly HashSet<string> s_endless = ["forget plans", "change plan", "set z", "self destruct", "record death"];

    public static IEnumerable<ContentException> Run(Dictionary<string, Plan> plans)
    {
        foreach (var plan in plans.Values)
        {
            foreach (var name in plan.Steps.SelectMany(Plan.PlansIn).Where(name => !plans.ContainsKey(name)))
                yield return plan.Row.Fault($"{plan.Id} goes on with \"{name}\", which isn't there");
            if (plan.Steps.SkipLast(1).FirstOrDefault(step => s_endless.Contains((string)step["action"]!)) is { } last)
                yield return plan.Row.Fault($"{plan.Id}: nothing after \"{last["action"]}\" would ever run");
        }

        foreach (var twins in plans.Values.Where(plan => plan.Needs.IsFree).GroupBy(plan => Plan.NumberOf(plan.Id)).Where(group => group.Count() > 1))
            yield return twins.Last().Row.Fault($"{string.Join(" and ", twins.Select(plan => plan.Id))} get the same number: rename one of them");
    }
}
