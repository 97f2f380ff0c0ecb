using static Hotspot;

// Plan choices for household objects.
internal static partial class Hotspots
{
    private const string MiniSpa = "Room3_SE_Inside_Mini_Spa";

    private static readonly string[] s_fish = ["BotheringTheFish", "FeedingTheFish", "AdmiringGoldenGuppy"];

    /// <summary>By the prop that shows a meal on a table: the plan to join the meal, and the plan to cook for that table.</summary>
    private static readonly Dictionary<string, (string Eat, string Cook)> s_meals = new()
    {
        ["MealRectTable"] = ("HavingAMealRect", "PreparingAMealRectTable"),
        ["MealOvalTable"] = ("HavingAMealOval", "PreparingAMealOvalTable"),
        ["MealMarbleTable"] = ("HavingAMealMarbleTable", "PreparingAMealMarbleTable"),
    };

    private static string WatchFish(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        s_fish[RandomController.GetInt(3, 0)];

    private static string Grill(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        person.DisplayAge() < spot.minAge ? spot.Refuse(obj, person.FirstName)
            : person.IsSick(includeInfection: false) ? Say(obj, "eSayNotUpForIt", Refusal)
            : spot.hotSpotPlanID;

    private static string MixDrink(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        person.DisplayAge() >= spot.minAge ? spot.hotSpotPlanID : spot.Refuse(obj, person.FirstName);

    /// <summary>For what is only to be looked at.</summary>
    private static Choice Decline(string why) => (Hotspot _, Villager _, InteractiveObject obj, ref Target _) => Say(obj, why, Refusal);

    private static string Clean(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        person.DisplayAge() < spot.minAge ? Say(obj, TooYoung, Refusal)
            : RandomController.Chance(50) ? "SweepingFloor"
            : "DustingFurniture";

    private static string RestOnCouch(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (Stands("TVFurn")
            && !Breakdowns.Cable.IsActive
            && (person.Likes(VillagerLikes.tv) || RandomController.Chance(20)))
            return "WatchTVDispatch";
        return GameController.IsSecondHouse() ? "Resort-Couch-Trigger" : "UseCouch";
    }

    private static string EatAtTable(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        Prop? meal = obj.props.Find(prop => prop != null && s_meals.ContainsKey(prop.id));
        if (meal is { isActive: true })
            return s_meals[meal.id].Eat;
        if (!person.IsAdult())
            return Say(obj, TooYoung, Refusal);
        if (!HouseQueries.HasFoodToCook)
            return Say(obj, Hungry, Refusal);
        return meal is null ? spot.hotSpotPlanID : s_meals[meal.id].Cook;
    }

    private static string Bathe(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (person.DisplayAge() < spot.minAge)
            return Say(obj, TooYoung, RefusalAtOnce);
        string plan = spot.myRoom?.roomID == MiniSpa ? "RelaxingInMiniSpa" : spot.hotSpotPlanID;
        return Bather.HasRoom(plan, person) ? plan : Say(obj, "eSayTaken", RefusalAtOnce);
    }

    private static string LieDownForMassage(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        person.IsAdult() ? "GettingMassage" : Say(obj, TooYoung, RefusalAtOnce);

    private static string Mow(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (person.DisplayAge() < spot.minAge)
            return Say(obj, TooYoung, RefusalAtOnce);
        if (!Hearthvale.GardenAndLawn.LawnAndGardenManager.ALawnNeedsMowing())
            return Say(obj, "eSayLawnsAreShort", RefusalAtOnce);
        target.Object = person.planObject = obj;
        return "StartMow";
    }

    private static string SitOnPatio(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (obj.PropIsActive("PatioDrinks"))
            return spot.hotSpotPlanID;
        if (!person.IsAdult())
            return Say(obj, TooYoung, Refusal);
        if (!HouseQueries.HasFoodToCook)
            return Say(obj, Hungry, Refusal);
        return "PreparingDrinks";
    }

    private static string ListenToRadio(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        person.Energy > 50 || !person.IsAdult() ? "DancingRadio" : "ListenToRadio";

    // Thirteen-year-olds get the "too young" message but still run.
    private static string RunOnTreadmill(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        string plan = RandomController.Chance(50) ? "WorkoutTreadmill" : spot.hotSpotPlanID;
        return person.DisplayAge() <= 13 ? Say(obj, TooYoung, plan) : plan;
    }

    private static string WaterBed(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        spot.myRoom?.IsRoomActive() == true ? spot.hotSpotPlanID : "";

    /// <summary>What stands about in the office serves those who work at its computers.</summary>
    private static string WorkAtDesk(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        spot.myRoom?.GetInteractiveObject(OfficeDecisions.FirstDesk)?.DecidePlan(person, "", out _, out _) ?? "";

    private static string CallEverybody(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        VillagerManager.Present?.MakeAllVillagersDoIt(spot.hotSpotPlanID, obj, 0, int.MaxValue, VillagerGender.none, 0);
        return "";
    }
}
