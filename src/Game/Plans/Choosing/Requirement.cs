using System.Globalization;

/// <summary>One thing that a plan can ask for. The choice of plans and the reports about it go by the same list.</summary>
/// <param name="Label">Its line in the report of a plan; empty leaves it out.</param>
/// <param name="LogName">Its name in the log line of a refused plan; empty leaves it out.</param>
public sealed record Requirement(string Label, string LogName)
{
    /// <summary>Whether the plan asks for it at all.</summary>
    public required Func<BehaviorRequirements, bool> IsSet { get; init; }

    public required Func<AbstractVillager, BehaviorRequirements, bool> Holds { get; init; }

    /// <summary>What the plan asks for, where that is more than yes or no.</summary>
    public Func<BehaviorRequirements, object>? Wanted { get; init; }

    /// <summary>What there is instead.</summary>
    public Func<AbstractVillager, object>? Found { get; init; }

    /// <summary>What the log tells of the present state, where the report tells nothing.</summary>
    public Func<AbstractVillager, string>? Logged { get; init; }

    /// <summary>Stands in the reports of persons only, after all others.</summary>
    public bool IsPersonal { get; init; }

    /// <summary>Asking for it takes a seat or a fixture.</summary>
    public bool TakesPlace { get; init; }

    public string ReportLine(AbstractVillager person, BehaviorRequirements required)
    {
        string wanted = Wanted is null ? "" : Text(Wanted(required)) + ": ";
        string result = Holds(person, required) ? "Pass" : "Fail";
        return Label + wanted + result + (Found is null ? "" : " with " + Text(Found(person)));
    }

    public string LogLine(AbstractVillager person, BehaviorRequirements required, string planID)
    {
        string found = Found is null ? Logged?.Invoke(person) ?? "" : Text(Found(person));
        return $"Plan Fail required {LogName} {planID} {(Wanted is null ? "True" : Text(Wanted(required)))} {found}";
    }

    private static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
