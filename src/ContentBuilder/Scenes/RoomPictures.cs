extern alias Game;

using System.Collections.Concurrent;
using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine;
using Engine.Assets;
using SkiaSharp;
using ObjectDesign = Game::ObjectDesign;
using RoomConstructionInfo = Game::RoomConstructionInfo;
using RoomDesign = Game::RoomDesign;
using SceneDesign = Game::SceneDesign;

namespace ContentBuilder.Scenes;

/// <summary>Store images of rooms, each as it will look in the house. The sprite has the room's name.</summary>
internal sealed class RoomPictures(BuildContext context, SceneDesign scene, IReadOnlyDictionary<string, RoomConstructionInfo> relations)
{
    private const int Width = 384, Height = 288;

    /// <summary>The margin around the room, and the height of its walls.</summary>
    private const float Margin = 20, WallHeight = 126;

    /// <summary>Pixels per world unit, for a plan that is about a quarter as large as the scene.</summary>
    private const float PlanScale = .32f;

    private readonly ConcurrentDictionary<string, (SpriteInfo Info, byte[] Pixels)?> _sprites = [];

    public void Add()
    {
        Game::SceneDesign bare = scene with { StartFurniture = [] };
        Parallel.ForEach(scene.Rooms.Where(room => room.IsSaved), room =>
        {
            Rect view = ViewOf(room);
            using SKImage image = new SceneView(bare, relations, this, room.Id).Paint(view, Width / view.Width);
            Store(room.Id, image, Width, Height);
        });
    }

    /// <summary>A picture of a part of the scene, at one pixel a unit.</summary>
    public void AddView(string name, Rect view)
    {
        using SKImage image = new SceneView(scene, relations, this).Paint(view, 1);
        Store(name, image, image.Width, image.Height);
    }

    /// <summary>The whole scene without its house, for the store's plan of the rooms.</summary>
    public void AddPlan(string name)
    {
        Game::SceneDesign bare = scene with
        {
            StartFurniture = [],
            Rooms = [.. scene.Rooms.Where(room => room.StartsOn && room.Type == Game::Metadata.RoomType.Outside)],
        };
        using SKImage image = new SceneView(bare, relations, this).Paint(Rect.FromCorners(scene.ViewMin, scene.ViewMax), PlanScale);
        Store(name, image, image.Width, image.Height);
    }

    public (SpriteInfo Info, byte[] Pixels)? Sprite(string name) => _sprites.GetOrAdd(name, context.FindSprite);

    public ObjectDesign? Object(string name) => context.FindJson<ObjectDesign>(name);

    private unsafe void Store(string name, SkiaSharp.SKImage image, int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        fixed (byte* target = pixels)
            image.ReadPixels(Picture.PixelFormat(width, height), (nint)target, width * 4, 0, 0);
        context.AddSprite(name, new Picture(width, height, pixels, 0, 0, PixelsPerUnit: 2));
    }

    private static Rect ViewOf(RoomDesign room)
    {
        Vector2 min = room.Area.Aggregate(Vector2.Min) - new Vector2(Margin), max = room.Area.Aggregate(Vector2.Max) + new Vector2(Margin);
        if (room.Type != Game::Metadata.RoomType.Outside)
            max.Y += WallHeight;
        Vector2 size = max - min;
        size = Vector2.Max(size, new Vector2(size.Y * Width / Height, size.X * Height / Width));
        return new Rect((min.X + max.X - size.X) / 2, (min.Y + max.Y - size.Y) / 2, size.X, size.Y);
    }
}
