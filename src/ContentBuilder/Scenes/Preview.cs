extern alias Game;

using System.Numerics;
using ContentBuilder.Pictures;
using ContentBuilder.Scenes.Painting;
using Engine.Assets;
using Newtonsoft.Json;
using SkiaSharp;
using CoastLine = Game::CoastLine;
using LandDesign = Game::LandDesign;
using ObjectDesign = Game::ObjectDesign;
using PictureDesign = Game::PictureDesign;
using SceneDesign = Game::SceneDesign;

namespace ContentBuilder.Scenes;

/// <summary>Shows a built scene as the game will put it together, with the rooms that somebody names.</summary>
internal sealed class Preview
{
    private readonly Bundle _scenes, _furniture;
    private readonly SceneDesign _scene;
    private readonly HashSet<string> _standing;
    private readonly GroundPlane _ground;
    private readonly List<(GroundBox Box, Action<SKCanvas> Paint)> _upright = [];

    private Preview(string content, string name, IEnumerable<string> rooms)
    {
        _scenes = Bundle.Open("scenes", Path.Combine(content, "scenes"));
        _furniture = Bundle.Open("furniture", Path.Combine(content, "furniture"));
        _scene = JsonConvert.DeserializeObject<SceneDesign>(_scenes.ReadText("scene_" + name) ?? throw new InvalidOperationException($"There is no scene \"{name}\"."))!;
        _ground = new GroundPlane(default);
        var relations = JsonConvert.DeserializeObject<Game::RoomConstructionInfo[]>(_scenes.ReadText("H1RoomData")!)!.ToDictionary(room => room.roomID);
        _standing = [.. _scene.Rooms.Where(room => room.StartsOn).Select(room => room.Id)];
        foreach (var room in rooms)
            Build(room, relations);
        var walls = _standing.SelectMany(room => relations[room].wallsOn).Except(_standing.SelectMany(room => relations[room].wallOff)).ToArray();
        _standing.UnionWith(walls);
    }

