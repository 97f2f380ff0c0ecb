/*
 * Loads rigs, skins, colours and action tables by name and keeps them, so that figures of a kind
 * share them. For rigs and skins the bytes are read at once, but parsed only when the Lazy's value
 * is first needed, by a getter or by a task from ReadAhead. The dictionaries have no lock, so call
 * the methods from one thread; the tasks touch only the Lazy objects.
 */
using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Caches the skeletons, skins and colours of all figures.</summary>
internal static class FigureLibrary
{
    private static readonly Dictionary<string, Lazy<Rig>> s_rigs = [];
    private static readonly Dictionary<string, Lazy<Skin[]>> s_skins = [];
    private static readonly Dictionary<string, GradientStrip> s_colours = [];
    private static readonly Dictionary<string, AbstractAnimationActions> s_actions = [];

    /// <summary>
    /// Registered when the class is first used. Figures that already hold a rig or skin keep it
    /// after a reset; only later requests read anew.
    /// </summary>
    static FigureLibrary() => Statics.OnReset(static () =>
    {
        s_rigs.Clear();
        s_skins.Clear();
        s_colours.Clear();
        s_actions.Clear();
    });

    /// <summary>Reads the figures of persons on other threads. Whoever needs one sooner reads it themselves.</summary>
    public static void ReadAhead()
    {
        // Without the bundle, Read would throw, so reading ahead is simply skipped.
        if (AssetBundleManager.GetAssetBundleFromObjectName("Person") is null)
            return;
        // Finding happens here on the calling thread, and only the parsing moves to a task.
        Begin(FindRig("Person"));
        Begin(FindRig("Newborn"));
        Begin(FindSkins("Man"));
        Begin(FindSkins("Woman"));
        Begin(FindSkins("Newborn skins"));

        // This kind of Lazy lets one thread parse while others wait for the same result. If
        // parsing throws, the exception is kept and thrown again to whoever asks for the value.
        static void Begin<T>(Lazy<T> figures) => Task.Run(() => figures.Value);
    }

    public static Rig GetRig(string name) => FindRig(name).Value;

    public static Skin[] GetSkins(string name) => FindSkins(name).Value;

    public static GradientStrip GetColours(string name) => Get(s_colours, name, static key => new GradientStrip(Read<Sprite>(key)));

    /// <summary>The action table shared by all figures of a kind.</summary>
    public static AbstractAnimationActions GetActions(Rig rig, Func<AnimationClip[], AbstractAnimationActions> make)
    {
        // The key is the rig's name alone, so make runs only for the first figure of a kind, and
        // later callers get that table whatever they pass.
        if (!s_actions.TryGetValue(rig.Name, out AbstractAnimationActions? actions))
            s_actions[rig.Name] = actions = make(rig.Clips);
        return actions;
    }

    private static Lazy<Rig> FindRig(string name) => Get(s_rigs, name, static key => Parse(key, RigFile.ReadRig));

    private static Lazy<Skin[]> FindSkins(string name) => Get(s_skins, name, static key => Parse(key, RigFile.ReadSkins));

    private static Lazy<T> Parse<T>(string name, Func<byte[], T> parse)
    {
        byte[] data = Read<byte[]>(name);
        return new Lazy<T>(() => parse(data));
    }

    private static T Get<T>(Dictionary<string, T> known, string name, Func<string, T> read)
    {
        // Stored only after read returns, so a failed read leaves no entry and the next call tries
        // again.
        if (!known.TryGetValue(name, out T? value))
            known[name] = value = read(name);
        return value;
    }

    /// <summary>
    /// An asset of another type ends in the same exception as one that isn't found, because the
    /// cast then gives null.
    /// </summary>
    private static T Read<T>(string name) where T : class => AssetBundleManager.GetAsset(name, typeof(T)) as T
        ?? throw new InvalidOperationException(
            $"\"{name}\" is in no loaded bundle; load the figures' bundles first, or build the content.");
}
