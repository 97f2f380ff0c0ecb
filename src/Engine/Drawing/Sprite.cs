using System.Collections.Immutable;
using System.Numerics;
using Engine.Assets;

namespace Engine.Drawing;

/// <summary>A drawable image. Its pixels are uploaded to the texture pages when it is first drawn.</summary>
public sealed class Sprite
{
    internal Sprite(string name, SpriteInfo info, Func<Stream> openPixels)
    {
        Name = name;
        Info = info;
        OpenPixels = openPixels;
    }

    private Sprite(string name, SpriteInfo info, Sprite whole, Rect part) : this(name, info, whole.OpenPixels)
    {
        Whole = whole;
        PartOfWhole = part;
    }

    public string Name { get; }

    public SpriteInfo Info { get; }

    /// <summary>The trimmed rectangle in world units, relative to the sprite's origin.</summary>
    public Rect Drawn => new(Info.Min.X, Info.Min.Y, Info.Width / Info.PixelsPerUnit, Info.Height / Info.PixelsPerUnit);

    /// <summary>The untrimmed rectangle: the sprite's native size.</summary>
    public Rect Full => new(Info.FullMin.X, Info.FullMin.Y, Info.FullSize.X, Info.FullSize.Y);

    /// <summary>
    /// Closed outlines of its opaque parts and their holes, in world units, relative to the sprite's origin. Only things that can be
    /// pressed have their own; of others it is the trimmed rectangle.
    /// </summary>
    public ImmutableArray<Vector2[]> Outlines => field.IsDefault ? field = ReadOutlines?.Invoke() ?? [BoxOf(Drawn)] : field;

    /// <summary>Premultiplied pixels, top row first. Safe to call from a worker thread.</summary>
    internal Func<Stream> OpenPixels { get; private set; }

    private Func<ImmutableArray<Vector2[]>?>? ReadOutlines { get; init; }

    /// <summary>Its region in the texture pages; empty until uploaded.</summary>
    internal PageRegion Region;

    /// <summary>The number of the last frame in which it was drawn.</summary>
    internal int LastDrawn;

    /// <summary>Its pixels are already in memory, so it needs no background load.</summary>
    internal bool IsInMemory { get; init; }

    /// <summary>Never evicted from the texture pages, because its pixels could not be reloaded.</summary>
    internal bool IsPinned { get; init; }

    internal PageCell? Cell;

    internal bool IsLoading, IsBroken;

    /// <summary>It has something to show, but isn't in the texture pages.</summary>
    internal bool IsMissing => (Whole ?? this) is { Cell: null, IsBroken: false, Info: { Width: > 0, Height: > 0 } };

    /// <summary>For a sub-sprite, its source sprite and the part shown: 0 to 1 of the stored pixels, y up.</summary>
    internal Sprite? Whole { get; }

    internal Rect PartOfWhole { get; }

