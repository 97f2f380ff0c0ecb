using Screens;

namespace Game.Tests.Goals;

public sealed class TodoTests : IDisposable
{
    private const string Hall = "Room2_BasicUpgrade_Entrance", TopRoom = "Room0_BasicUpgrade_Top_Room";

    private readonly Player _player = new();

    public TodoTests()
    {
        _player.StartNewGame();
        _player.Wait(3);
    }

    private static string Current => GameSave.GetTodoListCurrent().currList;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_choice_that_was_not_made_is_offered_again_and_granted_once()
    {
        Finish("A_New_Home");
        _player.Wait(1);
        _player.PressEscape();
        _player.Wait(1);
        Assert.IsType<ChooseRewardPopup>(_player.TopWindow);

        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        _player.WaitUntil(() => _player.TopWindow is ChooseRewardPopup);
        var choice = (ChooseRewardPopup)_player.TopWindow!;
        choice.Choice();
        choice.ChoiceAlt();
        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        _player.Wait(3);

        Assert.IsType<HomeRenoScreenAnimated>(_player.TopWindow);
        Assert.True(RoomManager.IsRoomActive(Hall) && GameSave.IsServerInventoryItemAcquired(Hall));
        Assert.False(GameSave.IsServerInventoryItemAcquired(TopRoom));
    }

    [Fact]
    public void Rewards_queue_up_and_only_rooms_that_are_owned_are_replaced_by_the_other_or_by_coins()
    {
        TodoRewards.Grant("", Hall);
        _player.Wait(1);
        foreach (string list in (string[])["Gone", "A_New_Home", "A_New_Home", "Flickering_Lights", "Flickering_Lights"])
            TodoRewards.Owe(list);

        string coins = $"x{GameSave.TitleFlagInt("TodoDefaultReward", 0)}";
        foreach (string shown in (string[])[TopRoom + "ShortDesc", coins, "JunkCouchShortDesc", "JunkCouchShortDesc"])
        {
            _player.WaitFor(shown);
            _player.Click("uiRewardTake");
            if (shown.StartsWith(TopRoom, StringComparison.Ordinal))
                _player.Click("uiBuildLater");
        }

        Assert.Empty(GameSave.TodoRewardQueue);
        Assert.Equal([1, 2], ((string[])[TopRoom, "JunkCouch"]).Select(GameSave.GetServerInventoryItemCount));
    }

    [Fact]
    public void No_room_that_a_list_offers_costs_more_than_it_pays_to_those_who_have_it()
    {
        int coins = GameSave.TitleFlagInt("TodoDefaultReward", 0);
        Assert.All(
            GameSave.TitleFlagTodoList().SelectMany(static list => (string[])[list.rewardItemId, list.rewardItemIdAlt])
                .Where(static item => item.StartsWith("Room", StringComparison.Ordinal)
                    || item.StartsWith("Garden", StringComparison.Ordinal)),
            item => Assert.InRange(DataStorage.GetStoreItem(item)!.Cost, 0, coins));
    }

    [Fact]
    public void A_reward_waits_until_the_player_has_decorated()
    {
        _player.Click("uiHudDecorate");
        TodoManager.CheatProgressComplete();
        _player.Wait(2);
        Assert.Equal(["First_Day"], GameSave.TodoRewardQueue);

        _player.Click("Done");
        _player.Click("uiRewardTake");
        Assert.Empty(GameSave.TodoRewardQueue);
    }

    [Fact]
    public void A_reward_waits_until_the_dead_are_buried()
    {
        VillagerManager.Instance.CreateVillager("Max Park", VillagerGender.male, 70).Health = 0;
        _player.WaitUntil(VillagerManager.Instance.HasDead);
        TodoManager.CheatProgressComplete();
        _player.Wait(3);
        Assert.Null(_player.TopWindow);

        _player.WaitUntil(() => !VillagerManager.Instance.HasDead(), seconds: 180);
        _player.WaitPastLifeEvents(() => _player.TopWindow is TodoRewardPopup);
    }

