public abstract partial class AbstractVillager
{
    /// <returns>The plan that runs, or an empty text.</returns>
    public string GetBev() => Plans.Count > 0 ? Plans[0].plan?.id ?? "" : "";

    public string GetCurrentPlanId() => GetBev();

    /// <summary>Whether its life is over. The object itself may well be there still.</summary>
    public bool IsDead() => SaveData is not null && (Health < 1 || GetBev() == "BeingDead");

    /// <returns>The inserted plan that the current step came with, or an empty text.</returns>
    public string GetSubBev() => Plans.Count > 0 ? Plans[0].CurrentStep()?.planId ?? "" : "";

    public string GetBevStep() => Plans.Count > 0 ? $"{Plans[0].step}/{Plans[0].plan?.steps.Count}" : "";

    public string GetBevAction() => CurrentStep is { } step ? $"{step.action} ex: {step.data.miscStr}" : "";

    /// <returns>Whether any of its plans, also a waiting one, is among these.</returns>
    public bool IsDoingPlan(IReadOnlyCollection<string> ids) => Plans.Exists(active => ids.Contains(active.plan?.id ?? ""));
}
