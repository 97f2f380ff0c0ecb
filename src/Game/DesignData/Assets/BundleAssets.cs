/*
 * Maps each supported .NET type to the kind of bundle entry that stores it and a function that
 * converts the entry. Read and ReadAll look up the type in that table, while Has ignores types and
 * only asks whether a name exists in one of the four kinds.
 */
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;

/// <summary>Converts bundle entries to the requested asset types.</summary>
internal static class BundleAssets
{
    private static readonly string[] s_kinds = [AssetTypes.Text, AssetTypes.Data, AssetTypes.Sprite, AssetTypes.Sound];

    /// <summary>
    /// Sprites and atlases share one kind, so the requested type alone decides between a single
    /// sprite and the whole set. A clip gets a function that fetches its bytes, with an empty array
    /// if the entry can't be read.
    /// </summary>
    private static readonly Dictionary<Type, (string Kind, Func<Bundle, string, object?> Read)> s_readers = new()
    {
        [typeof(string)] = (AssetTypes.Text, static (bundle, name) => bundle.ReadText(name)),
        [typeof(byte[])] =
            (AssetTypes.Data, static (bundle, name) => bundle.TryRead(AssetTypes.Data, name, out byte[]? data) ? data : null),
        [typeof(Sprite)] = (AssetTypes.Sprite, static (bundle, name) => Sprite.FromBundle(bundle, name)),
        [typeof(SpriteAtlas)] = (AssetTypes.Sprite, static (bundle, name) =>
            new SpriteAtlas([.. ReadAll(bundle, name, typeof(Sprite))!.Cast<Sprite>()])),
        [typeof(AudioClip)] = (AssetTypes.Sound, static (bundle, name) =>
            new AudioClip(name, () => bundle.TryRead(AssetTypes.Sound, name, out byte[]? data) ? data : [])),
    };

    public static bool Has(Bundle bundle, string name)
    {
        foreach (string kind in s_kinds)
            if (bundle.Contains(kind, name))
                return true;
        return false;
    }

    public static object? Read(Bundle bundle, string name, Type type) =>
        s_readers.TryGetValue(type, out (string Kind, Func<Bundle, string, object?> Read) reader) && bundle.Contains(reader.Kind, name)
            ? reader.Read(bundle, name)
            : null;

    public static object[]? ReadAll(Bundle bundle, string name, Type type)
    {
        if (!s_readers.TryGetValue(type, out (string Kind, Func<Bundle, string, object?> Read) reader))
            return null;

        // The slash keeps longer names out: "leaf" takes in "leaf/1" but not "leaflet".
        string below = name + "/";
        IEnumerable<string> names = bundle.Names(reader.Kind).Where(one => one == name || one.StartsWith(below, StringComparison.Ordinal));
        // Ordinal order compares characters, not numbers, so "leaf/10" comes before "leaf/2". No
        // match gives an empty array, an unsupported type null.
        return [.. names.Order(StringComparer.Ordinal).Select(one => reader.Read(bundle, one)!)];
    }
}
