using Engine;

// Developer tools: why a plan passes or fails, and validation of the plan data.
public abstract partial class AbstractVillager
{
    private const int ReportWidth = 600;

    /// <summary>Shows each requirement of a plan and whether it is met.</summary>
    public virtual string ShowBehaviorRequirementsAlert(BehaviorRequirements required, string planID)
    {
        DayParts now = DayTimes.Now(), asked = DayTimes.Of(required);
        List<string> lines = [$"Behavior: {planID}", $"AI can Trigger: {(required.enabled ? "Pass" : "Fail")}"];
        foreach (DayParts part in Enum.GetValues<DayParts>())
            if (part != DayParts.None && asked.HasFlag(part))
                lines.Add($"Requires {DayTimes.NameOf(part)}: {(now.HasFlag(part) ? "Pass" : "Fail")}");
        lines.AddRange(ReportLines(required, isPersonal: false));
        return string.Concat(lines.Select(line => line + Environment.NewLine));
    }

    /// <summary>Runs plan selection with only this plan and reports why it passes or fails.</summary>
    public void TestBehavior(string id) => DecideWhatToDo(id);

    /// <summary>Finds decision steps that have no handler.</summary>
    public void TestDecisions()
    {
        bool isPet = this is Pet;
        IEnumerable<string> faults =
            from plan in DataStorage.IdlePlans
            where isPet ? plan.requirements.mustBePet || plan.requirements.canBePet : !plan.requirements.mustBePet
            from step in plan.steps
            where step.action == "decision" && !_decisions.ContainsKey(step.data.miscStr)
            select $"{(isPet ? "pet" : "peep")} plan has decision that doesn't exist "
                + $"{plan.id} {step.data.miscStr} {plan.requirements.enabled}{Environment.NewLine}";
        Log.Error(string.Concat(faults));
    }

    protected static string ShowReport(string shared, IEnumerable<string> ownLines)
    {
        string report = shared + string.Concat(ownLines.Select(line => line + Environment.NewLine));
        AlertPop.ShowAlert("BehaviorReq", "", report, null, priority: false, ReportWidth);
        return report;
    }

    protected IEnumerable<string> ReportLines(BehaviorRequirements required, bool isPersonal) =>
        from requirement in Requirements.Of(required)
        where requirement.IsPersonal == isPersonal && requirement.Label.Length > 0
        select requirement.ReportLine(this, required);
}
