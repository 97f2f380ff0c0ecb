using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine.Rigs;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Figures;

/// <summary>The skeleton that all persons share, put together from the indices of the wardrobe and of the clips.</summary>
internal sealed class PersonRig
{
    private const float Contact = 0.4f;

    private static readonly string[] s_held = ["Held_Under", "Held_R", "HeldOver_R", "Held_Body", "Held_L", "HeldOver_L"];

    private readonly string _clipFolder;
    private readonly JObject _clips;
    private readonly PartSpriteCache _shelf;
    private readonly List<string> _slots = ["Shadow", "Held"];
    private readonly List<string> _variants =
        ["", "blink", "sit", "young", "elderly", "off the ground", "lying", "lying in bed", "bareheaded", "young bareheaded"];
    private readonly List<DrawOrder> _orders = [];
    private readonly Dictionary<string, Engine.Rigs.Attachment> _things = [];
    private readonly HashSet<string> _ownArms;

    public PersonRig(PersonIndex index, string clipFolder, ContentFolder content, PartSpriteCache shelf)
    {
        _clipFolder = clipFolder;
        _clips = content.ReadJson($"{clipFolder}/index.json");
        _shelf = shelf;
        _ownArms = _clips["ownArms"]!.ToObject<HashSet<string>>()!;
        Bones = [.. index.Bones.Select(bone => BoneOf(bone, index))];
        Parts = [.. PartsOf(index)];
        _variants.AddRange(index.Moods.Select(mood => $"eyes {mood["name"]}"));
        _variants.AddRange(index.Moods.Select(mood => $"mouth {mood["name"]}"));
        OrderOf("", "front", []);
        OrderOf("", "back", []);
        ShapeEntry elderly = index.Shapes["elderly"];
        Stances = [.. elderly.TurnBones.Select(turn => new Stance(VariantOf("elderly"), FindBone(turn.Key), -turn.Value, 0, 0)),
            .. elderly.MoveBones.Select(move => StanceOf(move.Key, ClipReader.ToWorld(move.Value[0], move.Value[1])))];
    }

    public Bone[] Bones { get; }

    public Part[] Parts { get; }

    private Stance[] Stances { get; }

    public byte VariantOf(string name) =>
        _variants.IndexOf(name) is var index and >= 0 ? (byte)index : throw Fault("", $"there is no mood or shape \"{name}\"");

    public int PartOf(string name) =>
        Array.FindIndex(Parts, part => part.Name == name) is var index and >= 0 ? index : throw Fault("", $"there is no sprite \"{name}\"");

    public float RestHeight(string? place) => place is "seat" or "table" or "bed" ? _clips["placeHeights"]!.Value<float>(place) : 0;

    public bool HasOwnArms(string clip) => _ownArms.Contains(clip);

    /// <summary>The drawing order of that name, without the hidden groups.</summary>
    public int OrderOf(string clip, string name, IReadOnlyCollection<string> hidden)
    {
        string full = string.Join(" without ", [name, .. hidden]);
        int known = _orders.FindIndex(order => order.Name == full);
        if (known >= 0)
            return known;
        string[] groups = _clips["drawOrders"]![name]?.ToObject<string[]>() ?? throw Fault(clip, $"there is no drawing order \"{name}\"");
        _orders.Add(new DrawOrder(full, Runs(groups, hidden, Side.Front), Runs(groups, hidden, Side.Back)));
        return _orders.Count - 1;
    }

    /// <summary>A prop that persons hold in a clip.</summary>
    public Engine.Rigs.Attachment ThingOf(string file, string clip, string name)
    {
        if (_things.TryGetValue(name, out Attachment? known))
            return known;
        JToken entry = _clips["heldThings"]![name]
            ?? throw new ContentException(file, $"clip \"{clip}\"", $"there is no held thing \"{name}\"");
        Drawing drawing = _shelf.Read($"{_clipFolder}/{entry.Value<string>("file")}");
        return _things[name] = new Engine.Rigs.Attachment(
            _shelf.Store("Held", _shelf.Paint($"{name} art", painter => painter.Art(drawing.Root))),
            _shelf.Store("Held", _shelf.Paint($"{name} shell", painter => painter.Shell(drawing.Root, Pictures.SvgPainter.FigureInk))));
    }

