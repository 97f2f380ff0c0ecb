using System.Numerics;
using Engine;
using Hearthvale.Weather;
using Screens;
using UI.Store;

namespace Game.Tests.Save.Kills;

/// <summary>What players do just before they leave, one row each. <see cref="LeavingTests"/> plays them.</summary>
internal static class Deeds
{
    public static List<Deed> All { get; } =
    [
        Use("PetMedicine", () => Sick(true), () => Household.Pets.Exists(pet => !pet.IsSick())),
        Use("WeedBomb", () => CollectiblesManager.SpawnWeedAt(new Vector3(2100, 1700, 0)), () => CollectiblesManager.WeedCount == 0),
        Use("RainInABottle", () => WeatherManager.Present!.SetCurrent(EWeather.Sunny, 0), () => WeatherManager.Current == EWeather.Raining)
            with { Passes = true },
        Use("FireworkRocket", () => { }, () => Household.villagers.Exists(person => person.GetBev() == "GotoFireworks"))
            with { Passes = true },
        Use("PetTreat", () => Household.Pets[0].GetStatus().Training = 10, () => Household.Pets[0].Training > 10, () => Household.Pets[0]),
        new("a hammock", game => Buy(game, DataStorage.GetStoreItem("HammockStriped")!, static _ => { },
            static () => GameSave.GetServerInventoryItemList("HammockStriped")!.Count)),
        new("a mouse", game => Buy(game, DataStorage.GetPetItem("PetMousePlain")!, static _ => Household.PurchasePet("PetMousePlain"),
            static () => GameSave.Pets.Count)),
        new("boarding school", SendToSchool),
        new("an event's letter", ReceiveLetter),
        new("a turn at the wheel", SpinWheel) { Passes = true },
        new("an adoption's card", OpenAdoption),
        new("a look at the heirs", LookAtHeirs),
        new("a tutor", CallTutor),
        new("a lesson", Praise),
        Use("Meds1", () => Ann.SetSymptom(VillagerSymptom.throat), () => !Ann.status!.disease.SymptomActive(VillagerSymptom.throat)),
        Use("Meds9", () => Ann.status!.fertility = 30, () => Ann.status!.fertility > 30),
        Use(
            "Groceries1",
            () => Array.Clear(Ann.Nutrients!.nutrients),
            () => Ann.Nutrients!.NutrientActive(FoodGroups.grains),
            () => World.Find<KitchenTableIntObject>()!),
        new("a bought event", BuyEvent),
    ];

    private static VillagerManager Household => VillagerManager.Instance;

    private static Villager Ann => Person("Ann");

    private static Villager Person(string name) =>
        Household.villagers.Single(person => person.FirstName.StartsWith(name, StringComparison.Ordinal));

