using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Rigs;

/// <content>Adds the figure to a draw list.</content>
public sealed partial class Figure
{
    private static readonly uint s_white = Vertex.PackEffect(0, 1);

    private readonly Matrix3x2[] _placed;
    private Rect _area;
    private bool _isMeasured;

    /// <summary>Opacity of the whole figure.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Opacity of the skin; without it only the clothes are seen.</summary>
    public float SkinAlpha { get; set; } = 1;

    /// <summary>Row of the palette with the colours of the skin, or of an animal's body.</summary>
    public byte SkinRow { get; set; }

    /// <summary>Row of the palette with the second colour of an animal's coat.</summary>
    public byte CoatRow { get; set; }

    /// <summary>0 leaves the greys of the skin as they are drawn.</summary>
    public float SkinTint { get; set; } = 1;

    /// <summary>How grey the hair has become, 0 to 1.</summary>
    public float Greyness { get; set; }

    /// <summary>How much lighter than its colours it shines, 0 to 1.</summary>
    public float Glow { get; set; }

    /// <summary>The bounds of all drawn sprites, relative to the point between the feet. Empty without sprites.</summary>
    public Rect Area
    {
        get
        {
            if (!_isMeasured)
                Measure();
            return _area;
        }
    }

    /// <summary>Resets the opacity of all slots; the whole figure's opacity is unchanged.</summary>
    public void ShowSlots()
    {
        Array.Fill(_slotAlphas, 1);
        _isMeasured = false;
    }

    /// <param name="place">From the figure's own coordinates to those of the list.</param>
    public void Draw(DrawList list, in Matrix3x2 place)
    {
        if (Alpha <= 0)
            return;
        Dress();
        LoadSprites();
        PlaceBones(place);
        uint skin = Vertex.PackData(SkinRow, 0, Byte(SkinTint), 0);
        uint coat = Vertex.PackData(CoatRow, 0, 255, 0);
        uint hair = Vertex.PackData(0, Byte(Greyness), 0, 0);
        foreach (ref readonly DrawStep step in CollectionsMarshal.AsSpan(_steps))
        {
            float alpha = Alpha * _slotAlphas[step.Slot];
            if (step.Paint is Paint.Skin or Paint.Coat)
                alpha *= SkinAlpha;
            if (step.IsInk)
                alpha *= alpha * alpha; // Otherwise the outline would show through a fading figure.
            if (alpha <= 0)
                continue;
            uint data = step.IsInk ? 0 : step.Paint switch
            {
                Paint.Skin => skin,
                Paint.Coat => coat,
                Paint.Hair => hair,
                _ => 0,
            };
            list.Sprite(step.Sprite, PlaceOf(step), 0xFFFFFF | (uint)Byte(alpha * step.Strength) << 24, data, Shading.Figure);
            if (Glow > 0 && !step.IsInk)
                list.Sprite(step.Sprite, PlaceOf(step), 0xFFFFFF | (uint)Byte(alpha * step.Strength * Glow) << 24, s_white, Shading.Effect);
        }
    }

    /// <summary>Whether one of its parts is drawn at a point, taking each for an ellipse.</summary>
    /// <param name="point">Relative to the point between the feet.</param>
    public bool Covers(Vector2 point)
    {
        Dress();
        PlaceBones(Matrix3x2.Identity);
        foreach (ref readonly DrawStep step in CollectionsMarshal.AsSpan(_steps))
        {
            Rect box = step.Sprite.Drawn;
            if (_slotAlphas[step.Slot] > 0 && Matrix3x2.Invert(PlaceOf(step), out Matrix3x2 toSprite)
                && ((Vector2.Transform(point, toSprite) - box.Centre) / (box.Size / 2)).LengthSquared() <= 1)
                return true;
        }

        return false;
    }

    private void PlaceBones(in Matrix3x2 place)
    {
        _placed[0] = Ground * place;
        for (int i = 0; i < _bones.Length; i++)
            _placed[i + 1] = _bones[i].ToFigure * place;
    }

    private Matrix3x2 PlaceOf(in DrawStep step) =>
        step.InHand is { } held ? held * _placed[step.Bone + 1] : _placed[step.Bone + 1];

    private Matrix3x2 Ground => _bones.Length == 0 ? Matrix3x2.CreateScale(_mirror, 1) : RootOf(_bones[0]);

    private void Measure()
    {
        Dress();
        PlaceBones(Matrix3x2.Identity);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly DrawStep step in CollectionsMarshal.AsSpan(_steps))
        {
            if (_slotAlphas[step.Slot] <= 0)
                continue;
            Matrix3x2 place = PlaceOf(step);
            Rect box = step.Sprite.Drawn;
            Vector2 centre = Vector2.Transform(box.Centre, place), half = box.Size / 2;
            var reach = new Vector2(
                MathF.Abs(place.M11) * half.X + MathF.Abs(place.M21) * half.Y,
                MathF.Abs(place.M12) * half.X + MathF.Abs(place.M22) * half.Y);
            min = Vector2.Min(min, centre - reach);
            max = Vector2.Max(max, centre + reach);
        }

        _area = min.X > max.X ? default : Rect.FromCorners(min, max);
        _isMeasured = true;
    }

    private static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
