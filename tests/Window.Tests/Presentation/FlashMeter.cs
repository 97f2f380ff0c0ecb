namespace Window.Tests.Presentation;

/// <summary>
/// Finds what could cause a seizure. A flash is a pair of opposite changes of brightness by at least a tenth of the full one; more than
/// three of them in a second are too many, unless they cover less than a quarter of what the eye sees sharply: a third of the window's
/// width and height.
/// </summary>
internal sealed class FlashMeter(int width, int height)
{
    private const float LeastChange = 0.1f;

    /// <summary>Four flashes, each of a change there and one back.</summary>
    private const int TooManyChanges = 8;

    /// <summary>Pixels of a cell's side. Drops of rain and other fine patterns are even over a cell, and harmless.</summary>
    private const int CellSize = 8;

    // The light of a colour's strength as the screen gives it off.
    private static readonly float[] s_light = [.. Enumerable.Range(0, 256).Select(static value => MathF.Pow(value / 255f, 2.2f))];

    private readonly int _across = width / CellSize, _down = height / CellSize;
    private readonly Cell[] _cells = [.. Enumerable.Range(0, width / CellSize * (height / CellSize)).Select(static _ => new Cell())];

    /// <summary>How much of a third by a third of the picture had too many flashes in any second so far, at the worst place.</summary>
    public float WorstShare
    {
        get
        {
            int wide = _across / 3, high = _down / 3, most = 0;
            for (int y = 0; y + high <= _down; y++)
                for (int x = 0; x + wide <= _across; x++)
                    most = Math.Max(most, Enumerable.Range(y, high)
                        .Sum(row => _cells.AsSpan(row * _across + x, wide).ToArray().Count(static cell => cell.Flashes)));
            return most / (float)(wide * high);
        }
    }

    /// <param name="seconds">When the picture was seen.</param>
    public void Add(Shot shot, double seconds)
    {
        for (int i = 0; i < _cells.Length; i++)
            _cells[i].Follow(LightOf(shot, i % _across * CellSize, i / _across * CellSize), seconds);
    }

    private static float LightOf(Shot shot, int x, int y)
    {
        float sum = 0;
        for (int row = y; row < y + CellSize; row++)
        {
            ReadOnlySpan<byte> pixels = shot.Row(x, row, CellSize);
            for (int at = 0; at < pixels.Length; at += 4)
                sum += 0.2126f * s_light[pixels[at]] + 0.7152f * s_light[pixels[at + 1]] + 0.0722f * s_light[pixels[at + 2]];
        }

        return sum / (CellSize * CellSize);
    }

    private sealed class Cell
    {
        private readonly Queue<double> _changes = [];
        private float? _low, _high;
        private bool _isRising;

        public bool Flashes { get; private set; }

        public void Follow(float light, double seconds)
        {
            _low = MathF.Min(_low ?? light, light);
            _high = MathF.Max(_high ?? light, light);
            if ((_isRising ? _high - light : light - _low) < LeastChange)
                return;
            _isRising = !_isRising;
            _low = _high = light;
            _changes.Enqueue(seconds);
            if (_changes.Count > TooManyChanges)
                _changes.Dequeue();
            Flashes |= _changes.Count == TooManyChanges && seconds - _changes.Peek() <= 1;
        }
    }
}
