namespace Harness;

/// <summary>No bundles and no texts, and just enough catalogue, stores and title data for the backend to serve a game.</summary>
internal static class SmallContent
{
    private static readonly (string File, string Text)[] s_files =
    [
        ("bundles.json", """{"bundleGroups":[]}"""),
        ("tables/catalogue.json", """
            {"version":"10200","items":[
                {"itemId":"BedPineDouble","itemClass":"furnitureItem","displayName":"Pine bed","prices":{"CN":100}}
            ]}
            """),
        ("tables/stores.json", """
            {"stores":[{"id":"PlanA:Furniture","displayName":"Furniture","entries":[{"itemId":"BedPineDouble","prices":{"CN":90}}]}]}
            """),
        ("tables/new-game.json", """{"currencies":{"FD":300},"items":["BedPineDouble"]}"""),
        ("tables/title-data/UsedPlayfabStores.json", """[{"id":"store_PlanA_Furniture"}]"""),
    ];

    /// <returns>The folder that was written.</returns>
    public static string Write(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "tables", "title-data"));
        Directory.CreateDirectory(Path.Combine(folder, "texts"));
        foreach ((string file, string text) in s_files)
            File.WriteAllText(Path.Combine(folder, file), text);
        return folder;
    }
}
