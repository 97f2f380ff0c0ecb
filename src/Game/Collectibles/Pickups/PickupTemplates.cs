using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Builds the pickup for any find or piece of trash that has a drawing.</summary>
internal static class PickupTemplates
{
    /// <summary>Pickups are flat enough to lie under everything that stands, which spares them the depth sorting.</summary>
    private const int GroundOrder = -1;

    private const int SparkleFrames = 6;

    /// <summary>Finds are drawn at the size they have in a hand; on the grass they must be seen from afar.</summary>
    private const float FindScale = 1.3f;

    /// <summary>Larger than the drawings, so that a dropped person needn't be aimed exactly.</summary>
    private static readonly Vector2 s_dropArea = new(56, 52);

    /// <returns>Null if there is no such drawing.</returns>
    public static ObjectTemplate? Find(string name) => AssetLoader.GetSprite(name + "_lying", null) is { } picture
        ? new ObjectTemplate("pickup_" + name, () => Build(name, picture))
        : null;

    private static SceneObject Build(string name, Sprite picture)
    {
        var owner = new SceneObject(name);
        var look = new SceneObject("Look", owner.Transform);
        var trash = TrashKind.Of(name);
        string type = trash?.ObjectType ?? (name.StartsWith("Minerals", StringComparison.Ordinal) ? "Mineral" : "Collectable");
        owner.Add(new BoxCollider { Size = s_dropArea, Centre = new Vector2(0, 10) });
        owner.Add(new PickupObject
        {
            identifier = name,
            objectType = type,
            observeString = "Observe" + type,
            isPointOfInterest = true,
            Trash = trash,
            Look = look,
            mySprite = AddPicture(look, picture, GroundOrder, Vector3.Zero),
            onTopObject = type == "Mineral"
                ? AddPicture(look, SpriteCache.Find("mineral-top_lying"), GroundOrder, new(0, 0, -0.01f)).Owner
                : null,
        });
        if (trash is null)
        {
            look.Transform.LocalScale = new Vector3(FindScale, FindScale, 1);
            AddSparkle(look);
        }

        return owner;
    }

    private static SpriteRenderer AddPicture(SceneObject look, Sprite? sprite, int order, Vector3 offset)
    {
        var renderer = new SpriteRenderer { Sprite = sprite, SortingOrder = order };
        new SceneObject("Picture", look.Transform).Add(renderer).Transform.LocalPosition = offset;
        return renderer;
    }

    private static void AddSparkle(SceneObject look)
    {
        SceneObject sparkle = AddPicture(look, null, order: 0, new Vector3(0, 12, 0)).Owner;
        // Whoever sleeps or stands before it covers it.
        sparkle.Add(new Standing { Corner = new Vector2(0, -8), Size = new Vector2(8, 8), IsLoose = true });
        SceneryFlipbook film = sparkle.Add<SceneryFlipbook>();
        film.Frames = [.. Enumerable.Range(0, SparkleFrames).Select(frame => SpriteCache.Find($"effect_Sparkle_{frame}"))];
        film.FramesPerSecond = 6;
    }
}
