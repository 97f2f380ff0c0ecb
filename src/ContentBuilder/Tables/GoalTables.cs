using System.Globalization;
using ContentBuilder.Building;
using Newtonsoft.Json;

namespace ContentBuilder.Tables;

/// <summary>Goals and to-do lists.</summary>
internal static class GoalTables
{
    /// <summary>Keeps the goals of live events out of the permanent list.</summary>
    private const int NeverByVersion = 999999;

    public static void Read(TableCatalog catalog)
    {
        ReadTabs(catalog);
        ReadGoals(catalog);
        ReadLists(catalog);
    }

    public static object Goal(string id, int target, string reward, string tab, bool isEvent)
    {
        bool isMoney = int.TryParse(reward, CultureInfo.InvariantCulture, out int coins);
        return new
        {
            id,
            progressCap = target,
            rewardType = isMoney ? "CN" : reward,
            rewardAmount = isMoney ? coins : 1,
            minVersion = isEvent ? NeverByVersion : 0,
            category = tab,
        };
    }

    private static void ReadTabs(TableCatalog catalog)
    {
        Sheet sheet = catalog.Read("goal-tabs.tsv", "id", "picture", "title");
        foreach (SheetRow row in sheet.Rows)
        {
            catalog.Define("goal tab", row.Text("id"));
            catalog.AddText(row["id"] + "GoalCategory", row.Text("title"), row);
            catalog.Need("sprite", row.Text("picture"), row);
        }

        catalog.AddTitleData(
            "AchievementCategories",
            sheet.Rows.Select((row, i) => new { id = row["id"], icon = row["picture"], priority = i + 1 }).ToArray(),
            sheet.File);
    }

    private static void ReadGoals(TableCatalog catalog)
    {
        Sheet sheet = catalog.Read("goals.tsv", "id", "tab", "target", "reward", "event", "title", "text");
        foreach (SheetRow row in sheet.Rows)
        {
            catalog.Define("goal", row.Text("id"));
            catalog.AddText($"Achievement{row["id"]}Title", row.Text("title"), row);
            catalog.AddText($"Achievement{row["id"]}Desc", row.Text("text"), row);
            catalog.Need("goal tab", row.Text("tab"), row);
            if (!char.IsAsciiDigit(row.Text("reward")[0]))
                catalog.Need("item", row["reward"], row);
        }

        IEnumerable<object> goals =
            sheet.Rows.Select(row => Goal(row["id"], Target(row), row["reward"], row["tab"], row.Flag("event")));
        catalog.AddTitleData("Achievements", goals.Concat(CareerTables.Goals(catalog)).ToArray(), sheet.File);

        int Target(SheetRow row) => FindTables.CountFinds(catalog, row["target"]) ?? row.Int("target");
    }

    private static void ReadLists(TableCatalog catalog)
    {
        const string File = "tables/todos.json";
        List<TodoList> lists = catalog.Content.ReadJson<List<TodoList>>(File);
        foreach (TodoList list in lists)
        {
            string place = $"list \"{list.Id}\"";
            catalog.Need("item", list.Item, File, place);
            catalog.Need("item", list.OrItem, File, place);
            catalog.AddText($"Todo{list.Id}Title", list.Title, File, place);
            catalog.AddText($"Todo{list.Id}ShortDesc", list.Text, File, place);
            catalog.AddText($"Todo{list.Id}Conc", list.Closing, File, place);
            if (list.Tasks.Count != 3)
                throw new ContentException(File, place, $"a list has three tasks, not {list.Tasks.Count}");
            for (int i = 0; i < list.Tasks.Count; i++)
            {
                catalog.AddText($"Todo{list.Id}Obj{i + 1}Title", list.Tasks[i].Title, File, place, filled: "[amount] [max]");
                catalog.AddText($"Todo{list.Id}Obj{i + 1}ShortDesc", list.Tasks[i].Hint, File, place, filled: "[amount] [max]");
            }
        }

        catalog.AddTitleData("TodoList", lists.Select(Record).ToArray(), File);
    }

    private static object Record(TodoList list) => new
    {
        active = true,
        id = list.Id,
        imageIcon = list.IsRoom ? "" : list.Item,
        rewardItemId = list.Item,
        rewardItemIdAlt = list.OrItem,
        rewardType = list.Item.Length > 0 ? "item" : "CN",
        rewardAmount = list.Item.Length > 0 ? list.Amount : list.Coins,
        cooldown = list.Pause,
        todoList = list.Tasks.Select(task => new { id = task.Id, progressCap = task.Target }),
    };

    [JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
    private sealed record TodoList(
        [property: JsonRequired] string Id, [property: JsonRequired] string Title, [property: JsonRequired] string Text,
        [property: JsonRequired] string Closing, [property: JsonRequired] List<TodoTask> Tasks)
    {
        public string Item { get; init; } = "";
        public string OrItem { get; init; } = "";
        public int Coins { get; init; }
        public int Amount { get; init; } = 1;
        public int Pause { get; init; }
        public bool IsRoom => Item.StartsWith("Room", StringComparison.Ordinal) || Item.StartsWith("Garden", StringComparison.Ordinal);
    }

    [JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
    private sealed record TodoTask(
        [property: JsonRequired] string Id,
        [property: JsonRequired] int Target,
        [property: JsonRequired] string Title,
        [property: JsonRequired] string Hint);
}
