using System.Numerics;
using Engine.Text;

namespace Engine.Interface;

/// <summary>A text in its rectangle.</summary>
public sealed class Label : Graphic, ILayoutContent
{
    // Cap height is 0.7 of the font size, so a baseline half of that below the centre centres capitals.
    private const float BaseLine = 0.35f;

    private TextLayout? _layout;
    private TextFormat _layoutFormat;
    private string _text = "";
    private TextFormat _format = new(null!, 18);
    private bool _isBold;
    private Vector2? _lineSize;
    private (float Width, float Height) _wrapped = (-1, 0);

    public Label() => TakesPointer = false;

    public string Text
    {
        get => _text;
        set
        {
            value ??= "";
            if (_text == value)
                return;
            _text = value;
            Forget();
        }
    }

    public float FontSize
    {
        get => _format.Size;
        set => Format = _format with { Size = value };
    }

    /// <summary>Bold for names, titles and buttons; else medium, for sentences.</summary>
    public bool IsBold
    {
        get => _isBold;
        set
        {
            _isBold = value;
            Forget();
        }
    }

    /// <summary>The text format. The label sets the font face, width and height itself.</summary>
    public TextFormat Format
    {
        get => _format;
        set
        {
            if (_format == value)
                return;
            _format = value;
            Forget();
        }
    }

    /// <summary>0 aligns the text to the bottom, 1 to the top.</summary>
    public float VerticalAlign { get; set; } = 0.5f;

    /// <summary>The outline colour; transparent for no outline.</summary>
    public Colour OutlineColour { get; set; } = Colour.Clear;

    /// <summary>The outline width as a fraction of the font size.</summary>
    public float OutlineWidth { get; set; } = 0.13f;

    /// <summary>The width that the text takes on one line.</summary>
    public float PreferredWidth => LineSize.X;

    /// <summary>The height that the text takes at the label's width.</summary>
    public float PreferredHeight => WrappedHeight(TextArea.Width);

    /// <summary>How many characters are shown.</summary>
    public int CharacterCount => Layout.CharacterCount;

    public TextLayout Layout
    {
        get
        {
            TextFormat format = _format with { Face = Face, Width = TextArea.Width, Height = TextArea.Height };
            if (_layout is null || format != _layoutFormat)
            {
                _layout = new TextLayout(_text, format);
                _layoutFormat = format;
            }

            return _layout;
        }
    }

    private FontFace Face => _isBold ? Fonts.Bold : Fonts.Medium;

    private Rect TextArea => Rect.Rect;

    public LayoutSize Measure()
    {
        Vector2 line = LineSize;
        float height = _format.Wraps && TextArea.Width > 1 ? WrappedHeight(TextArea.Width) : line.Y;
        return new LayoutSize(Vector2.Zero, new Vector2(line.X, height));
    }

    private Vector2 LineSize
    {
        get
        {
            if (_lineSize is not { } size)
            {
                TextLayout line = CreateLayout(0);
                _lineSize = size = new Vector2(line.Width, line.Height);
            }

            return size;
        }
    }

    /// <summary>The top edge of the text block, relative to the pivot.</summary>
    internal float Top => TextArea.Y + (TextArea.Height - Layout.Height) * VerticalAlign + Layout.Height;

    internal Vector2 CaretAt(int index)
    {
        (float x, int line) = Layout.Caret(index);
        return new Vector2(TextArea.X + x, Top - (line + 0.5f) * Layout.LineStep);
    }

    internal int FindCaret(Vector2 local) => Layout.FindCaret(new Vector2(local.X - TextArea.X, Top - local.Y));

    protected internal override void Paint(CanvasPainter painter)
    {
        if (_text.Length == 0)
            return;
        TextLayout layout = Layout;
        var origin = new Vector2(TextArea.X, Top - layout.LineStep / 2 - BaseLine * layout.Size);
        if (OutlineColour.A > 0)
            TextPainter.Draw(painter, layout, origin, OutlineColour, OutlineWidth * layout.Size, isOutline: true);
        TextPainter.Draw(painter, layout, origin, Colour, 0, isOutline: false);
    }

    private float WrappedHeight(float width)
    {
        if (_wrapped.Width != width)
            _wrapped = (width, CreateLayout(width).Height);
        return _wrapped.Height;
    }

    private TextLayout CreateLayout(float width) =>
        new(_text, _format with { Face = Face, Width = width, Height = 0, SmallestSize = 0, UsesEllipsis = false, IsBalanced = false });

    private void Forget()
    {
        _layout = null;
        _lineSize = null;
        _wrapped = (-1, 0);
        if (!HasOwner || Transform is not RectTransform rect)
            return;
        rect.MarkLayout();
        rect.ParentRect?.MarkLayout();
    }
}
