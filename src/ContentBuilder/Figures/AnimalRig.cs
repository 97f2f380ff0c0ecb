using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine.Rigs;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Figures;

/// <summary>The skeleton of a kind of animal, or of a baby, as its drawings show it.</summary>
internal sealed class AnimalRig
{
    private const float Contact = 0.34f;

    private readonly string _name;
    private readonly List<string> _variants;

    public AnimalRig(string name, AnimalDrawing front, AnimalDrawing? back)
    {
        _name = name;
        Views = back is null ? [(Side.Front, front)] : [(Side.Front, front), (Side.Back, back)];
        IReadOnlyList<(string Name, string Parent, Vector2 Pivot)> bones = front.Bones();
        var backPivots = (back ?? front).Bones().ToDictionary(bone => bone.Name, bone => bone.Pivot);
        Bones = [.. bones.Select(bone =>
            new Bone(bone.Name, FindBone(bone.Parent), bone.Pivot, backPivots.GetValueOrDefault(bone.Name, bone.Pivot)))];
        Parts = [new Part("Shadow", 0, -1), .. Views.SelectMany(view => view.Drawing.Slots)
            .Where(slot => AnimalDrawing.FaceOf(slot) is null)
            .DistinctBy(slot => slot.Id)
            .Select(slot => new Part(slot.Id, 1, FindBone(slot["data-bone"]!), Paint.Skin))];

        _variants = ["", .. Views.SelectMany(view => view.Drawing.Slots)
            .Where(slot => AnimalDrawing.FaceOf(slot) is not null)
            .Select(slot => slot.Id)
            .Distinct()];

        int FindBone(string bone) => bones.ToList().FindIndex(other => other.Name == bone);
    }

    public IReadOnlyList<(Side Side, AnimalDrawing Drawing)> Views { get; }

    public Bone[] Bones { get; }

    public Part[] Parts { get; }

    /// <summary>Slots whose sprite is swapped in some clip, each with its replacement.</summary>
    public HashSet<(string Slot, string? Shown)> Swaps { get; } = [];

    public int PartOf(string name) => Array.FindIndex(Parts, part => part.Name == name);

    public byte VariantOf(string name)
    {
        if (!_variants.Contains(name))
            _variants.Add(name);
        return (byte)_variants.IndexOf(name);
    }

    public byte VariantOf((string Slot, string? Shown) swap)
    {
        Swaps.Add(swap);
        return VariantOf($"{swap.Slot} as {swap.Shown ?? "nothing"}");
    }

    public Rig Build(string clipFile, IReadOnlyDictionary<string, JObject> clips)
    {
        var reader = new AnimalClipReader(clipFile, this);
        AnimationClip[] built = clips.Select(clip => reader.Read(clip.Key, clip.Value)).ToArray();
        return new Rig
        {
            Name = _name,
            Bones = Bones,
            Slots = ["Shadow", "Body"],
            Parts = Parts,
            Variants = [.. _variants],
            Orders = [OrderOf("front", Views[0].Drawing), OrderOf("back", Views[^1].Drawing)],
            Clips = built,
        };
    }

    private DrawOrder OrderOf(string name, AnimalDrawing drawing)
    {
        var runs = new List<Run> { new([0], 0) };
        foreach (SvgElement slot in drawing.Slots.Where(slot => AnimalDrawing.FaceOf(slot) is null))
            runs.Add(new Run([PartOf(slot.Id)], slot["data-contact"] is null ? 0 : Contact));
        return new DrawOrder(name, [.. runs], [.. runs]);
    }
}

/// <summary>Reads animal clips, which can swap the sprites of single slots.</summary>
internal sealed class AnimalClipReader(string file, AnimalRig rig) : ClipReader(file, rig.Bones)
{
    protected override IEnumerable<float> PhaseTimes(JObject clip) =>
        [0, .. TimesOf(clip["eyes"]), .. TimesOf(clip["mouth"]), .. TimesOf(clip["slots"])];

    protected override Phase PhaseAt(string name, JObject clip, float time)
    {
        var variants = new List<byte>();
        if (Last(clip["eyes"], time) is { } eyes)
            variants.Add(rig.VariantOf($"Eyes_{eyes}"));
        if (Last(clip["mouth"], time) is { } mouth)
            variants.Add(rig.VariantOf($"Mouth_{mouth}"));
        foreach (JToken change in (clip["slots"] ?? new JArray()).Where(change => change[0]!.Value<float>() <= time))
            variants.Add(rig.VariantOf((SlotOf(name, change[1]!), change[2]!.Type == JTokenType.Null ? null : SlotOf(name, change[2]!))));
        Side side = SideOf(clip.Value<string>("view")!);
        return new Phase(time, side, (int)side, [.. variants], []);
    }

    private string SlotOf(string clip, JToken name) => rig.PartOf(name.Value<string>()!) >= 0
        ? name.Value<string>()!
        : throw new ContentException(File, $"clip \"{clip}\"", $"there is no slot \"{name}\"");
}
