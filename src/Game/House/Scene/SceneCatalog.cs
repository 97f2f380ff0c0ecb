using System.Collections.Concurrent;
using Engine;
using Engine.Assets;
using Newtonsoft.Json;
using TileMap;

/// <summary>The designs of scenes and their fixtures. Parsing is slow, so it starts ahead of time on a background thread.</summary>
internal static class SceneCatalog
{
    private const string Scene = "scene_", Fixture = "fixture_";

    private static readonly Dictionary<string, Task<SceneDesign>> s_scenes = [];
    private static readonly ConcurrentDictionary<string, ObjectDesign?> s_looks = new();
    private static readonly ConcurrentDictionary<string, ContentBlock> s_floors = new();

    static SceneCatalog() => Statics.OnReset(static () =>
    {
        s_scenes.Clear();
        s_looks.Clear();
        s_floors.Clear();
    });

    public static void ReadAhead(string name)
    {
        if (!s_scenes.ContainsKey(name) && AssetBundleManager.GetAssetBundleFromObjectName(Scene + name) is { } bundle)
            s_scenes[name] = Task.Run(() => Read(bundle, name));
    }

    public static SceneDesign FindScene(string name)
    {
        ReadAhead(name);
        return s_scenes.TryGetValue(name, out Task<SceneDesign>? scene)
            ? scene.GetAwaiter().GetResult()
            : throw new InvalidOperationException($"There is no scene \"{name}\" in the content; build it again.");
    }

    /// <summary>The floor of a scene whose design was found.</summary>
    public static ContentBlock FindFloor(string name) => s_floors.TryGetValue(name, out ContentBlock floor)
        ? floor
        : throw new InvalidOperationException($"There is no map of \"{name}\" in the content; build it again.");

    /// <returns>Null for an empty name, and for a look that is missing, which is logged.</returns>
    public static ObjectDesign? FindLook(string look)
    {
        if (look.Length == 0)
            return null;
        if (s_looks.TryGetValue(look, out ObjectDesign? design))
            return design;
        design = AssetBundleManager.ReadJson<ObjectDesign>(Fixture + look);
        if (design is null)
            Log.Error($"There is no look \"{look}\", so a fixture can't be seen");
        return s_looks[look] = design;
    }

    private static SceneDesign Read(Bundle bundle, string name)
    {
        SceneDesign scene = JsonConvert.DeserializeObject<SceneDesign>(bundle.ReadText(Scene + name)!)!;
        foreach (string look in scene.Rooms.SelectMany(room => room.Fixtures).Select(fixture => fixture.Look).Distinct())
            if (look.Length > 0 && bundle.ReadText(Fixture + look) is { } json)
                s_looks[look] = JsonConvert.DeserializeObject<ObjectDesign>(json);
        if (bundle.TryRead(AssetTypes.Data, Scene + name, out byte[]? map))
            s_floors[name] = FMapFileType.Read(map, isCMap: true)[0];
        return scene;
    }
}
