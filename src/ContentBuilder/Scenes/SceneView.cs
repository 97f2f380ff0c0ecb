extern alias Game;

using System.Numerics;
using ContentBuilder.Pictures;
using ContentBuilder.Scenes.Painting;
using Engine;
using SkiaSharp;
using CoastLine = Game::CoastLine;
using LandDesign = Game::LandDesign;
using LawnDesign = Game::LawnDesign;
using PictureDesign = Game::PictureDesign;
using RoomConstructionInfo = Game::RoomConstructionInfo;
using SceneDesign = Game::SceneDesign;

namespace ContentBuilder.Scenes;

/// <summary>A scene as the game puts it together, with some rooms built.</summary>
internal sealed class SceneView
{
    private readonly SceneDesign _scene;
    private readonly RoomPictures _assets;
    private readonly HashSet<string> _standing;
    private readonly GroundPlane _ground = new(default);
    private readonly List<(GroundBox Box, Action Paint)> _upright = [];
    private SKCanvas _canvas = null!;
    private Rect _view;

    /// <param name="room">A room built in addition to the starting ones; its prerequisites are added automatically.</param>
    public SceneView(
        SceneDesign scene,
        IReadOnlyDictionary<string, RoomConstructionInfo> relations,
        RoomPictures assets,
        string? room = null)
    {
        _scene = scene;
        _assets = assets;
        _standing = [.. scene.Rooms.Where(room => room.StartsOn).Select(room => room.Id)];
        if (room is not null)
            Build(room, relations);
        string[] walls = _standing.SelectMany(room => relations[room].wallsOn)
            .Except(_standing.SelectMany(room => relations[room].wallOff))
            .ToArray();
        _standing.UnionWith(walls);
    }

    /// <param name="view">The part to show, in world units.</param>
    /// <param name="scale">Pixels per world unit.</param>
    public SKImage Paint(Rect view, float scale)
    {
        using var surface = SKSurface.Create(
            Picture.PixelFormat((int)MathF.Round(view.Width * scale), (int)MathF.Round(view.Height * scale)));
        _canvas = surface.Canvas;
        _view = view;
        _canvas.Scale(scale);
        _canvas.Translate(-view.X, view.MaxY);
        if (_scene.Land is { } land)
            PaintLand(land);
        PaintPictures();
        PaintThings();
        foreach ((GroundBox Box, Action Paint) thing in PaintOrder.Sort(_upright, thing => thing.Box, _ => 0))
            thing.Paint();
        _upright.Clear();
        return surface.Snapshot();
    }

    private void Build(string id, IReadOnlyDictionary<string, RoomConstructionInfo> relations)
    {
        if (_standing.Contains(id))
            return;
        foreach (string need in relations[id].roomsOn)
            Build(need, relations);
        foreach (string old in relations[id].roomsOff.Where(_standing.Remove))
            _standing.ExceptWith(relations[old].roomsRemove);
        _standing.Add(id);
    }

    private void PaintPictures()
    {
        Game::PictureDesign[] pictures = _scene.Pictures.Where(IsSeen).ToArray();
        foreach (Game::PictureDesign picture in pictures.Where(picture => picture.Size == default).OrderBy(picture => picture.Order))
            Paint(picture.Frames[0], picture.At, picture.Scale, picture.IsMirrored);
        foreach (Game::PictureDesign picture in pictures.Where(picture => picture.Size != default))
            Stand(picture.At + picture.Corner, picture.Size, () =>
            {
                Paint(picture.Frames[0], picture.At, picture.Scale, picture.IsMirrored);
                if (picture.Hangings.Length > 0)
                    Paint(picture.Hangings, picture.At);
            });
    }

    private bool IsSeen(PictureDesign picture) =>
        (picture.With.Count == 0 || picture.With.Any(_standing.Contains))
        && picture.Needs.All(_standing.Contains)
        && !picture.Without.Any(_standing.Contains);

    private void PaintThings()
    {
        Game::RoomDesign[] rooms = _scene.Rooms.Where(room => _standing.Contains(room.Id)).ToArray();
        foreach (Game::LawnDesign lawn in rooms.Select(room => room.Lawn).OfType<LawnDesign>())
            for (int i = 0; i < lawn.Rows * lawn.Columns; i++)
                Paint(
                    i / lawn.Columns % 2 == 0 ? "lawn_GreenShort" : "lawn_GreenMedium",
                    lawn.First + lawn.Row * (i / lawn.Columns) + lawn.Column * (i % lawn.Columns));
        foreach (IReadOnlyList<Vector2> bed in rooms.SelectMany(room => room.Beds))
            Paint(bed[0].X - bed[3].X < 27 ? "bed_24_flowering" : "bed_30_flowering", bed[0]);
        foreach (Game::FixtureDesign fixture in rooms.SelectMany(room => room.Fixtures)
            .Where(fixture => fixture.Look.Length > 0 && fixture.RequiredItem.Length == 0))
            Thing("fixture_" + fixture.Look, fixture.At, fixture.Facing);
        foreach (Game::PlacedDesign piece in _scene.StartFurniture)
            Thing("item_" + piece.Item, piece.At, piece.Facing);
    }

