using System.Numerics;

namespace Engine.Interface;

/// <summary>Shows a part of contents that are larger than it. They are moved by dragging, by the wheel, or in code.</summary>
public sealed class ScrollView : Component, IDragBegin, IDrag, IDragEnd, IScroll
{
    private const float Slowdown = 0.135f, Elasticity = 0.1f;

    private RectTransform? _content;
    private Vector2 _lastPosition;
    private bool _isDragged;

    public RectTransform? Content
    {
        get => _content.Ref();
        set
        {
            _content = value;
            Velocity = Vector2.Zero;
        }
    }

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    /// <summary>Whether scrolling stops hard at the ends; otherwise it overshoots and springs back.</summary>
    public bool IsClamped { get; set; }

    /// <summary>Units that a notch of the wheel moves.</summary>
    public float WheelStep { get; set; } = 60;

    /// <summary>The inertial scrolling speed, in units per second.</summary>
    public Vector2 Velocity { get; set; }

    public Action<Vector2>? Changed { get; set; }

    public Action? DragStarted { get; set; }

    public Action? DragStopped { get; set; }

    public RectTransform View => (RectTransform)Transform;

    /// <summary>0 shows the left or lower end, 1 the right or upper one.</summary>
    public Vector2 NormalisedPosition
    {
        get
        {
            (Vector2 low, Vector2 high) = Ends();
            Vector2 way = high - low, at = Content is { } content ? Place(content) - low : Vector2.Zero;
            return new Vector2(way.X > 0.01f ? 1 - at.X / way.X : 0, way.Y > 0.01f ? 1 - at.Y / way.Y : 1);
        }
        set
        {
            Layouts.RebuildMarked();
            (Vector2 low, Vector2 high) = Ends();
            MoveTo(high - (high - low) * value);
            Velocity = Vector2.Zero;
        }
    }

    public void Stop() => Velocity = Vector2.Zero;

    public void DragBegan(PointerEvent pointer)
    {
        _isDragged = true;
        Velocity = Vector2.Zero;
        DragStarted?.Invoke();
    }

    public void Dragged(PointerEvent pointer)
    {
        if (Content is not { } content || Canvas.Root(Transform) is not { } canvas)
            return;
        Vector2 step = Allowed(pointer.Delta / canvas.Scale), place = Place(content) + step;
        if (!IsClamped)
        {
            // The further out, the harder it pulls back.
            Vector2 beyond = Beyond(place);
            place -= beyond * 0.5f;
        }

        MoveTo(place);
    }

    public void DragEnded(PointerEvent pointer)
    {
        _isDragged = false;
        DragStopped?.Invoke();
    }

    public void Scrolled(PointerEvent pointer)
    {
        if (Content is not { } content)
            return;
        Vector2 step = IsVertical ? new Vector2(0, -pointer.Wheel) : new Vector2(pointer.Wheel, 0);
        Velocity = Vector2.Zero;
        MoveTo(Inside(Place(content) + step * WheelStep));
    }

    protected internal override void OnDisabled()
    {
        _isDragged = false;
        Velocity = Vector2.Zero;
    }

    protected internal override void OnLateFrame()
    {
        float step = Clock.UnscaledDelta;
        if (Content is not { } content || step <= 0)
            return;
        Vector2 place = Place(content);
        if (_isDragged)
        {
            Velocity = Vector2.Lerp(Velocity, (place - _lastPosition) / step, MathF.Min(1, step * 10));
        }
        else
        {
            Vector2 beyond = Beyond(place);
            if (beyond != Vector2.Zero)
            {
                Velocity = new Vector2(beyond.X == 0 ? Velocity.X : 0, beyond.Y == 0 ? Velocity.Y : 0);
                MoveTo(beyond.LengthSquared() < 0.25f ? place - beyond : place - beyond * MathF.Min(1, step / Elasticity));
            }
            else if (Velocity != Vector2.Zero)
            {
                Velocity *= MathF.Pow(Slowdown, step);
                if (Velocity.LengthSquared() < 1)
                    Velocity = Vector2.Zero;
                MoveTo(place + Allowed(Velocity) * step);
            }
        }

        _lastPosition = Place(content);
    }

    private void MoveTo(Vector2 place)
    {
        if (Content is not { } content)
            return;
        if (IsClamped)
            place = Inside(place);
        Vector2 step = Allowed(place - Place(content));
        if (step == Vector2.Zero)
            return;
        content.AnchoredPosition += step;
        Changed?.Invoke(NormalisedPosition);
    }

    private Vector2 Allowed(Vector2 step) => new(IsHorizontal ? step.X : 0, IsVertical ? step.Y : 0);

    private Vector2 Inside(Vector2 place) => place - Beyond(place);

    private Vector2 Beyond(Vector2 place)
    {
        if (IsEndless)
            return Vector2.Zero;
        (Vector2 low, Vector2 high) = Ends();
        return Allowed(place - Vector2.Clamp(place, low, high));
    }

    /// <summary>Whether it scrolls on without ends; the caller keeps the contents in view.</summary>
    public bool IsEndless { get; set; }

    // The contents' lower left corner, relative to the view's.
    private Vector2 Place(RectTransform content)
    {
        Rect own = content.Rect;
        Vector2 scale = new(content.LocalScale.X, content.LocalScale.Y);
        var at = new Vector2(content.LocalPosition.X, content.LocalPosition.Y);
        return at + own.Min * scale - View.Rect.Min;
    }

    // Contents smaller than the view stay at its upper left corner.
    private (Vector2 Low, Vector2 High) Ends()
    {
        if (Content is not { } content)
            return (Vector2.Zero, Vector2.Zero);
        Vector2 room = View.Size - content.Size * new Vector2(content.LocalScale.X, content.LocalScale.Y);
        return (new Vector2(MathF.Min(room.X, 0), room.Y), new Vector2(0, MathF.Max(room.Y, 0)));
    }
}
