using Screens;
using UI.Store;

namespace Game.Tests.Stores;

public sealed class SpecialStoreTests : ShoppingTest
{
    private static readonly Dictionary<string, Func<bool>> s_effects = new()
    {
        ["MaidService"] = () => GameSave.MaidPurchased && IsADayAhead(GameSave.MaidPaidTimer),
        ["GardeningService"] = () => GameSave.GardenerPurchased && IsADayAhead(GameSave.GardenerPaidTimer),
        ["AutoSprinklerInstallation"] = () => GameSave.AutoSprinklerPurchased,
        ["ComfortableToilet"] = () => GainFromToilet(() => Mother.Energy) == 5,
        ["EnergyToilet"] = () => GainFromToilet(() => Mother.Happiness) == 2,
        ["Adoption"] = () => ScreenManager.Instance.ScreenIsOpen<AdoptionScreen>(),
        ["IslandEvent"] = () => ScreenManager.Instance.ScreenIsOpen<IslandEventMenu>() || GameSave.IslandEventPending.Count == 1,
        ["TimeWarp"] = () => Child.DisplayAge() == 9 && AlertPop.IsShowing("TimeWarpCompleted"),
    };

    public SpecialStoreTests() => Player.OpenStore("uiStoreSpecial");

    public static TheoryData<string> Items => [.. s_effects.Keys];

    [Theory]
    [MemberData(nameof(Items))]
    public void An_item_costs_its_price_and_takes_effect(string id)
    {
        // The tickets are bought in the tests of the draws.
        string[] tickets = ["Gambling", "PremiumGambling", "RaffleTicket1"];
        Assert.Equal(s_effects.Keys.Concat(tickets).Order(), StoreListing.Items("Special").Select(item => item.Id).Order());
        StorePanel panel = Player.FindInStore(id);
        Assert.Equal(panel.StoreItem.Cost, Buy(id));
        Player.WaitUntil(s_effects[id]);
        Assert.Equal(panel.StoreItem.AvailableCount < 0, panel.IsForSale);
    }

    [Fact]
    public void A_second_adoption_is_refused_before_it_is_paid()
    {
        GameSave.AdoptionPending = true;
        GameSave.AdoptionTimer = GameSystem.GetGameDateTime().AddHours(1);
        AskFor("Adoption");
        Assert.True(Player.SeesPartOf(Utils.Localize("eSayAdoptionAlreadyPending")));
        Assert.False(ScreenManager.Instance.ScreenIsOpen<StoreBuyPopup>());
    }

    [Theory]
    [InlineData("TimeWarp")]
    [InlineData("Adoption")]
    public void What_needs_a_family_is_not_sold_when_everybody_dies_before_the_answer(string id)
    {
        AskFor(id);
        VillagerManager.Instance.villagers.ForEach(static person => person.Health = 0);
        Player.WaitFor("DontNeedThis");
        Assert.False(Player.CanClick("uiStoreBuy"));
    }

    [Fact]
    public void A_scene_waits_until_the_alert_before_it_is_answered()
    {
        ScreenManager.Instance.CloseAll();
        AlertPop.ShowAlert("TimeWarpCompleted", "", "Two years!");
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Promotion, Mother.SaveData, null);
        Player.Wait(12);
        Assert.False(ScreenManager.Instance.ScreenIsOpen<PromotionScreenAnimated>());

        Player.Click(AlertPop.OkString.ToUpperInvariant());
        Player.WaitUntil(() => Player.TopWindow is PromotionScreenAnimated);
    }

    [Fact]
    public void Nobody_celebrates_the_dead_while_they_are_mourned()
    {
        ScreenManager.Instance.CloseAll();
        Villager other = VillagerManager.Instance.villagers.First(person => person != Mother);
        Mother.Health = 0;
        Mother.AddInteractingVillager(other);
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Promotion, Mother.SaveData, null);
        Player.Wait(12);
        Assert.False(ScreenManager.Instance.ScreenIsOpen<PromotionScreenAnimated>());
    }

    [Fact]
    public void The_house_opens_again_behind_the_question_about_a_purchase()
    {
        AskFor("TimeWarp");
        EventManager.System.UnityPaused(pause: true);
        Player.Game.Time.Advance(3600);
        EventManager.System.UnityPaused(pause: false);
        Player.Wait(10);
        Assert.True(GameController.Ready);
    }

    [Fact]
    public void The_arrows_of_a_short_list_wrap_at_its_ends()
    {
        StoreScroller strip = ((AbstractStoreMenu)Player.TopWindow!).Scroller;
        Player.Click("Previous");
        Assert.True(strip.Position > 0);
        Player.Click("Next");
        Assert.Equal(0, strip.Position);
    }

    private static int GainFromToilet(Func<int> need)
    {
        Mother.Energy = Mother.Happiness = 50;
        Decisions.All["ToiletCheckPoop"](Mother);
        return need() - 50;
    }

    private static bool IsADayAhead(DateTime time) => (time - GameSystem.GetGameDateTime()).TotalHours is > 23.9 and <= 24;
}
