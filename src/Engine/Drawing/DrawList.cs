using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A run of quads that one shader draws in one call.</summary>
public readonly record struct DrawRange(int First, int Count, Shading Shading, Material? Material = null);

/// <summary>
/// Quads in back-to-front order. Both the world and the UI are drawn through such a list; the window layer submits it to the GPU.
/// </summary>
public sealed class DrawList
{
    private readonly List<DrawRange> _ranges = [];
    private Vertex[] _vertices = new Vertex[4096];
    private SpareUvs[] _spareUvs = [];
    private int _quads;
    private Material? _material;

    public int QuadCount => _quads;

    /// <summary>The visible part of the world, for renderers that cull their own content.</summary>
    public Rect View { get; internal set; }

    /// <summary>Four vertices per quad.</summary>
    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, _quads * 4);

    public ReadOnlySpan<DrawRange> Ranges => CollectionsMarshal.AsSpan(_ranges);

    /// <summary>One for each vertex, up to the last one that has a material. Empty if none has.</summary>
    public ReadOnlySpan<SpareUvs> SpareUvs => _spareUvs.AsSpan(0, SpareCount);

    private int SpareCount { get; set; }

    public void Clear()
    {
        _quads = 0;
        SpareCount = 0;
        _material = null;
        _ranges.Clear();
    }

    /// <summary>Until <see cref="EndMaterial"/>, plain quads are drawn with this material.</summary>
    /// <returns>The argument for that call.</returns>
    public int BeginMaterial(Material material)
    {
        _material = material;
        // An empty range keeps the quads apart from a neighbour's with the same material: each has its own sprite.
        _ranges.Add(new DrawRange(_quads, 0, Shading.Plain, material));
        return _quads * 4;
    }

    /// <returns>What was drawn since <see cref="BeginMaterial"/>.</returns>
    public Mesh EndMaterial(int firstVertex)
    {
        _material = null;
        SpareCount = _quads * 4;
        if (_spareUvs.Length < SpareCount)
            Array.Resize(ref _spareUvs, _vertices.Length);
        Span<SpareUvs> spare = _spareUvs.AsSpan(firstVertex..SpareCount);
        spare.Clear();
        return new Mesh(_vertices.AsSpan(firstVertex..SpareCount), spare);
    }

    /// <summary>Adds a quad by its four corners, clockwise from the upper left one.</summary>
    /// <param name="data">
    /// Palette row, greyness and tint as <see cref="Vertex.PackData"/> packs them; the page comes from the region.
    /// </param>
    public void Quad(in PageRegion region, Vector2 upperLeft, Vector2 upperRight, Vector2 lowerRight, Vector2 lowerLeft,
        uint light, uint data = 0, Shading shading = Shading.Plain)
    {
        if (region.IsEmpty && shading != Shading.Fill)
            return;
        data = data & 0xFFFFFF | (uint)region.Page << 24;
        Span<Vertex> corners = Next(shading);
        corners[0] = new Vertex(upperLeft, new Vector2(region.U0, region.V0), light, data);
        corners[1] = new Vertex(upperRight, new Vector2(region.U1, region.V0), light, data);
        corners[2] = new Vertex(lowerRight, new Vector2(region.U1, region.V1), light, data);
        corners[3] = new Vertex(lowerLeft, new Vector2(region.U0, region.V1), light, data);
    }

    /// <summary>Adds an axis-aligned quad.</summary>
    public void Rect(in PageRegion region, Rect place, uint light, uint data = 0, Shading shading = Shading.Plain) =>
        Quad(region, new Vector2(place.X, place.MaxY), place.Max, new Vector2(place.MaxX, place.Y), place.Min, light, data, shading);

    /// <summary>Adds a sprite, transformed by <paramref name="place"/>.</summary>
    public void Sprite(Sprite sprite, in Matrix3x2 place, uint light, uint data = 0, Shading shading = Shading.Plain)
    {
        PageRegion region = TexturePages.Find(sprite);
        if (region.IsEmpty)
            return;
        Rect drawn = sprite.Drawn;
        if (sprite.Whole is null)
        {
            // One extra transparent pixel on each side anti-aliases slanted edges.
            const float Pixel = 1f / TexturePages.PageSize;
            drawn = drawn.Grow(drawn.Width * Pixel / (region.U1 - region.U0));
            region = region with { U0 = region.U0 - Pixel, V0 = region.V0 - Pixel, U1 = region.U1 + Pixel, V1 = region.V1 + Pixel };
        }

        Vector2 right = new Vector2(place.M11, place.M12) * drawn.Width, up = new Vector2(place.M21, place.M22) * drawn.Height;
        var corner = Vector2.Transform(drawn.Min, place);
        Quad(region, corner + up, corner + up + right, corner + right, corner, light, data, shading);
    }

    /// <summary>Reserves the four vertices of a quad for the caller to fill.</summary>
    public Span<Vertex> Next(Shading shading)
    {
        // The corner of the first page is white, so flat colours share their draw calls with sprites.
        if (shading == Shading.Fill)
            shading = Shading.Plain;
        int first = _quads * 4;
        if (first + 4 > _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        Material? material = shading == Shading.Plain ? _material : null;
        if (_ranges.Count > 0 && _ranges[^1].Shading == shading && _ranges[^1].Material == material)
            _ranges[^1] = _ranges[^1] with { Count = _ranges[^1].Count + 1 };
        else
            _ranges.Add(new DrawRange(_quads, 1, shading, material));
        _quads++;
        return _vertices.AsSpan(first, 4);
    }
}
