namespace Game.Tests.Shell;

/// <summary>Just enough catalogue, stores and title data for the backend to serve a game.</summary>
internal static class SmallEconomy
{
    private static readonly (string File, string Text)[] s_tables =
    [
        ("catalogue.json", """
            {"version":"10200","items":[
                {"itemId":"BedPineDouble","itemClass":"furnitureItem","displayName":"Pine bed","prices":{"CN":100}}
            ]}
            """),
        ("stores.json", """
            {"stores":[{"id":"PlanA:Furniture","displayName":"Furniture","entries":[
                {"itemId":"BedPineDouble","prices":{"CN":90}}
            ]}]}
            """),
        ("new-game.json", """{"currencies":{"FD":300},"items":["BedPineDouble"]}"""),
        ("title-data/UsedPlayfabStores.json", """[{"id":"store_PlanA_Furniture"}]"""),
    ];

    public static string Write(string folder)
    {
        string economy = Path.Combine(folder, "economy");
        Directory.CreateDirectory(Path.Combine(economy, "title-data"));
        foreach ((string file, string text) in s_tables)
            File.WriteAllText(Path.Combine(economy, file), text);
        return economy;
    }
}
