/*
 * Show prepares a land design once: areas cut into strips, packed colours and buffers for the
 * shores. Draw then paints from back to front: deep water, lagoon, shallow bands, sand, lawn and
 * patches, the lawn's border, and finally the details. Only the coast lines are computed again for
 * each drawing, because the waves move them. Normals point outward only for outlines that run
 * counterclockwise with Y upward, which the soft edges and the border depend on.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>
/// Draws the island and the sea in flat colours below everything else: sharp at every zoom, with no textures and no overdraw.
/// </summary>
public sealed class LandRenderer : Renderer
{
    /// <summary>Wave period in seconds.</summary>
    private const float WaveTime = 6;

    /// <summary>Width of the soft edge between two colours.</summary>
    private const float Softness = 1.2f;

    /// <summary>
    /// Width of the solid line around the lawn. It also sets the margin in IsSeen.
    /// </summary>
    private const float LawnEdge = 3.2f;

    private static readonly Colour s_snow = Colour.Parse("#E3E8F0"), s_freshSnow = Colour.Parse("#EBEFF5");
    private static readonly Colour s_snowEdge = Colour.Parse("#C4CEDF");

    /// <summary>
    /// Painted in list order, so later areas cover earlier ones.
    /// </summary>
    private readonly List<(FlatArea Area, Colour Colour, Colour InSnow)> _areas = [];
    /// <summary>
    /// A place holds the position in X and Y and the scale in Z. A negative scale mirrors the
    /// sprite: -1.5 draws it at one and a half times its size, flipped sideways.
    /// </summary>
    private readonly List<(Sprite Sprite, Vector3[] Places, bool IsOnLawn)> _details = [];
    private LandDesign? _land;
    private Vector2[] _grass = [];
    /// <summary>
    /// The main shore is first, then the islets.
    /// </summary>
    private Coast[] _coasts = [];
    private FlatArea _lagoon = new();
    private int _firstShallowBand;
    /// <summary>
    /// One more entry than there are bands, as the sea comes first: entry i lies outside the edge
    /// of band i, and entry i + 1 inside it.
    /// </summary>
    private uint[] _colours = [];
    private Colour _lawnEdge;
    private uint _lagoonColour;
    private Rect _area;

    /// <summary>
    /// Snow is read at each drawing, so it can change without another call to Show.
    /// </summary>
    public required Scenery Scenery { get; init; }

    public override Rect Area => _area;

    /// <summary>
    /// May be called again for another design, since everything from the previous one is replaced.
    /// </summary>
    public void Show(LandDesign land, Func<string, Sprite?> findSprite)
    {
        _land = land;
        _grass = [.. land.Grass];
        _coasts = [.. land.Islets.Prepend(land.Shore).Select(shore => new Coast([.. shore]))];
        // The count serves as an index, which requires bands listed from the farthest to the
        // nearest.
        _firstShallowBand = land.Coast.Count(band => band.Distance > LandDesign.Shallows);
        // Without a lagoon the area has no strips, so Draw needs no special case, and the colour
        // isn't parsed.
        _lagoon = new FlatArea([[.. land.Lagoon]]);
        _lagoonColour = land.Lagoon.Count > 0 ? Pack(land.LagoonColour) : 0;
        _colours = [.. land.Coast.Select(band => Pack(band.Colour)).Prepend(Pack(land.Sea))];
        _lawnEdge = Colour.Parse(land.LawnEdge);
        // The swing in CoastLine is at most 1 + 0.6 = 1.6 times the wave, so twice the wave leaves
        // room for it.
        _area = Rect.FromCorners(land.Shore.Aggregate(Vector2.Min), land.Shore.Aggregate(Vector2.Max))
            .Grow(land.Coast.Max(band => band.Distance + 2 * band.Wave));

        var sand = Colour.Parse(land.Coast[^1].Colour);
        _areas.Clear();
        // The grass as second outline cuts a hole in the sand, so the ground under the lawn isn't
        // painted twice. Time 0 matches the edge that Bands draws as long as this band is on land,
        // where edges stand still.
        _areas.Add((new FlatArea(CoastLine.At(land.Shore, land.Coast[^1], 0), _grass), sand, sand));
        foreach (IReadOnlyList<Vector2> islet in land.Islets)
            _areas.Add((new FlatArea(CoastLine.At(islet, land.Coast[^1], 0)), sand, sand));
        _areas.Add((new FlatArea(_grass), Colour.Parse(land.Lawn), s_snow));
        foreach (PatchDesign patch in land.Patches)
            _areas.Add((new FlatArea(Oval(patch)), Colour.Parse(patch.Colour), s_freshSnow));
        _details.Clear();
        foreach (ScatterDesign detail in land.Details)
            if (findSprite(detail.Sprite) is { } sprite)
                _details.Add((sprite, [.. detail.Places], IsOnLawn(detail)));
    }

    /// <summary>
    /// A single place on the grass makes the whole group fade with the snow.
    /// </summary>
    private bool IsOnLawn(ScatterDesign detail) =>
        detail.Places.Any(place => Polygons.Contains(_grass, new Vector2(place.X, place.Y)));

    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        if (_land is null)
            return;
        Rect view = list.View;
        // The deep bands are drawn around the main shore only. The lagoon then goes over them, and
        // the shallow bands of all coasts over both.
        Bands(list, _coasts[0], 0, _firstShallowBand);
        _lagoon.Visit(view.Y, view.MaxY, (a, b, c, d) => Quad(list, a, b, c, d, _lagoonColour, _lagoonColour));
        foreach (Coast coast in _coasts)
            Bands(list, coast, _firstShallowBand, _land.Coast.Count - 1);
        foreach ((FlatArea area, Colour bare, Colour inSnow) in _areas)
        {
            // Snow blends from the bare colour at 0 to the snowy one at 1.
            uint colour = Colour.Lerp(bare, inSnow, Scenery.Snow).Packed;
            area.Visit(view.Y, view.MaxY, (a, b, c, d) => Quad(list, a, b, c, d, colour, colour));
        }

        Border(list, view, Colour.Lerp(_lawnEdge, s_snowEdge, Scenery.Snow).Packed);
        // Details on the lawn fade out as the snow grows and are skipped at 1, where they would be
        // invisible.
        foreach ((Sprite sprite, Vector3[] places, bool isOnLawn) in _details)
            if (!isOnLawn || Scenery.Snow < 1)
                Scatter(list, view, sprite, places, Colour.White.WithAlpha(isOnLawn ? 1 - Scenery.Snow : 1));
    }

    /// <summary>Draws from the outer edge of one band to that of another.</summary>
    private void Bands(DrawList list, Coast coast, int first, int last)
    {
        // The remainder keeps the phase between 0 and 1, where the waves repeat without a jump.
        float time = (float)(Clock.Now / WaveTime % 1);
        // Two buffers are enough for any number of bands: after each step the inner line becomes
        // the outer one of the next. Only the local names are swapped.
        Vector2[] outer = coast.Outer, inner = coast.Inner;
        CoastLine.Fill(outer, coast.Shore, _land!.Coast[first], time);
        SoftLine(list, list.View, outer, _colours[first], _colours[first + 1]);
        // With four bands and the first shallow one at 2, the call for 0 to 2 fills rings in
        // colours 1 and 2, and the call for 2 to 3 fills one in colour 3.
        for (int band = first + 1; band <= last; band++)
        {
            CoastLine.Fill(inner, coast.Shore, _land.Coast[band], time);
            Ring(list, list.View, outer, inner, _colours[band]);
            // Drawn after the ring, since it overlaps it by half the softness.
            SoftLine(list, list.View, inner, _colours[band], _colours[band + 1]);
            (outer, inner) = (inner, outer);
        }
    }

    private static void Ring(DrawList list, Rect view, Vector2[] outer, Vector2[] inner, uint colour)
    {
        // Starting j at the last corner closes the ring, and it then trails i by one.
        for (int i = 0, j = outer.Length - 1; i < outer.Length; j = i++)
            if (IsSeen(view, outer[i], outer[j], inner[i], inner[j]))
                Quad(list, outer[j], outer[i], inner[i], inner[j], colour, colour);
    }

    /// <summary>Blends two colours along a line.</summary>
    private static void SoftLine(DrawList list, Rect view, Vector2[] line, uint outside, uint inside)
    {
        // Half the width goes to each side of the line: 1.2 / 2 = 0.6.
        Vector2 before = Normal(line, line.Length - 1) * Softness / 2;
        for (int i = 0, j = line.Length - 1; i < line.Length; j = i++)
        {
            Vector2 normal = Normal(line, i) * Softness / 2;
            if (IsSeen(view, line[i], line[j], line[i], line[j]))
                Quad(list, line[j] + before, line[i] + normal, line[i] - normal, line[j] - before, outside, inside);
            // Kept outside the test, so that a visible piece after a hidden one still starts with
            // the right normal.
            before = normal;
        }
    }

    /// <summary>The darker line around the lawn, with a soft end toward the sand.</summary>
    private void Border(DrawList list, Rect view, uint colour)
    {
        // Clears the alpha in the top byte and keeps the colour, so the edge fades out without
        // changing its tint.
        uint clear = colour & 0xFFFFFF;
        Vector2 before = Normal(_grass, _grass.Length - 1);
        for (int i = 0, j = _grass.Length - 1; i < _grass.Length; j = i++)
        {
            Vector2 normal = Normal(_grass, i), a = _grass[j], b = _grass[i];
            if (IsSeen(view, a, b, a, b))
            {
                // The solid line reaches from the grass to 3.2 outside it, and the soft end from
                // there to 4.4.
                Quad(list, a + before * LawnEdge, b + normal * LawnEdge, b, a, colour, colour);
                Quad(
                    list, a + before * (LawnEdge + Softness), b + normal * (LawnEdge + Softness),
                    b + normal * LawnEdge, a + before * LawnEdge, clear, colour);
            }

            before = normal;
        }
    }

    private static void Scatter(DrawList list, Rect view, Sprite sprite, Vector3[] places, Colour colour)
    {
        // A margin around the view, so that a sprite whose position is just outside still shows
        // the part that reaches in.
        float reach = MathF.Max(sprite.Drawn.Width, sprite.Drawn.Height) * 2;
        foreach (Vector3 place in places)
            if (view.Grow(reach).Contains(new Vector2(place.X, place.Y)))
                list.Sprite(sprite, new Matrix3x2(place.Z, 0, 0, MathF.Abs(place.Z), place.X, place.Y), colour.Packed);
    }

    /// <summary>
    /// Uses the neighbours on both sides, so adjoining pieces share one normal at their corner and
    /// leave no gap. At (1, 0) on a counterclockwise circle, along points up and the result is (1,
    /// 0), which is outward.
    /// </summary>
    private static Vector2 Normal(Vector2[] line, int i)
    {
        Vector2 along = line[(i + 1) % line.Length] - line[(i + line.Length - 1) % line.Length];
        return Vector2.Normalize(new Vector2(along.Y, -along.X));
    }

    /// <summary>
    /// The size is measured from the centre: (10, 5) gives an oval 20 wide and 10 high.
    /// </summary>
    private static Vector2[] Oval(PatchDesign patch)
    {
        const int Corners = 40;
        return [.. Enumerable.Range(0, Corners)
            .Select(i => MathF.SinCos(i * MathF.Tau / Corners))
            .Select(at => patch.At + patch.Size * new Vector2(at.Cos, at.Sin))];
    }

    /// <summary>
    /// Compares bounding boxes, so it may keep a piece that is just out of view. The margin of 4.4
    /// covers the border, whose callers pass only the bare lawn edge.
    /// </summary>
    private static bool IsSeen(Rect view, Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        Vector2 min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)) - new Vector2(LawnEdge + Softness);
        Vector2 max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) + new Vector2(LawnEdge + Softness);
        return min.X < view.MaxX && max.X > view.X && min.Y < view.MaxY && max.Y > view.Y;
    }

    /// <summary>The first two corners have the first colour, the others the second one.</summary>
    private static void Quad(DrawList list, Vector2 a, Vector2 b, Vector2 c, Vector2 d, uint first, uint second)
    {
        Span<Vertex> corners = list.Next(Shading.Fill);
        corners[0] = new Vertex(a, default, first, 0);
        corners[1] = new Vertex(b, default, first, 0);
        corners[2] = new Vertex(c, default, second, 0);
        corners[3] = new Vertex(d, default, second, 0);
    }

    private static uint Pack(string colour) => Colour.Parse(colour).Packed;

    /// <summary>A shore, with buffers for the two edges of a band.</summary>
    private sealed record Coast(Vector2[] Shore)
    {
        /// <summary>
        /// As long as the shore, because CoastLine.Fill writes one point for each of its corners.
        /// </summary>
        public Vector2[] Outer { get; } = new Vector2[Shore.Length];

        public Vector2[] Inner { get; } = new Vector2[Shore.Length];
    }
}
