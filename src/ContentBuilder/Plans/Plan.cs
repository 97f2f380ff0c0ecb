using Engine;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Plans;

/// <summary>One plan, as far as the builder needs to know it.</summary>
internal sealed class Plan(string id, PlanRow row, PlanRequirements needs, IReadOnlyList<JObject> steps)
{
    public string Id { get; } = id;

    public PlanRow Row { get; } = row;

    public PlanRequirements Needs { get; } = needs;

    public IReadOnlyList<JObject> Steps { get; } = steps;

    public static IEnumerable<Plan> Read(PlanRow row, PlanNames names)
    {
        foreach (IdPattern pattern in IdPattern.Read(row.Ids))
        {
            var needs = PlanRequirements.Read(row, pattern.Fill(row.Needs));
            List<JObject> steps = [.. StepParser.Read(row, pattern.Fill(row.Steps), names, needs.IsForPets)];
            if (steps.Count == 0)
                throw row.Fault($"\"{pattern.Id}\" has no steps");
            if (!needs.IsQuiet
                && (string)steps[0]["action"]! != "set behavior label"
                && names.ThoughtsOf(pattern.Id) is { Length: > 0 } thoughts)
                steps.Insert(0, StepParser.Step("set behavior label", thoughts));
            if (needs.Requirements["cooldown"] is not null)
                steps.Insert(0, StepParser.Step("start cooldown"));
            yield return new Plan(pattern.Id, row, needs, steps);
        }
    }

    /// <summary>This plan for another scene, with the needs of the copying row added to its own.</summary>
    public Plan CopiedBy(PlanRow copy, PlanNames names) =>
        Read(Row with { File = copy.File, Line = copy.Line, Needs = $"{Row.Needs} {copy.Needs}" }, names).First(plan => plan.Id == Id);

    /// <summary>The plans that a step names itself; decisions may add others.</summary>
    public static IEnumerable<string> PlansIn(JObject step)
    {
        string[] fields = (string)step["action"]! switch
        {
            "insert plan" or "change plan" or "make children" or "make villagers do"
                or "trigger nearest pet" or "trigger nearest villager" => ["miscStr"],
            "insert weighted plan" => ["miscStr", "miscStr3"],
            "choose plan" => ["miscStr", "miscStr2"],
            "orientation insert" => ["miscStr", "miscStr2", "miscStr3", "miscStr4", "miscStr5"],
            "find a furniture type" or "find a room type" => ["miscStr3"],
            _ => [],
        };
        return fields.SelectMany(field => ((string?)step["data"]![field] ?? "").Split(',')).Where(plan => plan.Length > 0);
    }

    public JObject ToJson() => new()
    {
        ["id"] = Id,
        ["uniqueId"] = Needs.IsFree ? NumberOf(Id) : -1,
        ["weights"] = Needs.Weight,
        ["requirements"] = Needs.Requirements,
        ["steps"] = new JArray(Steps),
        ["planTypes"] = new JArray(Needs.Types),
    };

    /// <summary>
    /// Saves store what persons have learned under this number, so it must never change: it depends only on the plan's id.
    /// </summary>
    public static int NumberOf(string id) => (int)(StableHash.Of(id) & 0xFFFFFF);
}