    /// <param name="rooms">Those that were built since the start; what they need comes by itself.</param>
    public static void Save(string content, string name, string path, IEnumerable<string> rooms, float scale = 1)
    {
        var preview = new Preview(content, name, rooms);
        var size = preview._scene.ViewMax - preview._scene.ViewMin;
        using var surface = SKSurface.Create(Picture.PixelFormat((int)(size.X * scale), (int)(size.Y * scale)));
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(-preview._scene.ViewMin.X, preview._scene.ViewMax.Y);
        preview.Paint(surface.Canvas);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    private void Build(string id, Dictionary<string, Game::RoomConstructionInfo> relations)
    {
        if (_standing.Contains(id))
            return;
        foreach (var need in relations[id].roomsOn)
            Build(need, relations);
        foreach (var old in relations[id].roomsOff.Where(_standing.Remove))
            _standing.ExceptWith(relations[old].roomsRemove);
        _standing.Add(id);
    }

    private void Paint(SKCanvas canvas)
    {
        if (_scene.Land is { } land)
            PaintLand(canvas, land);
        var pictures = _scene.Pictures.Where(IsSeen).ToArray();
        foreach (var picture in pictures.Where(picture => picture.Size == default).OrderBy(picture => picture.Order))
            Sprite(canvas, _scenes, picture.Frames[0], picture.At, picture.Scale, picture.IsMirrored);
        foreach (var picture in pictures.Where(picture => picture.Size != default))
            Upright(picture.At + picture.Corner, picture.Size, c => Sprite(c, _scenes, picture.Frames[0], picture.At, picture.Scale, picture.IsMirrored));

        foreach (var fixture in _scene.Rooms.Where(room => _standing.Contains(room.Id)).SelectMany(room => room.Fixtures).Where(fixture => fixture.Look.Length > 0 && fixture.RequiredItem.Length == 0))
            Thing(canvas, _scenes, "fixture_" + fixture.Look, fixture.At, fixture.Facing);
        foreach (var lawn in _scene.Rooms.Where(room => _standing.Contains(room.Id)).Select(room => room.Lawn).OfType<Game::LawnDesign>())
            for (var i = 0; i < lawn.Rows * lawn.Columns; i++)
                Sprite(canvas, _scenes, i / lawn.Columns % 2 == 0 ? "lawn_GreenShort" : "lawn_GreenMedium", lawn.First + lawn.Row * (i / lawn.Columns) + lawn.Column * (i % lawn.Columns), 1, false);
        foreach (var piece in _scene.StartFurniture)
            Thing(canvas, _furniture, "item_" + piece.Item, piece.At, piece.Facing);

        foreach (var thing in PaintOrder.Sort(_upright, thing => thing.Box, _ => 0))
            thing.Paint(canvas);
    }

    private bool IsSeen(PictureDesign picture) =>
        (picture.With.Count == 0 || picture.With.Any(_standing.Contains)) && picture.Needs.All(_standing.Contains) && !picture.Without.Any(_standing.Contains);

    private void Thing(SKCanvas canvas, Bundle bundle, string design, Vector2 at, string facing)
    {
        var thing = JsonConvert.DeserializeObject<ObjectDesign>(bundle.ReadText(design)!)!;
        var side = facing is "NW" or "NE" ? thing.Back ?? thing.Front : thing.Front;
        var isMirrored = facing is "SW" or "NE";
        var size = isMirrored ? new Vector2(thing.Footprint.Y, thing.Footprint.X) : thing.Footprint;
        var north = at + new Vector2(isMirrored ? -size.X : size.Y, 0);
        if (side.Shadow.Length > 0)
            Sprite(canvas, bundle, side.Shadow, at, 1, isMirrored);
        Upright(north, size, c =>
        {
            Sprite(c, bundle, side.Sprite, at, 1, isMirrored);
            foreach (var prop in thing.Props.Where(prop => prop.StartActive && side.Props.ContainsKey(prop.Id)))
                Sprite(c, bundle, side.Props[prop.Id].Frames[0], at, 1, isMirrored);
        });
    }

    private void Upright(Vector2 corner, Vector2 size, Action<SKCanvas> paint)
    {
        var north = _ground.ToGround(corner);
        _upright.Add((new GroundBox(north, north + size), paint));
    }

    private static void Sprite(SKCanvas canvas, Bundle bundle, string name, Vector2 at, float scale, bool isMirrored)
    {
        if (!bundle.TryGetSprite(name, out var info) || info.Width == 0 || !bundle.TryRead(AssetTypes.Sprite, name, out var pixels))
            return;
        using var image = SKImage.FromPixelCopy(Picture.PixelFormat(info.Width, info.Height), pixels, info.Width * 4);
        canvas.Save();
        canvas.Translate(at.X, -at.Y);
        canvas.Scale(isMirrored ? -scale : scale, scale);
        var box = SKRect.Create(info.Min.X, -info.Min.Y - info.Height / info.PixelsPerUnit, info.Width / info.PixelsPerUnit, info.Height / info.PixelsPerUnit);
        canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }

    private void PaintLand(SKCanvas canvas, LandDesign land)
    {
        canvas.Clear(SKColor.Parse(land.Sea));
        foreach (var band in land.Coast)
            Fill(canvas, CoastLine.At(land.Shore, band, 0), band.Colour);
        Fill(canvas, land.Grass, land.LawnEdge, 6.5f);
        Fill(canvas, land.Grass, land.Lawn);
        foreach (var patch in land.Patches)
        {
            using var paint = new SKPaint { Color = SKColor.Parse(patch.Colour), IsAntialias = true };
            canvas.DrawOval(patch.At.X, -patch.At.Y, patch.Size.X, patch.Size.Y, paint);
        }

        foreach (var detail in land.Details)
            foreach (var place in detail.Places)
                Sprite(canvas, _scenes, detail.Sprite, new Vector2(place.X, place.Y), MathF.Abs(place.Z), place.Z < 0);
    }

    private static void Fill(SKCanvas canvas, IEnumerable<Vector2> outline, string colour, float line = 0)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. outline.Select(point => new SKPoint(point.X, -point.Y))], true);
        using var path = builder.Detach();
        using var paint = new SKPaint
        {
            Color = SKColor.Parse(colour),
            IsAntialias = true,
            Style = line > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
            StrokeWidth = line,
        };
        canvas.DrawPath(path, paint);
    }
}
