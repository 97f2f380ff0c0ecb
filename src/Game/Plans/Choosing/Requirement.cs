using System.Globalization;

/// <summary>One condition that a plan can require. Plan selection and the debug reports share the same list.</summary>
/// <param name="Label">Its line in the report of a plan; empty leaves it out.</param>
/// <param name="LogName">Its name in the log line of a refused plan; empty leaves it out.</param>
public sealed record Requirement(string Label, string LogName)
{
    /// <summary>Whether the plan has this requirement.</summary>
    public required Func<BehaviorRequirements, bool> IsSet { get; init; }

    public required Func<AbstractVillager, BehaviorRequirements, bool> Holds { get; init; }

    /// <summary>The required value, for requirements that aren't booleans.</summary>
    public Func<BehaviorRequirements, object>? Wanted { get; init; }

    /// <summary>The character's actual value.</summary>
    public Func<AbstractVillager, object>? Found { get; init; }

    /// <summary>The actual value for the log, where the report shows no value.</summary>
    public Func<AbstractVillager, string>? Logged { get; init; }

    /// <summary>Appears only in reports for persons, after all other requirements.</summary>
    public bool IsPersonal { get; init; }

    /// <summary>Checking it reserves a seat or a fixture.</summary>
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
