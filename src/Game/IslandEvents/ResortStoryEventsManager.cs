/// <summary>Stories of the resort's guests.</summary>
public static partial class ResortStoryEventsManager
{
    private static readonly Dictionary<string, ResortStoryEventDefinition> allEvents = [];

    public static ResortStoryEventDefinition? GetResortStoryEvent(string id) => allEvents.GetValueOrDefault(id);

    public static void CheckForStoryEvent()
    {
    }
}
