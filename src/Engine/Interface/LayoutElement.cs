using System.Numerics;

namespace Engine.Interface;

/// <summary>Says what size an object wants in its parent's layout. A value below 0 leaves it to the contents.</summary>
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

    /// <summary>Its share of the room that is left over.</summary>
    public Vector2 Flexible
    {
        get => _flexible;
        set => Set(ref _flexible, value);
    }

    /// <summary>Stands where it is put, as if the layout weren't there.</summary>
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