    public Rig Build(IReadOnlyDictionary<string, JObject> clips)
    {
        var reader = new PersonClipReader($"{_clipFolder}/clips.json", this);
        AnimationClip[] built = clips.Select(clip => reader.Read(clip.Key, clip.Value)).ToArray();
        return new Rig
        {
            Name = "Person",
            Bones = Bones,
            Slots = [.. _slots],
            Parts = Parts,
            Variants = [.. _variants],
            Orders = [.. _orders],
            Stances = Stances,
            Layers = ["Carrying", "Head"],
            HeadBone = FindBone("HeadRoot"),
            TorsoBone = FindBone("Torso"),
            BackMirrorsPose = true,
            Clips = built,
        };
    }

    private static Bone BoneOf(BoneEntry bone, PersonIndex index)
    {
        int parent = index.Bones.ToList().FindIndex(other => other.Name == bone.Parent);
        Vector2 pivot = ClipReader.ToWorld(bone.Pivot[0], bone.Pivot[1]);
        return new Bone(bone.Name, parent, pivot, pivot with { X = -pivot.X },
            Axis: bone.Name == "HeadRoot" ? 90 : 0, IsLeg: bone.Name.Contains("leg", StringComparison.Ordinal));
    }

    private IEnumerable<Part> PartsOf(PersonIndex index)
    {
        yield return new Part("Shadow", 0, -1);
        foreach (string held in s_held)
            yield return new Part(held, 1, -1, Paint.Skin);
        foreach (SpriteEntry sprite in index.Sprites)
        {
            if (!_slots.Contains(sprite.Slot))
                _slots.Add(sprite.Slot);
            Paint paint = sprite.Colouring switch { "skin" => Paint.Skin, "hair" => Paint.Hair, _ => Paint.Plain };
            yield return new Part(sprite.Name, _slots.IndexOf(sprite.Slot), FindBone(sprite.Bone), paint);
        }
    }

    private Run[] Runs(string[] groups, IReadOnlyCollection<string> hidden, Side head)
    {
        var runs = new List<(string Limb, List<int> Parts, float Contact)> { ("shadow", [0], 0) };
        bool isBefore = false;
        foreach (string group in groups)
        {
            // Seen from behind, the hair is drawn over the head.
            if (hidden.Contains(group) || (group == "hair" && head == Side.Back))
                continue;
            string limb = group.StartsWith("upperarm", StringComparison.Ordinal) || group.StartsWith("forearm", StringComparison.Ordinal)
                    ? group[^1..]
                : group is "head" or "headBack" ? "head" : group;
            IEnumerable<int> parts = PartsOf(limb != "head" ? group : head == Side.Back ? "headBack" : "head", hidden.Contains("skirt"));
            if (runs[^1].Limb == limb)
                runs[^1].Parts.AddRange(parts);
            else
                runs.Add((limb, [.. parts], isBefore && limb is "L" or "R" or "head" ? Contact : 0));
            isBefore |= group == "torso";
        }

        return [.. runs.Select(run => new Run([.. run.Parts], run.Contact))];
    }

    private IEnumerable<int> PartsOf(string group, bool hideSkirt) =>
        _clips["spriteGroups"]![group]!.Values<string>().Where(name => !(hideSkirt && name == "Skirt")).Select(name => PartOf(name!));

    private Stance StanceOf(string bone, Vector2 move) => new(VariantOf("elderly"), FindBone(bone), 0, move.X, move.Y);

    private int FindBone(string name) => Array.FindIndex(Bones, bone => bone.Name == name);

    private ContentException Fault(string clip, string problem) =>
        new($"{_clipFolder}/clips.json", clip.Length == 0 ? "" : $"clip \"{clip}\"", problem);
}
