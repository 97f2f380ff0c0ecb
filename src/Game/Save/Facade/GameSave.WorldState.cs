public sealed partial class GameSave
{
    /// <summary>A household counter or stage; one that was never set is saved as 0.</summary>
    public static int GetWorldState(WorldState worldState)
    {
        if (Instance?.islandGenericSave is not { } island)
            return 0;

        island.worldStates.TryAdd(worldState, 0);
        return island.worldStates[worldState];
    }

    public static void SetWorldState(WorldState worldState, int value) => Instance?.islandGenericSave.worldStates[worldState] = value;
}
