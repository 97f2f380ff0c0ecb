namespace Engine.Rigs;

/// <content>Keeps the lower body seated during any clip on a seat, and standing when there is no seat.</content>
public sealed partial class Figure
{
    private ClipPlayer? _legs;

    /// <summary>The standing clips for the front and back views.</summary>
    public (AnimationClip Front, AnimationClip Back)? Stand { get; set; }

    /// <summary>The sitting clips; null while standing.</summary>
    public (AnimationClip Front, AnimationClip Back)? Seat { get; set; }

    /// <summary>Whether furniture carries it. There, it has no shadow of its own while it sits or lies.</summary>
    public bool IsOnFurniture
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _isDressed = false;
        }
    }

    /// <summary>Whether it lies in a bed or on the ground.</summary>
    public bool IsLying =>
        Clip?.Posture.Contains(Rig.FindVariant("lying in bed")) == true || _body.Phase?.Variants.Contains(Rig.FindVariant("lying")) == true;

    /// <summary>Height of the furniture that its present pose is made for.</summary>
    public float RestHeight => (LegsClip ?? Clip)?.Rest ?? 0;

    /// <summary>The clip that the lower body plays, if it differs from the main clip.</summary>
    private AnimationClip? LegsClip => Clip?.Legs switch
    {
        ClipLegs.Stand => SideOf(Seat),
        ClipLegs.Sit when Seat is null => SideOf(Stand),
        _ => null,
    };

    private AnimationClip? SideOf((AnimationClip Front, AnimationClip Back)? clips) => Side == Side.Front ? clips?.Front : clips?.Back;

    private void PoseLegs(float seconds)
    {
        if (LegsClip is not { } clip)
        {
            _legs = null;
            return;
        }

        _legs ??= new ClipPlayer(Rig);
        _legs.Play(clip);
        _legs.Advance(seconds, 1);
        _legs.Sample(1);
        for (int i = 0; i < _pose.Length; i++)
            if (!Rig.IsBelow(i, Rig.TorsoBone))
                _pose[i] = _legs.Pose[i];
    }
}
