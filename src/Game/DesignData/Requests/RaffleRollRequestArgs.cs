public sealed record RaffleRollRequestArgs(string PlanId, string RaffleId);
