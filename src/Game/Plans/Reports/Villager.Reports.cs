using Engine;
using Newtonsoft.Json;

public partial class Villager
{
    public override string ShowBehaviorRequirementsAlert(BehaviorRequirements required, string planID) =>
        ShowReport(base.ShowBehaviorRequirementsAlert(required, planID), ReportLines(required, isPersonal: true));

    /// <summary>Logs the first requirement that isn't met.</summary>
    public void DebugRejection(BehaviorRequirements required, string planID)
    {
        Requirement? missing = Requirements.Of(required)
            .FirstOrDefault(requirement => requirement.LogName.Length > 0 && !requirement.Holds(this, required));
        if (missing is not null)
            Log.Warning(missing.LogLine(this, required, planID));
    }

    public static void DebugTimeOfDayRejection(BehaviorRequirements required, string planID)
    {
        DayParts missing = DayTimes.Of(required) & ~DayTimes.Now();
        foreach (DayParts part in Enum.GetValues<DayParts>())
        {
            if (part == DayParts.None || !missing.HasFlag(part))
                continue;
            string name = part == DayParts.Midday ? "mid day" : DayTimes.NameOf(part);
            // For Night and Late, the logged value is whether it is daytime.
            bool found = part is DayParts.Night or DayParts.Late && GameSystem.AIIsDayTime();
            Log.Warning(FormattableString.Invariant($"Plan Fail required {name} {planID} True {found} {GameSystem.GetRealTimeOfDay()}"));
            return;
        }
    }

    /// <summary>Writes the running plan into the log.</summary>
    public void PlanOutput()
    {
        if (Plans.Count == 0)
            return;
        IEnumerable<string> steps = Plans[0].plan!.steps.Select((step, i) =>
            $"{i} {step.action} {step.data.miscStr} {JsonConvert.SerializeObject(step.data.objectTarget)}{Environment.NewLine}");
        string piece = planObject is { } used ? $"Plan Object: {used.ObjectType}{Environment.NewLine}" : "";
        Log.Error($"{string.Concat(steps)}{piece}Current Step: {Plans[0].step}");
    }
}
