/// <summary>A finished flower bed.</summary>
public sealed class PropFlowerBedFinishContruction : Prop;

/// <summary>The soil before the flowers; when it goes, the finished bed comes.</summary>
public sealed class PropFlowerBedUnderConstruction : Prop
{
    public override void Deactivate(bool playSound)
    {
        base.Deactivate(playSound);
        EventManager.Game.OnPropActivate("FlowerBed_FinishConstruction");
    }
}
