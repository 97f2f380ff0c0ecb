/// <summary>The counter with the stove, and the smaller one, whose cook uses that stove.</summary>
public sealed class KitchenCounterIntObject : KitchenFixture
{
    private const int Peckish = 35;

    private protected override Breakdown? ShownBreakdown =>
        Island.instance?.GetTarget("KitchenCounter") is KitchenCounterIntObject stove && stove != this
            ? stove.ShownBreakdown
            : base.ShownBreakdown;

    protected override string Choose(Villager person)
    {
        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        int age = person.DisplayAge();
        if (person.CareerType == CareerType.kitchen && age > ages.ageUntilLeaveHome)
            return person.IsSick() ? Refuse(person, "eSayNotUpForIt")
                : person.IsCaringForBaby() ? Refuse(person, "eSayCaringForBaby")
                : "WorkKitchenDispatch";
        return person.Hunger > Peckish && age > ages.ageAdult ? "PreparingAMeal" : "LookingForSnacksDispatch";
    }
}
