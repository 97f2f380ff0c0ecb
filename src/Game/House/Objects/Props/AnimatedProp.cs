/*
 * Ties one film to the prop's state: TakePicture stores it, Activate plays it and Deactivate stops
 * it.
 */
using Engine;

/// <summary>Plays one animation as long as it is on.</summary>
public sealed class AnimatedProp : Prop
{
    public FloatingAnimControl? defaultAnim { get => field.Ref(); set; }

    public override void Activate(bool playSound)
    {
        // The base switches the owner on first, so the film below it starts on an active object.
        base.Activate(playSound: true);
        defaultAnim?.Play();
    }

    public override void Deactivate(bool playSound)
    {
        base.Deactivate(playSound: true);
        defaultAnim?.Stop();
    }

    internal override void TakePicture(PropPicture picture) => defaultAnim = picture.Film;
}
