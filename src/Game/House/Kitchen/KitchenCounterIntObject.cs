/// <summary>The counter with the stove, and the smaller one, whose cook uses that stove.</summary>
public sealed class KitchenCounterIntObject : StationaryInteractiveObject
{
    private const int Peckish = 35;

    private KitchenCounterIntObject Stove => Island.instance?.GetTarget("KitchenCounter") as KitchenCounterIntObject ?? this;

    public KitchenCounterIntObject() => hotSpotPlanID = Decide;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person || decision != Decide)
            return "";
        if (Stove.AnswerBreakdown(person) is { } answer)
            return answer;

        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        int age = person.DisplayAge();
        if (person.CareerType == CareerType.kitchen && age > ages.ageUntilLeaveHome)
        {
            EventManager.Game.OnSentToWork();
            return person.IsSick() || person.IsCaringForBaby() ? Refuse(person, "eSayNotUpForIt") : "WorkKitchenDispatch";
        }

        return person.Hunger > Peckish && age > ages.ageAdult ? "PreparingAMeal" : "LookingForSnacksDispatch";
    }
}
