using Engine;
using Screens;
using UI.Store;

namespace Game.Tests.Save;

/// <summary>Mishaps of the real game, played from a new household.</summary>
public sealed class NothingLostTests
{
    [Fact]
    public void A_family_that_a_wrong_clock_has_aged_comes_back_when_the_clock_is_corrected()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        (string, int) before = (founder.Name, founder.DisplayAge());
        var error = TimeSpan.FromDays(3650);
        player.ComeBackAfter(error);
        player.Wait(10);
        player.Quit();

        player.Game.Time.UtcNow -= error;
        player.Game.Launch();
        player.WaitFor("AP_Storage_GoBack");
        player.Click("AP_Storage_GoBack");
        player.WaitUntil(() => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes, seconds: 60);
        player.EnterHouse();

        founder = Assert.Single(VillagerManager.Instance.villagers);
        Assert.Equal(before, (founder.Name, founder.DisplayAge()));
        Assert.Equal(player.Game.Time.UtcNow, GameSystem.GetGameDateTime(), TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void A_hot_tub_stands_on_its_deck_after_a_restart()
    {
        using var player = new Player();
        player.StartNewGame();
        string[] rooms = ["Room8_BackDeck_Large", "Room8_BackDeck_HotTub"];
        foreach (string room in rooms)
            RoomManager.instance!.TurnRoomOn(room, noWorkers: true);
        player.ComeBackAfter(TimeSpan.Zero);
        Assert.All(rooms, room => Assert.True(RoomManager.instance!.GetRoom(room, isSilent: false)!.IsRoomActive(), room));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_changes_in_a_record_is_kept_though_nobody_saves_it(bool isKilled)
    {
        using var player = new Player();
        VillagerSave founder = player.StartNewGame().status!;
        player.Wait(5);
        founder.disease.hasInfection = true;
        founder.likes.Add(VillagerLikes.ants);
        GameSave.GetMoney().interestRate = 0.25f;
        GameSave.IslandGenericSave.chapter = 7;
        GameSave.FamilyRecords[0]!.parent1!.mName = "Somebody";
        if (isKilled)
        {
            player.Wait(6);
            player.Game.Kill();
        }
        else
        {
            player.Quit();
        }

        player.Launch();
        founder = Assert.Single(GameSave.Villagers);
        Assert.True(founder.disease.hasInfection);
        Assert.Contains(VillagerLikes.ants, founder.likes);
        Assert.Equal((0.25f, 7), (GameSave.GetMoney().interestRate, GameSave.IslandGenericSave.chapter));
        Assert.Equal("Somebody", GameSave.FamilyRecords[0]!.parent1!.mName);
    }

    [Fact]
    public void Killing_the_game_brings_neither_another_answer_nor_another_turn_at_the_wheel()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        IslandEventsManager.TriggerIslandEvent("LoanReturned");
        player.WaitUntil(() => player.TopWindow is IslandEventMenu);
        founder.status!.hasEarnedWheel = true;
        player.Wait(6);
        int coins = GameSave.GetCurrency(Currency.Coins);
        player.Click("AnswerA");
        player.Game.Kill();
        player.Launch();
        Assert.Equal(coins + 75, GameSave.GetCurrency(Currency.Coins));

        player.EnterHouse();
        // The wheel is offered between two plans.
        Assert.Single(VillagerManager.Instance.villagers).GiveUp();
        player.WaitUntil(() => player.TopWindow is RoulettePopup);
        player.Click("uiWheelSpin");
        player.Game.Kill();
        player.Launch();
        Assert.False(Assert.Single(GameSave.Villagers).hasEarnedWheel);
    }

    [Fact]
    public void Killing_the_game_brings_no_other_absence()
    {
        using var player = new Player();
        player.StartNewGame();
        Pet.AdoptPetCheat("Dog");
        player.ComeBackAfter(TimeSpan.FromHours(20));
        (int, int, DateTime) caughtUp = CaughtUp();
        player.Game.Kill();
        player.Launch();

        Assert.Equal(caughtUp, CaughtUp());

        static (int Coins, int Pet, DateTime Litter) CaughtUp() =>
            (GameSave.GetCurrency(Currency.Coins), Assert.Single(GameSave.Pets).Age, GameSave.GarbageTimer);
    }

    [Fact]
    public void A_data_folder_that_is_deleted_in_play_is_written_anew()
    {
        using var player = new Player();
        string founder = player.StartNewGame().Name;
        player.Wait(5);
        Directory.Delete(DataFolders.Data, recursive: true);
        player.Wait(40);
        player.Game.Kill();

        player.Launch();
        Assert.Equal(founder, Assert.Single(GameSave.Villagers).name);
    }

    [Theory]
    [InlineData(0.1)] // on the way
    [InlineData(10)] // at the lake
    public void Closing_the_game_during_a_trip_brings_the_family_and_its_purse_home(double seconds)
    {
        using var player = new Player(Kills.Pairs.OnTripDay);
        Kills.Pair.StartRich(player);
        string founder = VillagerManager.Instance.villagers[0].Name;
        player.OpenTrip();
        player.Click("uiTripGo");
        player.Fill("Funds", "200");
        player.Click("uiTripFundsBuy");
        player.Wait(seconds);
        int wealth = GameSave.GetCurrency(Currency.Coins) + GameSave.GetCurrency(Currency.TravelFunds);

        player.ComeBackAfter(TimeSpan.Zero);

        Assert.Equal(founder, Assert.Single(VillagerManager.Instance.villagers).Name);
        Assert.Equal((wealth, 0), (GameSave.GetCurrency(Currency.Coins), GameSave.GetCurrency(Currency.TravelFunds)));
    }

    [Theory]
    [InlineData(false, 50_000)]
    [InlineData(true, 49_700)]
    public void The_adoption_fee_comes_back_once_if_no_child_was_chosen(bool choosesChild, int coins)
    {
        using var player = new Player();
        Kills.Pair.StartRich(player);
        Assert.True(Purchase.Start(DataStorage.GetStoreItem("Adoption")!));
        player.WaitUntil(() => player.TopWindow is AdoptionScreen);
        if (choosesChild)
            player.Click("uiAdoptAccept");

        for (int start = 0; start < 2; start++)
        {
            player.ComeBackAfter(TimeSpan.Zero);
            Assert.Equal((choosesChild, coins), (GameSave.AdoptionPending, GameSave.GetCurrency(Currency.Coins)));
        }
    }

    [Theory]
    [InlineData(0.1, true)]
    [InlineData(2.9, true)]
    [InlineData(8, true)]
    [InlineData(1, false)]
    public void A_nap_holds_from_the_click_on(double seconds, bool quits)
    {
        using var player = new Player();
        int age = player.StartNewGame().DisplayAge();
        player.Wait(2);
        GameSystem.PauseSimulation();
        player.Game.Play(seconds);

        if (quits)
            player.Quit();
        else
            World.Pause(paused: true);
        player.Game.Time.Advance(TimeSpan.FromDays(3).TotalSeconds);
        if (quits)
            player.Launch();
        else
            World.Pause(paused: false);
        player.WaitUntil(static () => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes, seconds: 60);

        Assert.True(GameSave.HasPaused());
        GameSystem.UnpauseSimulation();
        player.WaitUntil(() => GameController.Ready && !HeadlessGame.IsBetweenScenes, seconds: 60);
        Assert.Equal(age, Assert.Single(VillagerManager.Instance.villagers).DisplayAge());
    }

    [Fact]
    public void A_day_in_the_background_forgets_nothing_that_could_not_be_stored()
    {
        using var player = new Player();
        string founder = player.StartNewGame().Name;
        using (StoredAccount.Lock(player.Game.Folder))
        {
            GameSave.TriggerOnce("Kept");
            World.Pause(paused: true);
            player.Game.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
            World.Pause(paused: false);
            player.Wait(0.1);
        }

        player.Wait(10);
        player.ComeBackAfter(TimeSpan.Zero);
        Assert.True(GameSave.HasTriggeredOnce("Kept"));
        Assert.Equal(founder, Assert.Single(VillagerManager.Instance.villagers).Name);
    }
}
