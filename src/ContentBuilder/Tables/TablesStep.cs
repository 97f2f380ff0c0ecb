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
        var book = new TableCatalog(context);
        new ItemTables(book, PageTables.Read(book)).Read();
        object listings = PageTables.Listings(book);
        CreatureTables.Read(book);
        CareerTables.Read(book);
        GoalTables.Read(book);
        EventTables.Read(book, FindTables.Read(book));
        ReadTuning(book);
        TitleDataCheck.Run(book);

        context.AddFile("catalogue.json", JsonConvert.SerializeObject(new { version = "10200", items = book.Items }));
        context.AddFile("stores.json", JsonConvert.SerializeObject(listings));
        context.AddFile("new-game.json", ReadNewGame(book).ToString(Formatting.None));
        context.AddFile("variables.json", book.Content.ReadJson("tables/variables.json").ToString(Formatting.None));
        foreach ((string? key, JToken? value) in book.TitleData)
            context.AddFile($"title-data/{key}.json", value.ToString(Formatting.None));
        context.AddText("UniqueBehaviours", JsonConvert.SerializeObject(book.Items
            .Where(item => item.Data.ContainsKey("Likes"))
            .ToDictionary(item => item.Id, item => new { Likes = item.Data["Likes"] })));
        context.AddJson("ResortStoryEvents", ResortStoryTable.Read(book));
        context.AddText("TableTexts", book.Texts());
    }

    /// <summary>Each file in "tuning" holds several title-data keys.</summary>
    private static void ReadTuning(TableCatalog book)
    {
        foreach (string file in book.Content.Files("tables/tuning/*.json"))
            foreach ((string? key, JToken? value) in book.Content.ReadJson(file))
                book.AddTitleData(key, value!, file);

        book.TitleData["h2General"]["collectibles"] = new JArray(FindTables.ResortFinds(book));
    }

    private static JObject ReadNewGame(TableCatalog book)
    {
        JObject goods = book.Content.ReadJson(NewGame);
        foreach (JToken item in goods["items"] ?? throw new ContentException(NewGame, "", "\"items\" is missing"))
            book.Need("item", (string)item!, NewGame, "items");
        return goods;
    }
}
