namespace Engine.Rigs;

/// <summary>A skeleton with everything it can do, shared by all figures of a kind. What it wears is a <see cref="Skin"/>.</summary>
public sealed class Rig
{
    private Dictionary<string, AnimationClip>? _clipsByName;

    public required string Name { get; init; }

    public required Bone[] Bones { get; init; }

    public required string[] Slots { get; init; }

    public required Part[] Parts { get; init; }

    /// <summary>Names of the special pictures that clips and figures ask for; number 0 is the usual picture.</summary>
    public required string[] Variants { get; init; }

    /// <summary>The first is the usual order of the front view, the second that of the back view.</summary>
    public required DrawOrder[] Orders { get; init; }

    public Stance[] Stances { get; init; } = [];

    public required AnimationClip[] Clips { get; init; }

    /// <summary>Names of the layers whose clips move a few bones only, on top of the clip of the whole body.</summary>
    public string[] Layers { get; init; } = [];

    /// <summary>The bone that carries the head, which can be turned apart from the body; -1 for none.</summary>
    public int HeadBone { get; init; } = -1;

    /// <summary>The bone that carries arms and head; those who sit keep still below it. -1 for none.</summary>
    public int TorsoBone { get; init; } = -1;

    /// <summary>True if a pose is mirrored when the figure turns its back, as the poses of persons are.</summary>
    public bool BackMirrorsPose { get; init; }

    /// <summary>Whether a bone is another one or hangs on it.</summary>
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

/// <summary>How a variant of the body holds one of its bones, on top of every clip: old persons stoop.</summary>
/// <param name="Turn">Degrees in the front view, counter-clockwise.</param>
public readonly record struct Stance(int Variant, int Bone, float Turn, float X, float Y);
