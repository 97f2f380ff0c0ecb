extern alias Game;

using System.Text;
using ContentBuilder.Pictures;
using Engine;
using Engine.Assets;
using Newtonsoft.Json;
using DefaultJsonSettings = Game::Tessel.JsonConverters.DefaultJsonSettings;

namespace ContentBuilder.Building;

/// <summary>The inputs and outputs of a build step. Adding assets is thread-safe.</summary>
public sealed class BuildContext(ContentFolder content, string bundle)
{
    private readonly BundleWriter _writer = new(bundle);
    private readonly Lock _gate = new();
    private readonly NameRegister _names = new();
    private readonly Dictionary<string, string> _files = [];

    public ContentFolder Content { get; } = content;

    /// <summary>Declares a name that the game may ask for.</summary>
    /// <param name="kind">"sprite", "text", "sound", "clip", "item" and so on.</param>
    public void Define(string kind, string name)
    {
        lock (_gate)
            _names.Defined.Add(new DefinedName(kind, name));
    }

    /// <summary>
    /// Declares a reference to a name, which any bundle may define. The builder checks that it exists after all steps have run.
    /// </summary>
    public void Need(string kind, string name, string file, string place = "")
    {
        lock (_gate)
            _names.Needed.Add(new NeededName(kind, name, file, place));
    }

    public void AddText(string name, string text) =>
        Add(BundleEntry.Pack(name, AssetTypes.Text, Encoding.UTF8.GetBytes(text)));

    public void AddData(string name, ReadOnlySpan<byte> data) => Add(BundleEntry.Pack(name, AssetTypes.Data, data));

    /// <summary>Writes a plain text file beside the bundle.</summary>
    /// <param name="name">Relative to the bundle's folder, with "/".</param>
    public void AddFile(string name, string text)
    {
        lock (_gate)
            _files.Add(name, text);
    }

    /// <summary>Serialise vectors and colours in the format that the game reads.</summary>
    static BuildContext() => DefaultJsonSettings.Init();

    /// <summary>Stores an object as JSON text without spaces.</summary>
    public void AddJson(string name, object value) => AddText(name, JsonConvert.SerializeObject(value));

    /// <param name="whole">The bounds before trimming, if the game should use those instead of the trimmed ones.</param>
    public void AddSprite(string name, Picture picture, Rect? whole = null, SpriteFlags flags = SpriteFlags.None) =>
        Add(BundleWriter.PackSprite(name, picture.Info(whole, flags), picture.Pixels));

    /// <summary>Adds a sprite of something that can be pressed, wherever it is opaque.</summary>
    /// <param name="whole">See <see cref="AddSprite"/>.</param>
    /// <param name="isClosed">Whether it can also be pressed between its parts.</param>
    public void AddThing(string name, Picture picture, Rect? whole = null, bool isClosed = false) =>
        Add(BundleWriter.PackSprite(
            name, picture.Info(whole), picture.Pixels, isClosed ? OutlineTracer.Surround(picture) : OutlineTracer.Trace(picture)));

    /// <summary>A sprite that this step has added already.</summary>
    public (SpriteInfo Info, byte[] Pixels)? FindSprite(string name) =>
        Find(AssetTypes.Sprite, name) is { } entry ? (SpriteInfo.FromBytes(entry.Meta), entry.Unpack()) : null;

    /// <summary>A record that this step has added already.</summary>
    public T? FindJson<T>(string name) where T : class =>
        Find(AssetTypes.Text, name) is { } entry ? JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(entry.Unpack())) : null;

    private BundleEntry? Find(string type, string name)
    {
        lock (_gate)
            return _writer.Find(type, name);
    }

    public void Add(BundleEntry entry)
    {
        // Who gives back an asset of the bundle's name unloads the whole bundle.
        if (entry.Name == _writer.Name)
            throw new ContentException($"bundle {_writer.Name}", "", $"no {entry.Type} may have the bundle's name");
        lock (_gate)
        {
            if (!_names.Defined.Add(new DefinedName(entry.Type, entry.Name)))
                throw new ContentException($"bundle {_writer.Name}", "", $"two things are a {entry.Type} named \"{entry.Name}\"");
            _writer.Add(entry);
        }
    }

    internal NameRegister Save(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true); // left by a build that found problems
        _writer.Save(folder);
        foreach ((string name, string text) in _files)
        {
            string path = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }

        return _names;
    }
}
