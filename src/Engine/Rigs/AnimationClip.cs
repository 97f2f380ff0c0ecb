using System.Numerics;

namespace Engine.Rigs;

/// <summary>A movement: how the bones of a skeleton stand, and what it shows, from moment to moment.</summary>
public sealed class AnimationClip
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public required float Length { get; init; }

    public bool IsLoop { get; init; }

    public required Track[] Tracks { get; init; }

    /// <summary>In order of time; the first begins at 0.</summary>
    public required Phase[] Phases { get; init; }

    /// <summary>What happens when, in order of time: a foot comes down, hands clap.</summary>
    public ClipEvent[] Events { get; init; } = [];

    /// <summary>World units a second at which the feet stay where they stand; 0 for what doesn't get along.</summary>
    public float Speed { get; init; }

    /// <summary>Height of the furniture below, so that short figures sit on it and not in it.</summary>
    public float Rest { get; init; }

    /// <summary>Whether legs matter to it. If not, it can be played standing and sitting.</summary>
    public ClipLegs Legs { get; init; }

    /// <summary>Pictures that belong to how it stands, sits or lies, such as a skirt over the knees.</summary>
    public byte[] Posture { get; init; } = [];

    /// <summary>The layer that this clip doesn't let in: eating needs the arms that else would carry. -1 for none.</summary>
    public int SilentLayer { get; init; } = -1;

    /// <summary>Which way the head is drawn, whatever the body does; only for clips that turn the head.</summary>
    public HeadFacing? Look { get; init; }

    public Phase PhaseAt(float time)
    {
        int i = Phases.Length - 1;
        while (i > 0 && Phases[i].From > time)
            i--;
        return Phases[i];
    }

    public override string ToString() => Name;
}

public enum ClipLegs : byte
{
    /// <summary>They are part of the movement.</summary>
    Own,

    /// <summary>They only stand.</summary>
    Stand,

    /// <summary>They only sit.</summary>
    Sit,
}

public sealed record ClipEvent(float Time, string Name);

/// <summary>The moves of one bone in one respect.</summary>
public sealed record Track(int Bone, TrackKind Kind, ClipKey[] Keys);

public enum TrackKind : byte
{
    /// <summary>X is an angle in degrees, counter-clockwise.</summary>
    Turn,
    Move,
    Scale,
}

/// <param name="Ease">How it goes on to the next key.</param>
public readonly record struct ClipKey(float Time, float X, float Y = 0, Ease Ease = Ease.Linear);

public enum Ease
{
    Linear,
    In,
    Out,
    InOut,
}

/// <summary>What a clip shows from a moment on, apart from how the bones stand.</summary>
/// <param name="Order">In which order the parts cover each other: index into <see cref="Rig.Orders"/>.</param>
/// <param name="Variants">Pictures that replace the usual ones, such as a laughing mouth.</param>
public sealed record Phase(float From, Side Side, int Order, byte[] Variants, Held[] Holds);

/// <summary>A thing that belongs to a movement, such as the broom to sweeping.</summary>
/// <param name="Part">Its place in the drawing order.</param>
/// <param name="Bone">What moves it; -1 for the ground.</param>
/// <param name="At">Where its own origin lies, in world units from the point between the feet.</param>
/// <param name="Turn">Degrees, counter-clockwise.</param>
/// <param name="InHand">A thing that the figure really carries takes its place.</param>
public sealed record Held(int Part, int Bone, Attachment Picture, Vector2 At, float Turn, bool InHand);

/// <param name="IsMirrored">Compared with the same head on a figure that isn't.</param>
public sealed record HeadFacing(Side Side, bool IsMirrored);
