using System.Reflection;
using Engine;
using Raffles;
using Screens;
using UI.Store;
using EmailMessage = Metadata.EmailMessage;

namespace Window.Tests.Screens;

/// <summary>Opens any window of the game. Those that need to be told what to show have a sample here.</summary>
internal static class SampleWindows
{
    private static readonly Dictionary<Type, Action> s_samples = new()
    {
        [typeof(AbandonPetMenu)] = static () => Open<AbandonPetMenu>(static window => window.SetData(Cat)),
        [typeof(AdoptionScreen)] = static () => Open<AdoptionScreen>(static window =>
        {
            window.SetAvailableCount(2);
            window.SetData(SampleFamily.Adult(), 260, isChild: false, Nothing, Nothing);
        }),
        [typeof(ATTPromptMenu)] = static () => Open<ATTPromptMenu>(static window => window.SetData(isRewarded: false)),
        [typeof(BabyScreenAnimated)] = BabyScreenAnimated.CheatShow,
        [typeof(BasicRewardPopup)] = static () => Open<BasicRewardPopup>(static window => window.SetData("BedPineDouble", 2)),
        [typeof(CantBuyPopup)] = static () => Open<CantBuyPopup>(static window => window.SetData(LockedFurniture)),
        [typeof(ChooseRewardPopup)] = TodoRewards.CheatChoiceReward,
        [typeof(CollectionReward)] = static () =>
            Open<CollectionReward>(static window => window.SetData("uiTripPacked", "BedPineDouble")),
        [typeof(CollegeScreenAnimated)] = static () => Open<CollegeScreenAnimated>(static window => window.SetData("Lina")),
        [typeof(ComboPopup)] = ComboPopup.Show,
        [typeof(DailyEmailScreen)] = static () => Open<DailyEmailScreen>(static window => window.SetData(
            EmailMessage.AdoptKidSuccess,
            Utils.Localize("eEventAdoptionSuccessfulDesc").Replace("[name]", "Lina").Replace("[name2]", "Sam"))),
        [typeof(DeathScreenAnimated)] = static () => Open<DeathScreenAnimated>(static window => window.SetData("Rosa")),
        [typeof(FacebookOverrideMenu)] = static () =>
            Open<FacebookOverrideMenu>(static window => window.SetData("Facebook", static _ => { })),
        [typeof(FamilyTreeInfo)] = static () =>
            Open<FamilyTreeInfo>(static window => window.SetData(GameSave.FamilyRecords.GetObjects().First().parent1!, 1)),
        [typeof(FamilyTripCooldownPopup)] = static () =>
        {
            FamilyTripController.StartCooldownTimer();
            ScreenManager.Instance.GetScreenInstance<FamilyTripCooldownPopup>().Open();
        },
        [typeof(FamilyTripFundsScreen)] = static () => FamilyTripFundsScreen.Open(""),
        [typeof(FamilyTripGiveRewardsScreen)] = static () => Open<FamilyTripGiveRewardsScreen>(static window =>
            window.SetData(FamilyTripController.EventDefinition!, FamilyTripController.EventDefinition!.rewardList[0], 2)),
        [typeof(FamilyTripPopup)] = static () => FamilyTripPopup.Open(""),
        [typeof(FirstTimeOfferPopup)] = static () =>
        {
            GameSave.FirstTimeOfferValues = new() { startTime = Clock.UtcNow.AddHours(-1), endTime = Clock.UtcNow.AddHours(23) };
            for (int frames = 0; frames < 100 && ScreenManager.Instance.TopScreen is null; frames++)
                World.Tick(0.2f);
        },
        [typeof(IntroScreenAnimated)] = IntroScreenAnimated.CheatShow,
        [typeof(InvalidGenerationPopup)] = static () =>
            InvalidGenerationPopup.Show(LockedFurniture, ItemPictures.Of(LockedFurniture.Id)),
        [typeof(IslandEventMenu)] = static () => IslandEventsManager.TriggerIslandEvent("TheNettles"),
        [typeof(MarriageProfileScreen)] = static () =>
            Open<MarriageProfileScreen>(static window => window.SetData(SampleFamily.Adult(), Nothing)),
        [typeof(MarriageScreen)] = static () => Open<MarriageScreen>(static window => window.SetData(SampleFamily.Adult(), 220, 5, 2)),
        [typeof(MarriageScreenAnimated)] = static () => Open<MarriageScreenAnimated>(static window => window.SetData("Rosa", "Theo")),
        [typeof(MorePetsPopupScreen)] = static () =>
            Open<MorePetsPopupScreen>(static window => window.SetData(GameSave.FamilyRecords.GetObjects().First().pets, 1)),
        [typeof(PeepUpgradeStoreMenu)] = static () => Treat(VillagerManager.Instance.villagers[0], menu => menu.openProfileUpgradeMenu()),
        [typeof(PetDeathScreenAnimated)] = static () => Open<PetDeathScreenAnimated>(static window => window.SetData("Biscuit")),
        [typeof(PetUpgradeStoreMenu)] = static () => Treat(Cat, menu => menu.openPetProfileUpgradeMenu()),
        [typeof(PhoneServiceScreen)] = PhoneServiceScreen.ShowPhoneScreenCheat,
        [typeof(PromotionScreenAnimated)] = static () => Open<PromotionScreenAnimated>(static window => window.SetData("Rosa")),
        [typeof(RafflePopup)] = static () => RafflePopup.Show(RafflePopup.TicketForSale, ""),
        [typeof(RaffleRewardPopup)] = static () => Open<RaffleRewardPopup>(static window =>
            window.SetData(new LottoDrawResult(new LottoItem("BedPineDouble", 1, 1, 1), 1, null))),
        [typeof(RatingPopup)] = RatingPopup.CheatShow,
        [typeof(RatingPromptMenu)] = static () => Open<RatingPromptMenu>(static window => window.SetData("birth")),
        [typeof(ResortEmailScreen)] = static () => Open<ResortEmailScreen>(static window => window.SetData(
            EmailMessage.ResortEvent, ResortStoryEventsManager.ResortEvents[0], VillagerManager.Instance.villagers[0])),
        [typeof(ResortImprovementWarningPopup)] = static () => ResortImprovementWarningPopup.Show("Room0_BasicUpgrade_Top_Room", Nothing),
        [typeof(ResortStoryEventMenu)] = static () => ResortStoryEventMenu.Show(ResortStoryEventsManager.ResortEvents[0]),
        [typeof(RewardMenu)] = RewardMenu.CheatReward,
        [typeof(RoulettePopup)] = static () =>
            Open<RoulettePopup>(static window => window.SetData(GameSave.TitleFlagRoulette()[0], CareerType.kitchen)),
        [typeof(RouletteRewardPopup)] = static () => Open<RouletteRewardPopup>(static window => window.SetData("career", 3)),
        [typeof(SalariesPopup)] = static () =>
        {
            HiredHelp.Maid.PaidUntil = GameSystem.GetGameDateTime().AddHours(-1);
            ScreenManager.Instance.GetScreenInstance<SalariesPopup>().Open();
            HiredHelp.Maid.PaidUntil = default;
        },
        [typeof(StoreBuyPopup)] = static () =>
            StoreBuyPopup.Show(Item("BedPineDouble"), ItemPictures.Of("BedPineDouble"), panel: null, storeMenu: null),
        [typeof(TipFilm)] = static () => Open<TipFilm>(static window => window.SetData(isRewarded: true, static _ => { })),
        [typeof(TodoMainPopup)] = static () =>
            Open<TodoMainPopup>(static window => window.SetData(GameSave.CurrentTitleFlagTodoList())),
        [typeof(TodoRewardPopup)] = static () =>
            Open<TodoRewardPopup>(static window => window.SetCoins(250, "A_New_Home", isInstead: true)),
    };

