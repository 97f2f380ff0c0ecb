using Engine;
using UI.Store;

namespace Game.Tests.Tutorials;

public sealed class TutorialTests : IDisposable
{
    private const string Done = "uiTutorialDone", Forced = "tutorial_work_now";

    private readonly Player _player = new(new GameSetup { ShowsTutorials = true });

    public TutorialTests() => _player.StartNewGame();

    private static Villager Founder => VillagerManager.Instance.villagers[0];

    private static string? Shown => TutorialWindowController.ActiveId;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_welcome_returns_after_an_interruption_and_nothing_returns_once_done()
    {
        _player.Click("uiHudStore");
        Assert.Equal("tutorial_store", Shown);
        _player.Click(Done);
        _player.Click("uiStoreFood");
        _player.Click(_player.FindInStore("Groceries1").BuyButton);
        Assert.False(_player.CanClick(Done));
        for (int window = 0; window < 3; window++)
            _player.CloseWindow();
        Assert.Equal("tutorial_first_load", Shown);
        _player.Click(Done);

        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        _player.Click("uiHudStore");
        Assert.NotEqual("tutorial_store", Shown);
    }

    [Fact]
    public void A_double_click_leaves_the_welcome_that_returns()
    {
        NewMenuController.ShowTutorial("tutorial_interupt_work");
        _player.ClickTwice(Done);
        Assert.Equal("tutorial_first_load", Shown);
    }

    [Fact]
    public void Whoever_leaves_before_the_welcome_is_read_finds_it_on_coming_back()
    {
        Founder.Energy = 10; // too tired for work, which has a lesson of its own
        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        Assert.Equal("tutorial_first_load", Shown);
    }

    [Theory]
    [InlineData("PastryDesigner", "KitchenSink")]
    [InlineData("blacksmith", "workStation1Object")]
    public void Whoever_is_sent_to_work_brings_up_the_advice_for_it(string career, string place)
    {
        int sent = 0;
        EventManager.Game.SentToWork += () => sent++;
        RoomManager.instance!.TurnRoomOn(RoomManager.instance.workshopIds[0], noWorkers: true);
        _player.Wait(1);
        Founder.status!.career.SetSpecificCareer(career);

        _player.Drag(Founder, World.FindAll<InteractiveObject>().First(one => one.Identifier == place));
        _player.WaitUntil(() => sent > 0, seconds: 30);

        Assert.Equal("tutorial_interupt_work", Shown);
    }

    [Fact]
    public void A_windows_tutorial_leaves_with_it_and_lets_the_welcome_return()
    {
        _player.Click("uiHudMenu");
        _player.Click("uiMenuGoals");
        Assert.True(_player.Sees("tutorial_goals"));
        _player.CloseWindow();
        Assert.False(_player.Sees("tutorial_goals"));
        _player.CloseWindow();
        Assert.True(_player.Sees("tutorial_first_load"));
    }

    [Fact]
    public void Whoever_buys_clothes_learns_where_they_are()
    {
        GameSave.SetCurrency(Currency.Coins, 1000);
        Purchase.Start(DataStorage.GetClothingItem("OutfitM01")!);
        _player.WaitFor("tutorial_clothes");
    }

    [Theory]
    [InlineData("KitchenSpiceRack", true)]
    [InlineData("ComfortableToilet", true)]
    [InlineData("AntiSpamSoftware", true)]
    [InlineData("MaidService", false)]
    [InlineData("Room0_BasicUpgrade_Top_Room", false)]
    [InlineData("Gambling", false)]
    public void The_first_thing_that_works_unseen_is_explained(string item, bool isExplained)
    {
        GameSave.SetCurrency(Currency.Coins, 1000);
        Purchase.Start(DataStorage.GetStoreItem(item)!);
        _player.WaitUntil(() => !Purchase.IsPending);
        Assert.Equal(isExplained, Shown == "tutorial_first_hideinv");
    }

    [Fact]
    public void Advice_leaves_when_it_has_been_followed()
    {
        string outfit = Founder.Gender == VillagerGender.male ? "OutfitM01" : "OutfitF01";
        GameSave.SetCurrency(Currency.Coins, 1000);
        Purchase.Start(DataStorage.GetClothingItem(outfit)!);
        _player.WaitFor("tutorial_clothes");
        _player.Click("uiHudPantry");
        _player.Use(outfit, Founder);
        _player.Wait(1);
        Assert.NotEqual("tutorial_clothes", Shown);
        InventoryBar.SetOpen(false);

        Island.MakeAnts();
        NewMenuController.ShowTutorial("tutorial_first_malfunction");
        _player.Wait(1);
        Assert.Equal("tutorial_first_malfunction", Shown);
        Island.ClearAllMalfunctions();
        _player.Wait(1);
        Assert.NotEqual("tutorial_first_malfunction", Shown);
    }

    [Fact]
    public void A_journey_to_the_resort_ends_the_advice_to_go_there()
    {
        _player.InheritResort();
        NewMenuController.ShowTutorial("tutorial_resort");
        _player.TravelToResort();
        Assert.True(TutorialWindowController.IsTutorialCompleted("tutorial_resort"));
    }

