using Engine;

/// <summary>
/// A fire that needs nobody to light it. Under the sky, rain and snow put it out until they end or somebody comes to it.
/// </summary>
internal sealed class OpenFire : Component
{
    /// <summary>The state of its objects.</summary>
    public const string Id = "fire";

    /// <summary>Furniture with candles or lanterns, which burn after dark.</summary>
    public const string CandleHolder = "CandleOnHolder";

    public required InteractiveObject Thing { get; init; }

    public required ObjectLook Look { get; init; }

    public required Prop Flames { get; init; }

    protected override void OnFrame()
    {
        bool isOut = Thing.ObjectType == CandleHolder && !LightSourceManager.IsNight
            || WeatherManager.IsBad && Look.IsOutside && !VillagerManager.Instance.IsInUse(Thing);
        if (isOut != Flames.isActive)
            return;
        if (isOut)
            Flames.Deactivate(playSound: true);
        else
            Flames.Activate(playSound: true);
    }
}
