using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Something that cameras see. Farther things are drawn first: by sorting layer, then order, then depth.
/// Who overrides <see cref="OnEnabled"/> or <see cref="OnDisabled"/> calls the base as well.
/// </summary>
public abstract class Renderer : Component
{
    private InterpolatedPosition _motion;

    /// <summary>See <see cref="SortingLayers"/>.</summary>
    public int SortingLayer { get; set; }

    /// <summary>Order inside the sorting layer, from -2048 to 2047; higher ones cover lower ones.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Whether it glides between the steps of the game. Off for what must stay right under the pointer.</summary>
    public bool IsSmooth { get; set; } = true;

    /// <summary>It shines by itself: night and weather, which lie over everything else, leave it bright.</summary>
    public bool IsSelfLit { get; set; }

    /// <summary>Smaller is nearer to the viewer.</summary>
    public virtual float Depth => Transform.Position.Z;

    /// <summary>The world rectangle that it may fill; nothing is drawn while no camera sees it.</summary>
    public abstract Rect Area { get; }

    /// <summary>The same with its depth.</summary>
    public Bounds Bounds => Bounds.FromRect(Area, Transform.Position.Z);

    /// <param name="place">From the object's own coordinates to the world, at the moment that is drawn.</param>
    protected internal abstract void Draw(DrawList list, in Matrix3x2 place);

    protected internal override void OnEnabled()
    {
        _motion.Forget();
        SceneRenderer.Add(this);
    }

    protected internal override void OnDisabled() => SceneRenderer.Remove(this);

    internal int PlaceOnStage = -1;

    internal void Step() => _motion.Step(InterpolatedPosition.Flat(Transform.ToWorld));

    internal Matrix3x2 PlaceAt(float blend)
    {
        Matrix3x2 now = InterpolatedPosition.Flat(Transform.ToWorld);
        return IsSmooth ? _motion.At(now, blend) : now;
    }
}
