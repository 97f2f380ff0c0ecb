public sealed record BuyDiscountedItemRequestArgs(string ItemId, string PlanId, string StoreId);
