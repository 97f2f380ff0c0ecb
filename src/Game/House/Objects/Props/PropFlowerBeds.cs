/// <summary>The planted bed, which the builders water before the garden is done.</summary>
public sealed class PropFlowerBedFinishContruction : Prop;

/// <summary>The bed while builders dig it; when it goes, the planted one comes.</summary>
public sealed class PropFlowerBedUnderConstruction : Prop
{
    public override void Deactivate(bool playSound)
    {
        bool wasDug = isActive;
        base.Deactivate(playSound);
        if (wasDug)
            EventManager.Game.OnPropActivate("FlowerBed_FinishConstruction");
    }
}
