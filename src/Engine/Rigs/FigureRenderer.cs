/*
 * Lets a figure take part in world rendering: drawing is handed straight to it, while its bounds
 * are transformed to world space anew on each read.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Rigs;

/// <summary>Shows a figure in the world.</summary>
public sealed class FigureRenderer : Renderer
{
    /// <summary>Set before the component wakes.</summary>
    public required Figure Figure { get; init; }

    public override Rect Area
    {
        get
        {
            Rect box = Figure.Area;
            Matrix4x4 place = Transform.ToWorld;
            Vector3 a = Vector3.Transform(new Vector3(box.Min, 0), place), b = Vector3.Transform(new Vector3(box.Max, 0), place);
            // A mirroring transform swaps the corners, so that 1 to 3 becomes -1 to -3; hence they
            // are sorted again.
            return Rect.FromCorners(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
        }
    }

    protected internal override void Draw(DrawList list, in Matrix3x2 place) => Figure.Draw(list, place);
}
