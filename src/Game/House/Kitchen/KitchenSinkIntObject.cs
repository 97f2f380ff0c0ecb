/// <summary>The kitchen's sink: a drink, the dishes, or work for a cook.</summary>
public sealed class KitchenSinkIntObject : KitchenFixture
{
    private const string Water = "KitchenSinkWater";
    private const int Hungry = 31;

    public override void Touched(GameInputControl handler)
    {
        EventManager.Game.OnPropActivate(Water);
    }

    protected override string Choose(Villager person)
    {
        EventManager.Game.OnPropActivate(Water);
        if (person.HasSymptoms(VillagerSymptom.hiccup))
            return "GetADrink";
        if (PropIsActive("Dishes"))
            return "CleanDishes";
        if (person.CareerType != CareerType.kitchen
            || person.IsPregnant()
            || person.DisplayAge() < VillagerInfo.GetAgeData().ageUntilLeaveHome)
            return person.Hunger < Hungry ? "GetADrink" : "LookingForSnacksDispatch";
        return person.IsSick() ? Refuse(person, "eSayNotUpForIt") : "WorkKitchenDispatch";
    }
}
