/*
 * Turns the keyframes of a clip into one pose per bone, fading in from the pose shown before. Play
 * and Restart store that earlier pose, Advance moves the clock, and Sample rebuilds Pose for the
 * new time. Pose therefore changes only in Sample, which has to follow Advance in each frame.
 */
namespace Engine.Rigs;

/// <summary>Plays clips on the bones of a rig, cross-fading from the previous pose.</summary>
internal sealed class ClipPlayer
{
    private const float BlendSeconds = 0.12f;

    private readonly Rig _rig;
    /// <summary>
    /// The pose at the start of the fade. A clip that begins in mid-fade stores the blended pose
    /// here, so the figure doesn't jump.
    /// </summary>
    private readonly BonePose[] _before;
    private float _sinceStart = BlendSeconds;

    public ClipPlayer(Rig rig)
    {
        _rig = rig;
        Pose = new BonePose[rig.Bones.Length];
        _before = new BonePose[rig.Bones.Length];
        Array.Fill(Pose, BonePose.Rest);
    }

    /// <summary>The current pose of every bone.</summary>
    public BonePose[] Pose { get; }

    public AnimationClip? Clip { get; private set; }

    public float Time { get; private set; }

    public Phase? Phase => Clip?.PhaseAt(Time);

    public bool IsOver => Clip is { IsLoop: false } clip && Time >= clip.Length;

    /// <param name="start">Where to begin, as a fraction of the clip.</param>
    public void Play(AnimationClip clip, float start = 0)
    {
        if (ReferenceEquals(clip, Clip))
            return;
        Pose.CopyTo(_before, 0);
        // Phase still describes the old clip here, so this has to come before Time and Clip
        // change.
        if (_rig.BackMirrorsPose && Phase is { } phase && phase.Side != clip.Phases[0].Side)
            Mirror(_before);
        // The first clip has no earlier pose to fade from, so it shows at once.
        _sinceStart = Clip is null ? BlendSeconds : 0;
        // Keep the walk cycle's phase when a figure turns round or starts running.
        Time = Clip is { Speed: > 0 } old && clip.Speed > 0 ? Time / old.Length * clip.Length : start * clip.Length;
        Clip = clip;
    }

    /// <summary>Restarts the current clip.</summary>
    public void Restart()
    {
        Pose.CopyTo(_before, 0);
        _sinceStart = 0;
        Time = 0;
    }

    public void Advance(float seconds, float rate)
    {
        if (Clip is null)
            return;
        // The fade ignores the rate: at double speed it still lasts 0.12 seconds.
        _sinceStart += seconds;
        Time += seconds * rate;
        // A loop keeps the excess, so 2.3 in a clip of 2 seconds becomes 0.3; other clips stop at
        // their last pose.
        if (Time >= Clip.Length)
            Time = Clip.IsLoop ? Time % Clip.Length : Clip.Length;
    }

    /// <param name="stride">Scales the leg swing in locomotion clips.</param>
    public void Sample(float stride)
    {
        if (Clip is null)
            return;
        // Bones without a track would otherwise keep the previous frame's values.
        Array.Fill(Pose, BonePose.Rest);
        foreach (Track track in Clip.Tracks)
            Sample(track, ref Pose[track.Bone]);
        // Done before blending, because the stored pose already contains scaled legs.
        if (stride != 1 && Clip.Speed > 0)
            for (int i = 0; i < Pose.Length; i++)
                if (_rig.Bones[i].IsLeg)
                    Pose[i].Turn *= stride;
        if (_sinceStart >= BlendSeconds)
            return;
        float share = _sinceStart / BlendSeconds;
        share = share * share * (3 - 2 * share);
        for (int i = 0; i < Pose.Length; i++)
            Pose[i] = BonePose.Blend(_before[i], Pose[i], share);
    }

    private void Sample(Track track, ref BonePose pose)
    {
        ClipKey[] keys = track.Keys;
        // Finds the first key later than Time, which needs at least one key and ascending times.
        // Where two keys share a time, the later one wins.
        int next = 1;
        while (next < keys.Length && keys[next].Time <= Time)
            next++;
        ref readonly ClipKey from = ref keys[next - 1];
        float x = from.X, y = from.Y;
        // Before the first key and after the last, the nearest key's value holds. Between linear
        // keys of 10 at 0 s and 30 at 1 s, 0.25 s gives 15.
        if (next < keys.Length && Time > from.Time)
        {
            ref readonly ClipKey to = ref keys[next];
            float share = Shape((Time - from.Time) / (to.Time - from.Time), from.Ease);
            x += (to.X - x) * share;
            y += (to.Y - y) * share;
        }

        switch (track.Kind)
        {
            case TrackKind.Turn:
                pose.Turn = x;
                break;
            case TrackKind.Move:
                pose.Move = new(x, y);
                break;
            default:
                pose.Scale = new(x, y);
                break;
        }
    }

    /// <summary>
    /// Each curve maps 0 to 0 and 1 to 1, so keys are met exactly; halfway, In gives 0.25 and Out
    /// 0.75.
    /// </summary>
    private static float Shape(float t, Ease ease) => ease switch
    {
        Ease.In => t * t,
        Ease.Out => t * (2 - t),
        Ease.InOut => t * t * (3 - 2 * t),
        _ => t,
    };

    private static void Mirror(BonePose[] pose)
    {
        foreach (ref BonePose bone in pose.AsSpan())
        {
            bone.Turn = -bone.Turn;
            bone.Move.X = -bone.Move.X;
        }
    }
}
