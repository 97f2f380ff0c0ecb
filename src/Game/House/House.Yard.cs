using Engine;
using Hearthvale.GardenAndLawn;

// Grass grows and beds dry, one lawn and one bed at a time.
public partial class House
{
    private const int YardTickSeconds = 2;

    private int lawnUpdateTick, gardenUpdateTick;
    private DateTime _lastYardTick;

    protected override void OnFrame()
    {
        if (!CollectiblesManager.HasLoaded)
            return;
        DateTime now = GameSystem.GetGameDateTime();
        if (Math.Abs((now - _lastYardTick).TotalSeconds) < YardTickSeconds)
            return;

        _lastYardTick = now;
        if (Next(LawnAndGardenManager.GetActiveLawns(), ref lawnUpdateTick) is { IsBeingMowed: false } lawn)
            lawn.LogicUpdate();
        Next(LawnAndGardenManager.GetActiveGardens(), ref gardenUpdateTick)?.LogicUpdate();
    }

    private static T? Next<T>(List<T> all, ref int tick) where T : Component
    {
        if (all.Count == 0)
            return null;
        if (tick >= all.Count)
            tick = 0;
        return all[tick++];
    }
}
