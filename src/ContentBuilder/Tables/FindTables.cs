extern alias Game;

using Newtonsoft.Json.Linq;

namespace ContentBuilder.Tables;

/// <summary>What can be found, and the collections it belongs to.</summary>
internal static class FindTables
{
    private static readonly string[] s_weathers =
        [.. Enumerable.Range(0, (int)Game::EWeather.NumberOf).Select(static number => $"{(Game::EWeather)number}")];

    /// <returns>The finds of each family trip.</returns>
    public static ILookup<string, string> Read(TableCatalog catalog)
    {
        IReadOnlyList<SheetRow> finds = catalog.Read("finds.tsv", "id", "collection", "rarity", "price", "name", "text").Rows;
        Sheet sheet = catalog.Read("collections.tsv", "id", "where", "weather", "again", "event", "trip", "reward", "title");
        foreach (SheetRow find in finds)
        {
            find.Choice("rarity", "Common", "Uncommon", "Rare");
            catalog.Define("find", find.Text("id"));
            catalog.Need("collection", find.Text("collection"), find);
            catalog.Need("sprite", find["id"], find);
            catalog.Need("sprite", find["id"] + "_lying", find);
            catalog.AddText(find["id"], find.Text("name"), find);
            if (find.Has("text"))
                catalog.AddText(find["id"] + "Text", find["text"], find);
        }

        foreach (SheetRow row in sheet.Rows)
        {
            catalog.Define("collection", row.Text("id"));
            catalog.Need("trip", row["trip"], row);
            catalog.Need("item", row["reward"], row);
            catalog.AddText("Collection" + row["id"], row.Text("title"), row);
            catalog.AddText(row["id"], row["title"], row);
        }

        ILookup<string, SheetRow> inside = finds.ToLookup(find => find["collection"]);
        catalog.AddTitleData("CollectionsTitleData", sheet.Rows.Select(row => Record(row, inside[row["id"]])).ToArray(), sheet.File);
        return sheet.Rows.Where(row => row.Has("trip"))
            .SelectMany(row => inside[row["id"]].Select(find => (Trip: row["trip"], Find: find["id"])))
            .ToLookup(pair => pair.Trip, pair => pair.Find);
    }

    /// <summary>The finds that can be picked up at the resort.</summary>
    public static string[] ResortFinds(TableCatalog catalog)
    {
        JToken collections = catalog.TitleData["CollectionsTitleData"];
        return [.. collections.SelectMany(row => row["allCollectibles"]!)
            .Where(find => ((string)find["locations"]!).Contains("Resort", StringComparison.Ordinal))
            .Select(find => (string)find["name"]!)];
    }

    /// <returns>How many finds a collection has; null if there is none of that name.</returns>
    public static int? CountFinds(TableCatalog catalog, string collection) => catalog.TitleData["CollectionsTitleData"]
        .FirstOrDefault(one => (string?)one["name"] == collection)?["allCollectibles"]!.Count();

    private static object Record(SheetRow row, IEnumerable<SheetRow> finds) => new
    {
        name = row["id"],
        title = "Collection" + row["id"],
        weatherReq = row.Has("weather") ? row.List("weather").Select(word => Weather(row, word)) : [-1],
        isEventCollection = row.Flag("event"),
        canSpawnMoreThanOnce = row.Flag("again"),
        allCollectibles = finds.Select(find => new
        {
            name = find["id"],
            pickupObject = find["id"],
            icon = find["id"],
            sellPrice = find.Int("price", 0),
            rarity = find["rarity"],
            locations = row["where"],
            reqEvent = "",
            reqCollectible = Array.Empty<string>(),
            canSpawnInHouse = row.List("where").Contains("Home"),
        }),
        minVersion = 0,
        rewardDesc = row.Has("reward") ? "CollectionRewardDesc" : "",
        reward = row["reward"],
        icon = finds.FirstOrDefault()?["id"] ?? throw row.Fault("there is no find in this collection"),
        familyTrip = row["trip"],
    };

    private static int Weather(SheetRow row, string word)
    {
        int number = Array.IndexOf(s_weathers, word);
        return number >= 0 ? number : throw row.Fault($"there is no weather \"{word}\"; it can be {string.Join(", ", s_weathers)}");
    }
}
