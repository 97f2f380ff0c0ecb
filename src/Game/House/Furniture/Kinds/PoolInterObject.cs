using System.Numerics;

/// <summary>A pool.</summary>
public sealed class PoolInterObject : PlaceableIntObjectAgeGatePlan
{
    private const string Ripples = "WaterRipple";

    public List<Vector2> poolSteps = [];

    /// <summary>False for a pool in the ground. All shipped pools stand on it.</summary>
    public bool moveable = true;

    public override void TouchStart(GameInputControl handler)
    {
        if (moveable)
            base.TouchStart(handler);
        else
            handler.SkipThisObject();
    }

    public override void CanDrag(GameInputControl handler)
    {
        if (moveable)
            base.CanDrag(handler);
    }

    /// <summary>Children play in the water, adults swim.</summary>
    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        string plan = base.GetObjectPlan(villager, out pRoom, out pObject);
        return pObject == this && villager is Villager person && person.IsAdult() ? "SwimmingPool" : plan;
    }

    /// <summary>Rain makes rings on the water.</summary>
    public void HandleWeatherChange(EWeather weather)
    {
        if (weather is EWeather.Raining or EWeather.Stormy)
            ActivateProp(Ripples);
        else
            DeactivateProp(Ripples);
    }

    internal override void TakePoints(IReadOnlyDictionary<string, IReadOnlyList<Vector2>> points) => poolSteps = Take(points, "poolSteps");

    protected override void OnStart() => HandleWeatherChange(WeatherManager.Current);

    protected override void OnEnabled() => WeatherManager.OnWeatherChange += HandleWeatherChange;

    protected override void OnDisabled() => WeatherManager.OnWeatherChange -= HandleWeatherChange;
}
