using Engine;
using Engine.Drawing;
using Engine.Rigs;
using Tessel.TextureTools;

namespace Hearthvale.Character;

/// <summary>Gives a pet its coat: a pattern, a colour for the body and one for the pattern.</summary>
public sealed class PetGradientMapAssign : Component
{
    private readonly Palette _body = new(), _coat = new();
    private Figure _figure = null!;
    private int _coatIndex;
    private int _baseColorIndex;
    private int _coatColorIndex;

    /// <summary>Null for a kind without patterns. Set before the component wakes.</summary>
    public PetCoatContainer? CoatContainer { get; init; }

    /// <summary>Null for a kind that isn't recoloured. Set before the component wakes.</summary>
    public GradientSet? GradientSet { get; init; }

    public int CoatCount => CoatContainer?.Count ?? 0;

    public int GradientCount => GradientSet?.Count ?? 0;

    public int CoatIndex
    {
        get => _coatIndex;
        set
        {
            if (CoatContainer is null)
                return;
            _coatIndex = Known(value, CoatCount, "coat pattern");
            (Skin[] texture, int channel) = CoatContainer.GetCoatTexAndChannel(_coatIndex);
            _figure.Skin = texture[channel];
        }
    }

    public int BodyColorIndex
    {
        get => _baseColorIndex;
        set
        {
            _baseColorIndex = Known(value, GradientCount, "body colour");
            SetColor(_body, _baseColorIndex);
            _figure.SkinRow = _body.Row;
        }
    }

    public int CoatColorIndex
    {
        get => _coatColorIndex;
        set
        {
            _coatColorIndex = Known(value, GradientCount, "coat colour");
            SetColor(_coat, _coatColorIndex);
            _figure.CoatRow = _coat.Row;
        }
    }

    public void SetColor(Palette palette, int gradientId)
    {
        if (GradientSet?.Texture is { } strip)
            palette.Set(strip, GradientSet.GetVCoord(gradientId));
    }

    protected override void OnWake()
    {
        _figure = Owner.Get<FigureRenderer>()!.Figure;
        CoatIndex = BodyColorIndex = CoatColorIndex = 0;
    }

    protected override void OnRemoved()
    {
        _body.Dispose();
        _coat.Dispose();
    }

    /// <summary>A save may come from a version with more coats; an id out of range falls back to the last one.</summary>
    private int Known(int id, int count, string what)
    {
        if (count == 0 || (id >= 0 && id < count))
            return id;
        Log.Warning($"{Name}: there is no {what} {id}, using {Math.Clamp(id, 0, count - 1)}");
        return Math.Clamp(id, 0, count - 1);
    }
}
