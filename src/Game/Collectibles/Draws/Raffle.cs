namespace Raffles;

/// <summary>A draw whose prizes and chances the player sees before buying a ticket.</summary>
public sealed class Raffle : LottoPool
{
    /// <summary>Of the prizes that are known items.</summary>
    public int TotalWeight => LottoItems.Where(prize => prize.FindItem() is not null).Sum(prize => prize.Weight);

    /// <summary>The prizes that are known items, each with its chance from 0 to 1.</summary>
    public List<(IStoreItem Item, float Chance)> RaffleItems
    {
        get
        {
            List<LottoItem> known = LottoItems.FindAll(prize => prize.FindItem() is not null);
            float totalWeight = Math.Max(1, TotalWeight);
            return known.ConvertAll(prize => (prize.FindItem()!, prize.Weight / totalWeight));
        }
    }

    public static string ChanceText(float chance) =>
        Utils.Localize("Raffle_Chance").Replace("[amount]", $"{chance * 100:F2}", StringComparison.Ordinal);
}
