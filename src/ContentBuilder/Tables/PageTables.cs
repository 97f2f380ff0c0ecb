namespace ContentBuilder.Tables;

/// <summary>Store pages and listings.</summary>
internal static class PageTables
{
    private static readonly (string Shop, string Key)[] s_shops =
        [("house", "UsedStores"), ("resort", "h2UsedResortStores"), ("pets", "UsedPetStores")];

    public static Dictionary<string, Page> Read(TableCatalog catalog)
    {
        Sheet sheet = catalog.Read("pages.tsv", "id", "shop", "picture", "drawer", "room", "event", "sale", "title");
        foreach ((string shop, string key) in s_shops)
            catalog.AddTitleData(key, sheet.Rows.Where(row => row["shop"] == shop).Select(Record).ToArray(), sheet.File);

        foreach (SheetRow row in sheet.Rows)
        {
            row.Choice("shop", [.. s_shops.Select(shop => shop.Shop)]);
            catalog.Define("page", row.Text("id"));
            catalog.AddText("Tab" + row["id"], row.Text("title"), row);
            catalog.Need("item", row.Text("picture"), row);
            catalog.Need("room", row["room"], row);
            catalog.Need("happening", row["event"], row);
        }

        return sheet.Rows.ToDictionary(row => row["id"], row => new Page(row["drawer"], IsEventStore(row)));
    }

    /// <summary>Every store that an item names, as the backend lists it and as the game asks for it.</summary>
    public static object Listings(TableCatalog catalog)
    {
        string[] stores = catalog.Items.SelectMany(item => item.Stores).Distinct().Order(StringComparer.Ordinal).ToArray();
        catalog.AddTitleData(
            "UsedPlayfabStores",
            stores.Select(store => new { id = "store_PlanA_" + store, minVersion = 0, isEventStore = false }).ToArray(),
            "tables/items");
        return new
        {
            stores = stores.Select(store => new
            {
                id = "PlanA:" + store,
                displayName = store.TrimEnd('2'), // a second listing of the same tab
                entries = catalog.Items.Where(item => item.Stores.Contains(store))
                    .Select(item => new { itemId = item.Id, prices = item.Prices }),
            }),
        };
    }

    private static bool IsEventStore(SheetRow row) => row["shop"] == "house" && row.Has("event");

    private static object Record(SheetRow row) => new
    {
        id = row["id"],
        requiredRoom = row["room"],
        localizedString = "Tab" + row["id"],
        imageFileName = row["picture"],
        minVersion = 0,
        allowedInSale = row.Flag("sale"),
        isEventStore = IsEventStore(row),
        eventId = row["event"],
    };
}
