using Engine;

/// <summary>The lamps that belong to a bed. After dark they shine until somebody sleeps in it.</summary>
internal sealed class BedsideLamp : Component
{
    public required BedIntObject Bed { get; init; }

    public required Prop Light { get; init; }

    protected override void OnFrame()
    {
        bool isOn = LightSourceManager.IsNight && !House.PropIsActive(LampInteractiveObject.PowerCut) && !BedCompany.HasSleeper(Bed);
        if (isOn == Light.isActive)
            return;
        if (isOn)
            Light.Activate(playSound: true);
        else
            Light.Deactivate(playSound: true);
    }
}
