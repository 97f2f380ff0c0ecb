using System.IO.Compression;

namespace Engine.Assets;

/// <summary>One asset as it lies in a bundle: packed once, so that a build can keep and reuse it.</summary>
/// <param name="Name">What the game asks for.</param>
/// <param name="Type">What it is: see <see cref="AssetTypes"/>. Two assets may share a name if their types differ.</param>
/// <param name="Packed">The stored bytes, compressed when that makes them shorter.</param>
/// <param name="Length">The length of the bytes once unpacked.</param>
/// <param name="Meta">A few bytes that are read together with the index, without touching the data.</param>
public sealed record BundleEntry(string Name, string Type, byte[] Packed, int Length, byte[] Meta)
{
    /// <param name="compress">Sounds that are played from the bundle stay as they are.</param>
    public static BundleEntry Pack(string name, string type, ReadOnlySpan<byte> data, byte[]? meta = null, bool compress = true)
    {
        byte[] packed = compress && data.Length > 64 ? Deflate(data) : [];
        if (packed.Length == 0 || packed.Length >= data.Length)
            packed = data.ToArray();
        return new BundleEntry(name, type, packed, data.Length, meta ?? []);
    }

    /// <summary>The bytes as they were before packing.</summary>
    public byte[] Unpack()
    {
        if (Packed.Length == Length)
            return Packed;
        byte[] data = new byte[Length];
        using var inflate = new DeflateStream(new MemoryStream(Packed), CompressionMode.Decompress);
        inflate.ReadExactly(data);
        return data;
    }

    private static byte[] Deflate(ReadOnlySpan<byte> data)
    {
        using var target = new MemoryStream();
        using (var deflate = new DeflateStream(target, CompressionLevel.Optimal))
            deflate.Write(data);
        return target.ToArray();
    }
}

public static class AssetTypes
{
    public const string Text = "text";
    public const string Data = "data";
    public const string Sprite = "sprite";
    public const string Sound = "sound";
}
