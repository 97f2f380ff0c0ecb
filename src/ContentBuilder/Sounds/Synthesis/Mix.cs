namespace ContentBuilder.Sounds.Synthesis;

/// <summary>A buffer that samples are mixed into. It grows as needed, or wraps around if it is a loop.</summary>
internal sealed class Mix
{
    private readonly int _period;
    private double[] _all;

    /// <param name="period">The loop length, at which samples wrap around; 0 if it doesn't loop.</param>
    public Mix(int period = 0)
    {
        _period = period;
        _all = new double[period];
        Length = period;
    }

    public int Length { get; private set; }

    public Span<double> Samples => _all.AsSpan(0, Length);

    public void Add(ReadOnlySpan<double> part, int at, double gain)
    {
        if (_period == 0)
        {
            Grow(at + part.Length);
            Put(part, at, gain);
            return;
        }

        at %= _period;
        while (at + part.Length > _period)
        {
            Put(part[..(_period - at)], at, gain);
            part = part[(_period - at)..];
            at = 0;
        }

        Put(part, at, gain);
    }

    public void Grow(int length)
    {
        if (length > _all.Length)
            Array.Resize(ref _all, Math.Max(length, _all.Length * 2));
        Length = Math.Max(Length, length);
    }

    private void Put(ReadOnlySpan<double> part, int at, double gain)
    {
        Span<double> target = _all.AsSpan(at, part.Length);
        for (int i = 0; i < part.Length; i++)
            target[i] += gain * part[i];
    }
}
