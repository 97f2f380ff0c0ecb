namespace UI.Store;

/// <summary>A store that offers a saved selection of its items and draws a new one after each period of game time.</summary>
public abstract class RotatingStoreMenu : GenericStoreMenu
{
    /// <summary>Set by the layout.</summary>
    protected StoreTimer _timer = null!;

    /// <summary>The title key of its <see cref="Defaults"/>.</summary>
    protected abstract string DefaultsKey { get; }

    protected abstract DateTime PeriodStart { get; set; }

    /// <summary>Item ids. Null until the first draw; entries may be null.</summary>
    protected abstract string?[]? Selection { get; set; }

    private Defaults Tuning => GameSave.TitleFlagObject(DefaultsKey, new Defaults());

    private TimeSpan Period => TimeSpan.FromMinutes(Math.Max(1, Tuning.MinutesToReset));

    private bool IsPeriodOver => GameSystem.GetGameDateTime() > PeriodStart + Period;

    public override void SetData()
    {
        CheckNewItems();
        _timer.EndTime = PeriodStart + Period;
        base.SetData();
    }

    /// <summary>Opens the store with a new selection and a new period.</summary>
    protected static void OpenRestocked<T>() where T : RotatingStoreMenu
    {
        T store = NewMenuController.OpenStore<T>();
        store.NewItems(GameSystem.GetGameDateTime());
        store.SetData();
    }

    // The goods also change behind the question whether to buy, and whoever says yes still gets what was shown.
    protected override void OnFrame()
    {
        if (IsPeriodOver)
            SetData();
    }

    /// <returns>The ids of a new selection, without any of the previous one.</returns>
    protected abstract string?[] LevelList(int amount, string?[] oldListPlusNew);

    private void CheckNewItems()
    {
        DateTime now = GameSystem.GetGameDateTime();
        // Periods stay on the grid of the first one.
        if (IsPeriodOver || Selection is not [not null, ..])
            NewItems(now.AddTicks(-((now - PeriodStart).Ticks % Period.Ticks)));
    }

    private void NewItems(DateTime periodStart)
    {
        PeriodStart = periodStart;
        Selection = LevelList(Math.Max(0, Tuning.AmountOfItems), oldListPlusNew: Selection ?? []);
    }

    private sealed class Defaults
    {
        public int MinutesToReset { get; init; } = 1440;
        public int AmountOfItems { get; init; } = 3;
    }
}
