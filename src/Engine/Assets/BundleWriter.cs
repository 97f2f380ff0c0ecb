using System.Numerics;
using System.Text;

namespace Engine.Assets;

/// <summary>Collects assets and writes them atomically as one bundle file.</summary>
public sealed class BundleWriter(string name)
{
    internal const uint Magic = 0x31425648; // "HVB1"
    public const string FileName = "bundle.bin";

    private readonly Dictionary<(string Type, string Name), BundleEntry> _entries = [];

    public string Name { get; } = name;
    public int Count => _entries.Count;

    public void Add(BundleEntry entry)
    {
        if (!_entries.TryAdd((entry.Type, entry.Name), entry))
            throw new InvalidDataException($"Bundle \"{Name}\" has two assets of type {entry.Type} named \"{entry.Name}\".");
    }

    public BundleEntry? Find(string type, string name) => _entries.GetValueOrDefault((type, name));

    public void AddText(string name, string text) => Add(BundleEntry.Pack(name, AssetTypes.Text, Encoding.UTF8.GetBytes(text)));

    public void AddData(string name, ReadOnlySpan<byte> data) => Add(BundleEntry.Pack(name, AssetTypes.Data, data));

    /// <param name="info">Size and position of the sprite; width times height times four must be the length of the pixels.</param>
    /// <param name="pixels">Premultiplied red, green, blue, alpha; the top row comes first.</param>
    public void AddSprite(string name, SpriteInfo info, ReadOnlySpan<byte> pixels) => Add(PackSprite(name, info, pixels));

    /// <param name="outlines">Of its opaque parts, if they matter: corners in pixels from the lower left one.</param>
    public static BundleEntry PackSprite(
        string name, SpriteInfo info, ReadOnlySpan<byte> pixels, IReadOnlyList<Vector2[]>? outlines = null)
    {
        if (pixels.Length != info.Width * info.Height * 4)
            throw new ArgumentException(
                $"Sprite \"{name}\" is {info.Width} x {info.Height} but has {pixels.Length} bytes of pixels.",
                nameof(pixels));
        return BundleEntry.Pack(
            name, AssetTypes.Sprite, pixels, [.. info.ToBytes(), .. outlines is null ? [] : SpriteOutlines.ToBytes(outlines)]);
    }

    /// <summary>Writes "bundle.bin" into the folder. A game that has the old file open goes on reading the old one.</summary>
    public void Save(string folder)
    {
        Directory.CreateDirectory(folder);
        string path = Path.Combine(folder, FileName), part = path + ".part";
        using (var writer = new BinaryWriter(File.Create(part), Encoding.UTF8))
        {
            var ordered = _entries.Values.OrderBy(e => e.Type, StringComparer.Ordinal).ThenBy(e => e.Name, StringComparer.Ordinal).ToList();
            var offsets = new List<long>(ordered.Count);
            writer.Write(Magic);
            foreach (BundleEntry entry in ordered)
            {
                offsets.Add(writer.BaseStream.Position);
                writer.Write(entry.Packed);
            }

            long index = writer.BaseStream.Position;
            writer.Write(ordered.Count);
            for (int i = 0; i < ordered.Count; i++)
            {
                BundleEntry entry = ordered[i];
                writer.Write(entry.Name);
                writer.Write(entry.Type);
                writer.Write(offsets[i]);
                writer.Write(entry.Packed.Length);
                writer.Write(entry.Length);
                writer.Write((ushort)entry.Meta.Length);
                writer.Write(entry.Meta);
            }

            writer.Write(index);
            writer.Write(Magic);
        }

        File.Move(part, path, overwrite: true);
    }
}
