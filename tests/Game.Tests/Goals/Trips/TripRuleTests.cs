using Engine;
using Engine.Interface;
using Screens;

namespace Game.Tests.Goals.Trips;

public sealed class TripRuleTests : TripTest
{
    [Fact]
    public void The_purse_takes_only_whole_numbers_that_the_family_has()
    {
        Start();
        Player.OpenTrip();
        Player.Click("uiTripGo");
        foreach ((string typed, bool canPay) in (ReadOnlySpan<(string, bool)>)[("99999999999", false), ("lots", true), ("6000", false)])
        {
            Player.Fill("Funds", typed);
            Assert.Equal(canPay, Player.CanClick("uiTripFundsBuy"));
        }

        Player.Fill("Funds", "-500");
        int coins = Coins;
        Player.Click("uiTripFundsBuy");
        Assert.Equal(500, Funds);
        Assert.InRange(Coins, coins - 500, coins - 300); // Arriving completes a goal.
    }

    [Fact]
    public void The_purse_opens_with_what_the_trip_suggests()
    {
        Start();
        GameSave.SetCurrency(Currency.Coins, 5000);
        FamilyTripController.EventDefinition!.suggestedTravelFunds = 6000;
        Player.OpenTrip();
        Player.Click("uiTripGo");
        Assert.True(Player.Sees("YouCantAffordThis"));
        Assert.False(Player.CanClick("uiTripFundsBuy"));

        Player.Fill("Funds", "4000");
        Assert.False(Player.Sees("YouCantAffordThis"));
        Player.Click("uiTripFundsBuy");
        Assert.Equal(4000, Funds);
    }

    [Theory]
    [InlineData("uiTripGo")]
    [InlineData("uiTripCooldownBuy")]
    public void A_double_click_on_the_way_out_fills_no_purse(string button)
    {
        Start();
        if (button == "uiTripCooldownBuy")
            FamilyTripController.StartCooldownTimer();
        Player.OpenTrip();
        if (button == "uiTripCooldownBuy")
            Player.Click("uiTripSkip");
        Player.ClickTwice(button);
        Assert.IsType<FamilyTripFundsScreen>(Player.TopWindow);
    }

    [Theory]
    [InlineData(15, 255)] // back during the stay: four hours from now
    [InlineData(90, 265)] // after it: four hours from its planned end
    [InlineData(300, 0)] // the wait is over
    [InlineData(60 * 24 * 150, 0)] // another trip is on offer
    public void Quitting_on_a_trip_returns_funds_and_pays_prizes_once(int minutesAway, int waitEndsAfter)
    {
        Start();
        Player.TakeTrip(funds: 300);
        DateTime entered = GameSave.FamilyTripEnteredTime;
        TripPoints.Gain(59);
        int funds = Funds, returned = 0;
        Player.Quit();
        Player.Game.Time.Advance(minutesAway * 60);
        for (int visit = 0; visit < 2; visit++)
        {
            Player.Launch();
            EventManager.System.CurrencyGained += (_, amount, source, _) => returned += source == "ReturnFunds" ? amount : 0;
            Player.EnterHouse();
            Player.Wait(2);
            Assert.Equal((funds, 0, 1, 0), (returned, Funds, Owned("TentTwoPersons"), Owned("HammockStriped")));
            Assert.Equal(waitEndsAfter > 0, FamilyTripController.ActiveCooldownApplied());
            if (waitEndsAfter > 0)
                Assert.Equal(waitEndsAfter, (GameSave.FamilyTripCooldownTimer - entered).TotalMinutes, tolerance: 1);
            Player.Quit();
        }
    }

    [Theory]
    [InlineData(1, false, 25)]
    [InlineData(3, false, 0)]
    [InlineData(1, true, 0)]
    public void A_longer_stay_that_has_hardly_begun_is_paid_back_unless_the_player_ends_it(int minutes, bool isChoice, int coins)
    {
        Start();
        Player.TakeTrip(funds: 0);
        LetTimeRunOut();
        Player.Click("uiTripStay");
        Player.Click("uiTripExtendBuy");
        for (int seconds = 0; seconds < minutes * 60; seconds++)
            Player.Game.Tick(1);

        int returned = 0;
        if (!isChoice)
        {
            Player.Quit();
            Player.Launch();
        }

        EventManager.System.CurrencyGained += (_, amount, source, _) => returned += source == "ExtensionRefund" ? amount : 0;
        if (isChoice)
            Player.LeaveTrip();
        else
            Player.EnterHouse();
        Player.Wait(2);
        Assert.Equal(coins, returned);
    }

