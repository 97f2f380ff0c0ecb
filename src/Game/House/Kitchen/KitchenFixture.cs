/// <summary>A fixture at which people cook, eat, wash up or work.</summary>
public abstract class KitchenFixture : StationaryInteractiveObject
{
    protected KitchenFixture() => hotSpotPlanID = Decide;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        return source is Villager person && decision == Decide ? AnswerBreakdown(person) ?? Choose(person) : "";
    }

    /// <returns>What somebody does here as long as nothing about it is broken.</returns>
    protected abstract string Choose(Villager person);
}
