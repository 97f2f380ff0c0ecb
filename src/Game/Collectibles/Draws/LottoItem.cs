using Tessel.Extensions;

/// <summary>A prize, in a pool or as drawn.</summary>
/// <param name="RewardItemId">An item, the code of the coins, or "NOREWARD".</param>
public sealed record LottoItem(string RewardItemId, int AmountToGive, int AmountInPool, int Weight) : IRandomWeighted
{
    /// <summary>Null for coins and blanks.</summary>
    public IStoreItem? FindItem() => DataStorage.GetStoreItem(RewardItemId);

    public bool IsOneBagOf(string groceries) => AmountToGive == 1 && RewardItemId.StartsWith(groceries, StringComparison.Ordinal);
}
