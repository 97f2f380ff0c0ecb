using System.Reflection;
using System.Text.RegularExpressions;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Harness.Checks;

/// <summary>All records of the save, as they are in memory at one moment. A start must bring them back as they were.</summary>
internal sealed partial class SavedRecords
{
    /// <summary>What the start itself changes, what isn't stored, and what is only read when its house is shown.</summary>
    private static readonly string[] s_changing =
    [
        "adoptionPendingQueue", "analyticInfoSave", "behaviourCooldowns",
        "dailyEmailSave.commentOnTimeSinceLastPlay", "islandGenericSave.nextValidUniqueId",
        "gardenAndLawnData.Lawns", "gardenAndLawnData.GardenBeds",
        "villagers.age", "villagers.agesChecked", "villagers.lastProcessed", "villagers.secondsAccumulated",
        "pets.age", "pets.agesChecked", "pets.lastProcessed", "pets.SecondsAccumulated",
        "loadedData", "popupAmount", "serverInventory", "statusReports", "summaryStats", "titleFlags", "titleTables",
        "furnitureSaveNew", "h2_furnitureSave", "malfunctionList", "newCollectionSave", "sales", "todoListCurrent",
    ];

    private static readonly JsonSerializer s_serializer = JsonSerializer.Create(
        new JsonSerializerSettings { ReferenceLoopHandling = ReferenceLoopHandling.Ignore, ContractResolver = new DataOnly() });

    private static readonly FieldInfo[] s_records =
    [
        .. typeof(GameSave).GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(field => field.FieldType is { IsValueType: false } type && type != typeof(string) && !s_changing.Contains(field.Name)),
    ];

    private readonly Dictionary<string, JToken> _records = [];

    private SavedRecords()
    {
    }

    public static SavedRecords Read()
    {
        var now = new SavedRecords();
        if (World.Find<GameSave>() is { } save)
            foreach (FieldInfo field in s_records)
                if (field.GetValue(save) is { } record)
                    now._records[field.Name] = JToken.FromObject(record, s_serializer);
        return now;
    }

    /// <returns>Values that differ, with their paths; one of each kind. What only one of them has loaded isn't compared.</returns>
    public List<string> Differences(SavedRecords later) =>
    [
        .. _records.Where(pair => later._records.ContainsKey(pair.Key))
            .SelectMany(pair => Compare(pair.Key, pair.Value, later._records[pair.Key]))
            .DistinctBy(difference => Position().Replace(difference.Split(' ')[0], "")),
    ];

    private static IEnumerable<string> Compare(string path, JToken? before, JToken? after) => (before, after) switch
    {
        _ when Position().Replace(path, "") is var place && (s_changing.Contains(place) || KnownFaults.Names.Contains(place)) => [],
        (JObject one, JObject other) => one.Properties().Concat(other.Properties()).Select(property => property.Name).Distinct()
            .SelectMany(name => Compare($"{path}.{name}", one[name], other[name])),
        (JArray one, JArray other) when one.Count == other.Count =>
            InSlots(one).Zip(InSlots(other)).SelectMany((pair, index) => Compare($"{path}[{index}]", pair.First, pair.Second)),
        _ when JToken.DeepEquals(before, after) => [],
        _ => [$"{path} was {Shorten(before)} and is {Shorten(after)}"],
    };

    /// <summary>Persons and the like come back in the order of their slots in the save.</summary>
    private static IEnumerable<JToken> InSlots(JArray list) => list.OrderBy(element => (element as JObject)?.Value<int?>("listIndex"));

    private static string Shorten(JToken? value) =>
        value?.ToString(Formatting.None) is { } text ? text[..Math.Min(text.Length, 80)] : "missing";

    [GeneratedRegex(@"\[\d+\]")]
    private static partial Regex Position();

    /// <summary>A person or thing in a record would bring the whole scene along.</summary>
    private sealed class DataOnly : DefaultContractResolver
    {
        protected override JsonContract CreateContract(Type objectType) =>
            typeof(EngineObject).IsAssignableFrom(objectType) ? new JsonStringContract(objectType) : base.CreateContract(objectType);
    }
}
