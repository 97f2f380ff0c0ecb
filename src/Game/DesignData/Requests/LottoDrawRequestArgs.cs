/// <param name="PlanId">The player's A/B test plan.</param>
/// <param name="Premium">0 for the plain ticket, 1 for the golden one, 2 for the resort's.</param>
/// <param name="DataKey">The title-data key of the prize pool.</param>
public sealed record LottoDrawRequestArgs(string PlanId, int Premium, string DataKey);
