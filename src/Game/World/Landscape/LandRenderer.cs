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

    private const float LawnEdge = 3.2f;

    private readonly List<(FlatArea Area, uint Colour)> _areas = [];
    private readonly List<(Sprite Sprite, Vector3[] Places)> _details = [];
    private LandDesign? _land;
    private Vector2[] _shore = [], _grass = [], _outer = [], _inner = [];
    private uint[] _colours = [];
    private uint _lawnEdge;
    private Rect _area;

    public override Rect Area => _area;

    public void Show(LandDesign land, Func<string, Sprite?> findSprite)
    {
        _land = land;
        _shore = [.. land.Shore];
        _grass = [.. land.Grass];
        _outer = new Vector2[_shore.Length];
        _inner = new Vector2[_shore.Length];
        _colours = [.. land.Coast.Select(band => Pack(band.Colour)).Prepend(Pack(land.Sea))];
        _lawnEdge = Pack(land.LawnEdge);
        _area = Rect.FromCorners(_shore.Aggregate(Vector2.Min), _shore.Aggregate(Vector2.Max))
            .Grow(land.Coast.Max(band => band.Distance + 2 * band.Wave));

        _areas.Clear();
        _areas.Add((new FlatArea(CoastLine.At(_shore, land.Coast[^1], 0), _grass), _colours[^1]));
        _areas.Add((new FlatArea(_grass), Pack(land.Lawn)));
        foreach (PatchDesign patch in land.Patches)
            _areas.Add((new FlatArea(Oval(patch)), Pack(patch.Colour)));
        _details.Clear();
        foreach (ScatterDesign detail in land.Details)
            if (findSprite(detail.Sprite) is { } sprite)
                _details.Add((sprite, [.. detail.Places]));
    }

    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        if (_land is null)
            return;
        Rect view = list.View;
        float time = (float)(Clock.Now / WaveTime % 1);
        CoastLine.Fill(_outer, _shore, _land.Coast[0], time);
        SoftLine(list, view, _outer, _colours[0], _colours[1]);
        for (int band = 1; band < _land.Coast.Count; band++)
        {
            CoastLine.Fill(_inner, _shore, _land.Coast[band], time);
            Ring(list, view, _outer, _inner, _colours[band]);
            SoftLine(list, view, _inner, _colours[band], _colours[band + 1]);
            (_outer, _inner) = (_inner, _outer);
        }

        foreach ((FlatArea area, uint colour) in _areas)
            area.Visit(view.Y, view.MaxY, (a, b, c, d) => Quad(list, a, b, c, d, colour, colour));
        Border(list, view);
        foreach ((Sprite sprite, Vector3[] places) in _details)
            Scatter(list, view, sprite, places);
    }

    private static void Ring(DrawList list, Rect view, Vector2[] outer, Vector2[] inner, uint colour)
    {
        for (int i = 0, j = outer.Length - 1; i < outer.Length; j = i++)
            if (IsSeen(view, outer[i], outer[j], inner[i], inner[j]))
                Quad(list, outer[j], outer[i], inner[i], inner[j], colour, colour);
    }

    /// <summary>Blends two colours along a line.</summary>
    private static void SoftLine(DrawList list, Rect view, Vector2[] line, uint outside, uint inside)
    {
        Vector2 before = Normal(line, line.Length - 1) * Softness / 2;
        for (int i = 0, j = line.Length - 1; i < line.Length; j = i++)
        {
            Vector2 normal = Normal(line, i) * Softness / 2;
            if (IsSeen(view, line[i], line[j], line[i], line[j]))
                Quad(list, line[j] + before, line[i] + normal, line[i] - normal, line[j] - before, outside, inside);
            before = normal;
        }
    }

    /// <summary>The darker line around the lawn, with a soft end toward the sand.</summary>
    private void Border(DrawList list, Rect view)
    {
        uint clear = _lawnEdge & 0xFFFFFF;
        Vector2 before = Normal(_grass, _grass.Length - 1);
        for (int i = 0, j = _grass.Length - 1; i < _grass.Length; j = i++)
        {
            Vector2 normal = Normal(_grass, i), a = _grass[j], b = _grass[i];
            if (IsSeen(view, a, b, a, b))
            {
                Quad(list, a + before * LawnEdge, b + normal * LawnEdge, b, a, _lawnEdge, _lawnEdge);
                Quad(
                    list, a + before * (LawnEdge + Softness), b + normal * (LawnEdge + Softness),
                    b + normal * LawnEdge, a + before * LawnEdge, clear, _lawnEdge);
            }

            before = normal;
        }
    }

    private static void Scatter(DrawList list, Rect view, Sprite sprite, Vector3[] places)
    {
        float reach = MathF.Max(sprite.Drawn.Width, sprite.Drawn.Height) * 2;
        foreach (Vector3 place in places)
            if (view.Grow(reach).Contains(new Vector2(place.X, place.Y)))
                list.Sprite(sprite, new Matrix3x2(place.Z, 0, 0, MathF.Abs(place.Z), place.X, place.Y), Colour.White.Packed);
    }

    private static Vector2 Normal(Vector2[] line, int i)
    {
        Vector2 along = line[(i + 1) % line.Length] - line[(i + line.Length - 1) % line.Length];
        return Vector2.Normalize(new Vector2(along.Y, -along.X));
    }

    private static Vector2[] Oval(PatchDesign patch)
    {
        const int Corners = 40;
        return [.. Enumerable.Range(0, Corners)
            .Select(i => MathF.SinCos(i * MathF.Tau / Corners))
            .Select(at => patch.At + patch.Size * new Vector2(at.Cos, at.Sin))];
    }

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
}
