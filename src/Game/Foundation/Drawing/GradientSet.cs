using System.Globalization;
using Engine;
using Engine.Drawing;

namespace Tessel.TextureTools;

/// <summary>A strip of colour gradients, one below the other; each is addressed by its index.</summary>
public sealed class GradientSet
{
    public enum SetMode
    {
        Generate = 0,
        Reference = 1,
    }

    /// <summary>Size of a strip that was made from a list of gradients.</summary>
    public const int GenerateWidth = 256, GeneratedItemHeight = 16;

    private readonly IReadOnlyList<Colour[]> _gradients = [];
    private readonly int _itemHeight = GeneratedItemHeight;

    /// <summary>Uses a hand-painted strip.</summary>
    public GradientSet(GradientStrip? texture, int itemHeight = GeneratedItemHeight)
    {
        Mode = SetMode.Reference;
        Texture = texture;
        _itemHeight = itemHeight;
    }

    /// <param name="gradients">Colours from the dark end to the light one, evenly spaced.</param>
    public GradientSet(IReadOnlyList<Colour[]> gradients)
    {
        Mode = SetMode.Generate;
        Texture = Paint(gradients);
        _gradients = gradients;
    }

    public SetMode Mode { get; }

    public GradientStrip? Texture { get; }

    public IReadOnlyList<Colour[]>? Gradients => Mode == SetMode.Generate ? _gradients : null;

    public int Count => Mode == SetMode.Generate ? _gradients.Count : _itemHeight <= 0 ? 0 : (Texture?.Height ?? 0) / _itemHeight;

    public IEnumerable<int> GradientIds => Enumerable.Range(0, Count);

    /// <summary>The V coordinate of a gradient's centre in the strip, from 0 to 1.</summary>
    public float GetVCoord(int gradientId)
    {
        if (gradientId < 0 || gradientId >= Count)
            throw new ArgumentOutOfRangeException(nameof(gradientId),
                string.Format(CultureInfo.InvariantCulture, "id of {0} given, max alloud {1}", gradientId, Count - 1));
        int height = Mode == SetMode.Generate ? GeneratedItemHeight : _itemHeight;
        return (height * 0.5f + gradientId * height) / Texture!.Height;
    }

    private static GradientStrip? Paint(IReadOnlyList<Colour[]> gradients)
    {
        if (gradients.Count == 0)
            return null;
        byte[] pixels = new byte[GenerateWidth * GeneratedItemHeight * gradients.Count * 4];
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int x = i / 4 % GenerateWidth, y = i / 4 / GenerateWidth;
            BitConverter.TryWriteBytes(pixels.AsSpan(i), At(gradients[y / GeneratedItemHeight], x / (GenerateWidth - 1f)).Packed);
        }

        return new GradientStrip(GenerateWidth, GeneratedItemHeight * gradients.Count, pixels, GeneratedItemHeight);
    }

    private static Colour At(Colour[] colours, float share)
    {
        float place = share * (colours.Length - 1);
        int before = Math.Min((int)place, colours.Length - 1);
        return Colour.Lerp(colours[before], colours[Math.Min(before + 1, colours.Length - 1)], place - before);
    }
}
