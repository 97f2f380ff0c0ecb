/*
 * Turns two JSON texts, events and instance templates, into the schedule that the rest of the
 * class queries. Init runs when EventManager.Load raises PostPlanSelected, fetches both texts and
 * hands them to Load. Load reads the templates first, because each event then binds its own copies
 * of the ones it lists. IsLoaded and OnEventsLoaded come last, so listeners find the events
 * already bound.
 */
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <content>Reads the schedule from the title data, once per run.</content>
public sealed partial class HvEventSystem
{
    private const string EventDataTitleKey = "Events", EventInstanceTitleKey = "EventInstances";

    /// <summary>
    /// Maps a class name, in any letter case, to its type. GetNestedTypes returns public types, so
    /// a new kind of instance must be a public class nested in HvEventSystem to be found.
    /// </summary>
    private static readonly Dictionary<string, Type> s_kinds = typeof(HvEventSystem).GetNestedTypes()
        .Where(static type => type.IsSubclassOf(typeof(EventInstanceBase)))
        .ToDictionary(static type => type.Name, StringComparer.OrdinalIgnoreCase);

    private void Init()
    {
        // Unsubscribes before loading, so a later raise of the event doesn't load again.
        EventManager.Load.PostPlanSelected -= Init;
        // If either text is missing, Load isn't called and IsLoaded stays false, which keeps
        // OnFrame from checking events.
        if (TitleText(EventDataTitleKey, "No Event Data Defined") is { } events
            && TitleText(EventInstanceTitleKey, "No Event Instance Data Defined") is { } instances)
            Load(events, instances);
    }

    /// <summary>Replaces the schedule. A list that can't be read is logged and counts as empty.</summary>
    public void Load(string eventsJson, string instancesJson)
    {
        Dictionary<string, EventInstanceBase> templates = ReadOrEmpty(() => ReadTemplates(instancesJson), "event instance data incorrect");
        _eventsData = ReadOrEmpty(() => ReadEvents(eventsJson), "event data incorrect");
        foreach (EventData known in _eventsData)
            known.Init(templates);
        IsLoaded = true;
        OnEventsLoaded?.Invoke();
    }

    private static string? TitleText(string key, string complaint)
    {
        if (GameSave.TitleFlag(key, "") is { Length: > 0 } text)
            return text;
        Log.Error(complaint);
        return null;
    }

    /// <summary>
    /// A record of unknown kind becomes null and is dropped by OfType. Two templates with the same
    /// id make ToDictionary throw an ArgumentException, which costs the whole table, not just the
    /// duplicate.
    /// </summary>
    private static Dictionary<string, EventInstanceBase> ReadTemplates(string json) => Read<JObject>(EventInstanceTitleKey, json)
        .Select(static record => s_kinds.TryGetValue($"{record["kind"]}", out Type? kind)
            ? TolerantJson.Read($"{EventInstanceTitleKey}, \"{record["id"]}\"", record, kind)
            : null)
        .OfType<EventInstanceBase>()
        .ToDictionary(static template => template.Id);

    private static List<EventData> ReadEvents(string json) =>
        [.. Read<EventData>(EventDataTitleKey, json).Where(static known => known.IsSupported)];

    /// <summary>
    /// Drops null entries; a null list becomes a JsonException, so ReadOrEmpty reports it like
    /// malformed text.
    /// </summary>
    private static IEnumerable<T> Read<T>(string table, string json) =>
        TolerantJson.Read<T?[]>(table, json)?.OfType<T>() ?? throw new JsonException("no list");

    /// <summary>
    /// Both readers build their collection before returning, so errors from the lazy queries arise
    /// inside the try. Exceptions of other types pass through to the caller.
    /// </summary>
    private static T ReadOrEmpty<T>(Func<T> read, string complaint) where T : new()
    {
        try
        {
            return read();
        }
        catch (Exception error)
            when (error is JsonException or ArgumentException or InvalidCastException or FormatException or OverflowException)
        {
            Log.Error($"{complaint}: {error.Message}");
            CrashReporter.Log(complaint);
            return new T();
        }
    }
}
