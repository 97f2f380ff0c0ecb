using System.Numerics;
using Engine.Text;

namespace Engine.Drawing;

/// <summary>Draws a line of text in the world, centred on its object.</summary>
public sealed class TextRenderer : Renderer
{
    // Glyphs are rasterised at this multiple of their size, so that they stay sharp when the camera zooms in.
    private const int Detail = 3;

    private TextLayout? _layout;
    private string _text = "";
    private float _size = 24;

    public string Text
    {
        get => _text;
        set
        {
            _text = value;
            _layout = null;
        }
    }

    /// <summary>In world units.</summary>
    public float Size
    {
        get => _size;
        set
        {
            _size = value;
            _layout = null;
        }
    }

    public Colour Colour { get; set; } = Colour.White;

    public Colour OutlineColour { get; set; } = new(0.24f, 0.15f, 0.34f);

    public float OutlineWidth { get; set; } = 1.5f;

    public override Rect Area
    {
        get
        {
            Vector3 at = Transform.Position;
            float width = Layout.Width, height = _size * 1.4f;
            return new Rect(at.X - width / 2, at.Y - height / 2, width, height);
        }
    }

    private TextLayout Layout => _layout ??= new TextLayout(_text, new TextFormat(Fonts.Bold, _size));

    protected internal override void Draw(DrawList list, in Matrix3x2 place)
    {
        Draw(list, place, OutlineColour, (int)MathF.Round(OutlineWidth * Detail * 4));
        Draw(list, place, Colour, 0);
    }

    private void Draw(DrawList list, in Matrix3x2 place, Colour colour, int thickness)
    {
        float left = -Layout.Width / 2, baseLine = -_size * 0.35f;
        foreach (PlacedGlyph glyph in Layout.Glyphs)
            if (glyph.Face.Draw(glyph.Glyph, _size * Detail, 0, thickness) is { } sprite)
                list.Sprite(
                    sprite,
                    Matrix3x2.CreateScale(1f / Detail) * Matrix3x2.CreateTranslation(left + glyph.X, baseLine) * place,
                    colour.Packed);
    }
}
