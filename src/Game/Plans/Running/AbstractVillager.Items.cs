// An item whose effect a plan brings. It leaves the inventory with the effect, so a plan that is dropped costs nothing.
public abstract partial class AbstractVillager
{
    /// <summary>Reserves an item for the running plan.</summary>
    protected void Reserve(string itemId)
    {
        if (Plans.Count > 0)
            Plans[0].item = itemId;
    }

    /// <summary>From now on, the other one's running plan uses up what this one's had reserved.</summary>
    protected void HandItemTo(AbstractVillager other)
    {
        if (Plans.Count == 0 || other.Plans.Count == 0)
            return;
        other.Plans[0].item = Plans[0].item;
        Plans[0].item = "";
    }

    /// <summary>Changes to another plan, which goes on with the running one's item.</summary>
    internal void GoOnWith(string planId)
    {
        string item = Plans.Count > 0 ? Plans[0].item : "";
        StartPlan(planId);
        if (GetBev() == planId)
            Reserve(item);
    }

    /// <summary>
    /// Uses up the item and runs the steps behind this one until one takes time. So the effect comes in the same frame, and neither is
    /// stored without the other.
    /// </summary>
    [PlanStep("use up")]
    public void UpdateUseUp()
    {
        ActivePlan plan = Plans[0];
        string item = plan.item;
        plan.item = "";
        if (item.Length > 0 && !UseUp(item))
        {
            GiveUp();
            return;
        }

        StepFinished();
        for (PlanSteps? tried = null; Plans.Count > 0 && Plans[0] == plan && CurrentStep is { } effect && effect != tried; tried = effect)
            DoPlanLoop();
    }

    /// <returns>False if there is none left, so that its effect must not come.</returns>
    protected virtual bool UseUp(string itemId) => ClickableItem.TakeFromInventory(itemId);
}
