/// <summary>What happens on the island by itself.</summary>
public static partial class IslandEventsManager
{
    public static void CheckForIslandEvent()
    {
    }
}
