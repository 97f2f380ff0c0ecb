using System.Collections;

namespace Engine;

/// <summary>
/// The scene registry. A scene is a function that builds objects; a non-additive load replaces all objects except the persistent ones.
/// </summary>
public static class Scenes
{
    internal const string Kept = "<kept>";

    private sealed record Recipe(Action Build, Func<IEnumerator>? Prepare);

    private static readonly Dictionary<string, Recipe> s_recipes = [];
    private static readonly List<SceneLoad> s_loading = [];
    private static readonly List<string> s_loaded = [];

    /// <summary>Names of the loaded scenes, the oldest first.</summary>
    public static IReadOnlyList<string> Loaded => s_loaded;

    /// <summary>The scene that new objects belong to.</summary>
    internal static string Current { get; private set; } = "";

    /// <param name="build">Creates the scene's objects. They wake only after all have been created.</param>
    /// <param name="prepare">A coroutine, such as one that reads a bundle, that runs before the scene is built.</param>
    public static void Register(string name, Action build, Func<IEnumerator>? prepare = null) =>
        s_recipes[name] = new Recipe(build, prepare);

    public static bool Exists(string name) => s_recipes.ContainsKey(name);

    /// <summary>Replaces all non-persistent objects, at the start of a later frame.</summary>
    public static SceneLoad Load(string name) => Begin(name, isAdditive: false);

    /// <summary>Loads a scene in addition to the loaded ones.</summary>
    public static SceneLoad LoadAdditive(string name) => Begin(name, isAdditive: true);

    /// <summary>Destroys the scene's objects before the call returns.</summary>
    /// <returns>Whether such a scene was loaded.</returns>
    public static bool Unload(string name)
    {
        if (!s_loaded.Remove(name))
            return false;
        foreach (SceneObject root in World.Roots.ToArray())
            if (root.Scene == name)
                root.Remove();
        Current = s_loaded.Count > 0 ? s_loaded[0] : "";
        return true;
    }

    internal static void Advance()
    {
        for (int i = 0; i < s_loading.Count; i++)
            if (s_loading[i].IsPrepared)
            {
                SceneLoad load = s_loading[i];
                s_loading.RemoveAt(i--);
                Finish(load);
            }
    }

    internal static void Clear()
    {
        s_loading.Clear();
        s_loaded.Clear();
        Current = "";
    }

    private static SceneLoad Begin(string name, bool isAdditive)
    {
        var load = new SceneLoad(name, isAdditive);
        if (s_recipes.TryGetValue(name, out Recipe? recipe))
        {
            load.Prepare(recipe.Prepare?.Invoke());
            s_loading.Add(load);
        }
        else
        {
            load.Fail($"There is no scene named \"{name}\".");
        }

        return load;
    }

    private static void Finish(SceneLoad load)
    {
        if (load.Error is not null)
            return;
        if (!load.IsAdditive)
        {
            s_loaded.Clear();
            foreach (SceneObject root in World.Roots.ToArray())
                if (root.Scene != Kept)
                    root.Remove();
        }

        string before = Current;
        Current = load.Name;
        s_loaded.Add(load.Name);
        try
        {
            World.Compose(s_recipes[load.Name].Build);
            load.Finish();
        }
        catch (Exception error)
        {
            Log.Error(error, $"Scene \"{load.Name}\"");
            load.Fail($"Scene \"{load.Name}\" could not be built: {error.Message}");
        }

        if (load.IsAdditive && before.Length > 0)
            Current = before;
    }
}
