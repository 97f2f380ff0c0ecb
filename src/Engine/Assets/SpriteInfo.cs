using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Assets;

/// <summary>A sprite's metadata, available without loading its pixels.</summary>
/// <remarks>World units, y up, measured from the sprite's origin (the point placed at its object's position).</remarks>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SpriteInfo
{
    /// <summary>Size of the stored pixels, transparent edges trimmed away.</summary>
    public int Width, Height;

    public float PixelsPerUnit;

    /// <summary>Lower left corner of the stored pixels.</summary>
    public Vector2 Min;

    /// <summary>Lower left corner and size before trimming. UI images and bounds use these.</summary>
    public Vector2 FullMin, FullSize;

    /// <summary>Nine-slice borders in units: left, bottom, right, top.</summary>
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

    /// <summary>Never drawn smaller than its native size (UI sprites), so it needs no mipmaps.</summary>
    NoMipmaps = 1,
}
