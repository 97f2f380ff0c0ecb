public sealed partial class GameSave
{
    /// <summary>A counter or stage of the household; one that was never set begins at 0 and is saved so.</summary>
    public static int GetWorldState(WorldState worldState)
    {
        if (Live?.islandGenericSave is not { } island)
            return 0;

        if (island.worldStates.TryAdd(worldState, 0))
            island.SendToSave();
        return island.worldStates[worldState];
    }

    public static void SetWorldState(WorldState worldState, int value) => SetIsland(island => island.worldStates[worldState] = value);
}