    private void Thing(string design, Vector2 at, string facing)
    {
        if (_assets.Object(design) is not { } thing)
            return;
        Game::ObjectPictures side = facing is "NW" or "NE" ? thing.Back ?? thing.Front : thing.Front;
        bool isMirrored = facing is "SW" or "NE";
        Vector2 size = isMirrored ? new Vector2(thing.Footprint.Y, thing.Footprint.X) : thing.Footprint;
        Paint(side.Shadow, at, 1, isMirrored);
        Stand(at + new Vector2(isMirrored ? -size.X : size.Y, 0), size, () =>
        {
            Paint(side.Sprite, at, 1, isMirrored);
            foreach (Game::PropDesign prop in thing.Props.Where(prop => prop.StartActive && side.Props.ContainsKey(prop.Id)))
                Paint(side.Props[prop.Id].Frames[0], at, 1, isMirrored);
        });
    }

    private void Stand(Vector2 corner, Vector2 size, Action paint)
    {
        // In world units: no thing reaches further from its corner.
        const float Reach = 300;
        if (!_view.Grow(Reach).Contains(corner))
            return;
        Vector2 north = _ground.ToGround(corner);
        _upright.Add((new GroundBox(north, north + size), paint));
    }

    private void Paint(string name, Vector2 at, float scale = 1, bool isMirrored = false)
    {
        if (name.Length == 0 || _assets.Sprite(name) is not { Info: { Width: > 0 } info, Pixels: var pixels })
            return;
        Vector2 size = new Vector2(info.Width, info.Height) / info.PixelsPerUnit * scale;
        Vector2 corner = at + new Vector2(isMirrored ? -info.Min.X * scale - size.X : info.Min.X * scale, info.Min.Y * scale);
        if (!new Rect(corner.X, corner.Y, size.X, size.Y).Overlaps(_view))
            return;

        using var image = SKImage.FromPixelCopy(Picture.PixelFormat(info.Width, info.Height), pixels, info.Width * 4);
        _canvas.Save();
        _canvas.Translate(corner.X + (isMirrored ? size.X : 0), -corner.Y - size.Y);
        _canvas.Scale(isMirrored ? -1 : 1, 1);
        _canvas.DrawImage(image, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        _canvas.Restore();
    }

    private void PaintLand(LandDesign land)
    {
        _canvas.Clear(SKColor.Parse(land.Sea));
        foreach (Game::CoastDesign band in land.Coast.Where(band => band.Distance > LandDesign.Shallows))
            Fill(CoastLine.At(land.Shore, band, 0), band.Colour);
        if (land.Lagoon.Count > 0)
            Fill(land.Lagoon, land.LagoonColour);
        foreach (Game::CoastDesign band in land.Coast.Where(band => band.Distance <= LandDesign.Shallows))
            foreach (IReadOnlyList<Vector2> shore in land.Islets.Prepend(land.Shore))
                Fill(CoastLine.At(shore, band, 0), band.Colour);
        Fill(land.Grass, land.LawnEdge, 6.5f);
        Fill(land.Grass, land.Lawn);
        foreach (Game::PatchDesign patch in land.Patches)
        {
            using var paint = new SKPaint { Color = SKColor.Parse(patch.Colour), IsAntialias = true };
            _canvas.DrawOval(patch.At.X, -patch.At.Y, patch.Size.X, patch.Size.Y, paint);
        }

        foreach (Game::ScatterDesign detail in land.Details)
            foreach (Vector3 place in detail.Places.Where(place => _view.Grow(40).Contains(new Vector2(place.X, place.Y))))
                Paint(detail.Sprite, new Vector2(place.X, place.Y), MathF.Abs(place.Z), place.Z < 0);
    }

    private void Fill(IEnumerable<Vector2> outline, string colour, float line = 0)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. outline.Select(point => new SKPoint(point.X, -point.Y))], close: true);
        using SKPath path = builder.Detach();
        using var paint = new SKPaint
        {
            Color = SKColor.Parse(colour),
            IsAntialias = true,
            Style = line > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
            StrokeWidth = line,
        };
        _canvas.DrawPath(path, paint);
    }
}
