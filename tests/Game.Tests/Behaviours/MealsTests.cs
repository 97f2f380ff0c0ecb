using System.Numerics;
using Engine;
using Game.Tests.Plans;
using Hearthvale.Weather;

namespace Game.Tests.Behaviours;

public sealed class MealsTests(Couple house) : DecisionTest(house)
{
    [Theory]
    [InlineData("PreparingMeal", 10, "| Sub-PreparingAMeal-0$")]
    [InlineData("PreparingMeal", 11, "Sub-PreparingAMeal-3 Sub-PreparingAMeal-4$")]
    [InlineData("HaveBreakfast", 10, "| Sub-HaveBreakfast-0$")]
    [InlineData("HaveBreakfast", 11, "| Sub-HaveBreakfast-1$")]
    [InlineData("HeatUpFood", 10, "^Sub-HeatUpFood |$")]
    [InlineData("HeatUpFood", 11, "^|$")]
    [InlineData("PeepSnackFoodCheck", 9, "FoodCheck0 |$")]
    [InlineData("PeepSnackFoodCheck", 10, "FoodCheck1 |$")]
    [InlineData("LookingForSnacks1", 9, "| Sub-LookingForSnacks1-3$")]
    [InlineData("LookingForSnacks1", 10, "| Sub-LookingForSnacks1-4$")]
    [InlineData("LookingForSnacks2", 9, "^Sub-LookingForSnacks2-3 |$")]
    [InlineData("LookingForSnacks2", 10, "^|$")]
    public void Meals_need_food(string label, int food, string plans)
    {
        GameSave.SetCurrency("FD", food);
        Assert.Contains(plans, $"^{Decide(Ann, label)}$", StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("OvalTable", "SE", 3, "| Sub-HavingAMeal-SW")]
    [InlineData("OvalTable", "SW", 3, "| Sub-HavingAMeal-SE")]
    [InlineData("OvalTable", "SE", 7, "| Sub-HavingAMeal-SE")]
    [InlineData("MarbleDiningTable", "SW", 5, "| Sub-HavingAMeal-NW")]
    [InlineData("Picnic_table", "SE", 0, "| Sub-HavingAMeal-NE")]
    [InlineData("Rectangle", "SE", -1, "| HavingAMealNoSeats")]
    public void The_free_seat_decides_which_way_an_eater_looks(string item, string facing, int seat, string plans)
    {
        PlaceableInteractiveObject table = Place(item, facing);
        foreach (string other in table.semaphores.Except([$"Seat{seat}"]))
            table.IsSemaphoreFree(other, Tom.Identifier);
        Assert.Equal(plans, Decide(Ann, "HavingAMeal", table));
        Assert.Equal(seat, Ann.planSeat);
    }

    [Theory]
    [InlineData("PreparingAMeal4")]
    [InlineData("HavingAMeal")]
    [InlineData("SitDownToEat")]
    public void A_meal_in_the_garden_moves_to_the_kitchen_when_it_rains(string label)
    {
        PlaceableInteractiveObject table = Place("Picnic_table");
        WeatherManager.WeatherCheat = EWeather.Raining;
        Decide(Ann, label, table);
        WeatherManager.WeatherCheat = EWeather.Sunny;
        Assert.Equal(KitchenTableIntObject.instance, Ann.planObject);
    }

    [Theory]
    [InlineData(null, "Meal0", true)]
    [InlineData("Rectangle", "MealRectTable", false)]
    public void A_meal_is_served_where_it_was_cooked_for(string? item, string meal, bool isForTheHouse)
    {
        InteractiveObject table = item is null ? KitchenTableIntObject.instance! : Place(item);
        Decide(Ann, "PreparingMealActivateProp", table, meal);

        Assert.True(table.PropIsActive(meal));
        Assert.Equal(isForTheHouse, global::House.PropIsActive(meal));
    }

    [Fact]
    public void One_cooks_and_all_come_to_the_laid_table()
    {
        PlaceableInteractiveObject table = Place("Rectangle");
        Ann.SetIdlePlan("PreparingAMealRectTable", forgetPlans: true, triggerAbort: true);
        Tom.SetIdlePlan("PreparingAMeal", forgetPlans: true, triggerAbort: true);
        Decisions.All["PreparingMeal"](Tom);
        Assert.Empty(Tom.Plans);
        Tom.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);

        House.Until(() => Tom.GetSubBev().StartsWith("Sub-HavingAMeal-", StringComparison.Ordinal), patience: 900);
        House.Live(1);

        Assert.True(table.PropIsActive("MealRectTable"));
        Assert.All(LivingHouse.People, person => Assert.Equal(person.Identifier, table.semaphoreOccupants[person.planSeat]));
    }

