using Engine;
using Screens;
using UI.Store;
using static HvEventSystem;

namespace Game.Tests.Goals.Trips;

public sealed class OfferTests : TripTest
{
    [Fact]
    public void A_bundle_opens_once_by_itself_when_the_family_has_settled_in_and_brings_its_pet()
    {
        Start("2027-08-19 10:00", showsOffers: true);
        Player.ComeBackAfter(TimeSpan.FromMinutes(1));
        Player.Wait(12);
        Assert.IsNotType<ComboPopup>(Player.TopWindow);
        SettleIn();
        Player.WaitUntil(() => Player.TopWindow is ComboPopup);
        Player.CloseWindow();
        Player.ComeBackAfter(TimeSpan.FromMinutes(10));
        Assert.False(OfferPopup.IsGoodMoment);
        Player.WaitUntil(() => OfferPopup.IsGoodMoment);
        Player.Wait(1);
        Assert.IsNotType<ComboPopup>(Player.TopWindow);
        InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
        Assert.False(OfferPopup.IsGoodMoment);
        InventoryBar.SetOpen(false);
        Player.WaitUntil(() => OfferPopup.IsGoodMoment);
        VillagerManager.Instance.villagers[0].StartPlan("WaitForContact");
        Assert.False(OfferPopup.IsGoodMoment);

        GameSave.SetCurrency(Currency.Coins, 139);
        Player.Click("uiHudOffers");
        Player.Click("uiOfferBuy");
        Player.Click("eOK");
        GameSave.SetCurrency(Currency.Coins, 140);
        Player.Click("uiOfferBuy");
        Player.WaitUntil(() => VillagerManager.Instance.Pets.Count == 1);
    }

    [Fact]
    public void Nobody_gets_the_news_of_a_trip_from_which_they_have_just_come_home()
    {
        Start(showsOffers: true);
        Player.TakeTrip(funds: 0);
        Player.LeaveTrip();
        SettleIn();
        Player.WaitUntil(() => OfferPopup.IsGoodMoment, 60);
        Player.Wait(1);
        Assert.IsNotType<ComboPopup>(Player.TopWindow);
    }

    [Fact]
    public void A_bundle_with_a_pet_needs_a_free_bowl()
    {
        Start("2027-08-19 10:00", showsOffers: true);
        SettleIn();
        Player.WaitUntil(() => Player.TopWindow is ComboPopup);
        for (int bowl = 0; bowl < GameSave.TitleFlagPetData().maxPetBowls; bowl++)
            Pet.AdoptPetCheat("Turtle");
        Player.Click("uiOfferBuy");
        Assert.IsType<MoreBowlsPopup>(Player.TopWindow);
        Assert.False(Purchase.IsPending);
    }

    [Fact]
    public void The_first_offer_comes_on_the_second_day_and_is_sold_once()
    {
        Start("2027-06-01 10:00", showsOffers: true);
        Assert.False(Player.CanClick("uiOfferFirstTitle"));
        Player.ComeBackAfter(TimeSpan.FromHours(25));
        CloseWindowsUntil<FirstTimeOfferPopup>();
        Player.Click("uiOfferBuy");
        Player.WaitUntil(() => Owned("BedIronDouble") == 1 && Player.TopWindow is not FirstTimeOfferPopup);

        Player.ComeBackAfter(TimeSpan.FromMinutes(10));
        Assert.False(FirstTimeOffer.IsOpen);
        Assert.False(Player.Sees("uiOfferFirstTitle"));
    }

    [Fact]
    public void Every_event_of_the_year_begins_shows_its_pages_and_ends()
    {
        Start("2027-01-04 10:00", showsOffers: true);
        HashSet<string> met = [];
        for (var day = new DateTime(2027, 1, 4, 12, 0, 0, DateTimeKind.Utc); day.Year < 2028 || day.Day < 5; day = day.AddDays(1))
        {
            ForceTimeCheat = day;
            for (int frames = 0; frames < 16; frames++)
                Player.Game.Tick(0.25);
            EventInstanceBase[] running = [.. GetActiveEventInstancesOf<EventInstanceBase>()];
            Assert.Equal(running.OfType<FamilyTripInstance>().Count(), World.FindAll<FamilyTripIntObject>().Count);
            Assert.Equal(running.OfType<SaleTriggerEventInstance>().Count(), DataStorage.GetActiveSaleInfo(checkToast: false).Count);
            Assert.Equal(running.OfType<TimeLimitedCollectionEventInstance>().Count(), CollectiblesManager.EventInstances.Count);
            Assert.Equal(running.OfType<TimeLimitedAchievementEventInstance>().Count(), AchievementManager.EventInstances.Count);
            foreach (EventInstanceBase begun in running.Where(one => met.Add(one.CombinedId)))
                Visit(begun);
            ScreenManager.Instance.CloseAll();
        }

        Assert.Empty(AllEvents.Where(known => known.StartDate.Year == 2027)
            .SelectMany(known => known.AllEventInstances).Select(one => one.CombinedId).Except(met));
        Player.Wait(1);
    }

    private static void SettleIn() => GameSave.ActualTimePlayed = GameSave.ActualTimePlayed.AddMinutes(30);

    private void Visit(EventInstanceBase begun)
    {
        ScreenManager.Instance.CloseAll();
        if (begun is ToastableEventInstance toast)
        {
            Assert.Contains(toast, ComboPopup.Pages());
            ComboPopup.ShowOne(toast);
            Player.Click(toast is InfoPopupInstance news ? news.ButtonLoc : "uiOfferBuy");
            Player.Wait(1);
            Assert.IsNotType<ComboPopup>(Player.TopWindow);
            Assert.True(toast is not InfoPopupInstance || Player.TopWindow is not null, $"{begun.Id} leads nowhere");
        }
        else if (begun is TimeLimitedItemsEventInstance stall)
        {
            Player.OpenStore("uiStoreFleaMarket");
            Assert.All(stall.Items, item => Player.FindInStore(item.ItemId));
            Assert.All(stall.Items, item => Assert.Equal((int)item.Cost, DataStorage.GetStoreItem(item.ItemId)!.Cost));
        }
    }

    private void CloseWindowsUntil<T>()
    {
        for (int tries = 0; tries < 20 && Player.TopWindow is not T; tries++)
        {
            ScreenManager.Instance.CloseAll();
            Player.Wait(1);
        }

        Assert.IsType<T>(Player.TopWindow);
    }
}
