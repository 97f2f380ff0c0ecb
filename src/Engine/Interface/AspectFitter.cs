/*
 * Gives a rectangle a fixed ratio of width to height, by deriving one side from the other or both
 * from the parent. The setters and OnEnabled only mark the layout; the size changes in Fit.
 */
using System.Numerics;

namespace Engine.Interface;

public enum AspectMode { None, WidthSetsHeight, HeightSetsWidth, FitInParent, CoverParent }

/// <summary>Keeps width and height in proportion.</summary>
public sealed class AspectFitter : Component, ILayoutFitter
{
    private float _ratio = 1;
    private AspectMode _mode = AspectMode.FitInParent;

    /// <summary>Width divided by height.</summary>
    public float Ratio
    {
        get => _ratio;
        set
        {
            // The negated comparison also refuses NaN, so Fit divides by a positive, finite
            // number.
            if (_ratio == value || !(value > 0) || !float.IsFinite(value))
                return;
            _ratio = value;
            Mark();
        }
    }

    public AspectMode Mode
    {
        get => _mode;
        set
        {
            _mode = value;
            Mark();
        }
    }

    public void Fit(RectTransform rect)
    {
        switch (_mode)
        {
            case AspectMode.WidthSetsHeight:
                rect.Size = new Vector2(rect.Width, rect.Width / _ratio);
                break;
            case AspectMode.HeightSetsWidth:
                rect.Size = new Vector2(rect.Height * _ratio, rect.Height);
                break;
            case AspectMode.FitInParent or AspectMode.CoverParent when rect.ParentRect is { } parent:
                // In a 1600 x 900 parent with ratio 1, 1.78 < 1 is false: FitInParent goes by
                // height, 900 x 900, and CoverParent by width, 1600 x 1600.
                bool byWidth = parent.Width / parent.Height < _ratio == (_mode == AspectMode.FitInParent);
                rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f, 0.5f);
                rect.SizeDelta = byWidth
                    ? new Vector2(parent.Width, parent.Width / _ratio)
                    : new Vector2(parent.Height * _ratio, parent.Height);
                // Makes up for the pivot: with pivot (0, 0) and size 900 x 900 it is (-450, -450),
                // which centres the rectangle.
                rect.AnchoredPosition = (rect.Pivot - new Vector2(0.5f, 0.5f)) * rect.Size;
                break;
        }
    }

    protected internal override void OnEnabled() => Mark();

    private void Mark()
    {
        // A property set before there is an owner marks nothing; OnEnabled does it later.
        if (HasOwner)
            (Transform as RectTransform)?.MarkLayout();
    }
}
