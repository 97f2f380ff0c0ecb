using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Save;

internal static class SavedHousehold
{
    // These are stored without quotes.
    private static readonly HashSet<string> s_plainTexts = ["GameSave", "UsersPlan", "player", "OfferwallLatestTransactionId"];

    /// <summary>A household by the layout of its save, from the folder "Households".</summary>
    public static Dictionary<string, string> OfVersion(int version)
    {
        string text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Save", "Households", $"version-{version:D2}.json"));
        var settings = new JsonSerializerSettings { DateParseHandling = DateParseHandling.None };
        return JsonConvert.DeserializeObject<Dictionary<string, JToken>>(text, settings)!.ToDictionary(
            pair => pair.Key, pair => s_plainTexts.Contains(pair.Key) ? (string)pair.Value! : pair.Value.ToString(Formatting.None));
    }
}
