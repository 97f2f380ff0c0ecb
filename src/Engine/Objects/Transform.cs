using System.Numerics;

namespace Engine;

/// <summary>An object's position, rotation, scale and place in the hierarchy.</summary>
/// <remarks>x runs right, y up; smaller z is nearer to the viewer. Angles are degrees, counter-clockwise about z.</remarks>
public class Transform : Component
{
    private readonly List<Transform> _children = [];
    private Vector3 _position, _angles, _scale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private bool _isStale;

    public Transform? Parent { get; private set; }

    public IReadOnlyList<Transform> Children => _children;

    public int ChildCount => _children.Count;

    public virtual Vector3 LocalPosition
    {
        get => _position;
        set
        {
            if (_position == value)
                return;
            _position = value;
            MarkMoved();
        }
    }

    public Vector3 LocalAngles
    {
        get => _angles;
        set
        {
            _angles = value;
            MarkMoved();
        }
    }

    /// <summary>A negative x mirrors the object and its descendants.</summary>
    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            _scale = value;
            MarkMoved();
        }
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            if (_isStale)
            {
                _world = Parent is null ? LocalMatrix() : LocalMatrix() * Parent.ToWorld;
                _isStale = false;
            }

            return _world;
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Vector3.Transform(value, Inverse(Parent.ToWorld));
    }

    /// <summary>Scale in the world. The sign of x tells whether the object is mirrored.</summary>
    public Vector3 Scale => Parent is null ? _scale : _scale * Parent.Scale;

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    public Vector3 ToLocalPoint(Vector3 world) => Vector3.Transform(world, Inverse(ToWorld));

    /// <summary>Added to the z of the object and its descendants for draw sorting only; positions are unaffected.</summary>
    public float DepthShift { get; set; }

    /// <param name="parent">Null makes the object a root.</param>
    /// <param name="keepWorldPlace">True keeps the world transform, false the local one.</param>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (parent?.IsDead == true)
            throw new InvalidOperationException($"\"{Name}\" can't be put under \"{parent.Name}\", which was destroyed.");
        if (ReferenceEquals(parent, Parent) && (parent is not null || Owner.IsRoot))
            return;
        if (parent is not null && parent.IsBelow(this))
            throw new InvalidOperationException($"\"{Name}\" can't be put under \"{parent.Name}\", which stands below it.");

        Matrix4x4 place = ToWorld;
        Vector3 scale = Scale;
        if (Parent is null)
            World.RemoveRoot(Owner);
        else
            Parent._children.Remove(this);
        Join(parent);
        if (keepWorldPlace)
            Keep(place, scale);
        World.Refresh(Owner);
    }

    /// <summary>Takes the place in the hierarchy. A new object has none to leave.</summary>
    internal void Join(Transform? parent)
    {
        Parent = parent;
        if (parent is null)
            World.AddRoot(Owner);
        else
            parent._children.Add(this);
        MarkMoved();
    }

    /// <summary>Index among the parent's children. In the UI, later siblings are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? World.RootIndex(Owner);
        set
        {
            if (Parent is not { } parent)
                return;
            parent._children.Remove(this);
            parent._children.Insert(Math.Clamp(value, 0, parent._children.Count), this);
            parent.OnChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>A child by name, or by a path such as "Bar/Text"; inactive ones count too.</summary>
    public Transform? Find(string path)
    {
        Transform? at = this;
        foreach (Range part in path.AsSpan().Split('/'))
        {
            ReadOnlySpan<char> name = path.AsSpan(part);
            Transform? next = null;
            foreach (Transform child in at._children)
                if (name.SequenceEqual(child.Name))
                {
                    next = child;
                    break;
                }

            if (next is null)
                return null;
            at = next;
        }

        return at;
    }

    public bool IsBelow(Transform other)
    {
        for (Transform? at = this; at is not null; at = at.Parent)
            if (ReferenceEquals(at, other))
                return true;
        return false;
    }

    internal float WholeDepthShift
    {
        get
        {
            float shift = 0;
            for (Transform? at = this; at is not null; at = at.Parent)
                shift += at.DepthShift;
            return shift;
        }
    }

    internal void Detach()
    {
        Parent?._children.Remove(this);
        Parent?.OnChildrenChanged();
        Parent = null;
    }

    /// <summary>Invalidates the cached world transform of the object and its descendants.</summary>
    protected void MarkMoved()
    {
        if (_isStale)
            return;
        _isStale = true;
        OnMoved();
        foreach (Transform child in _children)
            child.MarkMoved();
    }

    protected virtual void OnMoved()
    {
    }

    protected internal virtual void OnChildrenChanged()
    {
    }

    private Matrix4x4 LocalMatrix()
    {
        Vector3 position = LocalPosition;
        var matrix = Matrix4x4.CreateScale(_scale);
        if (_angles != Vector3.Zero)
            matrix *= Matrix4x4.CreateFromYawPitchRoll(Radians(_angles.Y), Radians(_angles.X), Radians(_angles.Z));
        matrix.Translation = position;
        return matrix;
    }

    // Decomposes the matrix. Supports only translation, scale and rotation about z, which is all that scenes use.
    private void Keep(Matrix4x4 place, Vector3 scale)
    {
        Matrix4x4 local = Parent is null ? place : place * Inverse(Parent.ToWorld);
        Vector3 above = Parent?.Scale ?? Vector3.One;
        _scale = new Vector3(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Divide(scale.Z, above.Z));
        float sign = _scale.X < 0 ? -1 : 1;
        _angles = new Vector3(_angles.X, _angles.Y, MathF.Atan2(local.M12 * sign, local.M11 * sign) * 180 / MathF.PI);
        LocalPosition = local.Translation;
    }

    private static float Divide(float a, float b) => b == 0 ? a : a / b;

    private static float Radians(float degrees) => degrees * MathF.PI / 180;

    // A matrix with zero scale has no inverse; the identity is used instead.
    private static Matrix4x4 Inverse(Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out Matrix4x4 inverse) ? inverse : Matrix4x4.Identity;
}
