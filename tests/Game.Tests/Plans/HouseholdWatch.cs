using System.Globalization;
using System.Text;

namespace Game.Tests.Plans;

/// <summary>Writes down who does what when, and what no household should do.</summary>
internal sealed class HouseholdWatch(LivingHouse house)
{
    /// <summary>Seconds that somebody may need on top of a step's own time: a long walk, or waiting for others.</summary>
    private const int Patience = 180;

    /// <summary>Seconds that a place may stay taken by somebody who has gone on.</summary>
    private const int Forgetfulness = 120;

    private readonly Dictionary<Villager, (string Plan, string Step, DateTime Since)> _steps = [];
    private readonly Dictionary<(InteractiveObject, string), DateTime> _idleSeats = [];
    private readonly Dictionary<string, double> _seconds = [];
    private readonly HashSet<string> _faults = [];

    public StringBuilder Diary { get; } = new();

    public IEnumerable<string> Faults => _faults.Concat(house.Complaints.Distinct());

    /// <summary>Plans of the last stretch with their share of everybody's time, the largest first.</summary>
    public IReadOnlyList<(string Plan, double Share)> Shares =>
        [.. _seconds.Select(pair => (pair.Key, pair.Value / _seconds.Values.Sum())).OrderByDescending(pair => pair.Item2)];

    public void Live(TimeSpan time)
    {
        _seconds.Clear();
        for (DateTime end = house.Now + time; house.Now < end;)
        {
            house.Live(1, step: 0.5);
            foreach (Villager person in LivingHouse.People.Where(person => person.Exists(checkLeftHome: true)))
                Watch(person);
            foreach (PlaceableInteractiveObject piece in FurnitureOnMapManager.Instance.GetAllFurniture())
                WatchSeats(piece);
        }
    }

    /// <summary>Lets the clocks run on while nobody looks.</summary>
    public void Skip(TimeSpan time)
    {
        house.Skip(time);
        _steps.Clear();
        _idleSeats.Clear();
    }

    private void Watch(Villager person)
    {
        string plan = person.GetBev(), step = $"{plan} {person.GetBevStep()} {person.CurrentStep?.action}";
        _seconds[plan] = _seconds.GetValueOrDefault(plan) + 1;
        if (!_steps.TryGetValue(person, out var before) || before.Plan != plan)
            Diary.AppendLine(CultureInfo.InvariantCulture, $"{house.Now:MM-dd HH:mm:ss} {person.FirstName} {plan}");
        if (before.Step != step)
            _steps[person] = (plan, step, house.Now);
        else if ((house.Now - before.Since).TotalSeconds > (person.Plans.Count > 0 ? person.Plans[0].CurrentTime() : 0) + Patience && person.IsAlive())
            _faults.Add($"{person.FirstName} is stuck at {step}");
        if (person.CurrentStep?.action == "wander" && person.CurrentNode is { IsWalkable: false })
            _faults.Add($"{person.FirstName} walks in a wall at {person.Position} in {step}");
    }

    private void WatchSeats(PlaceableInteractiveObject piece)
    {
        for (int i = 0; i < piece.semaphoreOccupants.Count; i++)
        {
            var seat = (piece, piece.semaphores[i]);
            string occupant = piece.semaphoreOccupants[i];
            Villager? holder = occupant.Length == 0 ? null : LivingHouse.People.Find(person => person.Identifier == occupant);
            bool isUsed = occupant.Length == 0
                || holder != null && (holder.planObject == piece || holder.currentObject == piece || holder.currentSemaphore.StartsWith(piece.identifier, StringComparison.Ordinal));
            if (isUsed)
                _idleSeats.Remove(seat);
            else if (!_idleSeats.TryAdd(seat, house.Now) && (house.Now - _idleSeats[seat]).TotalSeconds > Forgetfulness)
                _faults.Add($"{piece.identifier} {piece.semaphores[i]} is kept by {occupant}, who does {holder?.GetBev()}");
        }
    }
}