    [Fact]
    public void The_next_trip_is_announced_and_leaving_early_says_what_it_costs()
    {
        Start("2027-04-04 10:00");
        Player.Click("uiHudTrip");
        Assert.True(Player.SeesPartOf("Lake camp begins in 38 hours"));
        Player.ComeBackAfter(TimeSpan.FromDays(3));
        Player.CloseWindows();
        Player.TakeTrip(funds: 100);
        TripPoints.Gain(25);
        Player.Click("TripHome");
        Assert.True(Player.SeesPartOf("is 4 hours away"));
        Assert.True(Player.SeesPartOf($"next prize: {60 - GameSave.FamilyTripPoints}"));
    }

    [Fact]
    public void A_long_wait_for_the_next_trip_is_told_in_days()
    {
        Begin("2027-03-01 10:00");
        Assert.Equal("Lake camp begins in 36 days.", TripTexts.NextOffer());
    }

    [Fact]
    public void A_season_that_ends_while_the_purse_is_filled_is_announced_with_the_next()
    {
        Start("2027-05-08 23:58");
        Player.OpenTrip();
        Player.Click("uiTripGo");
        Player.Game.Time.Advance(180);
        Player.WaitUntil(() => Player.SeesPartOf("begins in"));
        Player.Click("OK");
        Assert.Null(Player.TopWindow);
    }

    [Fact]
    public void What_is_won_during_a_journey_waits_for_its_end_and_a_room_for_the_house()
    {
        Start();
        Player.OpenTrip();
        Player.Click("uiTripGo");
        TodoRewards.Owe("A_New_Home");
        Player.SetOut(funds: 0);
        Player.Wait(3);
        Assert.Null(Player.TopWindow);

        Player.Click("TripHome");
        FamilyTripGatchaRewardController.GiveRewardImmediate("JunkCouch");
        Player.LeaveTrip();
        Assert.IsType<BasicRewardPopup>(Player.TopWindow);
        Player.CloseWindow();
        Player.WaitUntil(() => Player.TopWindow is ChooseRewardPopup);
    }

    [Fact]
    public void Places_that_the_family_has_not_bought_are_no_error_on_a_trip()
    {
        Start();
        Player.TakeTrip(funds: 0);
        Player.Game.Errors.Clear();
        Assert.Equal(0, HouseManager.PlacesBought);
        Assert.Empty(Player.Game.Errors);
    }

    [Fact]
    public void A_stay_outlasts_its_event_and_the_car_leaves_the_beach()
    {
        Start("2027-05-08 23:58");
        Player.TakeTrip(funds: 100);
        Player.Game.Time.Advance(180);
        Player.WaitUntil(() => FamilyTripController.EventDefinition is null);
        TripPoints.Gain(100);
        Player.Click("uiTripFinds");
        FamilyTripTimer.SetTimer(1);
        LetTimeRunOut();
        Player.LeaveTrip();

        Player.Click("uiRewardTake");
        Player.WaitUntil(() => Player.TopWindow is null);
        Assert.Equal((1, 1, 0, 0), (Owned("TentTwoPersons"), Owned("OutfitLakeHer"), Owned("UmbrellaLantern"), Funds));
        Assert.Null(World.Find<FamilyTripIntObject>());
        Assert.False(GameSave.FamilyTripFundsEnabled);
    }

    [Fact]
    public void A_trip_ends_the_cooldowns_of_its_own_plans_only()
    {
        Start();
        string person = $"{Founder.UniqueId}";
        GameSave.AddBehaviourCooldown(person, "BrushTeethInTheEvening", 4 * 3600);
        GameSave.AddBehaviourCooldown(person, "LakeCampfire", 4 * 3600);

        Player.TakeTrip(funds: 0);
        Player.Wait(1);

        Assert.True(GameSave.IsBehaviourOnCooldown(person, "BrushTeethInTheEvening"));
        Assert.False(GameSave.IsBehaviourOnCooldown(person, "LakeCampfire"));
    }

