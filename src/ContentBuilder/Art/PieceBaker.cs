extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine;
using SkiaSharp;
using Burning = Game::Burning;
using LightDesign = Game::LightDesign;
using ObjectDesign = Game::ObjectDesign;
using ObjectPictures = Game::ObjectPictures;
using PropDesign = Game::PropDesign;
using PropPictures = Game::PropPictures;
using SeatDesign = Game::SeatDesign;
using StandDesign = Game::StandDesign;

namespace ContentBuilder.Art;

/// <summary>Turns the file and the drawings of one object into its sprites and its record for the game.</summary>
/// <param name="drawing">The path of the front drawing, without extension; the back drawing has "-back" added.</param>
internal sealed class PieceBaker(BuildContext context, string file, string drawing, PieceFile piece)
{
    private const float PixelsPerUnit = 3, ShadowScale = 1 / 3f, DrawingUnits = 4;

    private static readonly string[] s_facings = ["SE", "SW", "NW", "NE"];
    private static readonly string[] s_burning = Enum.GetNames<Burning>();

    public PaintOptions Look { get; init; } = PaintOptions.AsDrawn;

    /// <summary>The drawing shows an object facing "NE" from behind, the game wants "NW".</summary>
    private SKMatrix Mirrored => new(-1, 0, piece.Footprint[1] * DrawingUnits, 0, 1, 0, 0, 0, 1);

    private SKMatrix Upright => SKMatrix.CreateTranslation(piece.Footprint[1] * DrawingUnits, 0);

    /// <param name="name">The prefix of all sprite names.</param>
    public ObjectDesign Bake(string id, string name)
    {
        Check();
        LayeredThing front = Read("", Upright);
        LayeredThing? back = context.Content.Has($"{drawing}-back.svg") ? Read("-back", Mirrored) : null;
        foreach (PieceFile.State state in piece.States.Where(state => front.FramesOf(state.Id).Count == 0))
            throw new ContentException(file, $"state \"{state.Id}\"", $"the drawing {drawing}.svg has no group of that name");

        return new ObjectDesign
        {
            Id = id,
            ObjectType = piece.Type,
            Footprint = new Vector2(piece.Footprint[0], piece.Footprint[1]),
            Height = piece.Height,
            OnWall = piece.OnWall,
            HasRoof = piece.Roof,
            Cover = BoxCover.Height(front.Whole(1 / PixelsPerUnit), new Vector2(piece.Footprint[0], piece.Footprint[1])),
            OnProp = piece.On,
            Slots = piece.Slots ?? [.. piece.Seats.Select((_, i) => $"Seat{i}")],
            Seats = [.. piece.Seats.Select(seat =>
                new SeatDesign(Place(seat.At), seat.Height, seat.Facing, seat.Pose, seat.Covered, seat.HidesLegs))],
            StandPoints = [.. piece.Stand.Select(spot => new StandDesign(Place(spot.At), spot.Facing))],
            Points = piece.Points.ToDictionary(points => points.Key, IReadOnlyList<Vector2> (points) => [.. points.Value.Select(Place)]),
            Props = [.. piece.States.Select(state =>
                new PropDesign(
                    state.Id, state.Speed, state.Shown, state.Type, state.Seconds, state.Once, Enum.Parse<Burning>(state.Burns)))],
            Lights =
                [.. piece.Lights.Select(light => new LightDesign(Place(light.At), light.Height, light.Radius, light.Colour, light.With))],
            Front = Paint(front, name + "_SE", seat => seat.After),
            Back = back is null ? null : Paint(back, name + "_NW", seat => seat.AfterFromBehind ?? seat.After),
        };
    }

    /// <summary>The store image.</summary>
    public Picture Icon(int pixels) =>
        Read("", Upright).Icon([.. piece.States.Where(state => state.Shown).Select(state => state.Id)], pixels);

    private LayeredThing Read(string side, SKMatrix placement) =>
        new(Drawing.Read(context.Content, $"{drawing}{side}.svg"), PixelsPerUnit) { Placement = placement, Look = Look };

    private ObjectPictures Paint(LayeredThing thing, string name, Func<PieceFile.Seat, string> after)
    {
        // The game rotates and positions an object by these bounds.
        float width = piece.Footprint.Sum();
        float height = piece.Footprint.Sum() / 2;
        var box = new Rect(0, -height, width, height);

        // Behind a curtain there is only the wall.
        bool isClosed = piece.Net || piece.OnWall;
        context.AddThing(name, thing.Whole(), box, isClosed);
        if (thing.HasShadow)
            context.AddThing(name + "_shadow", thing.Shadow(ShadowScale), box);

        // A person using a fixture is drawn behind its front layer.
        int[] behind = piece.Seats.Length > 0
            ? [.. piece.Seats.Select(seat => thing.LayersUpTo(after(seat)))]
            : [thing.LayersUpTo("middle")];
        IReadOnlyList<string> layers = behind.Any(count => count < thing.Layers.Count) ? thing.Layers : [];
        foreach (string layer in layers)
            context.AddThing($"{name}_{layer}", thing.Layer(layer), box, isClosed);

        return new ObjectPictures
        {
            Sprite = name,
            Shadow = thing.HasShadow ? name + "_shadow" : "",
            Layers = [.. layers.Select(layer => $"{name}_{layer}")],
            LayersBehindSeats = layers.Count > 0 ? behind : [],
            Props = PaintStates(thing, name, box),
        };
    }

    private Dictionary<string, PropPictures> PaintStates(LayeredThing thing, string name, Rect box)
    {
        var props = new Dictionary<string, PropPictures>();
        foreach (PieceFile.State state in piece.States)
        {
            IReadOnlyList<string> frames = thing.FramesOf(state.Id);
            foreach (string frame in frames)
                context.AddThing($"{name}_{frame}", thing.State(frame, thing.LayersBehind(state.Id)), box);
            if (frames.Count > 0)
                props[state.Id] = new PropPictures([.. frames.Select(frame => $"{name}_{frame}")], thing.LayersBehind(state.Id));
        }

        return props;
    }

    /// <summary>From the north corner of the footprint to the upper left one of its bounding box.</summary>
    private Vector2 Place(float[] at) => new(at[0] + piece.Footprint[1], at[1]);

    private void Check()
    {
        if (piece.Footprint.Length != 2 || piece.Footprint.Any(side => side <= 0))
            throw new ContentException(file, "\"footprint\"", "it needs two lengths, toward south-east and toward south-west");
        foreach (PieceFile.Spot spot in piece.Seats.Concat(piece.Stand))
        {
            if (spot.At.Length != 2)
                throw new ContentException(file, "\"at\"", "a place needs two numbers, x and y");
            if (!s_facings.Contains(spot.Facing))
                throw new ContentException(file, "\"facing\"", $"\"{spot.Facing}\" is no facing; it can be {string.Join(", ", s_facings)}");
        }

        foreach (PieceFile.State state in piece.States.Where(static state => !s_burning.Contains(state.Burns)))
            throw new ContentException(
                file, $"state \"{state.Id}\"", $"nothing burns \"{state.Burns}\"; it can be {string.Join(", ", s_burning)}");

        IEnumerable<string> states = piece.Lights.Select(light => light.With).Append(piece.On).Where(state => state.Length > 0);
        if (states.FirstOrDefault(state => !piece.States.Any(known => known.Id == state)) is { } missing)
            throw new ContentException(file, $"\"{missing}\"", "\"states\" doesn't have it");
    }
}
