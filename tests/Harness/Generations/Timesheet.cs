using System.Globalization;

namespace Harness.Generations;

/// <summary>What everybody did during a visit: shows who was bored, and who got stuck.</summary>
internal sealed class Timesheet
{
    private const int Longest = 5;

    private readonly Dictionary<(string Name, string Plan), double> _minutes = [];

    public void Add(Villager person, double seconds)
    {
        (string, string) entry = (person.FirstName, person.GetCurrentPlanId());
        _minutes[entry] = _minutes.GetValueOrDefault(entry) + seconds / 60;
    }

    /// <returns>A line for each person. The next visit begins anew.</returns>
    public List<string> Close()
    {
        List<string> lines = [.. _minutes.GroupBy(static entry => entry.Key.Name, Describe, static (name, plans) =>
            $"{name}: " + string.Join(
                ", ", plans.OrderByDescending(static plan => plan.Minutes).Take(Longest).Select(static plan => plan.Text)))];
        _minutes.Clear();
        return lines;
    }

    private static (double Minutes, string Text) Describe(KeyValuePair<(string Name, string Plan), double> entry) =>
        (entry.Value, string.Create(CultureInfo.InvariantCulture, $"{entry.Key.Plan} {entry.Value:0.#}"));
}
