/// <summary>The kitchen's sink: a drink, the dishes, or work for a cook.</summary>
public sealed class KitchenSinkIntObject : StationaryInteractiveObject
{
    private const string Water = "KitchenSinkWater";
    private const int Hungry = 31;

    public KitchenSinkIntObject() => hotSpotPlanID = Decide;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person || decision != Decide)
            return "";
        if (AnswerBreakdown(person) is { } answer)
            return answer;
        EventManager.Game.OnPropActivate(Water);
        if (person.HasSymptoms(VillagerSymptom.hiccup))
            return "GetADrink";
        if (PropIsActive("Dishes"))
            return "CleanDishes";
        if (person.CareerType != CareerType.kitchen
            || person.IsPregnant()
            || person.DisplayAge() < VillagerInfo.GetAgeData().ageUntilLeaveHome)
            return person.Hunger < Hungry ? "GetADrink" : "LookingForSnacksDispatch";
        EventManager.Game.OnSentToWork();
        return person.IsSick() ? Refuse(person, "eSayNotUpForIt") : "WorkKitchenDispatch";
    }

    public override void Touched(GameInputControl handler)
    {
        EventManager.Game.OnPropActivate(Water);
    }
}
