using Engine;

/// <summary>The image on a TV screen; shows the outage instead when there is no signal.</summary>
public sealed class PropTV : Prop
{
    /// <summary>The second is for screens that are mirrored, so that writing can be read.</summary>
    public FloatingAnimControl? defaultAnim, flippedAnim;

    public SceneObject? malfunction;

    public override void Activate(bool playSound)
    {
        base.Activate(playSound);
        ShowSignal(isDown: Breakdowns.Cable.IsActive);
    }

    public void ShowSignal(bool isDown)
    {
        bool isMirrored = Transform.Scale.X < 0;
        malfunction.Ref()?.SetActive(isDown);
        // The two may be one film, so the unused one goes first.
        Show(isMirrored ? defaultAnim : flippedAnim, plays: false);
        Show(isMirrored ? flippedAnim : defaultAnim, plays: !isDown);
    }

    public override void Deactivate(bool playSound)
    {
        defaultAnim?.Stop();
        flippedAnim.Ref()?.Stop();
        base.Deactivate(playSound);
    }

    internal override void TakePicture(PropPicture picture) => defaultAnim = flippedAnim = picture.Film;

    private static void Show(FloatingAnimControl? film, bool plays)
    {
        if (plays)
            film.Ref()?.Play();
        else
            film.Ref()?.Hide();
    }
}
