using static HouseQueries;
using static PlanVerbs;

/// <summary>Cooking, eating together, snacks and groceries.</summary>
internal static class MealDecisions
{
    /// <summary>A cook who finds less than this only sighs.</summary>
    private const int LeastFoodInPot = 11;

    /// <summary>For each table model: the facing at each seat, when the table faces south-east and otherwise.</summary>
    private static readonly Dictionary<string, (string[] SouthEast, string[] Otherwise)> s_seatFacings = new()
    {
        ["MarbleDiningTable"] = (["NW", "NW", "SW", "SE", "SE", "NE"], ["NE", "NE", "SE", "SW", "SW", "NW"]),
        ["OvalTable"] = (["NW", "NW", "NW", "SW", "NE", "SE", "SE"], ["NE", "NE", "NE", "SE", "NW", "SW", "SW"]),
        ["Rectangle"] = (["NW", "NW", "SW", "NE", "SE", "SE", "SE"], ["NE", "NE", "SE", "NW", "SW", "SW", "SW"]),
        ["Picnic_table"] = (["NE", "NE", "NW", "NW", "NW", "NW", "NW"], ["NW", "NW", "NE", "NE", "NE", "NE", "NE"]),
    };

    private static readonly string[] s_kitchenSeatFacings = ["SE", "SW", "SW", "SW", "NE", "NE"];

    /// <summary>The tuning stores dislikes of fruit and vegetables as positive numbers, the others as negative ones.</summary>
    private static readonly Taste[] s_tastes =
    [
        new("vegetables", VillagerLikes.turnips, "TurnipLove", tuning => (tuning.hap_like_turnips, -tuning.hap_dislike_turnips)),
        new("vegetables", VillagerLikes.fruit, "FruitLove", tuning => (tuning.hap_like_fruit, -tuning.hap_dislike_fruit)),
        new("vegetables", VillagerLikes.vegetables, "VeggyLove", tuning => (tuning.hap_like_vegetables, -tuning.hap_dislike_vegetables)),
        new("vegetables", VillagerLikes.apples, "AppleLove", tuning => (tuning.hap_like_apples, -tuning.hap_dislike_apples)),
        new("meat", VillagerLikes.crabmeat, "SeafoodLove", tuning => (tuning.hap_like_crabmeat, tuning.hap_dislike_crabmeat)),
        new("meat", VillagerLikes.meat, "MeatLove", tuning => (tuning.hap_like_meat, tuning.hap_dislike_meat)),
        new("meat", VillagerLikes.chicken, "PoultryLove", tuning => (tuning.hap_like_chicken, tuning.hap_dislike_chicken)),
        new("dairy", VillagerLikes.milk, "MilkLove", tuning => (tuning.hap_like_milk, tuning.hap_dislike_milk)),
        new("dairy", VillagerLikes.eggs, "EggLove", tuning => (tuning.hap_like_eggs, tuning.hap_dislike_eggs)),
        new("grains", VillagerLikes.carbs, "CarbsLove", tuning => (tuning.hap_like_carbs, tuning.hap_dislike_carbs)),
        new("grains", VillagerLikes.pasta, "PastaLove", tuning => (tuning.hap_like_pasta, tuning.hap_dislike_pasta)),
        new("grains", VillagerLikes.rice, "RiceLove", tuning => (tuning.hap_like_rice, tuning.hap_dislike_rice)),
        new("grains", VillagerLikes.bread, "CarbsLove", tuning => (tuning.hap_like_bread, tuning.hap_dislike_bread)),
    ];

