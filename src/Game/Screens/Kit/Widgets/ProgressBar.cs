using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>A bar that fills with its value and raises an event when the value changes.</summary>
public sealed class ProgressBar : Component, ILayoutFitter
{
    private float _percent;

    /// <summary>The part that grows with the value.</summary>
    public RectTransform? meter;

    /// <summary>Minimum length, so that round ends stay round.</summary>
    public float minSize;

    /// <summary>Distance of the meter from the ends.</summary>
    public float padding;

    public float startValue;

    public float endValue = 1;

    /// <summary>A marker that follows the end of the meter.</summary>
    public RectTransform? pointer;

    /// <summary>Between <see cref="startValue"/> and <see cref="endValue"/>.</summary>
    public float value { get; private set; }

    /// <summary>Raised with the value and the share from 0 to 1.</summary>
    public event Action<float, float>? ValueUpdate;

    public float percent
    {
        get => Math.Clamp(_percent, 0, 1);
        set
        {
            if (_percent == value)
                return;
            _percent = value;
            if (startValue != endValue)
                this.value = startValue + percent * (endValue - startValue);
            Show();
            ValueUpdate?.Invoke(this.value, percent);
        }
    }

    public void Fit(RectTransform rect) => Show();

    protected override void OnEnabled() => Show();

    private void Show()
    {
        if (meter is null && pointer is null)
            return;
        float room = ((RectTransform)Transform).Width - 2 * padding, length = percent > 0 ? MathF.Max(minSize, room * percent) : 0;
        if (meter is not null)
        {
            meter.Owner.SetActive(length > 0);
            meter.Size = new Vector2(length, meter.Height);
        }

        if (pointer is not null)
            pointer.AnchoredPosition = new Vector2(padding + length, pointer.AnchoredPosition.Y);
    }
}
