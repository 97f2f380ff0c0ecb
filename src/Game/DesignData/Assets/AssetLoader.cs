using Engine;
using Engine.Drawing;

/// <summary>
/// Loads assets by name, from the loaded bundles or else the built-in assets. Tracks the requesters and releases an asset when they
/// are all gone.
/// </summary>
public sealed partial class AssetLoader : Component
{
    private static readonly SceneInstance<AssetLoader> s_instance = new();

    private readonly Dictionary<string, ObjectReference> objectReferences = [];

    public static AssetLoader? Instance => s_instance.Value;

    /// <summary>Loads an asset. Every "." in the path is read as "_".</summary>
    public static object? GetAsset(string path, Type type, Component? reference) =>
        InternalGetAsset(path.Replace('.', '_'), type, reference);

    public static T? GetAsset<T>(string path, Component? reference) where T : class => GetAsset(path, typeof(T), reference) as T;

    /// <summary>Loads an asset and its sub-assets.</summary>
    public static object[]? GetAllAsset(string path, Type type, Component? reference) => Instance?.Find(path, type).GetAllAsset(reference);

    public static T[]? GetAllAsset<T>(string path, Component? reference) where T : class =>
        GetAllAsset(path, typeof(T), reference) is { } assets && assets.All(asset => asset is T) ? [.. assets.Cast<T>()] : null;

    public static ObjectTemplate? GetGameObject(string path, Component? reference) =>
        InternalGetAsset(path, typeof(ObjectTemplate), reference) as ObjectTemplate;

    public static Sprite? GetSprite(string path, Component? reference) => InternalGetAsset(path, typeof(Sprite), reference) as Sprite;

    public static IGenericDataObject? GetItemDataObject(string itemId, Component? reference) =>
        GetAsset<IGenericDataObject>("item_" + itemId, reference);

    /// <summary>Releases one reference to each asset that the component requested.</summary>
    public static void ReturnAsset(Component reference)
    {
        foreach (ObjectReference asset in Instance?.objectReferences.Values ?? Enumerable.Empty<ObjectReference>())
            if (asset.Contains(reference))
                asset.Return(reference);
    }

    /// <summary>Releases all assets whose requesters have been destroyed.</summary>
    public static void Cleanup()
    {
        foreach (ObjectReference asset in Instance?.objectReferences.Values ?? Enumerable.Empty<ObjectReference>())
            asset.Cleanup();
    }

    protected override void OnWake()
    {
        World.Keep(Owner);
        s_instance.Set(this);
        Init();
        EventManager.System.SceneChanged += HandleGameSceneChanged;
    }

    protected override void OnRemoved()
    {
        EventManager.System.SceneChanged -= HandleGameSceneChanged;
    }

    private static object? InternalGetAsset(string path, Type type, Component? reference) =>
        Instance?.Find(path, type).GetAsset(reference);

    private void HandleGameSceneChanged(GameScenes new_scene, GameScenes old_scene) => Cleanup();

    /// <summary>The first request decides the type for all.</summary>
    private ObjectReference Find(string path, Type type)
    {
        if (!objectReferences.TryGetValue(path, out ObjectReference? found))
            objectReferences[path] = found = new ObjectReference(path, type);
        return found;
    }
}
