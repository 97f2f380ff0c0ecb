/// <summary>A fixture at which people cook, eat, wash up or work.</summary>
public abstract class KitchenFixture : StationaryInteractiveObject
{
    protected KitchenFixture() => hotSpotPlanID = Decide;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person || decision != Decide)
            return "";
        if (AnswerBreakdown(person) is { } answer)
            return answer;
        string plan = Choose(person);
        if (plan == "WorkKitchenDispatch")
            EventManager.Game.OnSentToWork();
        return plan;
    }

    /// <returns>What somebody does here as long as nothing about it is broken.</returns>
    protected abstract string Choose(Villager person);
}
