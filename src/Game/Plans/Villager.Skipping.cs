// Jumping ahead in a plan.
public partial class Villager
{
    /// <summary>Begins in the midst of the plan, as if the person had been at it for a while.</summary>
    public void AdvanceIntoBev()
    {
    }

    /// <summary>Does all that is left of the plan at once.</summary>
    public void GoThroughAllSteps()
    {
    }
}