    /// <param name="on">Null for Ann.</param>
    private static Deed Use(string itemId, Action prepare, Func<bool> hasCome, Func<InteractiveObject>? on = null) => new(itemId, game =>
    {
        // It is still there if the last one was never carried out.
        if (!GameSave.IsServerInventoryItemAcquired(itemId))
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + itemId);
        game.PlayUntil(() => GameSave.IsServerInventoryItemAcquired(itemId));
        prepare();
        game.PlayUntil(() => Ann.IsHere() && !Ann.IsCaringForBaby(), seconds: 60);
        InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
        game.Play(1);
        for (int page = 0; page < 5 && Tile() == null; page++)
        {
            World.Find<InventoryStrip>()!.TurnPage(1);
            game.Play(1);
        }

        Tile()!.OnPointerClick();
        InteractiveObject user = on?.Invoke() ?? Ann;
        user.Touched(GameController.GetInputController()!);
        Assert.True(InventoryBar.Instance.Stock.CountOf(itemId) == 0, $"{itemId} wasn't taken.");
        return new(() => GameSave.IsServerInventoryItemAcquired(itemId), hasCome);

        ClickableItem? Tile() => World.FindAll<ClickableItem>().Find(tile => tile.itemID == itemId);
    });

    private static void Sick(bool isSick)
    {
        foreach (Pet pet in Household.Pets)
        {
            pet.SetIsSick(isSick);
            pet.ForceSave();
        }
    }

    /// <param name="count">Rises with the purchase.</param>
    private static Deed.Promise Buy(HeadlessGame game, IStoreItem item, Action<List<ServerInventoryItem>> bought, Func<int> count)
    {
        int before = count();
        Assert.True(Purchase.Start(item, bought));
        game.PlayUntil(() => !Purchase.IsPending);
        return new(() => false, () => count() > before);
    }

    private static Deed.Promise SendToSchool(HeadlessGame game)
    {
        Person("Lina").ResetLeftHome();
        return Buy(
            game,
            DataStorage.GetStoreItem("BoardingSchool")!,
            static _ =>
            {
                Person("Lina").SetLeftHome("ShortTermBoardingSchool");
                Person("Lina").ForceSave();
            },
            static () => Person("Lina").LeavingHome() || Person("Lina").LeftHome() ? 1 : 0);
    }

    private static Deed.Promise ReceiveLetter(HeadlessGame game)
    {
        IslandEventsManager.TriggerIslandEvent("OhNo");
        return new(() => false, () => GameSave.IslandEventPending.Contains("OhNo"));
    }

    private static Deed.Promise SpinWheel(HeadlessGame game)
    {
        GameSave.GetRouletteSettings().CoinBonusMultiplier = 1;
        RoulettePopup wheel = ScreenManager.Instance.GetScreenInstance<RoulettePopup>();
        RouletteRewardItem[] pieces =
            [.. Enumerable.Repeat(new RouletteRewardItem { rewardType = "coin", rewardAmount = 3, weight = 1 }, 8)];
        wheel.SetData(new Roulette { reward = [.. pieces] }, CareerType.office);
        wheel.Open();
        wheel.Spin();
        return new(() => false, () => GameSave.GetRouletteSettings().CoinBonusMultiplier == 3);
    }

    private static Deed.Promise OpenAdoption(HeadlessGame game)
    {
        int coins = GameSave.GetCurrency(Currency.Coins);
        Assert.True(Purchase.Start(DataStorage.GetStoreItem("Adoption")!));
        game.PlayUntil(() => ScreenManager.Instance.TopScreen is AdoptionScreen);
        return new(() => GameSave.GetCurrency(Currency.Coins) >= coins, () => GameSave.AdoptionPending);
    }

    private static Deed.Promise LookAtHeirs(HeadlessGame game)
    {
        AchievementManager.ResetAchievement("FourEnough");
        AchievementManager.UpdateAchievement("FourEnough", 2);
        GameController.ReAdoptFamily();
        return new(() => false, () => AchievementManager.GetAchievementProgress("FourEnough") == 2);
    }

    private static Deed.Promise BuyEvent(HeadlessGame game)
    {
        int coins = GameSave.GetCurrency(Currency.Coins);
        Assert.True(Purchase.Start(DataStorage.GetStoreItem("IslandEvent")!));
        game.PlayUntil(() => !Purchase.IsPending);
        return new(
            () => GameSave.GetCurrency(Currency.Coins) >= coins,
            () => GameSave.BoughtEvents.Count > 0 || GameSave.ShownBoughtEvent.Length > 0);
    }

    private static Deed.Promise CallTutor(HeadlessGame game)
    {
        Villager pupil = Person("Tim");
        pupil.StartPlan("GettingTutored");
        RepairCalls.SendTutor(pupil);
        return new(
            () => game.HappensWithin(600, () => Person("Tim").currentObject is Villager { villagerType: VillagerType.tutor }),
            () => false);
    }

    private static Deed.Promise Praise(HeadlessGame game)
    {
        VillagerPlan plan = DataStorage.FindPlan("OrganizingBooks")!;
        Ann.StartPlan(plan);
        Ann.InvokeReward(addBehavior: true);
        int weight = Ann.Liklihood[plan.uniqueId];
        return new(() => false, () => Ann.Liklihood[plan.uniqueId] == weight);
    }
}
