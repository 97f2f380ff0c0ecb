using Engine;
using Engine.Drawing;

/// <summary>
/// The one door to assets by name: from the loaded bundles, else from the program itself. It remembers who asked and lets
/// an asset go when nobody who did is left.
/// </summary>
public sealed partial class AssetLoader : Component
{
    private static AssetLoader? s_instance;

    private readonly Dictionary<string, ObjectReference> objectReferences = [];

    static AssetLoader() => Statics.OnReset(() => s_instance = null);

    public static AssetLoader? Instance => s_instance.Ref();

    /// <summary>The asset, for a path in which every "." stands for "_".</summary>
    public static object? GetAsset(string path, Type type, Component? reference) =>
        Instance?.Find(path.Replace('.', '_'), type).GetAsset(reference);

    public static T? GetAsset<T>(string path, Component? reference) where T : class => GetAsset(path, typeof(T), reference) as T;

    /// <summary>The asset together with those below it.</summary>
    public static object[]? GetAllAsset(string path, Type type, Component? reference) => Instance?.Find(path, type).GetAllAsset(reference);

    public static T[]? GetAllAsset<T>(string path, Component? reference) where T : class =>
        GetAllAsset(path, typeof(T), reference) is { } assets && assets.All(asset => asset is T) ? [.. assets.Cast<T>()] : null;

    public static ObjectTemplate? GetGameObject(string path, Component? reference) =>
        Instance?.Find(path, typeof(ObjectTemplate)).GetAsset(reference) as ObjectTemplate;

    public static Sprite? GetSprite(string path, Component? reference) =>
        Instance?.Find(path, typeof(Sprite)).GetAsset(reference) as Sprite;

    public static IGenericDataObject? GetItemDataObject(string itemId, Component? reference) =>
        GetAsset<IGenericDataObject>("item_" + itemId, reference);

    /// <summary>Gives back one request of each asset that the component asked for.</summary>
    public static void ReturnAsset(Component reference)
    {
        foreach (var asset in Instance?.objectReferences.Values ?? Enumerable.Empty<ObjectReference>())
            if (asset.Contains(reference))
                asset.Return(reference);
    }

    /// <summary>Lets go of everything whose requesters are gone.</summary>
    public static void Cleanup()
    {
        foreach (var asset in Instance?.objectReferences.Values ?? Enumerable.Empty<ObjectReference>())
            asset.Cleanup();
    }

    protected override void OnWake()
    {
        World.Keep(Owner);
        s_instance = this;
        EventManager.System.SceneChanged += HandleGameSceneChanged;
    }

    protected override void OnRemoved()
    {
        EventManager.System.SceneChanged -= HandleGameSceneChanged;
        if (ReferenceEquals(s_instance, this))
            s_instance = null;
    }

    private void HandleGameSceneChanged(GameScenes new_scene, GameScenes old_scene) => Cleanup();

    /// <summary>The first request decides the type for all.</summary>
    private ObjectReference Find(string path, Type type)
    {
        if (!objectReferences.TryGetValue(path, out var found))
            objectReferences[path] = found = new ObjectReference(path, type);
        return found;
    }
}