    [Theory]
    [InlineData("uiBuildNow", "Garden10_NE_Flower")]
    [InlineData("uiBuildLater", "Garden10_NE_Cactus")]
    public void A_reward_replaces_what_was_paid_for_only_after_a_yes(string answer, string standing)
    {
        GameSave.SetCurrency(Currency.Coins, 1000);
        IStoreItem cactus = DataStorage.GetStoreItem("Garden10_NE_Cactus")!;
        Assert.True(UI.Store.Purchase.Start(cactus, _ => RoomManager.instance!.PurchaseRoom(cactus.GetStoreItem())));
        _player.Wait(1);

        TodoRewards.Grant("", "Garden10_NE_Flower");
        _player.Click(answer);
        _player.Wait(1);

        Assert.True(RoomManager.IsRoomActiveOnPlayfab(standing));
        Assert.True(GameSave.IsServerInventoryItemAcquired("Garden10_NE_Flower"));
    }

    [Theory]
    [InlineData("Start now", true)]
    [InlineData("uiBuildLater", false)]
    public void The_only_room_left_to_win_is_built_after_a_yes(string answer, bool isBuilt)
    {
        TodoRewards.Grant("", TopRoom);
        _player.Wait(1);

        TodoRewards.Owe("A_New_Home");
        _player.WaitFor("uiRewardTake");
        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        _player.WaitUntil(() => _player.TopWindow is HomeRenoScreenAnimated);
        _player.CloseWindow();
        _player.Click("uiRewardTake");
        _player.Click(answer);

        Assert.Equal(isBuilt, RoomManager.IsRoomActiveOnPlayfab(Hall));
        Assert.True(GameSave.IsServerInventoryItemAcquired(Hall));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // a household of an earlier version
    public void The_room_that_comes_with_a_reward_is_owned_so_that_others_can_be_built_behind_it(bool isStanding)
    {
        if (isStanding)
        {
            GameSave.GetRoomSave()![Hall] = GameSave.GetRoomSave()!["Room7_FrontDeck_Big"] = true;
            GameSave.SaveRoomState();
            _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        }
        else
        {
            TodoRewards.Grant("", "Room7_FrontDeck_Big");
        }

        _player.Wait(1);
        Assert.True(RoomManager.IsRoomActive(Hall) && RoomManager.instance!.RoomIsPurchaseable("Room3_SE_Inside_Basic"));
    }

    [Fact]
    public void A_task_is_done_when_its_goal_is_lowered_to_what_was_reached()
    {
        TodoItem task = GameSave.CurrentTitleFlagTodoList().todoList[0];
        GameSave.TodoProgress![task.id].max = task.progressCap + 1;
        TodoManager.UpdateTodo(task.id, task.progressCap);
        Assert.False(TodoManager.IsTodoItemComplete(task.id));

        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        Assert.True(GameSave.TodoProgress![task.id].completed);
    }

    [Fact]
    public void Furniture_that_was_put_away_no_longer_counts()
    {
        TodoManager.CheatSwitchList("A_New_Home");
        int placed = TodoManager.GetTodoProgress("PlaceFurniture");

        FurnitureOnMapManager.Instance.RemoveFromTypeLists(FurnitureOnMapManager.Instance.GetAllFurniture().First());

        Assert.Equal(placed - 1, TodoManager.GetTodoProgress("PlaceFurniture"));
    }

    [Fact]
    public void A_list_finished_at_the_resort_pays_at_home()
    {
        _player.InheritResort();
        _player.TravelToResort();
        Assert.False(_player.Sees("uiHudTodo"));
        TodoManager.CheatProgressComplete();
        _player.Wait(3);
        Assert.Equal(["First_Day"], GameSave.TodoRewardQueue);

        _player.TravelHome();
        _player.WaitFor("TodoFirst_DayConc");
        Assert.Empty(GameSave.TodoRewardQueue);
        TodoManager.CheatTimerReset();
        _player.WaitFor("uiHudTodo");
    }

    [Fact]
    public void Every_list_shows_its_texts_and_pays_and_the_note_goes_after_the_last()
    {
        foreach (TodoList list in GameSave.TitleFlagTodoList())
        {
            Assert.Equal(list.id, Current);
            _player.Click("TodoHeader");
            _player.Click("TodoTasks");
            _player.Click("uiTodoBack");
            TodoManager.CheatProgressComplete();
            _player.Click(
                list.rewardItemIdAlt.Length > 0 ? Target.Near("uiRewardThisOne", list.rewardItemId + "ShortDesc") : "uiRewardTake");
            _player.Wait(0.6);
            while (AchievementPop.CurrentId is not null)
                _player.Click("GoalReached");
            Assert.False(_player.Sees("uiHudTodo"));
            TodoManager.CheatTimerReset();
            _player.Wait(0.1);
        }

        Assert.False(_player.Sees("uiHudTodo"));
    }

    [Fact]
    public void Litter_counts_by_kind_and_a_maid_once_a_minute_for_all_kinds()
    {
        TodoManager.CheatSwitchList("Clean_Sweep");
        string[] tasks = ["SpotCleanIncrease", "CandyWrapperIncrease", "GarbageIncrease"];
        EventManager.Game.OnTrashIncrease("Weed2", 1, fromMaidOrGardener: false);
        EventManager.Game.OnTrashIncrease("Sock1", 1, fromMaidOrGardener: true);
        Assert.Equal([0, 0, 1], tasks.Select(TodoManager.GetTodoProgress));

        TodoManager.MaidTracking();
        foreach (string type in (string[])["Weed1", "Sock1", "Sock2"])
            EventManager.Game.OnTrashIncrease(type, 1, fromMaidOrGardener: true);
        Assert.Equal([1, 1, 2], tasks.Select(TodoManager.GetTodoProgress));
    }

    [Fact]
    public void Paid_help_finishes_tasks_about_litter_once_none_is_left()
    {
        TodoManager.CheatSwitchList("Clean_Sweep");
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^MaidService,gift^GardeningService");
        _player.ComeBackAfter(TimeSpan.FromSeconds(20));
        _player.Wait(1.1);
        Assert.False(TodoManager.IsTodoItemComplete("GarbageIncrease"));

        CollectiblesManager.RemoveAllTrash(includeWeeds: true);
        _player.WaitFor("TodoClean_SweepConc");
    }

    [Fact]
    public void What_the_food_club_brings_does_not_count()
    {
        _player.WaitUntil(static () => GameSave.FoodClubTimer != default);
        Assert.Equal(0, TodoManager.GetTodoProgress("GroceriesIncrease"));
    }

    [Fact]
    public void A_total_follows_the_balance_until_it_is_reached()
    {
        TodoManager.CheatSwitchList("Full_Larder");
        foreach ((int food, int shown) in ((int, int)[])[(400, 400), (200, 200), (600, 500), (100, 500)])
        {
            GameSave.SetCurrency(Currency.Food, food);
            _player.Wait(1.1);
            Assert.Equal(shown, TodoManager.GetTodoProgress("GroceriesTotal"));
        }
    }

    [Fact]
    public void A_task_to_find_things_is_done_when_none_are_left_but_the_ghosts_toy()
    {
        const int GhostsToy = 3;
        foreach ((int number, _) in CollectiblesManager.GetCollectionCollectibles("Toys").Index())
            if (number != GhostsToy)
                CollectiblesManager.UnlockCollectable("Toys", number);
        GameSave.SetTitleFlag("TodoList", """
            [{"id":"Finds","active":true,"todoList":[
                {"id":"CollectionToys","progressCap":1},{"id":"CollectionUncommon","progressCap":1}]}]
            """);
        TodoManager.CheatSwitchList("Finds");
        _player.Wait(1.1);

        Assert.True(TodoManager.IsTodoItemComplete("CollectionToys"));
        Assert.False(TodoManager.IsTodoItemComplete("CollectionUncommon"));
    }

    [Fact]
    public void An_empty_list_is_skipped_and_a_vanished_one_replaced()
    {
        GameSave.SetTitleFlag("TodoList", """
            [{"id":"Empty","active":true,"todoList":[]},{"id":"Bare","active":true,"todoList":[{"id":"PetCount","progressCap":1}]}]
            """);
        TodoManager.CheatIconRefresh();
        _player.Wait(0.2);

        Assert.Equal("Bare", Current);
        Assert.Empty(GameSave.TodoRewardQueue);
        _player.Click("TodoHeader");
        _player.WaitFor("TodoPetCountTitle");
    }

    private static void Finish(string list)
    {
        TodoManager.CheatSwitchList(list);
        TodoManager.CheatProgressComplete();
    }
}