    private static Pet Cat => VillagerManager.Instance.Pets[0];

    private static FurnitureItemDefinition LockedFurniture =>
        UI.Store.Furniture.FurnitureStore.AllItems().MaxBy(static item => item.GenerationLock)!;

    public static IEnumerable<Type> AtHome => All.Where(static type => !IsOfResort(type));

    public static IEnumerable<Type> AtResort => All.Where(IsOfResort);

    private static IEnumerable<Type> All => typeof(AbstractScreen).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(AbstractScreen)) && !type.IsAbstract);

    public static void Open(Type window)
    {
        if (s_samples.TryGetValue(window, out Action? sample))
            sample();
        else if (window.GetMethods().Any(static method => method.Name == "SetData" && method.GetParameters().Length > 0))
            throw new InvalidOperationException($"{window.Name} needs data. Add a sample for it to {nameof(SampleWindows)}.");
        else
            typeof(SampleWindows).GetMethod(nameof(OpenPlain), BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(window).Invoke(null, null);
    }

    private static bool IsOfResort(Type window) => window.Name.Contains("Resort") || window == typeof(HospitalityUpgradeStore);

    private static void OpenPlain<T>() where T : AbstractScreen => Open<T>(static window => (window as AbstractStoreMenu)?.SetData());

    private static void Open<T>(Action<T> fill) where T : AbstractScreen
    {
        T window = ScreenManager.Instance.GetScreenInstance<T>();
        fill(window);
        window.Open();
    }

    private static void Treat(AbstractVillager one, Action<NewMenuController> open)
    {
        NewMenuController.instance!.SetSelectedVillager(one);
        open(NewMenuController.instance);
    }

    private static IStoreItem Item(string id) => DataStorage.GetStoreItem(id)!;

    private static void Nothing()
    {
    }
}
