using System.Numerics;

namespace Engine.Text;

/// <summary>A positioned glyph.</summary>
/// <param name="X">The pen position, from the left edge of the text area.</param>
/// <param name="Index">Its character's index in the text without tags; -1 for the ellipsis of a truncated text.</param>
internal readonly record struct PlacedGlyph(FontFace Face, int Glyph, float X, int Line, int Index, Colour? Colour);

/// <summary>A text laid out in lines. It doesn't depend on the scale at which it is drawn.</summary>
public sealed class TextLayout
{
    /// <summary>By how much a text may be too long or too high without being broken, shrunk or cut.</summary>
    private const float Rounding = 0.01f;

    private readonly record struct Line(int First, int End, float Width);

    private readonly List<PlacedGlyph> _glyphs = [];
    private readonly List<Line> _lines = [];
    private readonly HashSet<int> _dotted = [];
    private readonly TextFormat _format;
    private readonly TaggedText _text;
    private (FontFace Face, int Glyph)[] _shapes = [];

    public TextLayout(string text, in TextFormat format)
    {
        _format = format;
        _text = new TaggedText(text, format.HasTags);
        Shape();
        Size = format.Size;
        Break(Size, format.Width);
        Shrink();
        bool isCut = format.UsesEllipsis && Cut();
        if (format.IsBalanced && _lines.Count > 1 && !isCut)
            Balance();
        Place();
    }

    /// <summary>The size that was used: smaller than requested when the text had to shrink.</summary>
    public float Size { get; private set; }

    public int LineCount => _lines.Count;

    /// <summary>The width of the longest line.</summary>
    public float Width { get; private set; }

    public float Height => _lines.Count * LineStep;

    /// <summary>The number of characters shown: fewer than the text has if it was truncated.</summary>
    public int CharacterCount { get; private set; }

    /// <summary>Whether an ellipsis stands for a part that had no room.</summary>
    public bool IsCut => _dotted.Count > 0;

    internal float LineStep => Size * _format.LineHeight;

    internal IReadOnlyList<PlacedGlyph> Glyphs => _glyphs;

    /// <summary>The width of a text on one line.</summary>
    public static float Measure(FontFace face, float size, string text) => new TextLayout(text, new TextFormat(face, size)).Width;

    /// <summary>The caret position before this character: x from the left edge, and its line.</summary>
    internal (float X, int Line) Caret(int index)
    {
        for (int i = 0; i < _lines.Count; i++)
            if (index <= _lines[i].End || i == _lines.Count - 1)
                return (Start(_lines[i]) + Length(_lines[i].First, Math.Min(index, _lines[i].End), Size), i);
        return (_format.Align switch { TextAlign.Left => 0, TextAlign.Centre => _format.Width / 2, _ => _format.Width }, 0);
    }

    /// <summary>The character boundary nearest to a point; y counts down from the first line's top.</summary>
    internal int FindCaret(Vector2 point)
    {
        if (_lines.Count == 0)
            return 0;
        Line line = _lines[Math.Clamp((int)(point.Y / LineStep), 0, _lines.Count - 1)];
        float x = Start(line);
        for (int i = line.First; i < line.End; i++)
        {
            float advance = Advance(i, line.End) * Size;
            if (point.X < x + advance / 2)
                return i;
            x += advance;
        }

        return line.End;
    }

    private void Shape()
    {
        _shapes = new (FontFace, int)[_text.Characters.Count];
        for (int i = 0; i < _shapes.Length; i++)
            _shapes[i] = Fonts.Find(_format.Face, _text.Characters[i] == 0xA0 ? ' ' : _text.Characters[i]);
    }

    private bool IsBlank(int i) => _text.Characters[i] == ' ';

    private bool IsNewLine(int i) => _text.Characters[i] == '\n';

    private float Advance(int i, int end)
    {
        if (IsNewLine(i))
            return 0;
        (FontFace face, int glyph) = _shapes[i];
        float advance = face.Advance(glyph);
        if (i + 1 < end && ReferenceEquals(_shapes[i + 1].Face, face))
            advance += face.Kerning(glyph, _shapes[i + 1].Glyph);
        return advance;
    }

    private float Length(int first, int end, float size)
    {
        float length = 0;
        for (int i = first; i < end; i++)
            length += Advance(i, end);
        return length * size;
    }

