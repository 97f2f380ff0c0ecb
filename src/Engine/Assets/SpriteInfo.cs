using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Assets;

/// <summary>What is known of a picture without loading its pixels.</summary>
/// <remarks>World units, y up, measured from the sprite's origin (the point that stands on its object's place).</remarks>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SpriteInfo
{
    /// <summary>Size of the stored pixels, transparent edges trimmed away.</summary>
    public int Width, Height;

    public float PixelsPerUnit;

    /// <summary>Lower left corner of the stored pixels.</summary>
    public Vector2 Min;

    /// <summary>Lower left corner and size of the whole picture before trimming: what interface images and bounds go by.</summary>
    public Vector2 FullMin, FullSize;

    /// <summary>Widths of the edges that keep their size when an interface image is stretched, in units: left, bottom, right, top.</summary>
    public Vector4 Border;

    public SpriteFlags Flags;

    internal readonly byte[] ToBytes()
    {
        SpriteInfo copy = this;
        return MemoryMarshal.AsBytes(new ReadOnlySpan<SpriteInfo>(in copy)).ToArray();
    }

    public static SpriteInfo FromBytes(ReadOnlySpan<byte> bytes) => MemoryMarshal.Read<SpriteInfo>(bytes);
}

[Flags]
public enum SpriteFlags
{
    None = 0,

    /// <summary>Drawn at its own size or larger only, as interface pictures are: needs no smaller copies.</summary>
    NoMipmaps = 1,

    /// <summary>Neutral grey pixels take the figure's skin or coat colour.</summary>
    Tinted = 2,

    /// <summary>Turns grey with the figure's age.</summary>
    Greying = 4,
}