    [Theory]
    [InlineData("WorkKitchen0", "Chop")]
    [InlineData("NappingCouch", "Sleep SE")]
    public void Who_works_or_naps_while_dinner_is_served_finishes_first_and_then_eats(string plan, string clip)
    {
        EventManager.Game.OnPropActivate("Meal0");
        (Ann.Hunger, Tom.Hunger) = (60, 60);
        Tom.StartPlan(plan);
        Tom.AnimationController.PlayAction(clip);

        Decide(Ann, "PreparingMealEnd", KitchenTableIntObject.instance!);
        Assert.Equal(("HavingAMealDispatch", plan), (Ann.GetCurrentPlanId(), Tom.GetCurrentPlanId()));

        // Praise for eating mustn't teach them to work.
        PlanSteps last = Tom.Plans[^1].plan!.steps[^1];
        Assert.Equal(("change plan", "HavingAMealKitchen"), (last.action, last.data.miscStr));
    }

    [Theory]
    [InlineData("HaveBreakfast", "Eat", false)]
    [InlineData("PutAwaySocks-WashingOneAtATime", "Wash", true)] // drying comes at the end of the plan by then
    public void Dinner_follows_neither_breakfast_nor_half_washed_socks(string plan, string clip, bool washesSocks)
    {
        EventManager.Game.OnPropActivate("Meal0");
        Tom.Hunger = 60;
        Tom.StartPlan(plan);
        Tom.AnimationController.PlayAction(clip);
        Tom.DoingLaundry = washesSocks;

        Decide(Ann, "PreparingMealEnd", KitchenTableIntObject.instance!);
        Assert.Single(Tom.Plans);
    }

    [Theory]
    [InlineData("Candy", null, "HavingAMealKitchen")]
    [InlineData("Candy", "OvalTable", "HavingAMealOval")]
    [InlineData("Candy", "PicnicTableStone", "EatAtPicnicTable")]
    [InlineData("Candy", "PicnicTableGarland", "EatAtPicnicTable")]
    [InlineData("StrictLetter", null, null)] // a scolding drives people away
    public void Whoever_is_given_something_at_dinner_eats_up_afterwards(string gift, string? table, string? meal)
    {
        Ann.StartPlan("HavingAMealDispatch");
        Ann.planObject = table is null ? KitchenTableIntObject.instance : Place(table);
        var item = new ClickableItem { itemID = gift };
        new SceneObject("Item").Add(item);

        // The second before the first is eaten.
        for (int i = 0; i < 2; i++)
        {
            InventoryBar.SelectedClickable = item;
            Ann.Touched(new SceneObject("Hand").Add<GameInputControl>());
        }

        InventoryBar.SelectedClickable = null;

        PlanSteps last = Ann.Plans[^1].plan!.steps[^1];
        Assert.Equal(meal, last.action == "change plan" ? last.data.miscStr : null);
    }

    [Theory]
    [InlineData("Movie1", "Sub-WatchTVDispatch-")]
    [InlineData("HobbyBook", "Sub-ReadMagazine-3")]
    public void A_film_or_book_that_is_given_at_dinner_comes_first(string gift, string use)
    {
        Place("FlatScreenSmall");
        Ann.SetIdlePlanWithObject("HavingAMealDispatch", KitchenTableIntObject.instance, forgetPlans: true, triggerAbort: true);
        new SceneObject("Item").Add(InventoryBar.SelectedClickable = new ClickableItem { itemID = gift });
        Ann.Touched(new SceneObject("Hand").Add<GameInputControl>());
        InventoryBar.SelectedClickable = null;
        Assert.False(Decisions.CanBegin(DataStorage.FindPlan("CleanUpMeal")!));

        House.Until(() => Ann.GetSubBev().StartsWith(use, StringComparison.Ordinal), patience: 60);
        House.Until(() => Ann.GetBev() == "HavingAMealKitchen");
    }