    /// <summary>Creates a sprite at run time, such as a portrait.</summary>
    /// <param name="pixels">Premultiplied red, green, blue, alpha; top row first.</param>
    /// <param name="pivot">The origin, as a fraction of width and height from the lower left corner.</param>
    public static Sprite FromPixels(string name, int width, int height, byte[] pixels, float pixelsPerUnit = 1, Vector2 pivot = default,
        SpriteFlags flags = SpriteFlags.None)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"{width} x {height} pixels need {width * height * 4} bytes, not {pixels.Length}.", nameof(pixels));
        return new Sprite(name, InfoFor(width, height, pixelsPerUnit, pivot, flags), () => new MemoryStream(pixels)) { IsInMemory = true };
    }

    /// <summary>A sprite from a bundle, or null if the bundle lacks it. The pixels are read when it is first drawn.</summary>
    public static Sprite? FromBundle(Bundle bundle, string name) =>
        bundle.TryGetSprite(name, out SpriteInfo info)
            ? new Sprite(name, info, () => bundle.OpenRead(AssetTypes.Sprite, name))
            {
                ReadOutlines = () => SpriteOutlines.FromMeta(bundle.Meta(AssetTypes.Sprite, name), info),
            }
            : null;

    /// <summary>A new sprite of the same size, whose pixels are made from this one's when it is first drawn.</summary>
    /// <param name="repaint">Changes premultiplied pixels, top row first. Called on a worker thread.</param>
    public Sprite Repaint(string name, Action<byte[]> repaint)
    {
        if (Whole is not null)
            throw new InvalidOperationException($"\"{Name}\" is a part; repaint the whole picture instead.");
        return new Sprite(name, Info, () =>
        {
            byte[] pixels = new byte[Info.Width * Info.Height * 4];
            using (Stream stream = OpenPixels())
                stream.ReadExactly(pixels);
            repaint(pixels);
            return new MemoryStream(pixels);
        })
        { ReadOutlines = ReadOutlines };
    }

    /// <summary>A new sprite that shows a rectangle of this one.</summary>
    /// <param name="part">In units from the lower left corner of <see cref="Full"/>.</param>
    /// <param name="pivot">The origin of the new sprite, as a fraction of its width and height from its lower left corner.</param>
    /// <param name="pixelsPerUnit">Null keeps this sprite's value.</param>
    public Sprite Part(Rect part, Vector2 pivot, float? pixelsPerUnit = null)
    {
        if (Whole is not null)
            throw new InvalidOperationException($"\"{Name}\" is a part already; cut the whole picture instead.");
        float scale = Info.PixelsPerUnit / (pixelsPerUnit ?? Info.PixelsPerUnit);
        var wanted = new Rect(Full.X + part.X, Full.Y + part.Y, part.Width, part.Height);
        Rect there = Drawn.Intersect(wanted);
        Vector2 origin = wanted.Min + pivot * wanted.Size;
        SpriteInfo info = Info;
        info.PixelsPerUnit = Info.PixelsPerUnit / scale;
        info.Width = (int)MathF.Round(there.Width * Info.PixelsPerUnit);
        info.Height = (int)MathF.Round(there.Height * Info.PixelsPerUnit);
        info.Min = (there.Min - origin) * scale;
        info.FullMin = (wanted.Min - origin) * scale;
        info.FullSize = wanted.Size * scale;
        info.Border = default;
        return new Sprite(Name, info, this, new Rect((there.X - Drawn.X) / Drawn.Width, (there.Y - Drawn.Y) / Drawn.Height,
            there.Width / Drawn.Width, there.Height / Drawn.Height));
    }

    /// <summary>Replaces the pixels of a sprite made with <see cref="FromPixels"/>; the size must not change.</summary>
    public void Update(byte[] pixels)
    {
        if (!IsInMemory || pixels.Length != Info.Width * Info.Height * 4)
            throw new InvalidOperationException($"\"{Name}\" can't take {pixels.Length} bytes of new pixels.");
        OpenPixels = () => new MemoryStream(pixels);
        TexturePages.Renew(this);
    }

    /// <summary>The share of its height, from the bottom up, in which nothing is drawn. Reads all pixels.</summary>
    public float MeasureEmptyFoot()
    {
        byte[] pixels = new byte[Info.Width * Info.Height * 4];
        using Stream stream = OpenPixels();
        stream.ReadExactly(pixels);
        int drawn = 1 + pixels.AsSpan().LastIndexOfAnyExcept((byte)0);
        return drawn == 0 ? 0 : 1 - MathF.Ceiling(drawn / (Info.Width * 4f)) / Info.Height;
    }

    /// <summary>Frees its space in the texture pages. It can still be drawn again later.</summary>
    public void Release() => TexturePages.Release(this);

    private static Vector2[] BoxOf(Rect area) => [area.Min, new(area.MaxX, area.Y), area.Max, new(area.X, area.MaxY)];

    internal static SpriteInfo InfoFor(int width, int height, float pixelsPerUnit, Vector2 pivot, SpriteFlags flags)
    {
        Vector2 size = new Vector2(width, height) / pixelsPerUnit;
        return new SpriteInfo
        {
            Width = width,
            Height = height,
            PixelsPerUnit = pixelsPerUnit,
            Min = -pivot * size,
            FullMin = -pivot * size,
            FullSize = size,
            Flags = flags,
        };
    }

    public override string ToString() => $"{Name} ({Info.Width} x {Info.Height})";
}
