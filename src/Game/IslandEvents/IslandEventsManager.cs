/// <summary>Random island events.</summary>
public static partial class IslandEventsManager
{
    private static readonly Dictionary<string, IslandEventDefinition> allEvents = [];

    public static IslandEventDefinition? GetIslandEvent(string id) => allEvents.GetValueOrDefault(id);

    public static void CheckForIslandEvent()
    {
    }
}
