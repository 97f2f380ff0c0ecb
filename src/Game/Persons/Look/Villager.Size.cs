using Engine;

public partial class Villager
{
    /// <summary>The figure grows with age: little until ten, then quickly.</summary>
    public override void SetScale()
    {
        if (_peepAnimationController.Ref() is not { } rig)
            return;
        float grown = Math.Clamp((DisplayAge() - 3) / 15f, 0, 1);
        float size = Math.Clamp(1 / (1 - 0.5f * grown) - 1, 0, 1);
        rig.HeadScale = 0.9f + 0.1f * size;
        rig.BodyScale = 0.5f + 0.5f * size;
    }
}
