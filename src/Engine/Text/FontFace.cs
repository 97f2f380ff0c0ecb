using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Engine.Drawing;
using static StbTrueTypeSharp.StbTrueType;

namespace Engine.Text;

/// <summary>One weight of a font. Lengths are fractions of the font size.</summary>
public sealed class FontFace
{
    private readonly stbtt_fontinfo _font;
    private readonly float _unit;
    private readonly Dictionary<int, float> _advances = [];
    private readonly Dictionary<(int, int), float> _kerning = [];
    private readonly Dictionary<GlyphKey, Sprite?> _glyphs = [];

    private readonly record struct GlyphKey(int Glyph, int QuarterPixels, int Shift, int Outline);

    public FontFace(string name, byte[] data)
    {
        Name = name;
        // A collection begins with a list of where its fonts are.
        int start = data.AsSpan().StartsWith("ttcf"u8) ? BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(12)) : 0;
        _font = CreateFont(data, start) ?? throw new InvalidDataException($"\"{name}\" is no font that can be read.");
        _unit = stbtt_ScaleForMappingEmToPixels(_font, 1);
    }

    public string Name { get; }

    /// <summary>The glyph index; 0 when the font lacks the character.</summary>
    public int Find(int character) => stbtt_FindGlyphIndex(_font, character);

    public unsafe float Advance(int glyph)
    {
        if (_advances.TryGetValue(glyph, out float advance))
            return advance;
        int width, bearing;
        stbtt_GetGlyphHMetrics(_font, glyph, &width, &bearing);
        return _advances[glyph] = width * _unit;
    }

    /// <summary>How much the second glyph moves towards the first one (below 0) or away from it.</summary>
    public float Kerning(int glyph, int next)
    {
        if (_kerning.TryGetValue((glyph, next), out float kerning))
            return kerning;
        return _kerning[(glyph, next)] = stbtt_GetGlyphKernAdvance(_font, glyph, next) * _unit;
    }

    /// <summary>The glyph rasterised at this size, or null for a blank. Its origin is on the baseline.</summary>
    /// <param name="pixels">Size of the font in pixels, rounded to a quarter.</param>
    /// <param name="shift">Horizontal subpixel offset, in quarter pixels.</param>
    /// <param name="outline">How far it is thickened all round, in quarter pixels.</param>
    internal Sprite? Draw(int glyph, float pixels, int shift, int outline)
    {
        var key = new GlyphKey(glyph, (int)MathF.Round(pixels * 4), shift, outline);
        if (!_glyphs.TryGetValue(key, out Sprite? sprite))
            _glyphs[key] = sprite = Rasterise(key);
        return sprite;
    }

    private unsafe Sprite? Rasterise(GlyphKey key)
    {
        float scale = stbtt_ScaleForMappingEmToPixels(_font, key.QuarterPixels / 4f), shift = key.Shift / 4f;
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBoxSubpixel(_font, key.Glyph, scale, scale, shift, 0, &left, &top, &right, &bottom);
        if (right <= left || bottom <= top)
            return null;

        var mask = new Mask(right - left, bottom - top);
        byte[] drawn = new byte[mask.Width * mask.Height];
        fixed (byte* pixels = drawn)
            stbtt_MakeGlyphBitmapSubpixel(_font, pixels, mask.Width, mask.Height, mask.Width, scale, scale, shift, 0, key.Glyph);
        for (int i = 0; i < drawn.Length; i++)
            mask.Cover[i] = drawn[i] / 255f;

        int margin = 0;
        if (key.Outline > 0)
        {
            margin = (int)MathF.Ceiling(key.Outline / 4f) + 1;
            mask = mask.Grow(key.Outline / 4f, margin);
        }

        return mask.ToSprite($"{Name} {key.Glyph}", left - margin, -bottom - margin);
    }

    /// <summary>Reads a font file; returns null if it doesn't exist.</summary>
    public static FontFace? Open(string path)
    {
        try
        {
            return File.Exists(path) ? new FontFace(Path.GetFileNameWithoutExtension(path), File.ReadAllBytes(path)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or ExternalException)
        {
            Log.Warning($"The font {path} can't be used: {error.Message}");
            return null;
        }
    }
}