    [Fact]
    public void Nobody_takes_away_the_dinner_of_those_who_will_come_back_to_it()
    {
        PlaceableInteractiveObject table = Place("MarbleDiningTable");
        table.ActivateProp("MealMarbleTable");
        Ann.StartPlan("WatchMovie");
        Ann.DoAfterwards(DataStorage.FindPlan("BackToMarbleDiningTable"));
        Decide(Tom, "ClearIfLast", table);
        Assert.True(table.PropIsActive("MealMarbleTable"));

        Ann.GiveUp();
        Decide(Tom, "ClearIfLast", table);
        Assert.False(table.PropIsActive("MealMarbleTable"));
    }

    [Fact]
    public void Dinner_takes_the_place_of_a_board_game()
    {
        EventManager.Game.OnPropActivate("Game");
        Decide(Ann, "PreparingMealActivateProp", KitchenTableIntObject.instance!, "Meal0");
        Assert.False(global::House.PropIsActive("Game"));
    }

    [Fact]
    public void Whoever_clears_the_table_clears_the_counters()
    {
        string[] left = ["KitchenNECounter", "KitchenNWCounter", "Meal0"];
        Array.ForEach(left, EventManager.Game.OnPropActivate);
        Ann.StartPlan("CleanUpMeal-PlanA");

        House.Until(() => !Array.Exists(left, global::House.PropIsActive));
    }

    [Fact]
    public void A_cook_right_at_the_edge_of_the_counter_faces_it()
    {
        Vector2 atEdge = new(1100, 1404);
        Vector2 way = StandingRoom.PointToFace(Island.instance!.GetInteractiveObjectFromId("KitchenCounter")!, atEdge) - atEdge;
        Assert.True(way is { X: < 0, Y: > 0 });
    }

    [Fact]
    public void A_second_cook_finds_a_place_within_reach_of_the_counter()
    {
        InteractiveObject counter = Island.instance!.GetInteractiveObjectFromId("KitchenCounter")!;
        Vector2 stove = counter.GetStandPointInWorld(ensureWalkablePoint: false).AsVector2();
        Tom.SetPosition(new Vector3(stove, 0));

        Vector2 place = StandingRoom.Find(Ann, stove, counter);
        Assert.NotEqual(stove, place);
        Assert.InRange(Vector2.Distance(counter.Owner.Get<Standing>()!.Ground.Nearest(place), place), 0, 25);
    }

    [Fact]
    public void Nobody_sits_down_on_somebody_who_has_stayed_at_the_kitchen_table()
    {
        KitchenTableIntObject table = KitchenTableIntObject.instance!;
        int seat = table.FindPeepSlot(Ann);
        Tom.SetPosition(table.GetSitPointInWorld(seat));
        Assert.NotEqual(seat, table.FindPeepSlot(Ann));
    }

    [Fact]
    public void Whoever_finds_a_full_table_sits_down_at_another_in_the_room()
    {
        KitchenTableIntObject full = KitchenTableIntObject.instance!;
        Fill(full);
        PlaceableInteractiveObject other = Place("CafeteriaTable");
        Decide(Ann, "SitDownToEat");
        Assert.Equal(full, Ann.planObject);

        other.Transform.Position = full.Transform.Position;
        Decide(Ann, "SitDownToEat");
        full.ReleaseAllSemaphores();
        Assert.Equal(other, Ann.planObject);
    }

    [Fact]
    public void Guests_at_a_long_table_look_across_it()
    {
        PlaceableInteractiveObject table = Place("CafeteriaTable");
        House.Live(0.1);
        for (int seat = 0; seat < table.SitPointCount; seat++)
        {
            Vector2 place = table.GetSitPointInWorld(seat).AsVector2();
            Assert.True(Vector2.Dot(StandingRoom.PointToFace(table, place) - place, table.Middle - place) > 0);
        }
    }
}