    private void Break(float size, float width)
    {
        _lines.Clear();
        int first = 0, end;
        do
        {
            end = FindEnd(first, size, width);
            int visible = end;
            while (_format.Wraps && visible > first && IsBlank(visible - 1))
                visible--;
            _lines.Add(new Line(first, visible, Length(first, visible, size)));
            // The character that separates two lines is on neither.
            first = end < _shapes.Length && (IsNewLine(end) || IsBlank(end)) ? end + 1 : end;
        }
        while (end < _shapes.Length);

        Width = _lines.Max(static line => line.Width);
    }

    /// <returns>Where a line that begins here ends. A word longer than the line is broken after a hyphen, or else in the middle.</returns>
    private int FindEnd(int first, float size, float width)
    {
        int end = first, lastBlank = -1, afterHyphen = -1;
        float length = 0;
        for (; end < _shapes.Length && !IsNewLine(end); end++)
        {
            length += Advance(end, _shapes.Length) * size;
            if (IsBlank(end))
                lastBlank = end;
            else if (_format.Wraps && width > 0 && length > width + Rounding && end > first)
                return lastBlank > first ? lastBlank : afterHyphen > first ? afterHyphen : end;
            if (_text.Characters[end] == '-')
                afterHyphen = end + 1;
        }

        return end;
    }

    private bool Fits(float size) =>
        (_format.Width <= 0 || Width <= _format.Width + Rounding) &&
        (_format.Height <= 0 || _lines.Count == 1 || _lines.Count * size * _format.LineHeight <= _format.Height + Rounding);

    private void Shrink()
    {
        if (_format.SmallestSize <= 0)
            return;
        float size = Size;
        while (!Fits(size) && size > _format.SmallestSize)
        {
            size = MathF.Max(_format.SmallestSize, size - 0.5f);
            Break(size, _format.Width);
        }

        Size = size;
    }

    private bool Cut()
    {
        if (Fits(Size))
            return false;
        int room = _format.Height > 0 && _format.Wraps ? Math.Max(1, (int)((_format.Height + Rounding) / LineStep)) : _lines.Count;
        bool isLastCut = _lines.Count > room;
        if (isLastCut)
            _lines.RemoveRange(room, _lines.Count - room);
        float dots = DotsWidth();
        for (int i = 0; i < _lines.Count; i++)
        {
            Line line = _lines[i];
            bool isTooLong = _format.Width > 0 && line.Width > _format.Width + Rounding;
            if (!isTooLong && !(isLastCut && i == _lines.Count - 1))
                continue;
            int end = line.End;
            while (end > line.First
                && (Length(line.First, end, Size) + dots > _format.Width || IsBlank(end - 1) || _text.Characters[end - 1] is '.' or ','))
                end--;
            _lines[i] = new Line(line.First, end, Length(line.First, end, Size) + dots);
            _dotted.Add(i);
        }

        Width = _lines.Max(line => line.Width);
        return true;
    }

    private float DotsWidth()
    {
        (FontFace face, int glyph) = Fonts.Find(_format.Face, '…');
        return face.Advance(glyph) * Size;
    }

    // Evens out the lines by finding the narrowest width that needs no extra line and breaks no word.
    private void Balance()
    {
        int count = _lines.Count, brokenWords = CountBrokenWords();
        float narrow = 0, wide = _format.Width > 0 ? _format.Width : Width;
        while (wide - narrow > 2)
        {
            float middle = (narrow + wide) / 2;
            Break(Size, middle);
            if (_lines.Count > count || Width > middle + Rounding || CountBrokenWords() > brokenWords)
                narrow = middle;
            else
                wide = middle;
        }

        Break(Size, wide);
    }

    private int CountBrokenWords() => _lines.Zip(_lines.Skip(1)).Count(pair => pair.First.End == pair.Second.First);

    private float Start(Line line) => _format.Align switch
    {
        TextAlign.Centre => (_format.Width - line.Width) / 2,
        TextAlign.Right => _format.Width - line.Width,
        _ => 0,
    };

    private void Place()
    {
        for (int l = 0; l < _lines.Count; l++)
        {
            Line line = _lines[l];
            float x = Start(line);
            for (int i = line.First; i < line.End; i++)
            {
                if (_text.Characters[i] >= ' ')
                    _glyphs.Add(new PlacedGlyph(_shapes[i].Face, _shapes[i].Glyph, x, l, i, _text.Colours[i]));
                x += Advance(i, line.End) * Size;
            }

            CharacterCount += line.End - line.First;
            if (!_dotted.Contains(l))
                continue;
            (FontFace face, int dots) = Fonts.Find(_format.Face, '…');
            _glyphs.Add(new PlacedGlyph(face, dots, x, l, -1, line.End > line.First ? _text.Colours[line.End - 1] : null));
        }
    }
}
