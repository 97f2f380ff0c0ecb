using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// An orthographic camera at its object's position. Several may draw, one over the other. Screen positions are pixels from the lower left
/// corner; viewport positions run from 0 to 1.
/// </summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> s_all = [];

    private InterpolatedPosition _motion;
    private float _size = 360;
    private float _depth;

    /// <summary>The enabled cameras in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => s_all;

    /// <summary>The first enabled camera whose object has the tag "MainCamera"; otherwise the first that draws into the window.</summary>
    public static Camera? Main => s_all.Find(c => c.Owner.Tag == "MainCamera") ?? s_all.Find(c => c.Target is null);

    /// <summary>Half the height that it sees, in world units.</summary>
    public float OrthographicSize
    {
        get => _size;
        set => _size = MathF.Max(value, 0.01f);
    }

    /// <summary>Cameras with a higher depth draw over those with a lower one.</summary>
    public float Depth
    {
        get => _depth;
        set
        {
            _depth = value;
            if (s_all.Remove(this))
                Join();
        }
    }

    /// <summary>Bit mask of the layers that it draws: see <see cref="Layers"/>.</summary>
    public int CullingMask { get; set; } = Layers.Everything;

    /// <summary>If set, only this transform and its descendants are drawn.</summary>
    public Transform? Subject { get; set; }

    /// <summary>The part of the target that it fills, 0 to 1.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>The clear colour; null keeps what other cameras drew.</summary>
    public Colour? Background { get; set; }

    /// <summary>The render target; null draws to the window.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>Night and weather effects applied to its output.</summary>
    public Atmosphere? Atmosphere { get; set; }

    /// <summary>Raised before the camera draws a frame.</summary>
    public event Action? Drawing;

    /// <summary>The viewport in pixels.</summary>
    public Rect PixelRect
    {
        get
        {
            Vector2 size = TargetSize;
            return new Rect(Viewport.X * size.X, Viewport.Y * size.Y, Viewport.Width * size.X, Viewport.Height * size.Y);
        }
        set
        {
            Vector2 size = TargetSize;
            Viewport = new Rect(value.X / size.X, value.Y / size.Y, value.Width / size.X, value.Height / size.Y);
        }
    }

    /// <summary>Width divided by height.</summary>
    public float Aspect => PixelRect is { Height: > 0 } rect ? rect.Width / rect.Height : 1;

    /// <summary>The part of the world that it sees.</summary>
    public Rect Visible => VisibleFrom(new Vector2(Transform.Position.X, Transform.Position.Y), _size);

    private Vector2 TargetSize => Target is null ? Screen.Size : new Vector2(Target.Width, Target.Height);

    public Vector2 ScreenToWorld(Vector2 point) => ViewportToWorld(ScreenToViewport(point));

    public Vector2 WorldToScreen(Vector2 point) => ViewportToScreen(WorldToViewport(point));

    public Vector2 ScreenToViewport(Vector2 point) => (point - PixelRect.Min) / PixelRect.Size;

    public Vector2 ViewportToScreen(Vector2 point) => PixelRect.Min + point * PixelRect.Size;

    public Vector2 ViewportToWorld(Vector2 point) => Visible.Min + point * Visible.Size;

    public Vector2 WorldToViewport(Vector2 point) => (point - Visible.Min) / Visible.Size;

    /// <summary>Renders one frame now, even if the camera is disabled, loading all sprites synchronously.</summary>
    public void Render() => SceneRenderer.DrawNow(this);

    /// <summary>Jumps to where its object now is, instead of moving there between two ticks.</summary>
    public void Cut() => _motion.Forget();

    protected internal override void OnEnabled()
    {
        Cut();
        Join();
    }

    protected internal override void OnDisabled() => s_all.Remove(this);

    // From afar, a hand pulls the view by hundreds of units.
    internal void Step() => _motion.Step(Place(), jump: float.PositiveInfinity);

    /// <summary>The view, interpolated between the last two ticks.</summary>
    internal View ViewAt(float blend)
    {
        Matrix3x2 place = _motion.At(Place(), blend);
        return new View(VisibleFrom(place.Translation, place.M11), PixelRect, Target);
    }

    internal void RaiseDrawing() => Drawing?.Invoke();

    // The size is stored as the scale, so that zooming is interpolated too.
    private Matrix3x2 Place() => new(_size, 0, 0, _size, Transform.Position.X, Transform.Position.Y);

    private Rect VisibleFrom(Vector2 centre, float size)
    {
        float width = size * Aspect;
        return new Rect(centre.X - width, centre.Y - size, width * 2, size * 2);
    }

    private void Join()
    {
        int at = s_all.FindIndex(c => c._depth > _depth);
        s_all.Insert(at < 0 ? s_all.Count : at, this);
    }
}
