extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine;
using SkiaSharp;
using LightDesign = Game::LightDesign;
using ObjectDesign = Game::ObjectDesign;
using ObjectPictures = Game::ObjectPictures;
using PropDesign = Game::PropDesign;
using PropPictures = Game::PropPictures;
using SeatDesign = Game::SeatDesign;
using StandDesign = Game::StandDesign;

namespace ContentBuilder.Art;

/// <summary>All pieces of furniture: their sides, layers, states, shadows, store pictures, footprints and data.</summary>
internal sealed class FurnitureStep : IBuildStep
{
    private const string Drawings = "art/furniture", Files = "objects";
    private const float PixelsPerUnit = 3, ShadowScale = 1 / 3f, DrawingUnits = 4;
    private const int IconPixels = 224;

    private static readonly string[] s_facings = ["SE", "SW", "NW", "NE"];

    public BundleInfo Bundle { get; } = new("furniture");

    public IReadOnlyList<string> Inputs => [Drawings, Files];

    public void Build(BuildContext context) =>
        Parallel.ForEach(context.Content.Files($"{Files}/*.json"), file => AddPiece(context, file));

    private static void AddPiece(BuildContext context, string file)
    {
        var id = Path.GetFileNameWithoutExtension(file);
        var piece = context.Content.ReadJson<PieceFile>(file);
        Check(file, piece);

        var front = Read(context, id, "", SKMatrix.CreateTranslation(piece.Footprint[1] * DrawingUnits, 0));
        // The drawing shows the piece facing "NE", the game wants "NW".
        var mirrored = new SKMatrix(-1, 0, piece.Footprint[1] * DrawingUnits, 0, 1, 0, 0, 0, 1);
        var back = context.Content.Has($"{Drawings}/{id}-back.svg") ? Read(context, id, "-back", mirrored) : null;
        foreach (var state in piece.States.Where(state => front.FramesOf(state.Id).Count == 0))
            throw new ContentException(file, $"state \"{state.Id}\"", $"the drawing {id}.svg has no group of that name");

        context.AddSprite(id, front.Icon([.. piece.States.Where(state => state.Shown).Select(state => state.Id)], IconPixels));
        context.Define($"piece of type {piece.Type}", id);
        context.AddJson("item_" + id, new ObjectDesign
        {
            Id = id,
            ObjectType = piece.Type,
            Footprint = new Vector2(piece.Footprint[0], piece.Footprint[1]),
            Height = piece.Height,
            OnWall = piece.OnWall,
            OnProp = piece.On,
            Slots = piece.Slots ?? [.. piece.Seats.Select((_, i) => $"Seat{i}")],
            Seats = [.. piece.Seats.Select(seat => new SeatDesign(Place(piece, seat.At), seat.Height, seat.Facing, seat.Pose, seat.Covered))],
            StandPoints = [.. piece.Stand.Select(spot => new StandDesign(Place(piece, spot.At), spot.Facing))],
            Points = piece.Points.ToDictionary(points => points.Key, IReadOnlyList<Vector2> (points) => [.. points.Value.Select(at => Place(piece, at))]),
            Props = [.. piece.States.Select(state => new PropDesign(state.Id, state.Speed, state.Shown))],
            Lights = [.. piece.Lights.Select(light => new LightDesign(Place(piece, light.At), light.Height, light.Radius, light.Colour, light.With))],
            Front = AddPictures(context, piece, front, id + "_SE", seat => seat.After),
            Back = back is null ? null : AddPictures(context, piece, back, id + "_NW", seat => seat.AfterFromBehind ?? seat.After),
        });
        context.AddData("item_" + id, FootprintMap.Make(id, piece));
    }

    private static LayeredThing Read(BuildContext context, string id, string side, SKMatrix placement) =>
        new(Drawing.Read(context.Content, $"{Drawings}/{id}{side}.svg"), PixelsPerUnit) { Placement = placement };

    private static ObjectPictures AddPictures(BuildContext context, PieceFile piece, LayeredThing thing, string name, Func<PieceFile.Seat, string> after)
    {
        // The game turns and places a piece by these bounds.
        var (width, height) = (piece.Footprint.Sum(), piece.Footprint.Sum() / 2);
        var box = new Rect(0, -height, width, height);

        context.AddSprite(name, thing.Whole(), box);
        if (thing.HasShadow)
            context.AddSprite(name + "_shadow", thing.Shadow(ShadowScale), box);

        var behind = piece.Seats.Select(seat => thing.LayersUpTo(after(seat))).ToArray();
        var layers = behind.Any(count => count < thing.Layers.Count) ? thing.Layers : [];
        foreach (var layer in layers)
            context.AddSprite($"{name}_{layer}", thing.Layer(layer), box);

        var props = new Dictionary<string, PropPictures>();
        foreach (var state in piece.States)
        {
            var frames = thing.FramesOf(state.Id);
            foreach (var frame in frames)
                context.AddSprite($"{name}_{frame}", thing.State(frame, thing.LayersBehind(state.Id)), box);
            if (frames.Count > 0)
                props[state.Id] = new PropPictures([.. frames.Select(frame => $"{name}_{frame}")], thing.LayersBehind(state.Id));
        }

        return new ObjectPictures
        {
            Sprite = name,
            Shadow = thing.HasShadow ? name + "_shadow" : "",
            Layers = [.. layers.Select(layer => $"{name}_{layer}")],
            LayersBehindSeats = layers.Count > 0 ? behind : [],
            Props = props,
        };
    }

    /// <summary>From the north corner of the footprint to the upper left one of the box around it.</summary>
    private static Vector2 Place(PieceFile piece, float[] at) => new(at[0] + piece.Footprint[1], at[1]);

    private static void Check(string file, PieceFile piece)
    {
        if (piece.Footprint.Length != 2 || piece.Footprint.Any(side => side <= 0))
            throw new ContentException(file, "\"footprint\"", "it needs two lengths, toward south-east and toward south-west");
        foreach (var spot in piece.Seats.Concat(piece.Stand))
        {
            if (spot.At.Length != 2)
                throw new ContentException(file, "\"at\"", "a place needs two numbers, x and y");
            if (!s_facings.Contains(spot.Facing))
                throw new ContentException(file, "\"facing\"", $"\"{spot.Facing}\" is no facing; it can be {string.Join(", ", s_facings)}");
        }

        var states = piece.Lights.Select(light => light.With).Append(piece.On).Where(state => state.Length > 0);
        if (states.FirstOrDefault(state => !piece.States.Any(known => known.Id == state)) is { } missing)
            throw new ContentException(file, $"\"{missing}\"", "\"states\" doesn't have it");
    }
}
