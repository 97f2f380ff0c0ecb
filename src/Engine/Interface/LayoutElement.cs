using System.Numerics;

namespace Engine.Interface;

/// <summary>Overrides an object's size in its parent's layout. Negative values use the size of the contents.</summary>
public sealed class LayoutElement : Component
{
    private Vector2 _min = -Vector2.One, _preferred = -Vector2.One, _flexible = -Vector2.One;
    private bool _ignoresLayout;

    public Vector2 Min
    {
        get => _min;
        set => Set(ref _min, value);
    }

    public Vector2 Preferred
    {
        get => _preferred;
        set => Set(ref _preferred, value);
    }

    /// <summary>Its weight when leftover space is distributed.</summary>
    public Vector2 Flexible
    {
        get => _flexible;
        set => Set(ref _flexible, value);
    }

    /// <summary>Excludes the object from its parent's layout.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set
        {
            _ignoresLayout = value;
            Mark();
        }
    }

    protected internal override void OnEnabled() => Mark();

    protected internal override void OnDisabled() => Mark();

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Mark();
    }

    private void Mark()
    {
        if (HasOwner)
            (Transform.Parent as RectTransform)?.MarkLayout();
    }
}
