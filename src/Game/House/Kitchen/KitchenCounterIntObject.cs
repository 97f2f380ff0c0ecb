/// <summary>The counter with the stove, and the smaller one.</summary>
public sealed class KitchenCounterIntObject : KitchenFixture
{
    private const int Peckish = 35;

    protected override (string Plan, string WhyNot) Choose(Villager person)
    {
        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        int age = person.DisplayAge();
        if (person.CareerType == CareerType.kitchen && age > ages.ageUntilLeaveHome)
            return (Work, person.IsSick() || person.IsCaringForBaby() ? "eSayNotUpForIt" : "");
        return (person.Hunger > Peckish && age > ages.ageAdult ? "PreparingAMeal" : "LookingForSnacksDispatch", "");
    }
}
