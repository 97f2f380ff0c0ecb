extern alias Game;

using System.Globalization;
using ContentBuilder.Building;
using Newtonsoft.Json.Linq;
using StoreItemLook = Game::UI.Store.StoreItemLook;

namespace ContentBuilder.Tables;

/// <summary>
/// Reads the tables in "items". All share one set of columns; table-wide settings come first: "@class" the kind of item, "@store" who sells
/// it, "@uses" how often one can be used, "@once" used up when bought, "@data" further properties.
/// </summary>
internal sealed class ItemTables(TableCatalog catalog, IReadOnlyDictionary<string, Page> pages)
{
    public static readonly string[] Columns =
    [
        "id", "price", "store", "name", "text", "page", "once", "contents", "bundle", "effect", "amount", "group", "share",
        "benefit", "generation", "approval", "popularity", "owned", "type", "house", "event", "collection", "likes", "for",
        "plan", "fail", "drawing", "look", "gender", "rarity", "breed", "pattern", "body", "coat", "minutes", "raffles",
    ];

    /// <summary>Columns that are numbers in the game's own record of the item.</summary>
    private static readonly (string Column, string Key)[] s_numbers =
    [
        ("benefit", "Benefit"), ("generation", "GenerationLock"), ("approval", "Approval"), ("popularity", "Popularity"),
        ("owned", "AvailableCount"), ("look", "BodySkinId"), ("pattern", "CoatPatternId"), ("body", "BaseGradientId"),
        ("coat", "CoatGradientId"), ("minutes", "length"),
    ];

    /// <summary>Columns that refer to a name, with its kind.</summary>
    private static readonly (string Column, string Key, string Kind)[] s_names =
    [
        ("type", "extra1", ""), ("house", "reqHouse", ""), ("rarity", "Rarity", ""), ("event", "reqEvent", "happening"),
        ("collection", "CollectionLock", "collection"), ("breed", "Breed", "breed"), ("plan", "behavior", "plan"),
        ("fail", "failBehavior", "plan"),
    ];

    /// <summary>The number of items on each page so far.</summary>
    private readonly Dictionary<string, int> _lengths = [];

    public void Read()
    {
        foreach (string file in catalog.Content.Files("tables/items/*.tsv"))
        {
            var sheet = Sheet.Read(catalog.Content, file, Columns);
            foreach (SheetRow row in sheet.Rows)
                Add(row);
        }
    }

    private void Add(SheetRow row)
    {
        Sheet sheet = row.Sheet;
        var item = new Item(row)
        {
            Class = sheet.Setting("class") ?? throw new ContentException(sheet.File, "", "\"@class\" is missing"),
            Name = row.Text("name"),
            Description = row["name"],
            Stores = StoresOf(row),
        };
        if (row.Has("price"))
            item.Prices["CN"] = row.Int("price");
        if (sheet.Setting("uses") is { } uses)
            item.Uses = int.Parse(uses, CultureInfo.InvariantCulture);
        if (sheet.Setting("once") is not null || row.Flag("once"))
            item.Consumable = new { usagePeriod = 5 };

        AddPairs(item, sheet.Setting("data") ?? "");
        AddProperties(item);
        AddPages(item);
        if (item.Class == "furnitureItem" && item.Data["InventoryTab"] is null)
            throw row.Fault("it would be lost when it is put away; name a page that has a drawer, or add InventoryTab to @data");
        AddContents(item);
        AddTexts(item);
        catalog.Items.Add(item);
        catalog.Define("item", item.Id);
    }

    private static string[] StoresOf(SheetRow row)
    {
        string stores = row.Has("store") ? row["store"] : row.Sheet.Setting("store") ?? "";
        return stores is "" or "-" ? [] : stores.Split(' ');
    }

    private void AddProperties(Item item)
    {
        SheetRow row = item.Row;
        foreach ((string column, string key) in s_numbers)
            if (row.Has(column))
                item.Data[key] = row.Int(column);
        foreach ((string column, string key, string kind) in s_names)
        {
            if (!row.Has(column))
                continue;
            item.Data[key] = row[column];
            if (kind.Length > 0)
                catalog.Need(kind, row[column], row);
        }

        if (row.Has("gender"))
            item.Data["Gender"] = row.Choice("gender", "male", "female");
        if (row["rarity"] == "Reward")
            item.Data["ClothingType"] = "Reward";
        if (row.Has("for"))
            item.Data["UpgradeType"] = row.Choice("for", "None", "Adult", "Kid", "All", "Pet");
        if (row.Has("likes"))
            item.Data["Likes"] = new JArray(row.List("likes"));
        foreach (string like in row.List("likes"))
            catalog.Need("like", like, row);
        if (row.Has("raffles"))
            item.Data["RaffleIds"] = Raffles(item);
        if (row.Has("type"))
        {
            catalog.Define("object type", row["type"]);
            catalog.Need($"piece of type {row["type"]}", item.Id, row);
        }

        AddPairs(item, row["effect"]);
    }

