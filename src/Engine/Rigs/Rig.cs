namespace Engine.Rigs;

/// <summary>A skeleton and its clips, shared by all figures of a kind. The sprites come from a <see cref="Skin"/>.</summary>
public sealed class Rig
{
    private Dictionary<string, AnimationClip>? _clipsByName;

    public required string Name { get; init; }

    public required Bone[] Bones { get; init; }

    public required string[] Slots { get; init; }

    public required Part[] Parts { get; init; }

    /// <summary>Names of the attachment variants that clips and figures can select; index 0 is the default.</summary>
    public required string[] Variants { get; init; }

    /// <summary>The first is the usual order of the front view, the second that of the back view.</summary>
    public required DrawOrder[] Orders { get; init; }

    public Stance[] Stances { get; init; } = [];

    public required AnimationClip[] Clips { get; init; }

    /// <summary>Names of the layers whose clips move a few bones only, on top of the clip of the whole body.</summary>
    public string[] Layers { get; init; } = [];

    /// <summary>The bone that carries the head, which can be turned independently of the body; -1 for none.</summary>
    public int HeadBone { get; init; } = -1;

    /// <summary>The bone that carries arms and head; the bones below it keep still while sitting. -1 for none.</summary>
    public int TorsoBone { get; init; } = -1;

    /// <summary>True if a pose is mirrored when the figure turns its back, as the poses of persons are.</summary>
    public bool BackMirrorsPose { get; init; }

    /// <summary>Whether a bone is <paramref name="upper"/> or one of its descendants.</summary>
    public bool IsBelow(int bone, int upper)
    {
        while (bone > upper)
            bone = Bones[bone].Parent;
        return bone >= 0 && bone == upper;
    }

    public int FindBone(string name) => Array.FindIndex(Bones, bone => bone.Name == name);

    public int FindSlot(string name) => Array.IndexOf(Slots, name);

    public byte FindVariant(string name) => (byte)Math.Max(0, Array.IndexOf(Variants, name));

    public AnimationClip? FindClip(string name) =>
        (_clipsByName ??= Clips.ToDictionary(clip => clip.Name)).GetValueOrDefault(name);
}

/// <summary>A bone offset that a body variant adds to every clip, such as the stoop of old persons.</summary>
/// <param name="Turn">Degrees in the front view, counter-clockwise.</param>
public readonly record struct Stance(int Variant, int Bone, float Turn, float X, float Y);
