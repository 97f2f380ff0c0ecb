public sealed record BuyDiscountedInventoryUpgradeItemRequestArgs(string ItemId, string Currency, int NewPrice);