    [Fact]
    public void A_first_trip_is_explained_before_goals_are_announced()
    {
        HvEventSystem.ForceTimeCheat = new DateTime(2027, 4, 20, 12, 0, 0, DateTimeKind.Utc);
        _player.Wait(4);
        _player.TakeTrip(funds: 0);
        Assert.Equal("tutorial_trip", Shown);
        AchievementManager.UpdateAchievement("Hic", 1000);
        _player.Wait(1);
        Assert.False(_player.CanClick("GoalReached"));
        _player.Click(Done);
        _player.Click("GoalReached");
    }

    [Fact]
    public void A_stores_tutorial_leaves_when_another_store_opens()
    {
        _player.Click("uiHudStore");
        _player.Click(Done);
        _player.Click("uiStoreFurniture");
        Assert.Equal("tutorial_furniture", Shown);
        _player.CloseWindow();
        _player.Click("uiStorePets");
        Assert.NotEqual("tutorial_furniture", Shown);
        _player.CloseWindow();
        _player.Click("uiStoreFurniture");
        Assert.Equal("tutorial_furniture", Shown);
    }

    [Theory]
    [InlineData(CareerType.kitchen)]
    [InlineData(CareerType.office)]
    public void The_forced_tutorial_ends_with_work(CareerType career)
    {
        ShowForced(career);
        Assert.False(_player.CanClick(Done));
        DataStorage.ResetEmailQueue(); // it would be read before any work at the computer
        _player.Drag(Founder, career == CareerType.kitchen ? World.Find<KitchenCounterIntObject>()! : World.Find<HotspotComputers>()!);
        Assert.True(TutorialWindowController.IsTutorialCompleted(Forced));
    }

    [Fact]
    public void Whoever_was_sent_to_work_before_needs_no_forced_tutorial()
    {
        Founder.status!.career.SetSpecificCareer(
            VillagerCareerObject.ActiveCareers.First(one => one.careerType == CareerType.kitchen).name);
        _player.Drag(Founder, World.Find<KitchenCounterIntObject>()!);
        _player.ComeBackAfter(TimeSpan.FromMinutes(11));
        _player.Wait(2);
        Assert.NotEqual(Forced, Shown);
    }

    [Fact]
    public void Nobody_is_told_to_send_people_to_work_while_somebody_works()
    {
        NewMenuController.ShowTutorial("tutorial_interupt_work");
        _player.Click(Done);
        ShowForced(CareerType.kitchen);
        Founder.StartPlan("WorkKitchenDispatch");
        _player.WaitUntil(() => TutorialWindowController.IsTutorialCompleted(Forced));
    }

    [Fact]
    public void The_lights_have_flickered_when_the_player_is_asked_about_them()
    {
        const string Question = "tutorial_something_strange";
        Island.instance!.MaybeFlickerLights(force: true);
        _player.Wait(4);
        Assert.NotEqual(Question, Shown);
        _player.WaitFor(Question);
    }

    [Fact]
    public void The_question_about_the_lights_waits_until_a_window_has_been_explained()
    {
        Island.instance!.MaybeFlickerLights(force: true);
        _player.Click("uiHudStore");
        _player.Wait(7);
        Assert.Equal("tutorial_store", Shown);

        _player.CloseWindow();
        _player.WaitUntil(() => Shown == "tutorial_something_strange");
    }

    [Fact]
    public void The_forced_tutorial_can_be_closed_once_it_was_read()
    {
        ShowForced(CareerType.workshop); // a new house has no workshop
        _player.Wait(9);
        _player.Click(Done);
        Assert.True(TutorialWindowController.IsTutorialCompleted(Forced));
    }

    [Fact]
    public void A_lesson_for_the_house_waits_there_during_a_trip()
    {
        _player.InheritResort();
        _player.ComeBackAfter(TimeSpan.FromMinutes(11));
        _player.WaitFor(Forced);
        _player.TravelToResort();
        Assert.False(_player.Sees(Forced));
        _player.TravelHome();
        Assert.True(_player.Sees(Forced));
    }

    [Fact]
    public void Nothing_is_explained_beside_a_deathbed()
    {
        ShowForced(CareerType.workshop);
        Founder.Health = 0;
        _player.WaitUntil(Founder.IsDead, seconds: 5);
        _player.Wait(0.1);
        Assert.False(_player.Sees(Forced));
    }

    [Fact]
    public void The_resort_is_introduced_after_its_wait()
    {
        TutorialWindowController.StartResortTimer();
        _player.Wait(1);
        Assert.NotEqual("tutorial_resort", Shown);
        _player.Game.Time.Advance(House2Info.GetGeneralData().tutorialSeconds);
        _player.WaitFor("tutorial_resort");
    }

    private void ShowForced(CareerType career)
    {
        _player.ComeBackAfter(TimeSpan.FromMinutes(11));
        Founder.status!.career.SetSpecificCareer(VillagerCareerObject.ActiveCareers.First(one => one.careerType == career).name);
        _player.WaitFor(Forced);
        _player.Wait(0.5);
    }
}
