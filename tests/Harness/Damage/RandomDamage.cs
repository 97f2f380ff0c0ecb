using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Harness.Damage;

/// <summary>One change to one field of a stored household, drawn by chance.</summary>
internal sealed class RandomDamage(Random random)
{
    // Names, ids and plans, which are stored without quotes.
    private static readonly HashSet<string> s_plain = ["GameSave", "UsersPlan", "UsersRaffle", "player", "OfferwallLatestTransactionId"];

    private static readonly string[] s_peopled = ["villagers_", "pets_", "families_", "islandGenericSave"];

    /// <returns>The key, its new value or null if it is missing, and what was done to it.</returns>
    public (string Key, string? Value, string Told) Do(Dictionary<string, string> save)
    {
        while (true)
        {
            // Most of what a household is lies under few keys.
            bool isPeopled = random.Next(2) == 0;
            string key = Pick(save.Keys.Order().Where(key => !s_plain.Contains(key)
                && (!isPeopled || Array.Exists(s_peopled, start => key.StartsWith(start, StringComparison.Ordinal)))).ToArray());
            // Under a root of its own, the value itself can be damaged, too.
            var root = new JArray(Parse(save[key]));
            JToken field = Pick(root.Descendants().Where(token => token is not JProperty).ToArray());
            // Who is missing altogether leaves no trace, so nobody could notice.
            bool isWholePerson = (field == root[0] || field.Parent == root[0])
                && (key.StartsWith("villagers_", StringComparison.Ordinal) || key.StartsWith("pets_", StringComparison.Ordinal));
            string path = field.Path["[0]".Length..], before = field.ToString(Formatting.None);
            string? done = (isWholePerson ? random.Next(1, 3) : random.Next(4)) switch
            {
                0 => Remove(field),
                1 => Replace(field, JValue.CreateNull(), "null"),
                2 => Replace(field, OtherType(field), "of another type"),
                _ => Shorten(field),
            };
            if (done is not null)
                return (
                    key,
                    root.First?.ToString(Formatting.None),
                    $"{key}{path} is {done}; it was {before[..Math.Min(before.Length, 80)]}");
        }
    }

    private static JToken Parse(string text) =>
        JsonConvert.DeserializeObject<JToken>(text, new JsonSerializerSettings { DateParseHandling = DateParseHandling.None })!;

    private T Pick<T>(T[] list) => list[random.Next(list.Length)];

    private static string Remove(JToken field)
    {
        (field.Parent as JProperty ?? field).Remove();
        return "missing";
    }

    private static string Replace(JToken field, JToken other, string told)
    {
        field.Replace(other);
        return told;
    }

    private JToken OtherType(JToken field)
    {
        JToken[] others = [new JValue("nonsense"), new JValue(-7), new JValue(value: true), new JArray(1, 2), new JObject { ["a"] = 1 }];
        return Pick(others.Where(other => other.Type != field.Type).ToArray());
    }

    private static string? Shorten(JToken field)
    {
        if (field is JContainer { Count: > 0 } container)
            container.Last!.Remove();
        else if (field is JValue { Value: string { Length: > 0 } text } value)
            value.Value = text[..(text.Length / 2)];
        else
            return null;
        return "too short";
    }
}
