using Newtonsoft.Json;

public partial class StoreSaleMenu
{
    /// <summary>The sale page of a store.</summary>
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

        /// <summary>Game time.</summary>
        public DateTime SaleStart { get; set; }

        public TimeSpan SaleDuration { get; set; }

        public List<string> SaleItemIds { get; set; }

        [JsonIgnore]
        public bool HasExpired => GameSystem.GetGameDateTime() > SaleStart + SaleDuration;
    }
}
