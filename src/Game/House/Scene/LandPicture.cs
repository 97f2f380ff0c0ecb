using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Draws the island in its sea: flat colours, waves, and small things that grow there.</summary>
internal sealed class LandPicture : Renderer
{
    private const float SecondsOfWave = 9, EdgeWidth = 3.25f;
    private const int CornersOfPatch = 40;

    private readonly LandDesign _land = new();
    private readonly Vector2[][] _coast = [];
    private readonly int[] _shoreTriangles = [], _lawnTriangles = [];
    private readonly (Sprite Sprite, Vector3[] Places)[] _details = [];

    public LandPicture()
    {
    }

    public LandPicture(LandDesign land)
    {
        _land = land;
        _coast = [.. land.Coast.Select(_ => new Vector2[land.Shore.Count])];
        _shoreTriangles = Polygons.Triangles([.. land.Shore]);
        _lawnTriangles = Polygons.Triangles([.. land.Grass]);
        _details = [.. land.Details.Select(detail => (SpriteShelf.Find(detail.Sprite), detail.Places.ToArray()))
            .Where(detail => detail.Item1 is not null).Select(detail => (detail.Item1!, detail.Item2))];
    }

    /// <summary>All of the world.</summary>
    public override Rect Area => new(-1e5f, -1e5f, 2e5f, 2e5f);

    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        Rect view = Camera.Main.Ref()?.Visible.Grow(8) ?? Area;
        if (IsOnLawn(view))
            Fill(list, [view.Min, new Vector2(view.MaxX, view.Y), view.Max, new Vector2(view.X, view.MaxY)], [0, 1, 2, 0, 2, 3], _land.Lawn);
        else
            DrawIsland(list);
        foreach (PatchDesign patch in _land.Patches)
            if (Rect.FromCorners(patch.At - patch.Size, patch.At + patch.Size).Overlaps(view))
                DrawPatch(list, patch);
        foreach ((Sprite sprite, Vector3[] places) in _details)
            foreach (Vector3 one in places)
                if (view.Grow(sprite.Full.Height).Contains(new Vector2(one.X, one.Y)))
                    list.Sprite(sprite, Matrix3x2.CreateScale(one.Z, MathF.Abs(one.Z)) * Matrix3x2.CreateTranslation(one.X, one.Y), Colour.White.Packed);
    }

    // Inland nothing else can be seen, and filling the picture several times over is what costs most.
    private bool IsOnLawn(Rect view)
    {
        Vector2[] grass = [.. _land.Grass];
        return Polygons.Contains(grass, view.Min) && Polygons.Contains(grass, view.Max) && !Array.Exists(grass, view.Contains)
            && Polygons.Contains(grass, new Vector2(view.X, view.MaxY)) && Polygons.Contains(grass, new Vector2(view.MaxX, view.Y));
    }

    private void DrawIsland(DrawList list)
    {
        float time = (float)(Clock.Now / SecondsOfWave % 1);
        for (int i = 0; i < _coast.Length; i++)
            CoastLine.Fill(_coast[i], _land.Shore, _land.Coast[i], time);
        for (int i = 0; i < _coast.Length - 1; i++)
            Ring(list, _coast[i], _coast[i + 1], _land.Coast[i].Colour);
        Fill(list, _coast[^1], _shoreTriangles, _land.Coast[^1].Colour);

        Vector2[] grass = [.. _land.Grass];
        Ring(list, Grow(grass, EdgeWidth), grass, _land.LawnEdge);
        Fill(list, grass, _lawnTriangles, _land.Lawn);
    }

    private static void DrawPatch(DrawList list, PatchDesign patch)
    {
        uint light = Colour.Parse(patch.Colour).Packed;
        Vector2 before = patch.At + new Vector2(patch.Size.X, 0);
        for (int i = 1; i <= CornersOfPatch; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / CornersOfPatch);
            Vector2 corner = patch.At + new Vector2(cos, sin) * patch.Size;
            list.Triangle(Flat(patch.At, light), Flat(before, light), Flat(corner, light), Shading.Fill);
            before = corner;
        }
    }

    private static void Fill(DrawList list, Vector2[] outline, int[] triangles, string colour)
    {
        uint light = Colour.Parse(colour).Packed;
        for (int i = 0; i < triangles.Length; i += 3)
            list.Triangle(Flat(outline[triangles[i]], light), Flat(outline[triangles[i + 1]], light), Flat(outline[triangles[i + 2]], light), Shading.Fill);
    }

    private static void Ring(DrawList list, Vector2[] outer, Vector2[] inner, string colour)
    {
        uint light = Colour.Parse(colour).Packed;
        for (int i = 0, j = outer.Length - 1; i < outer.Length; j = i++)
        {
            list.Triangle(Flat(outer[j], light), Flat(outer[i], light), Flat(inner[i], light), Shading.Fill);
            list.Triangle(Flat(outer[j], light), Flat(inner[i], light), Flat(inner[j], light), Shading.Fill);
        }
    }

    /// <summary>The outline moved outward.</summary>
    private static Vector2[] Grow(Vector2[] line, float width)
    {
        var grown = new Vector2[line.Length];
        for (int i = 0; i < line.Length; i++)
        {
            Vector2 along = Vector2.Normalize(line[(i + 1) % line.Length] - line[(i + line.Length - 1) % line.Length]);
            grown[i] = line[i] + new Vector2(along.Y, -along.X) * width;
        }

        return grown;
    }

    private static Vertex Flat(Vector2 at, uint light) => new(at, Vector2.Zero, light, 0);
}
