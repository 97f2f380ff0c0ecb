/// <summary>The counter with the stove.</summary>
public sealed class KitchenCounterIntObject : StationaryInteractiveObject
{
    private const int Peckish = 35;

    public KitchenCounterIntObject() => hotSpotPlanID = Decide;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person || decision != Decide)
            return "";
        if (House.PropIsActive("MalfunctionAnts1"))
            return Refuse(person, "NeedExterminator");
        if (House.PropIsActive("MalfunctionStoveFire"))
            return PutOutFire(person);

        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        int age = person.DisplayAge();
        if (person.CareerType == CareerType.kitchen && age > ages.ageUntilLeaveHome)
            return person.IsSick() || person.IsCaringForBaby() ? Refuse(person, "eSayNotUpForIt") : "WorkKitchenDispatch";
        return person.Hunger > Peckish && age > ages.ageAdult ? "PreparingAMeal" : "LookingForSnacksDispatch";
    }

    private string PutOutFire(Villager person)
    {
        if (!person.IsAdult())
            return Refuse(person, "eSayTooYoung");
        if (!HasToolsFor(person))
            return Refuse(person, "eSayNeedFireExtinguisher");
        person.GiveUp();
        return "FixingStove";
    }
}
