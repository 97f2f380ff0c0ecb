public abstract partial class AbstractVillager
{
    /// <returns>The current plan's id, or an empty string.</returns>
    [return: ContentId("plan")]
    public string GetBev() => Plans.Count > 0 ? Plans[0].plan?.id ?? "" : "";

    [return: ContentId("plan")]
    public string GetCurrentPlanId() => GetBev();

    /// <summary>Whether the character has died. Its scene object may still exist.</summary>
    public bool IsDead() => SaveData is not null && (Health < 1 || GetBev() == "BeingDead");

    /// <summary>Whether it lies in the house until its burial. Nothing else can be done with it.</summary>
    internal bool IsLaidOut => SaveData is { Health: < 1 } && GetBev() is "BeingDead" or "Pet-BeingDead";

    /// <returns>The id of the inserted plan that the current step came from, or an empty string.</returns>
    public string GetSubBev() => Plans.Count > 0 ? Plans[0].CurrentStep()?.planId ?? "" : "";

    public string GetBevStep() => Plans.Count > 0 ? $"{Plans[0].step}/{Plans[0].plan?.steps.Count}" : "";

    public string GetBevAction() => CurrentStep is { } step ? $"{step.action} ex: {step.data.miscStr}" : "";

    /// <returns>Whether any current or queued plan has one of these ids.</returns>
    public bool IsDoingPlan(IReadOnlyCollection<string> ids) => Plans.Exists(active => ids.Contains(active.plan?.id ?? ""));
}
