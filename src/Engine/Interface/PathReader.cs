using System.Globalization;
using System.Numerics;

namespace Engine.Interface;

/// <summary>Parses SVG path data and flattens it into line segments.</summary>
internal sealed class PathReader(string path, bool isOpen, Action<Vector2, Vector2> line)
{
    private const int CurvePieces = 10;

    private int _at;
    private Vector2 _pen, _start;

    public void Read()
    {
        char order = 'M';
        while (SkipBlanks())
        {
            if (char.IsLetter(path[_at]))
                order = path[_at++];
            Do(order);
            // Coordinates after a move command are implicit line commands.
            if (order is 'M' or 'm')
                order = order == 'M' ? 'L' : 'l';
        }

        Close();
    }

    private void Do(char order)
    {
        Vector2 from = char.IsLower(order) ? _pen : Vector2.Zero;
        switch (char.ToUpperInvariant(order))
        {
            case 'M':
                Close();
                _pen = _start = from + Point();
                break;
            case 'L':
                LineTo(from + Point());
                break;
            case 'H':
                LineTo(new Vector2(from.X + Number(), _pen.Y));
                break;
            case 'V':
                LineTo(new Vector2(_pen.X, from.Y + Number()));
                break;
            case 'Q':
                Vector2 bend = from + Point(), end = from + Point();
                Curve(_pen + (bend - _pen) * 2 / 3, end + (bend - end) * 2 / 3, end);
                break;
            case 'C':
                Curve(from + Point(), from + Point(), from + Point());
                break;
            case 'Z':
                LineTo(_start);
                break;
            default:
                throw new FormatException($"A path can't have \"{order}\": {path}");
        }
    }

    private void Curve(Vector2 leaving, Vector2 arriving, Vector2 end)
    {
        Vector2 start = _pen;
        for (int i = 1; i <= CurvePieces; i++)
        {
            float t = i / (float)CurvePieces, s = 1 - t;
            LineTo(start * (s * s * s) + leaving * (3 * s * s * t) + arriving * (3 * s * t * t) + end * (t * t * t));
        }
    }

    private void LineTo(Vector2 to)
    {
        line(_pen, to);
        _pen = to;
    }

    // Filled shapes are closed automatically; strokes stay open.
    private void Close()
    {
        if (!isOpen && _pen != _start)
            line(_pen, _start);
        _pen = _start;
    }

    private bool SkipBlanks()
    {
        while (_at < path.Length && path[_at] is (' ' or ',' or '\n'))
            _at++;
        return _at < path.Length;
    }

    private Vector2 Point() => new(Number(), Number());

    private float Number()
    {
        SkipBlanks();
        int from = _at;
        while (_at < path.Length && (char.IsDigit(path[_at]) || path[_at] == '.' || path[_at] == '-' && _at == from))
            _at++;
        return float.Parse(path.AsSpan(from, _at - from), CultureInfo.InvariantCulture);
    }
}