    [Fact]
    public void The_wait_costs_every_begun_hour_and_ends_by_itself()
    {
        Start();
        Player.TakeTrip(funds: 0);
        Player.Drag(Founder, World.FindAll<FamilyTripNode>().First(node => node.Name == "IceCreamStand"));
        Player.WaitUntil(() => Founder.GetCurrentPlanId() == "ShakeHead");
        ReadGoals();
        Player.LeaveTrip();

        Player.Game.Time.Advance(179 * 60);
        Assert.Equal(120, FamilyTripController.GetCooldownBypassCost());
        Player.Game.Time.Advance(2 * 60);
        Assert.Equal(60, FamilyTripController.GetCooldownBypassCost());
        Player.ComeBackAfter(TimeSpan.FromMinutes(58));
        Player.Click("uiHudTrip");
        Assert.NotNull(World.Find<FamilyTripCooldown>());
        Player.Click("uiTravelTrip");
        Player.Click("uiTripSkip");
        Player.WaitUntil(() => Player.CanClick("uiTripGo"), seconds: 70);
    }

    [Fact]
    public void Nobody_pays_for_a_trip_on_which_nobody_can_go()
    {
        Start();
        Player.TakeTrip(funds: 0);
        ReadGoals();
        Player.LeaveTrip();
        Player.ComeBackAfter(TimeSpan.FromMinutes(10));
        Player.Click("uiHudTrip");
        Player.Click("uiTravelTrip");
        Player.Click("uiTripSkip");
        var question = (FamilyTripCooldownPopup)Player.TopWindow!;
        int coins = Coins;
        Founder.LeftHouse();
        question.BuyBypassHandler();

        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void A_baby_and_a_pet_come_through_a_stay_whose_end_is_announced()
    {
        Start();
        Player.Quit();
        Player.Launch();
        Residents.Add("Bo", VillagerGender.male, 25);
        Residents.Add("Cy", VillagerGender.female, 25);
        Player.EnterHouse();
        Pet.AdoptPetCheat("Cat:Tabby");
        VillagerManager.CheatImpregnateInstant();
        Player.Wait(5);
        ScreenManager.Instance.CloseAll();
        ReadGoals();
        Assert.Contains(VillagerManager.Instance.villagers, HasBaby);

        Player.TakeTrip(funds: 100);
        int warning = FamilyTripController.CurrentEventDefinition!.tripTimerWarning;
        FamilyTripTimer.SetTimer(warning + 1);
        Player.WaitUntil(() => Player.SeesPartOf($"{warning} more minutes"), seconds: 70);
        ReadGoals();
        Player.LeaveTrip();

        Assert.Contains(VillagerManager.Instance.villagers, HasBaby);
        Assert.Single(VillagerManager.Instance.Pets);

        static bool HasBaby(Villager person) => person.IsPregnant() || person.IsCaringForBaby();
    }

    [Fact]
    public void Points_count_once_after_restarts_on_a_trip()
    {
        Start();
        Player.TakeTrip(funds: 100);
        Player.Game.Restart();
        Player.EnterHouse();
        ReadGoals();
        FamilyTripController.BuyToBypassCooldown();
        Player.TakeTrip(funds: 100);

        int before = GameSave.FamilyTripPoints;
        EventManager.FamilyTrip.OnGainPoints(3);
        Assert.Equal(before + 3, GameSave.FamilyTripPoints);
        Player.Quit();
        Assert.Null(EventManager.FamilyTrip.GainPoints);
    }

    [Fact]
    public void A_gain_is_green_and_vanishes_with_the_counter_that_shows_it()
    {
        Start();
        Player.TakeTrip(funds: 0);
        EventManager.FamilyTrip.OnGainPoints(7);
        Colour colour = World.FindAll<Label>().Single(static label => label.Text == "+7").Colour;
        Assert.True(colour.G > colour.R);
        SceneObject counter = World.Find<FamilyTripPointsController>()!.Owner;
        counter.SetActive(false);
        counter.SetActive(true);
        Player.Wait(0.1);
        Assert.False(Player.Sees("+7"));
    }

    [Fact]
    public void Each_click_on_the_bell_in_the_maze_is_heard_and_swings_or_stops_it()
    {
        Start("2027-09-14 10:00");
        Player.TakeTrip(funds: 0);
        FamilyTripNode bell = World.FindAll<FamilyTripNode>().Single(static node => node.Name == "MazeBell");
        int heard = 0;
        World.FindAll<SoundSource>(includeInactive: true)
            .ForEach(source => source.AudioStarted += (_, sound) => heard += sound.EffectCollection == "Ding" ? 1 : 0);
        for (int click = 1; click <= 2; click++)
        {
            Player.Click(bell);
            Assert.Equal((click, click == 1), (heard, bell.GetOnState()));
        }
    }

    [Fact]
    public void A_pet_at_day_care_stays_there_during_a_trip()
    {
        Start();
        Pet.AdoptPetCheat("Dog");
        VillagerManager.Instance.Pets[0].SetLeftHome("PetDayCareShortTerm");
        Player.TakeTrip(funds: 100);
        Player.LeaveTrip();
        Assert.True(VillagerManager.Instance.Pets is [{ Owner.ActiveSelf: false } away] && away.LeftHome());

        Player.ComeBackAfter(TimeSpan.FromHours(7));
        Assert.True(VillagerManager.Instance.Pets is [{ Owner.ActiveSelf: true } back] && back.IsHere());
    }

    [Fact]
    public void Nobody_ages_while_the_family_waits_to_go_home()
    {
        Start();
        Player.TakeTrip(funds: 0);
        FamilyTripTimer.SetTimer(0);
        Player.WaitUntil(() => Player.TopWindow is FamilyTripTimerOverScreen);
        int age = Founder.Age;

        Player.Game.Time.Advance(9 * 3600);
        Player.LeaveTrip();

        Assert.Equal(age, Founder.Age);
    }

    [Fact]
    public void Going_to_the_menu_ends_the_stay()
    {
        Start();
        Player.TakeTrip(funds: 100);
        GameControlAccess.GotoMenu();
        Player.WaitUntil(() => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes);
        Player.EnterHouse();
        Player.Wait(2);
        Assert.Equal((false, 0, true), (FamilyTripTimer.TimerActive, Funds, FamilyTripController.ActiveCooldownApplied()));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(26)]
    [InlineData(24 * 150)] // another trip is on offer
    public void A_stay_stands_still_while_the_game_is_in_the_background(double hours)
    {
        Start();
        Player.TakeTrip(funds: 100);
        CollectiblesManager.SpawnTripCollectable();
        PickupObject find = CollectiblesManager.Pickups[0];
        Player.Click("uiTripFinds");
        string trip = FamilyTripController.CurrentEventDefinition!.id;
        (TimeSpan left, int age, DateTime time) = (FamilyTripTimer.TimeLeft, Founder.Age, GameSystem.GetGameDateTime());

        World.Pause(paused: true);
        Player.Game.Time.Advance(hours * 3600);
        // In play, frames pass before the server has told the time.
        Player.Game.Tick();
        World.Pause(paused: false);
        Player.Wait(4);

        Assert.InRange((left - FamilyTripTimer.TimeLeft).TotalSeconds, 3, 5);
        Assert.InRange((GameSystem.GetGameDateTime() - time).TotalSeconds, 3, 5);
        Assert.Equal((trip, age, 100), (FamilyTripController.CurrentEventDefinition!.id, Founder.Age, Funds));
        Assert.Contains(find, CollectiblesManager.Pickups);
        Assert.IsType<FamilyTripCollectionMenu>(Player.TopWindow);
        Player.CloseWindow();
        Player.LeaveTrip();
        Assert.Equal((0, age), (Funds, Founder.Age));
    }

    [Fact]
    public void A_clock_that_was_set_does_not_end_a_stay()
    {
        Start();
        Player.TakeTrip(funds: 100);
        (int age, DateTime time) = (Founder.Age, GameSystem.GetGameDateTime());
        World.Pause(paused: true);
        Player.Game.Time.Advance(60);
        Player.Game.Time.UtcNow += TimeSpan.FromHours(5);
        World.Pause(paused: false);
        Player.Wait(4);
        Assert.Equal((true, 100, age), (FamilyTripTimer.TimerActive, Funds, Founder.Age));
        Assert.InRange((GameSystem.GetGameDateTime() - time).TotalSeconds, 3, 5);
    }

    [Fact]
    public void Whoever_quits_a_trip_that_stood_still_waits_as_long_as_others()
    {
        Start();
        Player.TakeTrip(funds: 0);
        World.Pause(paused: true);
        Player.Game.Time.Advance(5 * 3600);
        World.Pause(paused: false);
        Player.Wait(1);
        Player.Quit();
        Player.Launch();
        Player.EnterHouse();
        Player.Wait(1);
        Assert.InRange(FamilyTripController.GetCooldownTimer().TotalHours, 3.9, 4);
    }

    [Fact]
    public void The_house_opens_again_behind_the_window_of_a_trip()
    {
        Start();
        Player.Click("uiHudTrip");
        Player.Click("uiTravelTrip");
        EventManager.System.UnityPaused(pause: true);
        Player.Game.Time.Advance(3600);
        EventManager.System.UnityPaused(pause: false);
        Player.Wait(10);
        Assert.True(GameController.Ready);
    }
}
