namespace Engine.Drawing;

/// <summary>
/// The 256 colours that the neutral greys of a figure are mapped to. Quads refer to them by their <see cref="Row"/>; figures with the same
/// colours share one.
/// </summary>
public sealed class Palette : IDisposable
{
    private const int Size = 256;

    /// <summary>Row 0 leaves greys grey.</summary>
    private static readonly SharedRow?[] s_rows = new SharedRow?[Size];

    private sealed class SharedRow(uint[] colours)
    {
        public readonly uint[] Colours = colours;
        public int Users = 1;
    }

    /// <summary>For <see cref="Vertex.PackData"/>. Changes with the colours; 0 until they are set.</summary>
    public byte Row { get; private set; }

    /// <summary>Uses one row of the strip, or a blend of two.</summary>
    /// <param name="v0">Vertical position of the first row in the strip, from 0 to 1.</param>
    /// <param name="mix">0 is all the first row, 1 all the second one.</param>
    public void Set(GradientStrip strip, float v0, float v1, float mix)
    {
        uint[] colours = new uint[Size];
        for (int i = 0; i < Size; i++)
            colours[i] = Mix(strip.At(v0, (byte)i), strip.At(v1, (byte)i), mix);
        Dispose();
        Row = Take(colours);
    }

    public void Set(GradientStrip strip, float v) => Set(strip, v, v, 0);

    public void Dispose()
    {
        if (s_rows[Row] is { } row && --row.Users == 0)
            s_rows[Row] = null;
        Row = 0;
    }

    /// <summary>Uploads all rows again, because a new window starts with an empty palette.</summary>
    internal static void WriteAll()
    {
        uint[] greys = new uint[Size];
        for (uint i = 0; i < Size; i++)
            greys[i] = 0xFF000000 | i * 0x10101;
        GraphicsDevice.Current?.WritePalette(0, greys);
        for (int i = 1; i < Size; i++)
            if (s_rows[i] is { } row)
                GraphicsDevice.Current?.WritePalette(i, row.Colours);
    }

    private static byte Take(uint[] colours)
    {
        int free = 0;
        for (int i = Size - 1; i > 0; i--)
        {
            if (s_rows[i] is not { } row)
            {
                free = i;
            }
            else if (row.Colours.AsSpan().SequenceEqual(colours))
            {
                row.Users++;
                return (byte)i;
            }
        }

        if (free == 0)
        {
            Log.Warning("Figures have more than 255 different colours; one stays grey.");
            return 0;
        }

        s_rows[free] = new SharedRow(colours);
        GraphicsDevice.Current?.WritePalette(free, colours);
        return (byte)free;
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