    public static IEnumerable<Decision> Table() =>
    [
        new("PreparingMeal", PreparingMeal),
        new("PreparingAMeal3", ChooseDish),
        new("PreparingAMeal4", FinishDish),
        new("PutDownSideDish", person => (person.planObject as KitchenTableIntObject)?.ActivateProp("SideDish")),
        new("PreparingMealActivateProp", ServeMeal),
        new("PreparingMealEnd", person => CallToTable(person, "HavingAMealDispatch")),
        new("PreparingPicnicEnd", person => CallToTable(person, "EatAtPicnicTable")),
        new("PreparingAMealPicnicTable", person => CookFor(person, "PicnicTable", "Picnic_table", "PicnicMeal")),
        new("PreparingAMealRectTable", person => CookFor(person, "TableDining", "Rectangle", "MealRectTable")),
        new("PreparingAMealOvalTable", person => CookFor(person, "TableDining", "OvalTable", "MealOvalTable")),
        new("PreparingAMealMarbleTable", person => CookFor(person, "TableDining", "MarbleDiningTable", "MealMarbleTable")),
        new("HavingAMealDispatch", HavingAMealDispatch),
        new("HavingAMealRect", person => person.HavingAMealAtTable("Rectangle", "MealRectTable")),
        new("HavingAMealOval", person => person.HavingAMealAtTable("OvalTable", "MealOvalTable")),
        new("HavingAMealMarbleTable", person => person.HavingAMealAtTable("MarbleDiningTable", "MealMarbleTable")),
        new("HavingAMealKitchen", HavingAMealKitchen),
        new("HavingAMeal", HavingAMeal),
        new("SitDownToEat", SitDownToEat),
        new("ClearIfLast", ClearIfLast),
        new("HaveBreakfast", person => person.Append(Food > 10 ? "Sub-HaveBreakfast-1" : "Sub-HaveBreakfast-0")),
        new("HeatUpFood", person =>
        {
            if (Food < 11)
                person.Insert("Sub-HeatUpFood");
        }),
        new("PeepSnackFoodCheck", person => person.Insert(
            Food > 9 ? "Sub-LookingForSnacks0-FoodCheck1" : "Sub-LookingForSnacks0-FoodCheck0")),
        new("LookingForSnacksDispatch", LookingForSnacksDispatch),
        new("WorkKitchenDispatch", WorkKitchenDispatch),
        new("PuttingAwayGroceries", PuttingAwayGroceries),
        new("PuttingAwayPetFood", _ =>
        {
            foreach (Pet pet in VillagerManager.Instance.PetsAtHome)
            {
                pet.AdjustHunger(-5);
                pet.AdjustHappiness(5);
            }
        }),
    ];

    private static void PreparingMeal(Villager person)
    {
        // The count includes this cook.
        if (VillagerManager.Instance.GetAmountOfVillagerDoingContains("PreparingAMeal") > 1)
        {
            person.GiveWay("eSaySeenTo");
            return;
        }

        ChooseWhereToServe(person);
        if (Food < LeastFoodInPot)
        {
            person.Append("Sub-PreparingAMeal-0");
            return;
        }

        for (int i = RandomController.Chance(50) ? 2 : 0; i > 0; i--)
            person.Append(AnyOf("Sub-PreparingAMeal-1", "Sub-PreparingAMeal-2"));
        if (RandomController.Chance(50))
            person.Append("Sub-PreparingAMeal-3");
        person.Append("Sub-PreparingAMeal-3");
        person.Append("Sub-PreparingAMeal-4");
    }

    /// <summary>A higher kitchen level unlocks more dishes.</summary>
    private static void ChooseDish(Villager person)
    {
        int dish = RandomController.GetInt(GameSave.GetTechLevel(TechType.kitchen) < 2 ? 4 : 6, 0);
        person.hasUsedOven = dish == 3;
        person.Append($"Sub-PreparingAMeal-{dish + 5}");
    }

    private static void FinishDish(Villager person)
    {
        ChooseWhereToServe(person);
        for (int i = 0; i < 2; i++)
            person.Append(AnyOf("Sub-PreparingAMeal-19", "Sub-PreparingAMeal-11", "Sub-PreparingAMeal-12", "Sub-PreparingAMeal-13"));
        if (person.hasUsedOven)
            person.Append("Sub-PreparingAMeal-14");
        else if (RandomController.Chance(50))
            person.Append("Sub-PreparingAMeal-15");
        person.hasUsedOven = false;
        person.Append("Sub-PreparingAMeal-16");
        if (RandomController.Chance(50))
            person.Append("Sub-PreparingAMeal-17");
        person.Append("Sub-PreparingAMeal-18");
    }

