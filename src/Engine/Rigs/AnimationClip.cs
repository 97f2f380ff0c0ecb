using System.Numerics;

namespace Engine.Rigs;

/// <summary>A skeletal animation: bone poses and visible attachments over time.</summary>
public sealed class AnimationClip
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public required float Length { get; init; }

    public bool IsLoop { get; init; }

    public required Track[] Tracks { get; init; }

    /// <summary>In order of time; the first begins at 0.</summary>
    public required Phase[] Phases { get; init; }

    /// <summary>Timed events in order, such as a footstep or a clap.</summary>
    public ClipEvent[] Events { get; init; } = [];

    /// <summary>The ground speed, in world units per second, at which the feet don't slide; 0 for stationary clips.</summary>
    public float Speed { get; init; }

    /// <summary>Height of the furniture below, so that short figures sit on it and not in it.</summary>
    public float Rest { get; init; }

    /// <summary>How the clip uses the legs. If it doesn't animate them, it can be played both standing and sitting.</summary>
    public ClipLegs Legs { get; init; }

    /// <summary>Attachment variants that belong to the posture, such as a skirt over the knees.</summary>
    public byte[] Posture { get; init; } = [];

    /// <summary>
    /// The layer that this clip suppresses, or -1. Eating, for example, needs the arms that the carrying layer would move.
    /// </summary>
    public int SilentLayer { get; init; } = -1;

    /// <summary>Which way the head faces, regardless of the body; set only for clips that turn the head.</summary>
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
    /// <summary>The clip animates the legs.</summary>
    Own,

    /// <summary>The legs just hold a standing pose.</summary>
    Stand,

    /// <summary>The legs just hold a sitting pose.</summary>
    Sit,
}

public sealed record ClipEvent(float Time, string Name);

/// <summary>The keyframes of one property of one bone.</summary>
public sealed record Track(int Bone, TrackKind Kind, ClipKey[] Keys);

public enum TrackKind : byte
{
    /// <summary>X is an angle in degrees, counter-clockwise.</summary>
    Turn,
    Move,
    Scale,
}

/// <param name="Ease">The interpolation towards the next key.</param>
public readonly record struct ClipKey(float Time, float X, float Y = 0, Ease Ease = Ease.Linear);

public enum Ease
{
    Linear,
    In,
    Out,
    InOut,
}

/// <summary>What a clip displays from a given time on, apart from the bone poses.</summary>
/// <param name="Order">The draw order: an index into <see cref="Rig.Orders"/>.</param>
/// <param name="Variants">Attachment variants that replace the default ones, such as a laughing mouth.</param>
public sealed record Phase(float From, Side Side, int Order, byte[] Variants, Held[] Holds);

/// <summary>A prop that belongs to a clip, such as the broom for sweeping.</summary>
/// <param name="Part">Its place in the drawing order.</param>
/// <param name="Bone">The bone it is attached to; -1 for the ground.</param>
/// <param name="At">The position of its origin, in world units from the point between the feet.</param>
/// <param name="Turn">Degrees, counter-clockwise.</param>
/// <param name="InHand">Whether an item that the figure really carries replaces it.</param>
public sealed record Held(int Part, int Bone, Attachment Picture, Vector2 At, float Turn, bool InHand);

/// <param name="IsMirrored">Relative to the same head on an unmirrored figure.</param>
public sealed record HeadFacing(Side Side, bool IsMirrored);
