using ContentBuilder.Building;
using ContentBuilder.Tables;

namespace ContentBuilder.Art;

/// <summary>
/// Furniture that looks like another piece, because nobody has drawn it yet. It has its own bundle, so that adding a row rebuilds quickly.
/// </summary>
internal sealed class LookalikeStep : IBuildStep
{
    private const string Items = "tables/items/*.tsv";

    public BundleInfo Bundle { get; } = new("lookalikes");

    public IReadOnlyList<string> Inputs { get; } = [Items, "art/furniture", "objects/furniture"];

    public void Build(BuildContext context)
    {
        foreach (SheetRow? row in context.Content.Files(Items)
            .SelectMany(file => Sheet.Read(context.Content, file, ItemTables.Columns).Rows)
            .Where(row => row.Has("drawing")))
        {
            if (!context.Content.Has($"objects/furniture/{row["drawing"]}.json"))
                throw row.Fault($"there is no piece \"{row["drawing"]}\" whose drawing it could have");
            FurnitureStep.AddPiece(context, row["id"], row["drawing"]);
        }
    }
}
