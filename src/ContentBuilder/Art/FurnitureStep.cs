using ContentBuilder.Building;

namespace ContentBuilder.Art;

/// <summary>All pieces of furniture: their world and store sprites, their footprints and their data.</summary>
internal sealed class FurnitureStep : IBuildStep
{
    private const string Drawings = "art/furniture", Files = "objects/furniture";
    private const int IconPixels = 224;

    public BundleInfo Bundle { get; } = new("furniture");

    public IReadOnlyList<string> Inputs => [Drawings, Files];

    public void Build(BuildContext context) =>
        Parallel.ForEach(context.Content.Files($"{Files}/*.json"), file =>
            AddPiece(context, Path.GetFileNameWithoutExtension(file), Path.GetFileNameWithoutExtension(file)));

    /// <param name="model">The piece whose file and drawings are used.</param>
    internal static void AddPiece(BuildContext context, string id, string model)
    {
        string file = $"{Files}/{model}.json";
        PieceFile piece = context.Content.ReadJson<PieceFile>(file);
        var baker = new PieceBaker(context, file, $"{Drawings}/{model}", piece);

        context.AddJson("item_" + id, baker.Bake(id, id));
        context.AddData("item_" + id, FootprintMap.Make(id, piece));
        context.AddSprite(id, baker.Icon(IconPixels));
        context.Define($"piece of type {piece.Type}", id);
    }
}
