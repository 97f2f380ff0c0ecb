/// <summary>A fixture at which people cook, eat, wash up or work.</summary>
public abstract class KitchenFixture : StationaryInteractiveObject
{
    protected const string Work = "WorkKitchenDispatch";

    protected KitchenFixture() => hotSpotPlanID = Decide;

    public override string Foresee(Villager person) => Choose(person) is (var plan, "") ? plan : "";

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person || decision != Decide)
            return "";
        if (AnswerBreakdown(person) is { } answer)
            return answer;
        (string plan, string whyNot) = Choose(person);
        if (plan == Work)
            EventManager.Game.OnSentToWork();
        return whyNot.Length > 0 ? Refuse(person, whyNot) : plan;
    }

    /// <summary>What somebody would do here, and the text why they refuse, if they do. It is asked while they are still held.</summary>
    protected abstract (string Plan, string WhyNot) Choose(Villager person);
}
