using CheatsMenu;
using Engine;
using Screens;

namespace Window.Tests.Screens;

public sealed class ScreenTests : ScreenWindow
{
    private static readonly Dictionary<string, Action> s_screens = new()
    {
        ["alert-one"] = () =>
            AlertPop.ShowAlert(
                "Lotto",
                "A whole bag of groceries!",
                "The ticket was worth something after all. It stands on the kitchen table.",
                null,
                priority: false,
                560,
                showBG: true),
        ["alert-three"] = () =>
            AlertPop.Show(
                "reset",
                "Really start all over?",
                "Three generations, one cat and 214 finds would be gone for good. Nobody can bring them back, not even us.",
                ["Start over", "Help", "Keep my family"],
                null,
                priority: false,
                780),
        ["hud"] = () => GameHUD.Create(),
        ["adoption"] = static () =>
        {
            AdoptionScreen card = ScreenManager.Instance.GetScreenInstance<AdoptionScreen>();
            card.SetAvailableCount(2);
            card.SetData(SampleFamily.Adult(), 260, isChild: false, Nothing, Nothing);
            card.Open();
        },
        ["dating"] = static () => Play<MarriageProfileScreen>(static screen => screen.SetData(SampleFamily.Adult(), Nothing)),
        ["marriage"] = static () => Play<MarriageScreen>(static screen => screen.SetData(SampleFamily.Adult(), 220, 5, 2)),
        ["wheel"] = static () =>
            Play<RoulettePopup>(static screen => screen.SetData(GameSave.TitleFlagRoulette()[0], CareerType.kitchen)),
        ["wheel-bonus"] = static () => Play<RouletteRewardPopup>(static screen => screen.SetData("career", 3)),
        ["selected"] = static () =>
        {
            GameHUD.Create();
            Villager person = SampleFamily.Adult();
            VillagerSelectionAndReportController.SelectedVillager = person;
            person.RefreshCharacterTexture();
            person.SetCurrentThought("I think the cat wants to play ball with me!", "me", null);
            World.Tick(0.1f);
            EventManager.Game.OnDealerSay(new StatusReport("cat", "Lina has fed the cat. The cat denies it.", null));
        },
        ["profile"] = static () => ShowProfile(SampleFamily.Adult()),
        ["profile-pet"] = static () => ShowProfile(SampleFamily.Cat()),
        ["abandon"] = static () =>
        {
            AbandonPetMenu question = ScreenManager.Instance.GetScreenInstance<AbandonPetMenu>();
            question.SetData(SampleFamily.Cat());
            question.Open();
        },
        ["households"] = static () =>
        {
            FacebookOverrideMenu question = ScreenManager.Instance.GetScreenInstance<FacebookOverrideMenu>();
            question.SetData("Facebook", _ => { });
            question.Open();
        },
        ["letter"] = static () =>
        {
            DailyEmailScreen letter = ScreenManager.Instance.GetScreenInstance<DailyEmailScreen>();
            letter.SetData(
                Metadata.EmailMessage.AdoptKidSuccess,
                Utils.Localize("eEventAdoptionSuccessfulDesc")!.Replace("[name]", "Lina").Replace("[name2]", "Sam"));
            letter.Open();
        },
        ["settings"] = static () => ScreenManager.Instance.GetScreenInstance<SettingsMenu>().Open(),
        ["help"] = static () => ScreenManager.Instance.GetScreenInstance<HelpMenu>().Open(),
        ["feedback"] = static () => ScreenManager.Instance.GetScreenInstance<RatingPromptMenu>().Open(),
        ["rating"] = UI.Store.RatingPopup.CheatShow,
        ["film"] = static () => Play<TipFilm>(static film => film.SetData(isRewarded: true, static _ => { })),
        ["film-notice"] = PluginIntegration.AdNetworks.AdNetworkController.CustomAttCheat,
        ["reward-coins"] = RewardMenu.CheatReward,
        ["phone"] = PhoneServiceScreen.ShowPhoneScreenCheat,
        ["terms"] = TOSMenu.Show,
        ["pausing"] = static () => ScreenManager.Instance.GetScreenInstance<PausingMenu>().Open(),
        ["cheats"] = ShowCheats,
        ["intro"] = IntroScreenAnimated.CheatShow,
        ["wedding"] = static () => Play<MarriageScreenAnimated>(static screen => screen.SetData("Rosa", "Theo")),
        ["birth"] = BabyScreenAnimated.CheatShow,
        ["promotion"] = static () => Play<PromotionScreenAnimated>(static screen => screen.SetData("Rosa")),
        ["college"] = static () => Play<CollegeScreenAnimated>(static screen => screen.SetData("Sam")),
        ["death"] = static () => Play<DeathScreenAnimated>(static screen => screen.SetData("Rosa")),
        ["pet-death"] = static () => Play<PetDeathScreenAnimated>(static screen => screen.SetData("Biscuit")),
        ["renovation"] = HomeRenoScreenAnimated.HomeRenoAnimatedCheat,
        ["resort-first"] = ResortFirstAccessScreen.HomeRenoAnimatedCheat,
        ["resort-renovation"] = ResortRenoScreen.HomeRenoAnimatedCheat,
        ["blocker"] = () => AlertPop.ShowBlocker("purchaseBlock", "Purchasing", "Processing", null, priority: true, 600),
    };

    private static void Nothing()
    {
    }

    private static void Play<T>(Action<T> fill) where T : AbstractScreen
    {
        T screen = ScreenManager.Instance.GetScreenInstance<T>();
        fill(screen);
        screen.Open();
    }

    private static void ShowProfile(AbstractVillager one)
    {
        GameHUD.Create();
        VillagerSelectionAndReportController.SelectedAbstractVillager = one;
        one.UsesDynamicTexture = true;
        World.Tick(0.1f);
        VillagerSelectionAndReportController.FindFirstVillager();
    }

    private static void ShowCheats()
    {
        CheatMenuBuilder console = CheatMenuBuilder.Create();
        World.Tick(0.1f);
        console.Show();
        foreach (CheatGroupHeader group in World.FindAll<CheatGroupHeader>().Take(5))
            group.OnHeaderClicked();
        console.HandleLog("Sale item not found", "", LogLevel.Error);
        console.HandleLog("It broke", "at Somewhere()", LogLevel.Error);
    }

    public static TheoryData<string> Names => [.. s_screens.Keys];

    [Fact]
    public void The_kit_shows_all_its_parts()
    {
        KitSheet.Open();
        Tick(1);
        Photograph("kit");
        Assert.Equal("", string.Join("\n", Faults()));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void A_screen_shows_text_and_fits_into_every_window(string name)
    {
        s_screens[name]();
        Tick(1);
        Photograph(name);
        List<string> faults = [.. Faults()];
        Photograph(name, 1024, 600);
        faults.AddRange(Faults());
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
