using Newtonsoft.Json;

/// <summary>A sale of the furniture or the pet store, as it is saved.</summary>
public class FurnitureSaleData
{
    public FurnitureSaleData() : this(TimeSpan.FromDays(1), [])
    {
    }

    /// <summary>A sale that starts now.</summary>
    public FurnitureSaleData(TimeSpan saleDuration, List<string> saleItemIds)
    {
        SaleStart = GameSystem.GetGameDateTime();
        SaleDuration = saleDuration;
        SaleItemIds = saleItemIds;
    }

    /// <summary>The sale that runs now, if one has followed the other since <paramref name="lastSale"/>.</summary>
    public FurnitureSaleData(DateTime lastSale, TimeSpan saleDuration, List<string> saleItemIds) : this(saleDuration, saleItemIds) =>
        SaleStart = SaleStart.AddTicks(-((SaleStart - lastSale).Ticks % saleDuration.Ticks));

    /// <summary>Game time.</summary>
    public DateTime SaleStart { get; set; }

    public TimeSpan SaleDuration { get; set; }

    public List<string> SaleItemIds { get; set; }

    [JsonIgnore]
    public bool HasExpired => GameSystem.GetGameDateTime() > SaleStart + SaleDuration;
}
