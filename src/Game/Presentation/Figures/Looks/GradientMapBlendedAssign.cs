using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Tints a figure's skin by blending two rows of the skin tone lookup texture.</summary>
public sealed class GradientMapBlendedAssign : Component
{
    /// <summary>Heights of the lookup texture and of one gradient in it, in pixels.</summary>
    private const int LutHeight = 64, LutGradientHeight = 16;

    public const int LutGradientCount = 4;

    private readonly Palette _palette = new();
    private Figure _figure = null!;
    private float _skinTone;
    private bool _useSkinTinting = true;

    /// <summary>The skin tones from light to dark. Set before the component wakes; without it greys stay grey.</summary>
    public GradientStrip? SkinTones { get; init; }

    /// <summary>The vertical coordinates of the two rows, and the blend factor toward the second.</summary>
    public (float Gradient01, float Gradient02, float Blend) Coordinates { get; private set; }

    /// <summary>0 is the lightest, 1 the darkest.</summary>
    public float SkinTone
    {
        get => _skinTone;
        set => SetColorTo(value);
    }

    /// <summary>Opacity of the skin; at 0 only the clothes show.</summary>
    public float SkinAlpha
    {
        get => _figure.SkinAlpha;
        set => _figure.SkinAlpha = value;
    }

    public float HairGreyness
    {
        get => _figure.Greyness;
        set
        {
            _figure.Greyness = value;
            _figure.Wear("elderly", value > 0);
        }
    }

    /// <summary>Off for characters without natural skin.</summary>
    public bool UseSkinTinting
    {
        get => _useSkinTinting;
        set
        {
            _useSkinTinting = value;
            _figure.SkinTint = value ? 1 : 0;
        }
    }

    public void SetColorTo(float skinTone)
    {
        _skinTone = skinTone;
        float at = MathF.Round(skinTone * LutHeight);
        float lower = MathF.Floor(at / LutGradientHeight) * LutGradientHeight;
        float upper = MathF.Ceiling(at / LutGradientHeight) * LutGradientHeight;
        const float Middle = LutGradientHeight / 2f;
        Coordinates = ((lower + Middle) / LutHeight, (upper + Middle) / LutHeight, lower == upper ? 0 : (at - lower) / (upper - lower));
        if (SkinTones is null)
            return;
        _palette.Set(SkinTones, Coordinates.Gradient01, Coordinates.Gradient02, Coordinates.Blend);
        _figure.SkinRow = _palette.Row;
    }

    protected override void OnWake() => _figure = Owner.Get<FigureRenderer>()!.Figure;

    protected override void OnEnabled() => SetColorTo(_skinTone);

    protected override void OnRemoved() => _palette.Dispose();
}
