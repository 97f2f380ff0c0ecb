namespace Raffles;

/// <summary>A draw whose prizes and chances the player sees before buying a ticket.</summary>
public sealed class Raffle : LottoPool
{
    /// <summary>The prizes that are known items, each with its chance from 0 to 1.</summary>
    public List<(IStoreItem Item, float Chance)> RaffleItems
    {
        get
        {
            List<LottoItem> known = LottoItems.FindAll(prize => prize.FindItem() is not null);
            float totalWeight = Math.Max(1, known.Sum(prize => prize.Weight));
            return known.ConvertAll(prize => (prize.FindItem()!, prize.Weight / totalWeight));
        }
    }

    public static string ChanceText(float chance) =>
        Utils.Localize("Raffle_Chance").Replace("[amount]", $"{chance * 100:F2}", StringComparison.Ordinal);
}
