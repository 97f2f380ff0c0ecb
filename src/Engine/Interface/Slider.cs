using System.Numerics;

namespace Engine.Interface;

/// <summary>A value in a range, set by dragging a knob along the rectangle.</summary>
public sealed class Slider : Selectable, IDragBegin, IDrag
{
    private float _value;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool IsWhole { get; set; }

    public bool IsVertical { get; set; }

    /// <summary>Raised with the new value, also when the value is set in code.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>
    /// Updates the visuals with the value as a fraction from 0 to 1. Also called for the initial value and for silent changes.
    /// </summary>
    public Action<float>? Shown { get; set; }

    public float Value
    {
        get => _value;
        set => Set(value, isSilent: false);
    }

    public float Share
    {
        get => Max == Min ? 0 : Math.Clamp((_value - Min) / (Max - Min), 0, 1);
        set => Value = Min + (Max - Min) * Math.Clamp(value, 0, 1);
    }

    public void SetSilently(float value) => Set(value, isSilent: true);

    public override void PointerPressed(PointerEvent pointer)
    {
        base.PointerPressed(pointer);
        Follow(pointer);
    }

    public void DragBegan(PointerEvent pointer) => Follow(pointer);

    public void Dragged(PointerEvent pointer) => Follow(pointer);

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Shown?.Invoke(Share);
    }

    private void Follow(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        var rect = (RectTransform)Transform;
        Vector2 at = (rect.ToLocal(pointer.On(rect)) - rect.Rect.Min) / Vector2.Max(rect.Size, Vector2.One);
        Share = IsVertical ? at.Y : at.X;
    }

    private void Set(float value, bool isSilent)
    {
        value = Math.Clamp(IsWhole ? MathF.Round(value) : value, MathF.Min(Min, Max), MathF.Max(Min, Max));
        if (value == _value)
            return;
        _value = value;
        Shown?.Invoke(Share);
        if (!isSilent)
            Changed?.Invoke(value);
    }
}