    /// <summary>Meals are served in the kitchen unless another table was chosen, on which no rain falls.</summary>
    private static void ChooseWhereToServe(Villager person)
    {
        if (DryTable(person) is { ObjectType: "TableDining" or "PicnicTable" })
            return;
        person.SitAtKitchenTable();
        person.planProp = "Meal0";
    }

    /// <summary>The table that was chosen, unless it stands in rain, storm or snow by now.</summary>
    private static InteractiveObject? DryTable(Villager person) =>
        person.planObject is PlaceableInteractiveObject table && Shelter.IsExposed(table) ? null : person.planObject;

    private static void ServeMeal(Villager person)
    {
        if (person.planObject is not { } table || person.planProp.Length == 0)
        {
            person.GiveUp();
        }
        else if (table is KitchenTableIntObject)
        {
            // Whoever played there is called to eat.
            EventManager.Game.OnPropDeactivate("Game");
            EventManager.Game.OnPropActivate(person.planProp);
        }
        else
        {
            table.ActivateProp(person.planProp);
        }
    }

    private static void CallToTable(Villager person, string plan)
    {
        if (person.planObject is not { } table)
            return;
        VillagerManager household = VillagerManager.Instance;
        household.MakeAllVillagersDoIt(plan, table, 0, int.MaxValue, VillagerGender.none, 0);
        // Whoever works, sleeps or is in the bathroom finishes that first. The laundry would end before the socks are dry.
        if (table is KitchenTableIntObject && DataStorage.FindPlan("HavingAMealKitchen") is { } later)
        {
            foreach (Villager busy in household.villagers.Where(one =>
                (one.IsAtWork() || one.IsAsleep() || BathroomDecisions.BathroomOf(one) is not null)
                && !one.DoingLaundry && one.CanDoBehaviour(later.requirements, later.id)))
                busy.DoAfterwards(DataStorage.FindPlan("BackToKitchenTable"));
        }
    }

    /// <param name="prop">The prop that shows the meal on the table.</param>
    private static void CookFor(Villager person, string type, string table, string prop)
    {
        if (person.FindPiece(type, id: table) is not { } piece)
        {
            person.GiveUp();
            return;
        }

        person.planObject = piece;
        person.planProp = prop;
        person.planSeat = FurnitureOnMapManager.Instance.FindPeepSlot(piece, person);
        person.Append("PreparingAMeal");
    }

    private static void WorkKitchenDispatch(Villager person)
    {
        if (person.IsCaringForBaby())
        {
            person.Remark("eSayCaringForBaby");
            person.StartPlan("ShakeHead");
        }
        else
        {
            bool isAsTold = person.IsDoingAsTold;
            person.StartBehaviour("WorkKitchen0");
            if (isAsTold && person.IsAtWork())
                EventManager.Game.OnSentToWork();
        }
    }

    private static void HavingAMealDispatch(Villager person)
    {
        if (person.planObject == null)
            person.SitAtKitchenTable();
        person.Append("HavingAMeal");
    }

    private static void HavingAMealKitchen(Villager person)
    {
        if (!House.PropIsActive("Meal0") || KitchenTable is null)
            return;
        person.SitAtKitchenTable();
        person.Append(person.planSeat < 0 ? "HavingAMealNoSeats" : "HavingAMeal");
    }

    private static void HavingAMeal(Villager person)
    {
        person.planObject = DryTable(person) ?? KitchenTable;
        person.planSeat = person.planObject is { } table ? FurnitureOnMapManager.Instance.FindPeepSlot(table, person) : -1;
        if (person.planSeat < 0)
            person.Append("HavingAMealNoSeats");
        else if (FacingAtTable(person.planObject!, person.planSeat) is { } facing)
            person.Append($"Sub-HavingAMeal-{facing}");
    }

