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
        foreach (SheetRow row in context.Content.Files(Items)
            .SelectMany(file => Sheet.Read(context.Content, file, ItemTables.Columns).Rows)
            .Where(row => row.Has("drawing")))
        {
            string model = row["drawing"], file = $"objects/furniture/{model}.json";
            if (!context.Content.Has(file))
                throw row.Fault($"there is no piece \"{model}\" whose drawing it could have");
            string type = context.Content.ReadJson<PieceFile>(file).Type;
            if (row["type"] != type)
                throw row.Fault($"\"{model}\" is of the type {type}, and lends its drawing only to that type");
            FurnitureStep.AddPiece(context, row["id"], model);
        }
    }
}
