using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>Draws UI objects into a draw list, applying their transform, opacity and clipping.</summary>
public sealed class CanvasPainter
{
    private readonly record struct Corner(Vector2 Place, Vector2 Uv);

    private DrawList _list = null!;

    /// <summary>Transforms the object's local units, relative to its pivot, to pixels.</summary>
    public Matrix3x2 ToPixels { get; internal set; }

    /// <summary>Pixels per unit at which sprites are rasterised: the object's own scale, unless that is being animated.</summary>
    public float Scale { get; private set; }

    /// <summary>Whether sprites are drawn at their rasterised size, so that they can snap to whole pixels.</summary>
    public bool IsSharp { get; private set; }

    /// <summary>The combined opacity of the ancestor groups.</summary>
    public float Alpha { get; internal set; }

    internal ClipRegion? Clip { get; set; }

    internal void Begin(DrawList list)
    {
        _list = list;
        Clip = null;
        Alpha = 1;
    }

    internal void Paint(Graphic graphic)
    {
        if (graphic.Material is null)
        {
            graphic.Paint(this);
            return;
        }

        int first = _list.BeginMaterial(graphic.Material);
        graphic.Paint(this);
        Mesh mesh = _list.EndMaterial(first);
        foreach (Component component in graphic.Owner.Components)
            if (component.IsActiveAndEnabled && component is IMeshEffect effect)
                effect.ModifyMesh(mesh);
    }

    internal void SetPlace(in Matrix4x4 toWorld, float canvasScale, Vector2 middle)
    {
        ToPixels = new Matrix3x2(toWorld.M11 * canvasScale, toWorld.M12 * canvasScale, toWorld.M21 * canvasScale, toWorld.M22 * canvasScale,
            toWorld.M41 * canvasScale + middle.X, toWorld.M42 * canvasScale + middle.Y);
        float grown = MathF.Sqrt(toWorld.M21 * toWorld.M21 + toWorld.M22 * toWorld.M22);
        // Brief scale animations just stretch the sprite; only larger changes are worth rasterising again.
        float step = grown is > 0.8f and < 1.25f ? 1 : MathF.Pow(1.25f, MathF.Round(MathF.Log(MathF.Max(grown, 0.05f), 1.25f)));
        Scale = canvasScale * step;
        IsSharp = toWorld.M12 == 0 && toWorld.M21 == 0 && MathF.Abs(toWorld.M11 - step) < 0.001f && MathF.Abs(toWorld.M22 - step) < 0.001f;
    }

    public Vector2 Pixel(Vector2 local) => Vector2.Transform(local, ToPixels);

    /// <summary>Draws a rectangle in the object's local space, clipped by its ancestors' masks.</summary>
    public void Rect(in PageRegion region, Rect local, Colour colour, Shading shading = Shading.Plain)
    {
        Vector2 lowerLeft = Pixel(local.Min), upperRight = Pixel(local.Max);
        Vector2 upperLeft = Pixel(new Vector2(local.X, local.MaxY)), lowerRight = Pixel(new Vector2(local.MaxX, local.Y));
        Quad(region, upperLeft, upperRight, lowerRight, lowerLeft, colour, shading);
    }

    /// <summary>Draws a textured quad between four corners given in pixels.</summary>
    public void Quad(
        in PageRegion region,
        Vector2 upperLeft,
        Vector2 upperRight,
        Vector2 lowerRight,
        Vector2 lowerLeft,
        Colour colour,
        Shading shading = Shading.Plain)
    {
        uint light = colour.WithAlpha(colour.A * Alpha).Packed;
        if (light >> 24 == 0 || region.IsEmpty && shading != Shading.Fill)
            return;
        if (Clip is null)
        {
            _list.Quad(region, upperLeft, upperRight, lowerRight, lowerLeft, light, 0, shading);
            return;
        }

        var min = Vector2.Min(Vector2.Min(upperLeft, upperRight), Vector2.Min(lowerRight, lowerLeft));
        var max = Vector2.Max(Vector2.Max(upperLeft, upperRight), Vector2.Max(lowerRight, lowerLeft));
        var bounds = Engine.Rect.FromCorners(min, max);
        if (!Clip.Bounds.Overlaps(bounds))
            return;
        if (Clip.Holds(bounds))
            _list.Quad(region, upperLeft, upperRight, lowerRight, lowerLeft, light, 0, shading);
        else
            DrawCut(region, light, shading,
            [
                new Corner(upperLeft, new Vector2(region.U0, region.V0)), new Corner(upperRight, new Vector2(region.U1, region.V0)),
                new Corner(lowerRight, new Vector2(region.U1, region.V1)), new Corner(lowerLeft, new Vector2(region.U0, region.V1)),
            ]);
    }

    private void DrawCut(in PageRegion region, uint light, Shading shading, ReadOnlySpan<Corner> corners)
    {
        List<Corner> left = Clip!.Cut(corners, static c => c.Place, static (a, b, t) =>
            new Corner(Vector2.Lerp(a.Place, b.Place, t), Vector2.Lerp(a.Uv, b.Uv, t)));
        uint data = (uint)region.Page << 24;
        for (int i = 1; i + 1 < left.Count; i += 2)
        {
            Span<Vertex> quad = _list.Next(shading);
            quad[0] = Vertex(left[0]);
            quad[1] = Vertex(left[i]);
            quad[2] = Vertex(left[i + 1]);
            quad[3] = Vertex(left[Math.Min(i + 2, left.Count - 1)]);
        }

        Vertex Vertex(Corner corner) => new(corner.Place, corner.Uv, light, data);
    }
}
