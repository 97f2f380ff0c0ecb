using System.Globalization;
using System.Numerics;
using System.Text;
using Navigation;

namespace Game.Tests.Plans;

/// <summary>Writes down who does what when, and what no household should do. It looks once a second.</summary>
/// <param name="frame">Seconds between two frames.</param>
internal sealed class HouseholdWatch(LivingHouse house, double frame = 0.125)
{
    /// <summary>Seconds that a step may last beyond its own time.</summary>
    private const int Leeway = 3;

    /// <summary>Seconds that a stroll goes on until there is room to stop.</summary>
    private const int Overtime = 10;

    /// <summary>Seconds for the longest way at the slowest pace, or for waiting until others come or a window closes.</summary>
    private const int Patience = 180;

    /// <summary>Seconds that a place may stay taken by somebody who is neither near it nor on the way.</summary>
    private const int Forgetfulness = 60;

    /// <summary>From a seat to the far side of its room.</summary>
    private const int Near = 200;

    private static readonly string[] s_untimedSteps =
        ["go", "go to point", "go to peep", "go to random peep", "meet", "career roulette", "read mail", "write to player"];

    private readonly Dictionary<Villager, Sight> _sights = [];
    private readonly Dictionary<(InteractiveObject, int), int> _idleSeconds = [];
    private readonly Dictionary<string, double> _seconds = [];
    private readonly HashSet<string> _faults = [];

    /// <param name="Since">When the step was first seen.</param>
    private readonly record struct Sight(string Plan, PlanSteps? Step, DateTime Since, Vector3 Place);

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
            foreach (InteractiveObject thing in global::Island.instance!.GetInteractiveObjects())
                WatchSeats(thing);
        }
    }

    /// <summary>Lets the clocks run on while nobody looks.</summary>
    public void Skip(TimeSpan time)
    {
        house.Skip(time);
        _sights.Clear();
        _idleSeconds.Clear();
    }

    public void AssertNoFault()
    {
        string faults = string.Join('\n', _faults.Concat(house.Complaints.Distinct()));
        Assert.True(faults.Length == 0, faults);
    }

    private void Watch(Villager person)
    {
        Sight before = _sights.GetValueOrDefault(person);
        bool isSameStep = _sights.ContainsKey(person) && ReferenceEquals(before.Step, person.CurrentStep);
        var now = new Sight(person.GetBev(), person.CurrentStep, isSameStep ? before.Since : house.Now, person.Position);
        _sights[person] = now;
        _seconds[now.Plan] = _seconds.GetValueOrDefault(now.Plan) + 1;
        if (before.Plan != now.Plan)
            Diary.AppendLine(CultureInfo.InvariantCulture, $"{house.Now:MM-dd HH:mm:ss} {person.FirstName} {now.Plan}");
        if ((house.Now - now.Since).TotalSeconds > TimeAllowed(person))
            _faults.Add($"Somebody is stuck at {Describe(person)}");
        if (before.Place == now.Place && IsInWall(now.Place))
            _faults.Add(
                $"Somebody stands in a wall at {now.Place} in {Describe(person)}, last seen at {before.Plan} {before.Step?.action}");
    }

    private void WatchSeats(InteractiveObject thing)
    {
        for (int i = 0; i < thing.semaphoreOccupants.Count; i++)
        {
            string occupant = thing.semaphoreOccupants[i];
            Villager? holder = occupant.Length == 0 ? null : LivingHouse.People.Find(person => person.Identifier == occupant);
            if (occupant.Length == 0
                || holder != null && Vector2.Distance(holder.Position.AsVector2(), thing.Transform.Position.AsVector2()) < Near)
                _idleSeconds.Remove((thing, i));
            else if (holder?.CurrentStep?.action != "go"
                && (_idleSeconds[(thing, i)] = _idleSeconds.GetValueOrDefault((thing, i)) + 1) > Forgetfulness)
                _faults.Add($"{thing.identifier} {thing.semaphores[i]} is kept "
                    + (holder is null ? $"by {occupant}, who is gone" : $"during {holder.GetBev()}"));
        }
    }

    private static double TimeAllowed(Villager person) => person.CurrentStep switch
    {
        null => Leeway,
        { action: var action } when s_untimedSteps.Contains(action) => Patience,
        { action: "wander", data: var data } => data.time + data.timeRandom + Overtime + Leeway,
        { data: var data } => Math.Max(person.Plans[0].CurrentTime(), data.time + data.timeRandom) + Leeway,
    };

    /// <summary>Nobody can walk where a stool or a toilet is built in, yet one may sit there.</summary>
    private static bool IsInWall(Vector3 place) =>
        !HvGrid.Instance.NodeFromWorldPoint(place).IsWalkable && ObjectLook.FindSeat(place.AsVector2()) is null;

    private static string Describe(Villager person) =>
        $"{person.GetBev()} {person.GetBevStep()} {person.CurrentStep?.action} {person.CurrentStep?.data.miscStr}";
}
