public sealed record NewGameRequestArgs(string PlanId);
