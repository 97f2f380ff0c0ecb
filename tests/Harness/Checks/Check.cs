namespace Harness.Checks;

/// <summary>Something that a person at the screen would notice. It belongs to one game and remembers since when it has been so.</summary>
/// <param name="name">Stands in the list of <see cref="KnownFaults"/>.</param>
/// <param name="complaint">What that person would say.</param>
/// <param name="find">What looks wrong right now; null if it can't be told, which leaves what was wrong before as it is.</param>
internal sealed class Check(string name, string complaint, Func<IEnumerable<Finding>?> find)
{
    /// <summary>Of a longer time in which nobody looked, only these seconds count.</summary>
    private const double LongestGap = 2;

    private Dictionary<object, double> _lasted = [];
    private double _lastLook = double.NegativeInfinity;

    public string Name => name;

    /// <summary>Seconds between two looks. What takes long to find is looked for once a minute.</summary>
    public double Every { get; init; } = 0.5;

    /// <param name="now">Seconds of a clock that never goes back.</param>
    /// <returns>What has been wrong for too long.</returns>
    public List<string> Look(double now)
    {
        double passed = now - _lastLook;
        if (passed < Every)
            return [];
        _lastLook = now;
        if (find() is not { } findings)
            return [];
        List<string> faults = [];
        Dictionary<object, double> lasted = [];
        foreach (Finding finding in findings)
        {
            double seconds = _lasted.TryGetValue(finding.Subject, out double before)
                ? before + Math.Min(passed, Math.Max(LongestGap, Every))
                : 0;
            lasted[finding.Subject] = seconds;
            if (seconds >= finding.Patience)
                faults.Add($"{complaint}: {finding.Details}");
        }

        _lasted = lasted;
        return faults;
    }
}
