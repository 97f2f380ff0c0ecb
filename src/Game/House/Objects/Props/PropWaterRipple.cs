using Engine;

/// <summary>Ripples on water, which run the other way where the pool is mirrored.</summary>
public sealed class PropWaterRipple : Prop
{
    public List<FloatingAnimControl> defaultAnim = [], flippedAnim = [];

    public override void Activate(bool playSound)
    {
        List<FloatingAnimControl> films = Transform.Scale.X < 0 ? flippedAnim : defaultAnim;
        for (int i = 0; i < Math.Min(anim.Count, films.Count); i++)
            anim[i] = films[i];
        base.Activate(playSound);
    }

    internal override void TakePicture(PropPicture picture)
    {
        base.TakePicture(picture);
        defaultAnim = [.. anim];
        flippedAnim = [.. anim];
    }
}