    /// <summary>
    /// Takes a seat at the table that was laid, or else in the kitchen; if that is full, at another in the same room. If there is none,
    /// they stand beside it.
    /// </summary>
    private static void SitDownToEat(Villager person)
    {
        if (DryTable(person) is { ObjectType: "TableDining" or "PicnicTable" } table)
            person.planSeat = FurnitureOnMapManager.Instance.FindPeepSlot(table, person);
        else
            person.SitAtKitchenTable();
        if (person.planSeat < 0 && person.planObject is { } full && Rooms?.RoomAt(full.Middle) is { } room)
            person.TakeSeat("Table", out _, findNearest: true, suits: piece => room.Contains(piece.Middle));
        person.Insert(person.planSeat >= 0 ? "Sub-SitDownToEat-0" : "Sub-SitDownToEat-1");
    }

    /// <summary>Whether somebody eats or drinks there, is on the way to it, or will come back to it from something else.</summary>
    internal static bool IsEatenAt(InteractiveObject? table, Villager? butBy = null) => VillagerManager.Instance.Everybody.Any(person =>
        person != butBy && person.IsHere()
        && (IsAtMeal(person) ? person.planObject == table : WayBackOf(person) is { } way && way.id == $"BackTo{table?.Identifier}"));

    /// <summary>Whether they eat or drink at a table, or are on the way to it.</summary>
    internal static bool IsAtMeal(Villager person) => person.GetBev() is "ComeToTheTable" or "EatAtPicnicTable" or "DrinkAtPatioChair"
        || person.GetBev().StartsWith("HavingAMeal", StringComparison.Ordinal);

    /// <summary>The plan that takes them back to their meal, if they eat or are to go on with it, or null.</summary>
    internal static VillagerPlan? WayBackOf(Villager person) =>
        IsAtMeal(person) ? DataStorage.FindPlan($"BackTo{person.planObject?.Identifier}")
        : person.Plans is [.., { plan: { } last }] && last.id.StartsWith("BackTo", StringComparison.Ordinal) ? last
        : null;

    /// <summary>Whoever is through last takes away what was served there. The other tables are cleared as a chore.</summary>
    private static void ClearIfLast(Villager person)
    {
        if (person.planObject is not { } table || IsEatenAt(table, butBy: person))
            return;
        foreach (string served in (string[])["MealMarbleTable", "PicnicMeal", "PatioDrinks"])
            table.DeactivateProp(served);
    }

    private static void LookingForSnacksDispatch(Villager person)
    {
        person.SitAtKitchenTable();
        if (person.planSeat >= 0)
            person.Append($"LookingForSnacks{Math.Min(person.planSeat, 4)}");
    }

    private static string? FacingAtTable(InteractiveObject table, int seat)
    {
        string[] facings = s_kitchenSeatFacings;
        if (table.ObjectType is "TableDining" or "PicnicTable")
        {
            if (!s_seatFacings.TryGetValue(table.Identifier, out (string[] SouthEast, string[] Otherwise) sides))
                return null;
            facings = table.facingDirection == "SE" ? sides.SouthEast : sides.Otherwise;
        }

        // The last side of the larger tables holds any number of guests.
        return seat < facings.Length ? facings[seat] : facings.Length > 6 ? facings[^1] : null;
    }

    private static void PuttingAwayGroceries(Villager person)
    {
        SimLoopInfo.LoopHappinessData tuning = SimLoopInfo.GetSimLoopHappyData();
        foreach (Taste taste in s_tastes)
        {
            if (KitchenTable?.HasGroceriesOfType(taste.Type) != true)
                continue;
            if (person.Likes(taste.Like))
            {
                person.Insert($"Sub-{taste.Plan}");
                person.AdjustHappiness(taste.Effect(tuning).Joy);
            }
            else if (person.Dislikes(taste.Like))
            {
                person.AdjustHappiness(taste.Effect(tuning).Disgust);
            }
        }

        if (!person.IsAdult())
            person.Append("Sub-PuttingAwayGroceries-Kid");
        else
            person.Append(
                KitchenTable?.HasGroceriesOfType("petFood") == true ? "Sub-PuttingAwayPetFood" : "Sub-PuttingAwayGroceries-Adult");
    }

    /// <param name="Type">The kind of groceries that contains it.</param>
    private readonly record struct Taste(
        string Type, VillagerLikes Like, string Plan, Func<SimLoopInfo.LoopHappinessData, (int Joy, int Disgust)> Effect);
}
