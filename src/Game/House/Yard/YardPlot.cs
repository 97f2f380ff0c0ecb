using Engine;

namespace Hearthvale.GardenAndLawn;

/// <summary>A lawn or a flower bed: it holds water, which follows the game clock second by second.</summary>
public abstract class YardPlot : Component, IWaterable
{
    private static readonly TimeSpan s_longestCatchUp = TimeSpan.FromDays(1);

    public required Room Room { get; init; }

    public abstract uint WaterLevel { get; set; }

    public bool IsBeingWatered => Sprinkler.isActive;

    /// <summary>The plan of whoever is sent to its tap; empty if it has none.</summary>
    public string WateringPlan => Room.objects.FirstOrDefault()?.Owner.Get<Hotspot>()?.hotSpotPlanID ?? "";

    protected PropWateringLawn Sprinkler => field ??= Room.props.OfType<PropWateringLawn>().Single();

    protected static LawnAndGardenManager Manager => LawnAndGardenManager.Instance;

    public void TurnOnSprinklers() => Sprinkler.Activate(playSound: true);

    /// <summary>Catches up with the game clock.</summary>
    public abstract void LogicUpdate();

    /// <returns>The reserve one second later.</returns>
    protected abstract uint NextReserve(uint reserve, bool isRaining);

    /// <summary>Lets the water rise and fall from the last update until now, for a day at most.</summary>
    /// <returns>The seconds that have passed.</returns>
    protected int CatchUp(ref DateTime lastUpdate, GardenSettings tuning)
    {
        DateTime now = GameSystem.GetGameDateTime();
        TimeSpan span = lastUpdate == default || lastUpdate > now ? TimeSpan.Zero : now - lastUpdate;
        lastUpdate = now;

        int seconds = Convert.ToInt32(Math.Min(span.TotalSeconds, s_longestCatchUp.TotalSeconds));
        bool isRaining = WeatherManager.Current is EWeather.Raining or EWeather.Stormy or EWeather.Snowing;
        bool isAutomatic = GameSave.AutoSprinklerPurchased;
        for (int i = 0; i < seconds; i++)
        {
            WaterLevel = NextReserve(WaterLevel, isRaining);
            if (isAutomatic && WaterLevel < tuning.NeedsWateringLevel && !IsBeingWatered)
                TurnOnSprinklers();
        }

        return seconds;
    }

    protected static uint Drain(uint reserve, GardenSettings tuning) => reserve - Math.Min(reserve, tuning.WateringDecrement);

    protected override void OnWake() => Room.OnActiveChanged += HandleActiveChanged;

    protected override void OnRemoved() => Room.OnActiveChanged -= HandleActiveChanged;

    /// <summary>Called when its room is taken away.</summary>
    protected virtual void OnSwitchedOff()
    {
    }

    private void HandleActiveChanged(bool isOn)
    {
        if (isOn)
            return;
        Sprinkler.Deactivate(playSound: false);
        OnSwitchedOff();
    }
}
