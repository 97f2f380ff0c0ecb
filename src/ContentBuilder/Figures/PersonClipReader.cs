using System.Numerics;
using Engine.Rigs;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Figures;

/// <summary>Reads person clips, which can include props and facial expressions.</summary>
internal sealed class PersonClipReader(string file, PersonRig rig) : ClipReader(file, rig.Bones)
{
    protected override float RestOf(JObject clip) => rig.RestHeight(clip.Value<string>("place"));

    protected override ClipLegs LegsOf(string name, JObject clip) => clip.Value<string>("place") switch
    {
        null or "counter" when clip["speed"] is null && clip["seen"] is null && clip["head"] is null => ClipLegs.Stand,
        "table" => ClipLegs.Sit,
        "seat" when name.StartsWith("Watch", StringComparison.Ordinal) => ClipLegs.Sit,
        _ => ClipLegs.Own,
    };

    protected override byte[] PostureOf(JObject clip)
    {
        var posture = new List<byte>();
        if (clip.Value<bool>("seated"))
            posture.Add(rig.VariantOf("sit"));
        string? shadow = clip.Value<string>("place") switch
        {
            "seat" or "table" or "water" => "off the ground",
            "bed" => "lying in bed",
            _ => null,
        };
        if (shadow is not null)
            posture.Add(rig.VariantOf(shadow));
        return [.. posture];
    }

    protected override int SilentLayerOf(string name) => rig.HasOwnArms(name) ? 0 : -1;

    protected override IEnumerable<float> PhaseTimes(JObject clip) =>
    [
        0, clip.Value<float?>("lies") ?? 0,
        .. TimesOf(clip["order"]), .. TimesOf(clip["eyes"]), .. TimesOf(clip["mouth"]), .. TimesOf(clip["seen"]),
        .. HoldsOf(clip).SelectMany(held => new[] { held.Value<float?>("from") ?? 0, held.Value<float?>("to") ?? 0 }),
    ];

    protected override Phase PhaseAt(string name, JObject clip, float time)
    {
        string view = Last(clip["seen"], time) ?? clip.Value<string>("view")!;
        string order = (clip["seen"] is null ? Last(clip["order"], time) : null) ?? view;
        var variants = new List<byte>();
        if (Last(clip["eyes"], time) is { } eyes)
            variants.Add(rig.VariantOf($"eyes {eyes}"));
        if (Last(clip["mouth"], time) is { } mouth)
            variants.Add(rig.VariantOf($"mouth {mouth}"));
        if (clip.Value<float?>("lies") <= time)
            variants.Add(rig.VariantOf("lying"));
        string[] hidden = clip["hide"]?.ToObject<string[]>() ?? [];
        return new Phase(time, SideOf(view), rig.OrderOf(name, order, hidden), [.. variants],
            [.. HoldsOf(clip).Where(held => IsHeldAt(held, time)).Select(held => HeldOf(name, held, SideOf(view)))]);
    }

    private static IEnumerable<JToken> HoldsOf(JObject clip) => clip["holds"] ?? new JArray();

    private static bool IsHeldAt(JToken held, float time) =>
        (held.Value<float?>("from") ?? 0) <= time && time < (held.Value<float?>("to") ?? float.MaxValue);

    private Held HeldOf(string clip, JToken held, Side side)
    {
        string bone = held.Value<string>("bone")!;
        int index = bone == "Ground" ? -1 : BoneOf(clip, bone);
        float[] shift = held["at"]?.ToObject<float[]>() ?? [0, 0];
        Vector2 at = ToWorld(shift[0], shift[1]) + (index < 0 ? default : rig.Bones[index].PivotOn(side));
        return new Held(rig.PartOf(held.Value<string>("sprite")!), index, rig.ThingOf(File, clip, held.Value<string>("thing")!),
            at, -(held.Value<float?>("turn") ?? 0), InHand: bone.StartsWith("ObjectCarry", StringComparison.Ordinal));
    }
}
