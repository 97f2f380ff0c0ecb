using Backend;

/// <summary>A store's sale page: a few items at a lower price, drawn anew in a fixed rhythm.</summary>
public abstract class StoreSaleMenu
{
    public const string FurnitureSaleDefaultsKey = "FurnitureSaleDefaults";

    private static readonly TimeSpan s_shortestSale = TimeSpan.FromMinutes(1);

    public bool HasExpired => SaleData is not { HasExpired: false };

    /// <summary>Game time.</summary>
    public DateTime EndTime => SaleData is { } sale ? sale.SaleStart + sale.SaleDuration : default;

    /// <summary>The saved sale; null before the first.</summary>
    protected abstract FurnitureSaleData? SaleData { get; set; }

    private static SaleDataDefaults _saleDefaults =>
        GameSave.TitleFlagObject(FurnitureSaleDefaultsKey, new SaleDataDefaults());

    /// <summary>The items on sale now, at their sale prices. Starts the next sale if the last one is over.</summary>
    public List<IStoreItem> CreateItems()
    {
        if (HasExpired)
            CreateNewSale();
        float multiplier = _saleDefaults.CostMultiplier;
        List<string> ids = SaleData?.SaleItemIds ?? [];
        return
        [
            .. Candidates()
                .Where(item => ids.Contains(item.Id))
                .Select(item => new DiscountedStoreItemDefinition(item.GetStoreItem(), PriceRule.Scale(item.Cost, multiplier))),
        ];
    }

    public void CreateNewSale()
    {
        SaleDataDefaults defaults = _saleDefaults;
        TimeSpan duration = defaults.DurationOfSale < s_shortestSale ? s_shortestSale : defaults.DurationOfSale;
        List<string> ids = Candidates()
            .Select(item => item.Id)
            .ToList()
            .GetRandom(defaults.ItemCount(GameSave.FamilyTree.CurrentGeneration));
        SaleData = SaleData is { } last && last.SaleStart != DateTime.MinValue
            ? new FurnitureSaleData(last.SaleStart, duration, ids)
            : new FurnitureSaleData(duration, ids);
        SaleNotification.Schedule(EndTime - GameSystem.GetGameDateTime());
    }

    /// <summary>The items that may go on sale.</summary>
    protected abstract IEnumerable<IStoreItem> Candidates();

    /// <summary>The tuning of all sales.</summary>
    public sealed class SaleDataDefaults
    {
        /// <summary>Used unless both a minimum and a maximum are set.</summary>
        public int AmountOfItemsToInclude { get; init; }

        public int MinAmountOfItemsToInclude { get; init; }

        public int MaxAmountOfItemsToInclude { get; init; }

        public TimeSpan DurationOfSale { get; init; } = TimeSpan.FromDays(1);

        public float CostMultiplier { get; init; } = 1;

        public int ItemCount(int generation) => MinAmountOfItemsToInclude > 0 && MaxAmountOfItemsToInclude > 0
            ? Math.Max(MinAmountOfItemsToInclude, Math.Min(MaxAmountOfItemsToInclude, generation + 1))
            : AmountOfItemsToInclude;
    }
}
