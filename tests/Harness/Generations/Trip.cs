/*
 * Spends a whole trip within one call of Do, which sets Next before it leaves, so the 40 hours
 * count from the departure. Enjoy is then repeated until ten minutes have passed or the trip's own
 * timer stops, and sends one free person at a time to an attraction drawn by chance.
 */
using Engine;

namespace Harness.Generations;

/// <summary>Goes on the trip on offer, enjoys its attractions and comes home.</summary>
internal sealed class Trip(FamilyPlay play) : Chore(play)
{
    private const int Funds = 150, Minutes = 10, HoursBetween = 40;

    public override double Every => 10;

    public override void Do()
    {
        // The balance must be at least 3 * 150 = 450 coins, three times what TakeTrip is given.
        if (FamilyTripController.EventDefinition is not { } trip
            || FamilyTripController.ActiveCooldownApplied()
            || Money.Balance < 3 * Funds
            || !Journey.CanLeave || Adults.Count == 0)
            return;
        Next = Clock.UtcNow.AddHours(HoursBetween);
        Player.TakeTrip(Funds);
        Note($"arrives at {trip.id}");
        for (DateTime end = Clock.UtcNow.AddMinutes(Minutes); Clock.UtcNow < end && FamilyTripTimer.TimerActive;)
        {
            Play.Answer();
            Play.Attempt(this, Enjoy);
            Play.Pass(15);
        }

        Play.Answer();
        Note($"leaves the trip with {GameSave.FamilyTripPoints} points");
        Player.LeaveTrip();
    }

    private void Enjoy()
    {
        List<InteractiveObject> attractions =
            [.. CollectiblesManager.Pickups.Where(IsThere), .. World.FindAll<FamilyTripHub>().SelectMany(hub => hub.Nodes)];
        // The count is checked before the draw, as an empty list has no index to draw.
        if (Family.Find(Play.IsFree) is { } person && attractions.Count > 0)
            Play.Send(person, attractions[RandomController.GetInt(attractions.Count, 0)]);
    }
}