    /// <summary>The draw behind each raffle that the player can choose.</summary>
    private JObject Raffles(Item item)
    {
        var raffles = new JObject();
        foreach (string pair in item.Row.List("raffles"))
        {
            (string choice, string raffle) = Split(item, pair);
            raffles[choice] = raffle;
            catalog.Need("raffle", raffle, item.Row);
        }

        return raffles;
    }

    /// <summary>"energyBonus=25 AllowedInSale=false": whole numbers, true and false, and words.</summary>
    private static void AddPairs(Item item, string pairs)
    {
        foreach (string pair in pairs.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            (string key, string value) = Split(item, pair);
            item.Data[key] = int.TryParse(value, CultureInfo.InvariantCulture, out int number) ? number
                : bool.TryParse(value, out bool flag) ? flag
                : value;
        }
    }

    private static (string Key, string Value) Split(Item item, string pair)
    {
        int sign = pair.IndexOf('=');
        return sign > 0 ? (pair[..sign], pair[(sign + 1)..]) : throw item.Row.Fault($"\"{pair}\" must look like name=value");
    }

    /// <summary>Items appear on their pages in row order.</summary>
    private void AddPages(Item item)
    {
        if (!item.Row.Has("page"))
            return;

        string[] names = item.Row.List("page");
        var order = new JObject();
        foreach (string name in names)
        {
            if (!pages.TryGetValue(name, out Page? page))
                throw item.Row.Fault($"there is no page \"{name}\"; pages are in pages.tsv");
            order[name] = 10 * (_lengths[name] = _lengths.GetValueOrDefault(name) + 1);
            if (page.Drawer.Length > 0)
                item.Data["InventoryTab"] ??= page.Drawer;
            if (page.IsEvent)
                item.Data["AllowedInSale"] = false;
        }

        bool isFurniture = item.Class == "furnitureItem";
        item.Data[isFurniture ? "FurnitureStoreTabs" : "StoreTabs"] = new JArray(names);
        item.Data[isFurniture ? "FurnitureTabOrder" : "TabOrder"] = order;
    }

    private void AddContents(Item item)
    {
        SheetRow row = item.Row;
        if (row.Has("bundle"))
        {
            item.Data["sku"] = item.Data["bundleId"] = row["bundle"];
            catalog.Need("item", row["bundle"], row);
        }

        if (!row.Has("contents"))
            return;

        item.Bundle = new Item.Contents();
        foreach (string part in row.List("contents"))
        {
            if (!part.Contains('='))
            {
                item.Bundle.Items.Add(part);
                catalog.Need("item", part, row);
                continue;
            }

            (string currency, string amount) = Split(item, part);
            item.Bundle.Currencies[currency] = int.Parse(amount, CultureInfo.InvariantCulture);
        }
    }

    private void AddTexts(Item item)
    {
        SheetRow row = item.Row;
        if (item.Class == "clothingItem" && row["rarity"] != "Reward")
        {
            if (row.Has("text"))
                throw row.Fault("outfits of the shops share the text of their rarity, so nobody would read this one");
            item.Description =
                $"{(row["gender"] == "male" ? "Boys" : "Girls")}Outfit{row.Choice("rarity", "Common", "Uncommon", "Rare") + 1}";
            return;
        }

        string name = row["name"];
        catalog.AddText(item.Id + "ShortDesc", name, row);
        catalog.AddText(item.Id + "LongDesc", row.Text("text"), row, PlaceholdersOf(item));
        if (item.Class == "furnitureItem" || item.Stores.Contains("Career")) // the name is used inside sentences
            catalog.AddText(item.Id, $"the {char.ToLowerInvariant(name[0])}{name[1..]}", row);

        if (item.Class == "petItem")
            item.Description = item.Id; // listings find pets by it
    }

    /// <returns>What the game fills into the description.</returns>
    private static string PlaceholdersOf(Item item) => item.Id is "MaidService" or "GardeningService" ? "{hours} {salary}"
        : item.Id is "BoardingSchool" or "BoardingSchoolLongTerm" ? "[value] [value2]"
        : StoreItemLook.TellsLength(item.Id) || item.Bundle?.Currencies.ContainsKey("CN") == true ? "[value]"
        : "";
}
