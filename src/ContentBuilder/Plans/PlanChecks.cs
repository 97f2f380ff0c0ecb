using ContentBuilder.Building;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Plans;

/// <summary>Consistency checks across plans and across the steps of a plan.</summary>
internal static class PlanChecks
{
    private static readonly HashSet<string> s_endless = ["forget plans", "change plan", "set z", "self destruct", "record death"];

    /// <summary>How the states begin that show a breakdown of the whole house, for example on every television.</summary>
    private const string Breakdown = "Malfunction";

    /// <summary>The clip that brings to the mouth what is carried, or else a fork.</summary>
    private const string Eat = "Eat";

    /// <summary>Steps that hand their plan to persons.</summary>
    private static readonly HashSet<string> s_forPersons = ["make children", "make villagers do", "trigger nearest villager"];

    /// <param name="plans">All that can run in a scene.</param>
    /// <param name="own">Those of them that were written for it.</param>
    public static IEnumerable<ContentException> Run(Dictionary<string, Plan> plans, IEnumerable<Plan> own, PlanNames names)
    {
        foreach (Plan plan in own)
        {
            foreach (string name in plan.Steps.SelectMany(Plan.PlansIn).Where(name => !plans.ContainsKey(name)))
                yield return plan.Row.Fault($"{plan.Id} goes on with \"{name}\", which isn't there");
            if (plan.Steps.SkipLast(1).FirstOrDefault(step => s_endless.Contains((string)step["action"]!)) is { } last)
                yield return plan.Row.Fault($"{plan.Id}: nothing after \"{last["action"]}\" would ever run");
            if (plan.Steps.Select(step => FindAmbiguous(step, names)).OfType<string>().FirstOrDefault() is { } piece)
                yield return plan.Row.Fault(
                    $"{plan.Id}: several pieces can be meant by \"{piece}\"; choose one with \"find\", then write \"planObject\"");
            if (!plan.Needs.IsForPets && FindHandFault(plan, names) is { } fault)
                yield return plan.Row.Fault($"{plan.Id}: {fault}");
            if (IsMute(plan))
                yield return plan.Row.Fault($"{plan.Id} needs a thought: \"Behavior{plan.Id}\" in texts/thoughts.tsv, or a step \"think\"");
        }

        foreach (Plan plan in PlansOfPets(plans))
            foreach (string step in plan.Steps.Select(step => UnknownToPets(step, names)).OfType<string>())
                yield return plan.Row.Fault($"{plan.Id} is run by pets, which don't know \"{step}\"");

        foreach (IGrouping<int, Plan> twins in plans.Values.Where(plan => plan.Needs.IsFree)
            .GroupBy(plan => Plan.NumberOf(plan.Id))
            .Where(group => group.Count() > 1))
            yield return twins.Last()
                .Row.Fault($"{string.Join(" and ", twins.Select(plan => plan.Id))} get the same number: rename one of them");
    }

    /// <summary>Whether somebody who has chosen it sets out without a thought. What begins with another plan gets that one's.</summary>
    private static bool IsMute(Plan plan) => plan.Needs is { IsFree: true, IsQuiet: false }
        && (string)plan.Steps.First(static step => (string)step["action"]! != "start cooldown")["action"]! is "go" or "play anim";

    /// <returns>Null if the hands are free for each thing that a clip holds, and full when somebody eats away from a laid table.</returns>
    private static string? FindHandFault(Plan plan, PlanNames names)
    {
        bool areFull = false;
        foreach (JObject step in plan.Steps)
        {
            string action = (string)step["action"]!;
            if (action is "carry" or "drop" or "give")
                areFull = action == "carry";
            if (action != "play anim")
                continue;
            string[] clips = ((string)step["data"]!["miscStr"]!).Split(',', StringSplitOptions.TrimEntries);
            if (!areFull && clips.Contains(Eat))
                return "the fork is empty; write \"carry\" before \"Eat\", or say on which side of a laid table, as in \"Eat NE\"";
            if (areFull
                && Array.Find(clips, clip => !clip.StartsWith(Eat, StringComparison.Ordinal) && names.HoldsThing(clip)) is { } second)
                return $"the hands are full; write \"drop\" before \"{second}\"";
        }

        return null;
    }

    /// <returns>The name in a step that goes to whichever piece of a kind was placed last, or switches a state on all of them.</returns>
    private static string? FindAmbiguous(JObject step, PlanNames names) => (string)step["action"]! switch
    {
        "activate prop" or "deactivate prop" => (string)step["data"]!["miscStr"]! is var state && names.IsStateOfFurniture(state)
            && !state.StartsWith(Breakdown, StringComparison.Ordinal) ? state : null,
        _ => step["data"]!["objectTarget"]?.Select(static target => (string)target!).FirstOrDefault(names.IsFurniture),
    };

    /// <summary>The plans that are open to pets, and those that pets get from their steps or from a person's.</summary>
    private static HashSet<Plan> PlansOfPets(Dictionary<string, Plan> plans)
    {
        IEnumerable<string> handedToPets = plans.Values.SelectMany(plan => plan.Steps)
            .Where(step => (string)step["action"]! == "trigger nearest pet")
            .SelectMany(Plan.PlansIn);
        var pending = new Queue<string>(plans.Values.Where(plan => plan.Needs.AllowsPets).Select(plan => plan.Id).Concat(handedToPets));
        HashSet<Plan> found = [];
        while (pending.TryDequeue(out string? id))
            if (plans.TryGetValue(id, out Plan? plan) && found.Add(plan))
                foreach (string next in plan.Steps.Where(step => !s_forPersons.Contains((string)step["action"]!)).SelectMany(Plan.PlansIn))
                    pending.Enqueue(next);
        return found;
    }

    /// <returns>The name of the step, label or clip, or null if pets can do it.</returns>
    private static string? UnknownToPets(JObject step, PlanNames names) =>
        ((string)step["action"]!, (string?)step["data"]!["miscStr"] ?? "") switch
        {
            ("decision", var label) => PlanNames.IsPetDecision(label) ? null : $"@{label}",
            ("play anim", var clips) => clips.Split(',', StringSplitOptions.TrimEntries).FirstOrDefault(clip => !names.IsPetClip(clip)),
            var (action, _) => PlanNames.IsPetStep(action) ? null : action,
        };
}
