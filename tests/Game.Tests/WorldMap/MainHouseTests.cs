using Engine;
using Game.Tests.Plans;
using Screens;

namespace Game.Tests.WorldMap;

/// <summary>What the main house does by itself while time passes.</summary>
public sealed class MainHouseTests : IDisposable
{
    private readonly LivingHouse _house = new(
        4,
        new DateTime(2026, 6, 1, 14, 0, 0, DateTimeKind.Utc),
        ("Ann Park", VillagerGender.female, 30),
        ("Tom Park", VillagerGender.male, 32));

    public void Dispose() => _house.Dispose();

    [Fact]
    public void Coins_bear_interest_each_day_and_at_most_for_two()
    {
        GameSave.SetCurrency("CN", 10_000);
        GameSave.InterestTimer = GameSystem.GetRealServerDateTime().AddDays(-3);
        GameSave.GetMoney().interestRate = 0.01f;

        _house.Live(9);

        Assert.Equal(10_200, GameSave.GetCurrency("CN"));
        Assert.Equal(GameSystem.GetRealServerDateTime().Date.AddDays(1), GameSave.InterestTimer);
    }

    [Fact]
    public void Coins_bear_interest_while_news_waits_for_a_burial()
    {
        LivingHouse.People[1].Health = 0;
        _house.Live(1);
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_College, LivingHouse.People[0].status, null);
        GameSave.InterestTimer = GameSystem.GetRealServerDateTime();

        _house.Live(9);

        Assert.True(GameSave.LifeEvents.IsLifeEventPending(ELifeEventId.eLifeEvent_College));
        Assert.Equal(GameSystem.GetRealServerDateTime().Date.AddDays(1), GameSave.InterestTimer);
    }

    [Fact]
    public void Whoever_sleeps_at_night_gets_rested_within_a_short_visit()
    {
        _house.Skip(TimeSpan.FromHours(9));
        Villager ann = LivingHouse.People[0];
        ann.Energy = 40;
        ann.StartPlan("SleepOn");

        _house.Live(10 * 60);

        Assert.InRange(ann.Energy, 45, 75);
        Assert.True(ann.IsAsleep());
    }

    [Fact]
    public void No_room_is_celebrated_over_a_dead_body()
    {
        GameSave.UncelebratedRooms = ["Kitchen"];
        LivingHouse.People[1].Health = 0;
        _house.Live(1);
        ScreenManager.Instance.CloseAll();
        Villager.RoomDonePopup();
        _house.Live(1);

        Assert.NotEmpty(GameSave.UncelebratedRooms);
    }

    [Fact]
    public void Coins_bear_interest_in_an_empty_house_while_the_player_reads()
    {
        GameSave.FamilyTree.StartFamilyTree(LivingHouse.People[0]);
        GameSave.FamilyTree.canStartNewGeneration = true;
        LivingHouse.People.ForEach(static person => person.SetLeftHome("College"));
        _house.LiveUntil(GameController.NobodyLives, 120);
        // The first reminder has been read, and the next one is due.
        _house.Live(1);
        AlertPop.Hide();
        ScreenManager.Instance.CloseAll();
        ScreenManager.Instance.GetScreenInstance<PhoneServiceScreen>().Open();
        _house.Skip(TimeSpan.FromMinutes(4));
        GameSave.InterestTimer = GameSystem.GetRealServerDateTime();

        _house.Live(9);

        Assert.IsType<PhoneServiceScreen>(ScreenManager.Instance.TopScreen);
        Assert.Equal(GameSystem.GetRealServerDateTime().Date.AddDays(1), GameSave.InterestTimer);
    }

    [Fact]
    public void A_scene_waits_until_the_player_has_read_what_is_open()
    {
        ScreenManager.Instance.GetScreenInstance<PhoneServiceScreen>().Open();
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Promotion, LivingHouse.People[0].status, null);
        _house.Live(2);
        Assert.IsType<PhoneServiceScreen>(ScreenManager.Instance.TopScreen);

        ScreenManager.Instance.CloseAll();
        _house.Live(2);
        Assert.IsType<PromotionScreenAnimated>(ScreenManager.Instance.TopScreen);
    }

    [Fact]
    public void Time_warp_ages_everybody_and_lets_saving_go_on()
    {
        int years = GameSave.TitleFlagInt("TimeWarpNumber", 0);
        DateTime before = GameSystem.GetGameDateTime();
        int age = LivingHouse.People[0].DisplayAge();

        int lived = GameController.TimeWarp(asCheat: false, 0);

        Assert.True(years > 0);
        Assert.Equal(years * 7200.0, (GameSystem.GetGameDateTime() - before).TotalSeconds, 2.0);
        Assert.Equal((years, age + years), (lived, LivingHouse.People[0].DisplayAge()));
        Assert.False(SaveController.SaveLocked);
    }

    [Fact]
    public void Time_warp_tells_orphans_how_many_years_went_by()
    {
        foreach (Villager person in LivingHouse.People)
            person.status!.age = person.status.lastAgeProcessed = 6 * VillagerInfo.GetAgeData().ageSlices;

        Assert.Equal(
            GameSave.TitleFlagInt("TimeWarpNumber", 0),
            GameController.TimeWarp(asCheat: false, 0));
    }

    [Fact]
    public void Minutes_in_the_house_are_counted()
    {
        DateTime before = GameSave.HouseTimePlayed;
        _house.Live(130, 0.5);
        Assert.Equal(TimeSpan.FromMinutes(2), GameSave.HouseTimePlayed - before);
    }

    [Fact]
    public void A_person_removed_during_a_plan_frees_the_seat()
    {
        Villager ann = LivingHouse.People[0];
        Villager tom = LivingHouse.People[1];
        tom.ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);
        Assert.True(
            FurnitureOnMapManager.Instance.LinkPeepToFurniture("CouchFurn", ann, out PlaceableInteractiveObject? couch, out int seat));
        ann.Kill();
        Assert.True(couch!.IsSemaphoreFree($"Seat{seat}", tom.Identifier));
    }

    [Fact]
    public void Everything_is_saved_on_the_way_to_the_menu()
    {
        GameSave.GainCurrency("CN", 5, "test", convertForHolder: true);
        World.Find<GameController>()!.GotoMenu();
        _house.Live(20);

        Assert.Equal(GameScenes.MENU, GameSystem.ActiveGameControl!.GameScene);
        Assert.False(SaveController.CurrencyUpdatesPending());
        Assert.False(GameSystem.IsInputLocked());
    }
}
