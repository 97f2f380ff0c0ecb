using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Base class of everything that cameras draw. Drawn back to front: by sorting layer, then order, then depth. Overrides of
/// <see cref="OnEnabled"/> and <see cref="OnDisabled"/> must call the base method.
/// </summary>
public abstract class Renderer : Component, IMaterialHolder
{
    private InterpolatedPosition _motion;

    public Material? Material { get; set; }

    /// <summary>See <see cref="SortingLayers"/>.</summary>
    public int SortingLayer { get; set; }

    /// <summary>Order inside the sorting layer, from -2048 to 2047; higher ones cover lower ones.</summary>
    public int SortingOrder { get; set; }

    /// <summary>
    /// Whether its position is interpolated between ticks. Turn off for objects that must stay exactly under the pointer.
    /// </summary>
    public bool IsSmooth { get; set; } = true;

    /// <summary>Whether it is exempt from the night and weather tint.</summary>
    public bool IsSelfLit { get; set; }

    /// <summary>Smaller is nearer to the viewer.</summary>
    public virtual float Depth => Transform.Position.Z;

    /// <summary>Its rectangle in the world. What is drawn may reach beyond it; see <see cref="DrawnArea"/>.</summary>
    public abstract Rect Area { get; }

    /// <summary>What its pixels may cover, used for culling.</summary>
    public virtual Rect DrawnArea => Area;

    /// <summary><see cref="Area"/> plus the depth.</summary>
    public Bounds Bounds => Bounds.FromRect(Area, Transform.Position.Z);

    /// <param name="place">The local-to-world transform, interpolated for this frame.</param>
    protected internal abstract void Draw(DrawList list, in Matrix3x2 place);

    protected internal override void OnEnabled()
    {
        _motion.Forget();
        SceneRenderer.Add(this);
    }

    protected internal override void OnDisabled() => SceneRenderer.Remove(this);

    internal int PlaceOnStage = -1;

    internal void DrawWithMaterial(DrawList list, in Matrix3x2 place)
    {
        if (Material is null)
        {
            Draw(list, place);
            return;
        }

        int first = list.BeginMaterial(Material);
        Draw(list, place);
        list.EndMaterial(first);
    }

    internal void Step(float jump) => _motion.Step(InterpolatedPosition.Flat(Transform.ToWorld), jump);

    internal Matrix3x2 PlaceAt(float blend)
    {
        Matrix3x2 now = InterpolatedPosition.Flat(Transform.ToWorld);
        return IsSmooth ? _motion.At(now, blend) : now;
    }
}
