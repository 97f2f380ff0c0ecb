extern alias Game;

using Story = Game::ResortStoryEventDefinition;

namespace ContentBuilder.Tables;

/// <summary>When the resort's stories are told, and what their answers bring.</summary>
internal static class ResortStoryTable
{
    private const string File = "tables/resort-stories.tsv", NoItem = "-";

    private static readonly string[] s_columns =
        ["id", "kind", "generation", "popularity", "after", "finds", "coins", "items", "cooldown"];

    public static Dictionary<string, Story> Read(TableCatalog catalog) =>
        Sheet.Read(catalog.Content, File, s_columns).Rows.Select(row => Read(catalog, row)).ToDictionary(story => story.id);

    private static Story Read(TableCatalog catalog, SheetRow row)
    {
        foreach (string item in row.List("items").Where(item => item != NoItem))
            catalog.Need("item", item, File, row.Place);
        string[] types = ["POPUP", "EMAIL", "PEEP_EMAIL"];
        return new Story
        {
            id = row.Text("id"),
            eventType = types[row.Choice("kind", "popup", "mail", "resident")],
            genRequired = row.Int("generation", 0),
            popRequired = row.Int("popularity", 0),
            eventsRequired = [.. row.List("after")],
            collectibleRequired = [.. row.List("finds")],
            choiceEvent = row.List("coins").Length > 1,
            coinReward = [.. row.List("coins").Select(coins =>
                int.TryParse(coins, out int amount) ? amount : throw row.Fault($"\"{coins}\" is no number of coins"))],
            itemReward = [.. row.List("items").Select(item => item == NoItem ? "" : item)],
            cooldown = row.Int("cooldown"),
        };
    }
}
