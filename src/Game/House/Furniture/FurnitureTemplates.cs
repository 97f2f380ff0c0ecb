using System.Numerics;
using Engine;
using Engine.Drawing;
using Navigation;
using Newtonsoft.Json;

/// <summary>Creates furniture from its data. A piece needs its own class only for special behaviour.</summary>
public static class FurnitureTemplates
{
    public const string Layer = "Placeable";
    private const string Prefix = "item_";

    private static readonly Dictionary<string, Func<PlaceableInteractiveObject>> s_kinds = new()
    {
        ["AdultBedFurn"] = static () => new AdultBedIntObject(),
        ["KidsBedFurn"] = static () => new KidBedIntObject(),
        ["DeskLamp"] = static () => new LampInteractiveObject(),
        ["TVFurn"] = static () => new TVInteractiveObject(),
        ["PlayStructure"] = static () => new PlayStructureInterObject(),
        [LaundryBasket.Type] = static () => new LaundryBasket(),
        ["Pool"] = static () => new PoolInterObject(),
        ["EaselFurn"] = static () => new ArtworkInterObject(),
        ["CarouselEdge"] = static () => new CarouselInterObject(),
        ["PetFoodTray"] = static () => new PetDishesInterObject(),
        ["PingpongTable"] = static () => new PingPongInterObject(),
    };

    /// <summary>Registers the "item_" assets of all furniture with the asset loader.</summary>
    public static void Register()
    {
        BuiltInAssets.Register(static path =>
            path.StartsWith(Prefix, StringComparison.Ordinal) && AssetBundleManager.GetAsset(path, typeof(string)) is string json
                ? Read(path, json) : null);
        BuiltInAssets.Register("SellText", new ObjectTemplate("SellText", static () =>
        {
            var price = new SceneObject("SellText");
            price.Add(new TextRenderer { SortingOrder = 1, IsSelfLit = true });
            return price;
        }));
    }

    private static FurnitureDataObject? Read(string asset, string json)
    {
        if (JsonConvert.DeserializeObject<ObjectDesign>(json) is not { } design)
            return null;
        byte[]? footprint = AssetBundleManager.GetAsset(asset, typeof(byte[])) as byte[];
        return new FurnitureDataObject(
            design.Id,
            design.ObjectType,
            new ObjectTemplate(design.Id, () => Make(design, footprint)),
            SpriteCache.Find(design.Id));
    }

    private static SceneObject Make(ObjectDesign design, byte[]? footprint)
    {
        var owner = new SceneObject(design.Id) { Layer = Layers.Find(Layer) };
        PlaceableInteractiveObject piece = s_kinds.TryGetValue(design.ObjectType, out Func<PlaceableInteractiveObject>? make)
            ? make()
            : FurnitureUses.Make(design);
        owner.Add(piece);
        piece.identifier = design.Id;
        piece._hasAutoOrientation = design.OnWall;
        // One points at the place on the wall, not at the floor below it.
        if (design.OnWall)
            piece._heldPositionOffsetClose = piece._heldPositionOffsetFar = new Vector3(0, -design.Height / 2, 0);
        ObjectParts.AddPlaces(piece, design);
        piece.TakePoints(design.Points);
        piece.Look = ObjectParts.AddLook(piece, design);

        piece._mainSpriteData = Side(design.Front);
        if (design.Back is { } back)
            piece._backSpriteData = Side(back);
        owner.Add<PolygonCollider>().SetPaths([ObjectShape.Block(design.Footprint, design.Height)]);
        owner.Add(new FMapGridAdder { _contentType = HvNode.TileType.Furniture, _fmapData = footprint });
        FurnitureUses.AddTo(piece);
        PetFurniture.AddTo(piece);
        Hotspots.AddTo(piece);
        ObjectParts.AddInterest(piece, s_kinds.ContainsKey(design.ObjectType));
        return owner;
    }

    private static PlaceableInteractiveObject.SpriteData Side(ObjectPictures side) =>
        new() { Sprite = SpriteCache.Find(side.Sprite) };
}
