using System.Numerics;

namespace Engine.Interface;

/// <summary>
/// The position and size of a UI object, relative to its parent's rectangle. Anchors are fractions of that rectangle; everything else is in
/// units, which are pixels at the canvas's reference size. (0, 0) is the centre of the screen.
/// </summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 s_middle = new(0.5f, 0.5f);

    private Vector2 _anchorMin = s_middle, _anchorMax = s_middle, _pivot = s_middle, _anchoredPosition, _sizeDelta = new(100, 100), _size;
    private float _depth;
    private bool _isSizeStale = true;
    private Transform? _lastParent;

    /// <summary>The anchor of the lower left corner, as fractions of the parent's size.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Change(ref _anchorMin, value, resizes: true);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Change(ref _anchorMax, value, resizes: true);
    }

    /// <summary>The origin for position, rotation and scale, as fractions of its own size.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Change(ref _pivot, value, resizes: false);
    }

    /// <summary>The pivot's offset from the corresponding point of the anchor rectangle.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Change(ref _anchoredPosition, value, resizes: false);
    }

    /// <summary>Its size minus that of the anchor rectangle.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Change(ref _sizeDelta, value, resizes: true);
    }

    /// <summary>The lower left corner, relative to the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner, relative to the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size
    {
        get
        {
            if (_isSizeStale)
            {
                _size = (_anchorMax - _anchorMin) * ParentSize + _sizeDelta;
                _isSizeStale = false;
            }

            return _size;
        }
        set => SizeDelta = value - (_anchorMax - _anchorMin) * ParentSize;
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>The rectangle relative to the pivot.</summary>
    public Rect Rect
    {
        get
        {
            Vector2 min = -_pivot * Size;
            return new Rect(min.X, min.Y, Size.X, Size.Y);
        }
    }

    /// <summary>Relative to the parent's pivot.</summary>
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + _anchoredPosition, _depth);
        set
        {
            _depth = value.Z;
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    public RectTransform? ParentRect => Parent as RectTransform;

    /// <summary>The layout group that arranges its children, or null.</summary>
    internal LayoutGroup? Group;

    private Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint =>
        ParentRect is { } parent ? parent.Rect.Min + (_anchorMin + (_anchorMax - _anchorMin) * _pivot) * parent.Size : Vector2.Zero;

    /// <summary>Its corners in canvas units, clockwise from the lower left one.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Rect rect = Rect;
        corners[0] = ToWorldPoint(new Vector3(rect.Min, 0));
        corners[1] = ToWorldPoint(new Vector3(rect.X, rect.MaxY, 0));
        corners[2] = ToWorldPoint(new Vector3(rect.Max, 0));
        corners[3] = ToWorldPoint(new Vector3(rect.MaxX, rect.Y, 0));
    }

    /// <summary>Its axis-aligned bounds in canvas units.</summary>
    public Rect WorldRect
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            GetWorldCorners(corners);
            Vector3 min = corners[0], max = corners[0];
            foreach (Vector3 corner in corners)
            {
                min = Vector3.Min(min, corner);
                max = Vector3.Max(max, corner);
            }

            return Rect.FromCorners(min.X, min.Y, max.X, max.Y);
        }
    }

    /// <summary>Converts a point from canvas units to local ones, relative to the pivot.</summary>
    public Vector2 ToLocal(Vector2 world)
    {
        Vector3 local = ToLocalPoint(new Vector3(world, Position.Z));
        return new Vector2(local.X, local.Y);
    }

    /// <summary>Schedules the enclosing layout to be rebuilt before the next frame is drawn.</summary>
    public void MarkLayout() => Layouts.Mark(this);

    protected internal override void OnEnabled() => ParentRect?.MarkLayout();

    protected internal override void OnDisabled() => ParentRect?.MarkLayout();

    protected internal override void OnChildrenChanged() => MarkLayout();

    protected override void OnMoved()
    {
        if (ReferenceEquals(Parent, _lastParent))
            return;
        (_lastParent as RectTransform)?.MarkLayout();
        _lastParent = Parent;
        MarkResized();
        ParentRect?.MarkLayout();
    }

    private void Change(ref Vector2 field, Vector2 value, bool resizes)
    {
        if (field == value)
            return;
        field = value;
        if (resizes)
            MarkResized();
        MarkMoved();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + _sizeDelta * _pivot;
    }

    private void MarkResized()
    {
        if (_isSizeStale)
            return;
        _isSizeStale = true;
        if (Group is not null)
            MarkLayout();
        foreach (Transform child in Children)
            (child as RectTransform)?.MarkResized();
    }
}
