namespace Engine.Rigs;

/// <content>Whatever it does on a seat, it keeps sitting from the hips down.</content>
public sealed partial class Figure
{
    private ClipPlayer? _legs;

    /// <summary>How it sits, seen from the front and from the back; none while it stands.</summary>
    public (Clip Front, Clip Back)? Seat { get; set; }

    /// <summary>Height of the furniture that its present pose is made for.</summary>
    public float RestHeight => (SeatClip ?? Clip)?.Rest ?? 0;

    /// <summary>The clip that the lower half plays, if that is another one.</summary>
    private Clip? SeatClip => Seat is { } seat && Clip is { CanSit: true } ? Side == Side.Front ? seat.Front : seat.Back : null;

    private void SitDown(float seconds)
    {
        if (SeatClip is not { } clip)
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
