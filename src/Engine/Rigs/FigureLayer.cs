namespace Engine.Rigs;

/// <summary>A clip that moves a few bones on top of what the whole body does.</summary>
public sealed class FigureLayer
{
    private const float FadeSeconds = 0.12f;

    private readonly ClipPlayer _player;
    private readonly float[] _shares;
    private float _strength;

    internal FigureLayer(Rig rig, string name)
    {
        Name = name;
        _player = new ClipPlayer(rig);
        _shares = new float[rig.Bones.Length];
    }

    public string Name { get; }

    /// <summary>Blend weight: 0 has no effect, 1 overrides the body. Changes are smoothed.</summary>
    public float Weight { get; set; }

    public AnimationClip? Clip => _player.Clip;

    /// <summary>The clip, while its weight is high enough to decide what is shown, such as the side of the head; otherwise null.</summary>
    internal AnimationClip? Shown => Weight >= 0.5f && !IsSilent ? Clip : null;

    internal bool IsSilent { get; set; }

    public void Play(AnimationClip clip) => _player.Play(clip);

    internal void Advance(float seconds)
    {
        float step = seconds / FadeSeconds;
        _strength = Approach(_strength, IsSilent ? 0 : Weight, step);
        if (Clip is null)
            return;
        _player.Advance(seconds, 1);
        for (int i = 0; i < _shares.Length; i++)
            _shares[i] = Approach(_shares[i], Moves(Clip, i) ? 1 : 0, step);
    }

    /// <param name="mirrorUpTo">
    /// The last bone whose moves must be mirrored, because the clip means the world's left and right; -1 for none.
    /// </param>
    internal void Apply(BonePose[] pose, int mirrorUpTo)
    {
        if (_strength <= 0 || Clip is null)
            return;
        _player.Sample(1);
        for (int i = 0; i < pose.Length; i++)
        {
            if (_shares[i] <= 0)
                continue;
            BonePose own = _player.Pose[i];
            if (i <= mirrorUpTo)
            {
                own.Turn = -own.Turn;
                own.Move.X = -own.Move.X;
            }

            pose[i] = BonePose.Blend(pose[i], own, _shares[i] * _strength);
        }
    }

    private static bool Moves(AnimationClip clip, int bone)
    {
        foreach (Track track in clip.Tracks)
            if (track.Bone == bone)
                return true;
        return false;
    }

    private static float Approach(float from, float to, float step) =>
        from < to ? MathF.Min(to, from + step) : MathF.Max(to, from - step);
}
