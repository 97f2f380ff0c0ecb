using ContentBuilder.Building;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Tables;

/// <summary>
/// Turns the design tables into the files that the backend serves (catalogue, store listings, title data, starting items, variables)
/// and the texts that the tables define.
/// </summary>
internal sealed class TablesStep : IBuildStep
{
    private const string NewGame = "tables/new-game.json";

    public BundleInfo Bundle { get; } = new("tables");

    public IReadOnlyList<string> Inputs { get; } = ["tables", TextRules.File];

    public bool DependsOnGameCode => true;

    public void Build(BuildContext context)
    {
        var catalog = new TableCatalog(context);
        new ItemTables(catalog, PageTables.Read(catalog)).Read();
        object listings = PageTables.Listings(catalog);
        CreatureTables.Read(catalog);
        CareerTables.Read(catalog);
        EventTables.Read(catalog, FindTables.Read(catalog));
        GoalTables.Read(catalog);
        ReadTuning(catalog);
        TitleDataCheck.Run(catalog);

        context.AddFile("catalogue.json", JsonConvert.SerializeObject(new { version = "10200", items = catalog.Items }));
        context.AddFile("stores.json", JsonConvert.SerializeObject(listings));
        context.AddFile("new-game.json", ReadNewGame(catalog).ToString(Formatting.None));
        context.AddFile("variables.json", catalog.Content.ReadJson("tables/variables.json").ToString(Formatting.None));
        foreach ((string key, JToken value) in catalog.TitleData)
            context.AddFile($"title-data/{key}.json", value.ToString(Formatting.None));
        context.AddText("UniqueBehaviours", JsonConvert.SerializeObject(catalog.Items
            .Where(item => item.Data.ContainsKey("Likes"))
            .ToDictionary(item => item.Id, item => new { Likes = item.Data["Likes"] })));
        context.AddJson("ResortStoryEvents", ResortStoryTable.Read(catalog));
        context.AddText("TableTexts", catalog.Texts());
    }

    /// <summary>Each file in "tuning" holds several title-data keys.</summary>
    private static void ReadTuning(TableCatalog catalog)
    {
        foreach (string file in catalog.Content.Files("tables/tuning/*.json"))
            foreach ((string key, JToken? value) in catalog.Content.ReadJson(file))
                catalog.AddTitleData(key, value!, file);

        catalog.TitleData["h2General"]["collectibles"] = new JArray(FindTables.ResortFinds(catalog));
    }

    private static JObject ReadNewGame(TableCatalog catalog)
    {
        JObject goods = catalog.Content.ReadJson(NewGame);
        foreach (JToken item in goods["items"] ?? throw new ContentException(NewGame, "", "\"items\" is missing"))
            catalog.Need("item", (string)item!, NewGame, "items");
        return goods;
    }
}
