/*
 * Records for each live event whether it was seen and whether its screen was opened. Both marking
 * methods go through EventOf, which creates the entry on first use, while GetEventSave only looks
 * and returns null for an unknown event. MarkEventsOpened relies on ShownOn to turn a screen name
 * into the active events shown there. The changes are made in the list in memory; no method here
 * sends them.
 */
using Engine;

/// <remarks>What the player has seen of each live event, for the badges on buttons and tabs.</remarks>
public sealed partial class GameSave
{
    private List<EventSave> events = [];

    public static EventSave? GetEventSave(string id) => Instance?.events.Find(known => known.id == id);

    public static void MarkEventSeen(string id) => Instance?.EventOf(id).seen = true;

    /// <param name="screen">The analytics name of the screen being opened.</param>
    public static void MarkEventsOpened(string screen)
    {
        if (Instance is not { } save)
            return;

        foreach (HvEventSystem.EventInstanceBase shown in ShownOn(screen))
            save.EventOf(shown.Id).screenOpened = true;
    }

    /// <summary>Forgets the events that are over.</summary>
    public static void ClearInactiveEvents()
    {
        if (Instance is not { } save)
            return;

        HashSet<string> active =
            [.. HvEventSystem.GetActiveEventInstancesOf<HvEventSystem.EventInstanceBase>().Select(instance => instance.Id)];
        // An event that has ended loses its marks, so one that returns under the same id starts
        // unseen.
        save.events.RemoveAll(known => !active.Contains(known.id));
    }

    private static IEnumerable<HvEventSystem.EventInstanceBase> ShownOn(string screen)
    {
        switch (screen)
        {
            // The furniture stores of both houses show the same events.
            case "Furniture" or "h2_Furniture":
                return HvEventSystem.GetActiveEventInstancesOf<HvEventSystem.TimeLimitedFurnitureStoreEventInstance>();
            case "Collectibles":
                return HvEventSystem.GetActiveEventInstancesOf<HvEventSystem.TimeLimitedCollectionEventInstance>();
            case "Goals":
                return HvEventSystem.GetActiveEventInstancesOf<HvEventSystem.TimeLimitedAchievementEventInstance>();
            // Known screens without events of their own; listing them keeps them out of the log
            // below.
            case "FurnitureSets" or "Pets":
                return [];
            default:
                Log.Info($"<color=orange>Unrecognized Event Type {screen}</color>");
                return [];
        }
    }

    private EventSave EventOf(string id)
    {
        EventSave? known = events.Find(known => known.id == id);
        // The new entry is assigned to known and added in one step, so the caller changes the
        // object that is in the list.
        if (known is null)
            events.Add(known = new EventSave { id = id });
        return known;
    }
}
