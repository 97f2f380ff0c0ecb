using System.Numerics;
using ContentBuilder.Building;
using Engine.Rigs;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Figures;

/// <summary>Turns an authored clip (drawing units, y down, clockwise) into one that the game plays (world units, y up).</summary>
/// <param name="file">The file name for error messages.</param>
internal abstract class ClipReader(string file, IReadOnlyList<Bone> bones)
{
    /// <summary>Drawing units per world unit.</summary>
    public const float UnitsPerWorldUnit = 4;

    private static readonly string[] s_channels = ["turn", "move", "scale"];

    protected string File { get; } = file;

    public AnimationClip Read(string name, JObject clip) => new()
    {
        Name = name,
        Length = clip.Value<float>("length"),
        IsLoop = clip.Value<bool>("loop"),
        Events = [.. (clip["events"] ?? new JArray())
            .Select(happening => new ClipEvent(happening[0]!.Value<float>(), happening[1]!.Value<string>()!))],
        Speed = clip.Value<float?>("speed") ?? 0,
        Rest = RestOf(clip),
        Legs = LegsOf(name, clip),
        Posture = PostureOf(clip),
        SilentLayer = SilentLayerOf(name),
        Look = clip["head"] is { } head ? new HeadFacing(SideOf(head.Value<string>("view")!), head.Value<bool>("flip")) : null,
        Tracks = [.. clip.Value<JObject>("bones")!.Properties().SelectMany(bone => TracksOf(name, bone))],
        Phases = [.. PhaseTimes(clip).Distinct().Order().Select(time => PhaseAt(name, clip, time))],
    };

    public static Vector2 ToWorld(float x, float y) => new Vector2(x, -y) / UnitsPerWorldUnit;

    protected virtual float RestOf(JObject clip) => 0;

    protected virtual ClipLegs LegsOf(string name, JObject clip) => ClipLegs.Own;

    protected virtual byte[] PostureOf(JObject clip) => [];

    protected virtual int SilentLayerOf(string name) => -1;

    /// <summary>The times at which the visible attachments change.</summary>
    protected abstract IEnumerable<float> PhaseTimes(JObject clip);

    protected abstract Phase PhaseAt(string name, JObject clip, float time);

    /// <summary>The last value set up to a moment in a list of [time, value].</summary>
    protected static string? Last(JToken? changes, float time) =>
        changes?.LastOrDefault(change => change[0]!.Value<float>() <= time + 1e-6f)?[1]!.Value<string?>();

    protected static IEnumerable<float> TimesOf(JToken? changes) => changes?.Select(change => change[0]!.Value<float>()) ?? [];

    protected static Side SideOf(string view) => view == "back" ? Side.Back : Side.Front;

    protected int BoneOf(string clip, string name)
    {
        for (int i = 0; i < bones.Count; i++)
        {
            if (bones[i].Name == name)
                return i;
        }

        throw new ContentException(File, $"clip \"{clip}\"", $"there is no bone \"{name}\"");
    }

    private IEnumerable<Track> TracksOf(string clip, JProperty bone)
    {
        int index = BoneOf(clip, bone.Name);
        for (int i = 0; i < s_channels.Length; i++)
        {
            if (bone.Value[s_channels[i]] is JArray keys)
                yield return new Track(index, (TrackKind)i, [.. keys.Select(key => KeyOf((JArray)key, (TrackKind)i))]);
        }
    }

    private static ClipKey KeyOf(JArray key, TrackKind kind)
    {
        Ease ease = key.Last!.Type == JTokenType.String ? Enum.Parse<Ease>(key.Last.Value<string>()!, ignoreCase: true) : Ease.Linear;
        float time = key[0].Value<float>();
        float first = key[1].Value<float>();
        if (kind == TrackKind.Turn)
            return new ClipKey(time, -first, 0, ease);
        float second = key[2].Value<float>();
        Vector2 value = kind == TrackKind.Move ? ToWorld(first, second) : new Vector2(first, second);
        return new ClipKey(time, value.X, value.Y, ease);
    }
}
