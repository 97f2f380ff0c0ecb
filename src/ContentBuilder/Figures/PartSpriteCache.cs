using System.Collections.Concurrent;
using System.Security.Cryptography;
using ContentBuilder.Building;
using ContentBuilder.Pictures;

namespace ContentBuilder.Figures;

/// <summary>
/// Paints the parts of figures, each distinct drawing only once: most sleeves and all bare arms are shared by many skins.
/// </summary>
/// <param name="folder">The prefix of the sprite names.</param>
internal sealed class PartSpriteCache(BuildContext context, string folder, float pixelsPerUnit)
{
    private readonly ConcurrentDictionary<string, Lazy<Picture>> _painted = [];
    private readonly ConcurrentDictionary<string, bool> _stored = [];
    private readonly ConcurrentDictionary<string, Lazy<Drawing>> _drawings = [];

    public Drawing Read(string file) =>
        _drawings.GetOrAdd(file, name => new Lazy<Drawing>(() => Drawing.Read(context.Content, name))).Value;

    /// <param name="key">The cache key; it must cover everything that affects the result.</param>
    public Picture Paint(string key, Action<SvgPainter> paint) => _painted.GetOrAdd(key, _ => new Lazy<Picture>(() =>
    {
        using var painter = new SvgPainter(pixelsPerUnit);
        paint(painter);
        return painter.Finish();
    })).Value;

    /// <summary>Stores an image and returns its sprite name; identical images of a part share one sprite.</summary>
    public string? Store(string part, Picture picture)
    {
        if (picture.IsEmpty)
            return null;
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(BitConverter.GetBytes(picture.Left));
        hash.AppendData(BitConverter.GetBytes(picture.Top));
        hash.AppendData(BitConverter.GetBytes(picture.Width));
        hash.AppendData(picture.Pixels);
        string name = $"{folder}/{part}/{Convert.ToHexStringLower(hash.GetHashAndReset())[..10]}";
        if (_stored.TryAdd(name, true))
            context.AddSprite(name, picture);
        return name;
    }

    /// <summary>Whether the upper image completely hides the lower one.</summary>
    public static bool Covers(Picture upper, Picture lower)
    {
        for (int y = 0; y < lower.Height; y++)
        {
            for (int x = 0; x < lower.Width; x++)
            {
                if (lower.Pixels[(y * lower.Width + x) * 4 + 3] > 0 && AlphaAt(upper, x + lower.Left, y + lower.Top) < 255)
                    return false;
            }
        }

        return true;
    }

    private static byte AlphaAt(Picture picture, int x, int y)
    {
        x -= picture.Left;
        y -= picture.Top;
        return x < 0 || y < 0 || x >= picture.Width || y >= picture.Height ? (byte)0 : picture.Pixels[(y * picture.Width + x) * 4 + 3];
    }
}
