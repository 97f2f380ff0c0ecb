using Engine;

/// <summary>
/// A fire that needs nobody to light it, or candles after dark. Under the sky, rain and snow put it out until they end or somebody comes
/// to it.
/// </summary>
internal sealed class OpenFire : Component
{
    public required InteractiveObject Thing { get; init; }

    public required ObjectLook Look { get; init; }

    public required Prop Flames { get; init; }

    public bool IsForNight { get; init; }

    protected override void OnFrame()
    {
        bool isOut = IsForNight && !LightSourceManager.IsNight
            || WeatherManager.IsBad && Look.IsOutside && !VillagerManager.Instance.Everybody.Any(person => person.planObject == Thing);
        if (isOut != Flames.isActive)
            return;
        if (isOut)
            Flames.Deactivate(playSound: true);
        else
            Flames.Activate(playSound: true);
    }
}
