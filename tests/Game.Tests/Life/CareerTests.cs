using Screens;

namespace Game.Tests.Life;

public sealed class CareerTests
{
    [Theory]
    [InlineData(0, 1, 37)]
    [InlineData(3, 1, 8)] // 8.5 goes to the even neighbour
    [InlineData(0, 3, 49)] // the wheel's bonus, without any upgrade
    public void Work_brings_progress_and_uses_up_the_wheels_bonus(int level, int bonus, int gain)
    {
        using var house = new MarriedCouple();
        VillagerCareerData.GetCareerData().levelDivisor = 1;
        VillagerSkills career = house.Ann.status!.career;
        career.careerLevel = level;
        career.careerProgress = 0;
        GameSave.GetRouletteSettings().CareerBonusMultiplier = bonus;

        career.AdvanceCareer(house.Ann, includePay: false, forcePromotion: false, fromBehaviour: true);

        Assert.Equal(gain, career.careerProgress);
        Assert.Equal(1, GameSave.GetRouletteSettings().CareerBonusMultiplier);
    }

    [Theory]
    [InlineData(2000, 1, false, 20)]
    [InlineData(2000, 2, true, 120)]
    [InlineData(100, 1, false, 8)] // the minimum wage
    [InlineData(100, 3, false, 24)]
    public void Work_pays_a_share_of_the_salary(int salary, int bonus, bool isInPlay, int pay)
    {
        using var house = new MarriedCouple();
        house.Ann.status!.career.salary = salary;
        GameSave.GetRouletteSettings().CoinBonusMultiplier = bonus;
        int before = GameSave.GetCurrency(Currency.Coins);

        house.Ann.status.career.AdvanceCareer(house.Ann, includePay: true, forcePromotion: false, isInPlay);

        Assert.Equal(before + pay, GameSave.GetCurrency(Currency.Coins));
    }

    [Fact]
    public void Promotions_raise_the_salary_until_the_last_level()
    {
        using var house = new MarriedCouple();
        int[] salaries = house.Ann.CareerObject.monthDaysReset!;

        house.Ann.StartPlan("OfficeCarreerWork");
        for (int i = 0; i < salaries.Length + 2; i++)
            house.Ann.AdvanceCareer();

        Assert.True(house.Ann.IsCareerMaxed());
        Assert.Equal(salaries[^1], house.Ann.status!.career.salary);
        Assert.Equal(VillagerCareerData.GetCareerData().maxProgress, house.Ann.CareerProgress);
        Assert.Equal(("Celebrate", "Celebrate"), (house.Ann.GetCurrentPlanId(), house.Tom.GetCurrentPlanId()));
        Assert.Equal(ELifeEventId.eLifeEvent_Promotion, Assert.Single(GameSave.LifeEvents.eventQueue).lifeEvent);
    }

    [Theory]
    [InlineData(0, "career", "")]
    [InlineData(3, "coin", "")]
    [InlineData(7, "item", "Candy")]
    [InlineData(5, "item", Currency.Coins)]
    public void The_wheel_grants_the_only_reward_that_has_a_weight(int piece, string type, string id)
    {
        using var house = new MarriedCouple();
        var wheel = new Roulette { reward = [.. Enumerable.Range(0, 8).Select(_ => new RouletteRewardItem { rewardType = "furniture" })] };
        wheel.reward[piece] = new RouletteRewardItem { rewardType = type, rewardId = id, rewardAmount = 2, weight = 1 };
        int coins = GameSave.GetCurrency(Currency.Coins);
        RoulettePopup popup = ScreenManager.Instance.GetScreenInstance<RoulettePopup>();
        popup.SetData(wheel, CareerType.office);
        popup.Open();

        popup.Spin();
        popup.OnBackPressed();
        popup.Spin();
        house.Live(9);

        Assert.False(ScreenManager.Instance.ScreenIsOpen<RoulettePopup>());
        Assert.Equal(type == "career" ? 2 : 1, GameSave.GetRouletteSettings().CareerBonusMultiplier);
        Assert.Equal(type == "coin" ? 2 : 1, GameSave.GetRouletteSettings().CoinBonusMultiplier);
        Assert.Equal(id == Currency.Coins ? coins + 2 : coins, GameSave.GetCurrency(Currency.Coins));
        Assert.Equal(id == "Candy", GameSave.IsServerInventoryItemAcquired("Candy"));
        Assert.Empty(house.Complaints);
    }

    [Theory]
    [InlineData(0, 7)]
    [InlineData(0.4f, 7)]
    [InlineData(1.5f, 6)]
    [InlineData(8, 0)]
    [InlineData(19, 5)]
    public void The_piece_under_the_pointer_follows_the_rotation(float rotation, int piece) =>
        Assert.Equal(piece, PieceHolder.GetIndexForRotation(rotation));

    [Fact]
    public void A_wheel_that_was_earned_outlasts_other_windows_and_a_restart_until_it_is_turned()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        player.Click("uiHudMenu");
        founder.CareerRoulette();
        player.Wait(70);
        Assert.IsNotType<RoulettePopup>(player.TopWindow);
        player.CloseWindow();
        AwaitWheel();
        player.ComeBackAfter(TimeSpan.FromMinutes(10));
        AwaitWheel();

        player.Wait(1);
        player.PressEscape();
        player.Click("uiWheelSpin");
        player.ComeBackAfter(TimeSpan.FromMinutes(10));
        Assert.False(VillagerManager.Instance.villagers[0].status!.hasEarnedWheel);

        // It is offered between two plans.
        void AwaitWheel()
        {
            VillagerManager.Instance.villagers[0].GiveUp();
            player.WaitUntil(() => player.TopWindow is RoulettePopup);
        }
    }

    [Fact]
    public void A_new_family_gets_no_wheel_that_the_last_one_earned()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        founder.CareerRoulette();
        ScreenManager.Instance.CloseAll();
        VillagerManager.Instance.EvictVillagers();
        player.WaitFor("uiAdoptAccept");
        player.Click("uiAdoptAccept");
        player.Wait(15);
        Assert.Null(player.TopWindow);
    }
}
