/// <summary>The kitchen's sink: a drink, the dishes, or work for a cook.</summary>
public sealed class KitchenSinkIntObject : KitchenFixture
{
    private const string Water = "KitchenSinkWater";
    private const int Hungry = 31;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        if (source is Villager && !IsBroken)
            EventManager.Game.OnPropActivate(Water);
        return base.DecidePlan(source, decision, out failreason, out failicon);
    }

    public override void Touched(GameInputControl handler)
    {
        EventManager.Game.OnPropActivate(Water);
    }

    protected override (string Plan, string WhyNot) Choose(Villager person)
    {
        if (person.HasSymptoms(VillagerSymptom.hiccup))
            return ("GetADrink", "");
        if (PropIsActive("Dishes"))
            return ("CleanDishes", "");
        if (person.CareerType != CareerType.kitchen
            || person.IsPregnant()
            || person.DisplayAge() < VillagerInfo.GetAgeData().ageUntilLeaveHome)
            return (person.Hunger < Hungry ? "GetADrink" : "LookingForSnacksDispatch", "");
        return (Work, person.IsSick() ? "eSayNotUpForIt" : "");
    }
}
