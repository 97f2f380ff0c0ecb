using System.IO.Compression;

namespace Engine.Assets;

/// <summary>One asset as stored in a bundle, already compressed so that a build can cache it.</summary>
/// <param name="Name">The name the game loads it by.</param>
/// <param name="Type">See <see cref="AssetTypes"/>. Two assets may share a name if their types differ.</param>
/// <param name="Packed">The stored bytes, compressed when that makes them shorter.</param>
/// <param name="Length">The length of the bytes once decompressed.</param>
/// <param name="Meta">A few bytes that are read together with the index, without touching the data.</param>
public sealed record BundleEntry(string Name, string Type, byte[] Packed, int Length, byte[] Meta)
{
    /// <param name="compress">False for sounds that are played directly from the bundle.</param>
    public static BundleEntry Pack(string name, string type, ReadOnlySpan<byte> data, byte[]? meta = null, bool compress = true)
    {
        byte[] packed = compress && data.Length > 64 ? Deflate(data) : [];
        if (packed.Length == 0 || packed.Length >= data.Length)
            packed = data.ToArray();
        return new BundleEntry(name, type, packed, data.Length, meta ?? []);
    }

    /// <summary>The decompressed bytes.</summary>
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
