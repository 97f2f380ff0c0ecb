using Metadata;
using Screens;

namespace Game.Tests.IslandEvents;

/// <summary>What is paid for happens, or is paid back.</summary>
public sealed class BoughtEventTests : IClassFixture<EventHouse>
{
    private static readonly ServerInventoryItem s_event = new() { ItemId = "IslandEvent" };

    private readonly EventHouse _house;

    public BoughtEventTests(EventHouse house)
    {
        _house = house;
        house.Reset();
    }

    private static int Coins
    {
        get => GameSave.GetCurrency(Currency.Coins);
        set => GameSave.SetCurrency(Currency.Coins, value);
    }

    private static IslandEventMenu Popup => (IslandEventMenu)ScreenManager.Instance.TopScreen!;

    private static DailyEmailScreen Letter => (DailyEmailScreen)ScreenManager.Instance.TopScreen!;

    [Fact]
    public void A_bought_event_is_chosen_when_it_is_paid_for()
    {
        // The price is taken after everybody has heard of the purchase.
        EventManager.Cloud.OnItemsPurchased([s_event]);
        Assert.Equal(("", 0), (GameSave.ShownBoughtEvent, GameSave.BoughtEvents.Count));
    }

    [Fact]
    public void Two_events_bought_at_once_both_happen()
    {
        EventHouse.Show("TheQuiltingBee");
        Buy(2);
        int popups = 0;
        while (ScreenManager.Instance.TopScreen is IslandEventMenu popup && popups < 5)
        {
            popups++;
            popup.OptionSelected(0);
            popup.Close();
            _house.House.Live(1);
        }

        Assert.Equal(1 + 2, popups + GameSave.IslandEventPending.Count);
    }

    [Fact]
    public void A_mail_that_is_open_when_the_waiting_events_are_cleared_pays_once()
    {
        int reward = EventHouse.Show("ArtGallerySale").reward;
        GameSave.BoughtEvents = ["ArtGallerySale"];
        int coins = Coins;
        DataStorage.ClearEmailPhoneEvents();
        Assert.Equal(coins, Coins);
        IslandEventsManager.Instance()!.Initialize();
        Assert.Equal([$"CN+{reward}"], HouseholdChanges.Of(Letter.ChoiceA));
        Assert.Empty(HouseholdChanges.Of(Letter.ChoiceA));
        Assert.Equal(EmailMessage.None, DataStorage.GetEmailMessage());
    }

    [Fact]
    public void A_bought_event_is_refunded_if_nothing_can_happen()
    {
        EventHouse.People.ToList().ForEach(person => person.Kill());
        EventHouse.People.Clear();
        // The purchase may complete a goal, which pays as well.
        List<(string Reason, int Amount)> gains = [];
        EventManager.System.CurrencyGained += Note;
        Buy();
        EventManager.System.CurrencyGained -= Note;
        Assert.Equal(DataStorage.GetStoreItem("IslandEvent")!.Cost, Assert.Single(gains, gain => gain.Reason == "EventRefund").Amount);

        void Note(string currency, int amount, string reason, string id) => gains.Add((reason, amount));
    }

    [Fact]
    public void Nobody_buys_an_event_that_waits_already()
    {
        GameSave.IslandEventPending = [.. IslandEventsManager.IslandEvents().Keys];
        int coins = Coins, waiting = GameSave.IslandEventPending.Count;
        Buy();
        Assert.Equal((coins + DataStorage.GetStoreItem("IslandEvent")!.Cost, waiting), (Coins, GameSave.IslandEventPending.Count));
    }

    [Fact]
    public void A_bought_event_that_no_longer_exists_is_paid_back_once_and_earns_nothing()
    {
        GameSave.IslandEventPending = ["TheEventOfOldTimes", "OhNo"];
        GameSave.BoughtEvents = ["TheEventOfOldTimes"];
        (int coins, int earned) = (GameSave.GetCurrency(Currency.Coins), AchievementManager.GetAchievementProgress("TrumpThis"));

        IslandEventsManager.Instance()!.Initialize();
        IslandEventsManager.Instance()!.Initialize();

        Assert.Equal(coins + DataStorage.GetStoreItem("IslandEvent")!.Cost, GameSave.GetCurrency(Currency.Coins));
        Assert.Equal(earned, AchievementManager.GetAchievementProgress("TrumpThis"));
    }

    [Fact]
    public void Bought_mail_and_calls_outlast_a_time_warp_and_the_next_generation()
    {
        GameSave.IslandEventPending = ["OhNo", "FreeCoffee", "TheCharityCall"];
        GameSave.BoughtEvents = ["FreeCoffee", "TheCharityCall"];

        GameController.TimeWarp(asCheat: true, 60);
        GameController.ResetForNextGeneration();

        Assert.Equal(["FreeCoffee", "TheCharityCall"], GameSave.IslandEventPending);
        Assert.Equal((EmailMessage.IslandEvent, true), (DataStorage.GetEmailMessage(), DataStorage.IsPhoneRinging));
    }

    [Fact]
    public void A_bought_event_comes_again_until_it_is_answered_whatever_is_left_in_the_purse()
    {
        BuyWindow();
        string bought = GameSave.ShownBoughtEvent;
        Coins = 0;
        for (int start = 0; start < 3; start++)
        {
            Popup.CloseImmediately();
            IslandEventsManager.Instance()!.Initialize();
            IslandEventsManager.PostponeAfter("OhNo");
            EventHouse.Check();
            Assert.Equal((bought, 0), (GameSave.ShownBoughtEvent, Coins));
            Assert.True(IslandEventsManager.IsShown(bought));
        }

        Popup.OptionSelected(0);
        Popup.CloseImmediately();
        EventHouse.Check();
        Assert.Equal(("", null), (GameSave.ShownBoughtEvent, ScreenManager.Instance.TopScreen));
    }

    [Fact]
    public void A_bought_event_that_cannot_come_again_is_paid_back_once()
    {
        BuyWindow();
        int coins = Coins;
        Popup.CloseImmediately();
        GameSave.IslandEventToTrigger = "TheEventOfOldTimes";
        IslandEventsManager.Instance()!.Initialize();
        IslandEventsManager.Instance()!.Initialize();

        Assert.Equal(coins + DataStorage.GetStoreItem("IslandEvent")!.Cost, Coins);
    }

    [Fact]
    public void A_bought_event_that_waits_for_another_is_paid_back_or_happens_but_not_both()
    {
        EventHouse.Show("TheQuiltingBee");
        Buy();
        int coins = Coins;

        IslandEventsManager.Instance()!.Initialize();
        Popup.CloseImmediately();
        _house.House.Live(1);

        Assert.Equal(coins + DataStorage.GetStoreItem("IslandEvent")!.Cost, Coins);
        Assert.Equal(("", 0), (GameSave.ShownBoughtEvent, GameSave.BoughtEvents.Count));
    }

    /// <summary>Most events come as a window; the others wait in the letter box or on the phone.</summary>
    private void BuyWindow()
    {
        GameSave.IslandEventTimer = GameSystem.GetGameDateTime().AddHours(8);
        for (int i = 0; i < 50 && GameSave.ShownBoughtEvent.Length == 0; i++)
            Buy();
    }

    private void Buy(int count = 1)
    {
        EventManager.Cloud.OnItemsPurchased([.. Enumerable.Repeat(s_event, count)]);
        _house.House.Game.Tick();
    }
}
