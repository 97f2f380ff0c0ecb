using Engine;
using Hearthvale.GardenAndLawn;

// Grass grows and beds dry, one lawn and one bed at a time.
public partial class House
{
    private int lawnUpdateTick, gardenUpdateTick;
    private DateTime lastLawnUpdateTick, lastGardenUpdateTick;

    protected override void OnFrame()
    {
        if (!CollectiblesManager.HasLoaded)
            return;
        DateTime now = GameSystem.GetGameDateTime();
        if ((now - lastLawnUpdateTick).Seconds > 1 && Next(LawnAndGardenManager.GetActiveLawns(), ref lawnUpdateTick) is { } lawn)
        {
            if (!lawn.isBeingMowed)
                lawn.LogicUpdate();
            lastLawnUpdateTick = now;
        }

        if ((now - lastGardenUpdateTick).Seconds >= 2 && Next(LawnAndGardenManager.GetActiveGardens(), ref gardenUpdateTick) is { } bed)
        {
            bed.LogicUpdate();
            lastGardenUpdateTick = now;
        }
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
