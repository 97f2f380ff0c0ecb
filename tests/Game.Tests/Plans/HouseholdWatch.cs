using System.Globalization;
using System.Text;
using Harness.Checks;

namespace Game.Tests.Plans;

/// <summary>Writes down who does what when, and what no household should do. It looks once a second.</summary>
/// <param name="frame">Seconds between two frames.</param>
internal sealed class HouseholdWatch(LivingHouse house, double frame = 0.125)
{
    private readonly Watchfulness _watchfulness = new(house.Game);
    private readonly Dictionary<Villager, string> _plans = [];
    private readonly Dictionary<string, double> _seconds = [];
    private readonly HashSet<string> _faults = [];

    public StringBuilder Diary { get; } = new();

    /// <summary>Plans of the last stretch with their share of everybody's time, the largest first.</summary>
    public IReadOnlyList<(string Plan, double Share)> Shares =>
        [.. _seconds.Select(pair => (pair.Key, pair.Value / _seconds.Values.Sum())).OrderByDescending(pair => pair.Item2)];

    public void Live(TimeSpan time)
    {
        _seconds.Clear();
        for (DateTime end = house.Now + time; house.Now < end;)
        {
            house.Live(1, frame);
            foreach (Villager person in LivingHouse.People.Where(person => person.Exists(checkLeftHome: true)))
                Watch(person);
            _faults.UnionWith(_watchfulness.Look());
        }
    }

    /// <summary>Lets the clocks run on while nobody looks.</summary>
    public void Skip(TimeSpan time)
    {
        house.Skip(time);
        _plans.Clear();
    }

    public void AssertNoFault()
    {
        string faults = string.Join('\n', _faults.Concat(house.Complaints.Distinct()));
        Assert.True(faults.Length == 0, faults);
    }

    private void Watch(Villager person)
    {
        string plan = person.GetBev();
        _seconds[plan] = _seconds.GetValueOrDefault(plan) + 1;
        if (_plans.GetValueOrDefault(person) != plan)
            Diary.AppendLine(CultureInfo.InvariantCulture, $"{house.Now:MM-dd HH:mm:ss} {person.FirstName} {plan}");
        _plans[person] = plan;
    }
}
