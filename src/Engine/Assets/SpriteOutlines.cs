using System.Collections.Immutable;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Assets;

/// <summary>Stores the outlines of a sprite's opaque parts behind its <see cref="SpriteInfo"/>.</summary>
internal static class SpriteOutlines
{
    /// <param name="outlines">Corners in stored pixels from the lower left one.</param>
    public static byte[] ToBytes(IReadOnlyList<Vector2[]> outlines)
    {
        var numbers = new List<ushort> { (ushort)outlines.Count };
        foreach (Vector2[] outline in outlines)
        {
            numbers.Add((ushort)outline.Length);
            foreach (Vector2 corner in outline)
                numbers.AddRange([(ushort)corner.X, (ushort)corner.Y]);
        }

        return MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(numbers)).ToArray();
    }

    /// <returns>The outlines in world units from the sprite's origin, or null if none are stored.</returns>
    public static ImmutableArray<Vector2[]>? FromMeta(ReadOnlySpan<byte> meta, in SpriteInfo info)
    {
        ReadOnlySpan<ushort> numbers = MemoryMarshal.Cast<byte, ushort>(meta[Unsafe.SizeOf<SpriteInfo>()..]);
        if (numbers.IsEmpty)
            return null;
        var outlines = new Vector2[numbers[0]][];
        int next = 1;
        foreach (ref Vector2[] outline in outlines.AsSpan())
        {
            outline = new Vector2[numbers[next++]];
            foreach (ref Vector2 corner in outline.AsSpan())
                corner = info.Min + new Vector2(numbers[next++], numbers[next++]) / info.PixelsPerUnit;
        }

        return ImmutableCollectionsMarshal.AsImmutableArray(outlines);
    }
}
