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
        if (WhyNot(person) is { } reason)
            return Refuse(person, reason);
        if (IsCook(person))
            return "WorkKitchenDispatch";
        return person.Hunger > Peckish && person.DisplayAge() > VillagerInfo.GetAgeData().ageAdult
            ? "PreparingAMeal"
            : "LookingForSnacksDispatch";
    }

    protected override string? WhyNot(Villager person) =>
        !IsCook(person) ? null
        : person.IsSick() ? "eSayNotUpForIt"
        : person.IsCaringForBaby() ? "eSayCaringForBaby"
        : null;

    private static bool IsCook(Villager person) =>
        person.CareerType == CareerType.kitchen && person.DisplayAge() > VillagerInfo.GetAgeData().ageUntilLeaveHome;
}
