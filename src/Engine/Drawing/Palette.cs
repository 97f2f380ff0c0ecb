namespace Engine.Drawing;

/// <summary>The 256 colours that the neutral greys of one figure turn into. Quads name it by its <see cref="Row"/>.</summary>
public sealed class Palette : IDisposable
{
    private static readonly Stack<byte> s_free = new(Enumerable.Range(1, 255).Reverse().Select(i => (byte)i));
    private static readonly Palette?[] s_rows = new Palette?[256];

    private readonly uint[] _colours = new uint[256];

    public Palette()
    {
        if (!s_free.TryPop(out byte row))
        {
            Log.Warning("More than 255 figures have colours of their own; one borrows another's.");
            return;
        }

        Row = row;
        s_rows[row] = this;
    }

    /// <summary>For <see cref="Vertex.PackData"/>; 0 once disposed.</summary>
    public byte Row { get; private set; }

    /// <summary>Takes a row of the strip, or a mixture of two.</summary>
    /// <param name="v0">Height of the first row in the strip, from 0 to 1.</param>
    /// <param name="mix">0 is all the first row, 1 all the second one.</param>
    public void Set(GradientStrip strip, float v0, float v1, float mix)
    {
        for (int i = 0; i < 256; i++)
            _colours[i] = Mix(strip.At(v0, (byte)i), strip.At(v1, (byte)i), mix);
        Write();
    }

    public void Set(GradientStrip strip, float v) => Set(strip, v, v, 0);

    public void Dispose()
    {
        if (Row == 0)
            return;
        s_rows[Row] = null;
        s_free.Push(Row);
        Row = 0;
    }

    /// <summary>A new window has an empty palette.</summary>
    internal static void WriteAll()
    {
        foreach (Palette? palette in s_rows)
            palette?.Write();
    }

    private void Write()
    {
        if (Row > 0)
            GraphicsDevice.Current?.WritePalette(Row, _colours);
    }

    private static uint Mix(uint a, uint b, float mix)
    {
        uint result = 0;
        for (int shift = 0; shift < 32; shift += 8)
        {
            float from = a >> shift & 0xFF, to = b >> shift & 0xFF;
            result |= (uint)(from + (to - from) * mix + 0.5f) << shift;
        }

        return result;
    }
}
