namespace Engine.Rigs;

/// <content>Whatever it does on a seat, it keeps sitting from the hips down; and who has no seat eats standing.</content>
public sealed partial class Figure
{
    private ClipPlayer? _legs;

    /// <summary>How it stands, seen from the front and from the back.</summary>
    public (AnimationClip Front, AnimationClip Back)? Stand { get; set; }

    /// <summary>How it sits; none while it stands.</summary>
    public (AnimationClip Front, AnimationClip Back)? Seat { get; set; }

    /// <summary>Height of the furniture that its present pose is made for.</summary>
    public float RestHeight => (LegsClip ?? Clip)?.Rest ?? 0;

    /// <summary>The clip that the lower half plays, if that is another one.</summary>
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
