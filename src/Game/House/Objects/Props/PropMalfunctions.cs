/// <summary>A cable outage: viewers get upset, and celebrate when it is over.</summary>
public sealed class PropMalfunctionCableTV : Prop
{
    protected override bool IsPermanent => false;

    public override void Activate(bool playSound)
    {
        base.Activate(playSound);
        VillagerManager.Present?.FreakOutVillagerWatchingTV();
    }

    public override void Deactivate(bool playSound)
    {
        base.Deactivate(playSound);
        VillagerManager.Present?.ChangeAllBehaviors(Breakdowns.Cable.Reaction, "Celebrate", forgetObject: false, null);
    }

    // A set that is put up during the outage has no signal either.
    protected override void OnWake()
    {
        startActive = House.PropIsActive(id);
        base.OnWake();
    }
}

/// <summary>A broken computer.</summary>
public class PropMalfunctionComputer : Prop
{
    protected virtual string Reaction => Breakdowns.Computer.Reaction;

    public override void Activate(bool playSound)
    {
        base.Activate(playSound);
        VillagerManager.Present?.FreakOutVillagerUsingComputer(id);
    }

    public override void Deactivate(bool playSound)
    {
        base.Deactivate(playSound);
        VillagerManager.Present?.ChangeAllBehaviors(Reaction, "CelebratingOfficeUpgrade", forgetObject: false, null);
    }
}

/// <summary>An internet outage.</summary>
public sealed class PropMalfunctionInternet : PropMalfunctionComputer
{
    protected override string Reaction => Breakdowns.Internet.Reaction;
}
