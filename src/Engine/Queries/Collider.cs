using System.Numerics;

namespace Engine;

/// <summary>Which queries find a collider. The two sets are disjoint, so that nothing is found twice.</summary>
public enum ColliderSet
{
    /// <summary>Parts of the house found by picking: interest boxes, fixtures, touch targets.</summary>
    House,

    /// <summary>Persons, pets and placed furniture, which are found by their ground position.</summary>
    Placed,
}

/// <summary>A shape on the ground that queries find. There is no physics simulation.</summary>
public abstract class Collider : Component
{
    private Matrix4x4 _place;
    private Rect _area;
    private bool _isKnown;

    public ColliderSet Set { get; set; } = ColliderSet.Placed;

    /// <summary>A trigger can be left out of queries; it marks an area rather than a thing.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>Whether it is found even while its object is inactive, as the area of a room under construction must be.</summary>
    public bool AnswersWhenInactive { get; set; }

    public bool Answers => !IsDead && IsAwake && Enabled && (AnswersWhenInactive || Owner.ActiveInHierarchy);

    /// <summary>The shape's bounding rectangle, in world units.</summary>
    public Rect Area
    {
        get
        {
            Matrix4x4 place = Transform.ToWorld;
            if (!_isKnown || place != _place)
            {
                _place = place;
                _area = MeasureArea();
                _isKnown = true;
            }

            return _area;
        }
    }

    public abstract bool Contains(Vector2 point);

    /// <summary>The shape as closed outlines in world units.</summary>
    public abstract IEnumerable<Vector2[]> Outlines();

    protected void ShapeChanged() => _isKnown = false;

    protected Vector2 ToWorld(Vector2 local)
    {
        Vector3 point = Transform.ToWorldPoint(new Vector3(local, 0));
        return new Vector2(point.X, point.Y);
    }

    protected internal override void OnWake() => Colliders.Add(this);

    protected internal override void OnRemoved() => Colliders.Remove(this);

    private Rect MeasureArea()
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector2[] outline in Outlines())
            foreach (Vector2 corner in outline)
            {
                min = Vector2.Min(min, corner);
                max = Vector2.Max(max, corner);
            }

        return min.X > max.X ? default : Rect.FromCorners(min, max);
    }
}

public sealed class BoxCollider : Collider
{
    private Vector2 _centre, _size = Vector2.One;

    /// <summary>Centre of the box, relative to the object.</summary>
    public Vector2 Centre
    {
        get => _centre;
        set
        {
            _centre = value;
            ShapeChanged();
        }
    }

    public Vector2 Size
    {
        get => _size;
        set
        {
            _size = value;
            ShapeChanged();
        }
    }

    public override bool Contains(Vector2 point)
    {
        Vector3 local = Transform.ToLocalPoint(new Vector3(point, Transform.Position.Z));
        return MathF.Abs(local.X - _centre.X) <= MathF.Abs(_size.X) / 2 && MathF.Abs(local.Y - _centre.Y) <= MathF.Abs(_size.Y) / 2;
    }

    public override IEnumerable<Vector2[]> Outlines()
    {
        Vector2 half = _size / 2;
        yield return
        [
            ToWorld(_centre - half), ToWorld(_centre + new Vector2(half.X, -half.Y)),
            ToWorld(_centre + half), ToWorld(_centre + new Vector2(-half.X, half.Y)),
        ];
    }
}

/// <summary>Any number of closed polygons, combined by the even-odd rule, which allows holes.</summary>
public sealed class PolygonCollider : Collider
{
    private Vector2[][] _paths = [];
    private Vector2 _offset;

    public Vector2 Offset
    {
        get => _offset;
        set
        {
            _offset = value;
            ShapeChanged();
        }
    }

    public void SetPaths(IEnumerable<Vector2[]> paths)
    {
        _paths = [.. paths];
        ShapeChanged();
    }

    public override bool Contains(Vector2 point)
    {
        Vector3 place = Transform.ToLocalPoint(new Vector3(point, Transform.Position.Z));
        Vector2 local = new Vector2(place.X, place.Y) - _offset;
        return Polygons.Contains(_paths, local);
    }

    public override IEnumerable<Vector2[]> Outlines() => _paths.Select(path => Array.ConvertAll(path, corner => ToWorld(corner + _offset)));
}
