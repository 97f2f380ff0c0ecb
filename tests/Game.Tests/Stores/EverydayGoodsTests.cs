using System.Numerics;
using Engine;
using UI.Store;

namespace Game.Tests.Stores;

/// <summary>Buys everything that the food store, flea market, clothing store and career store sell, and uses it.</summary>
public sealed class EverydayGoodsTests : ShoppingTest
{
    /// <summary>For each item: prepares the household, and returns what must be true after the use.</summary>
    private static readonly Dictionary<string, Func<Func<bool>>> s_effects = new()
    {
        ["Groceries1"] = Feeds(100, FoodGroups.grains),
        ["Groceries2"] = Feeds(100, FoodGroups.dairy),
        ["Groceries3"] = Feeds(100, FoodGroups.meats),
        ["Groceries4"] = Feeds(100, FoodGroups.veggies),
        ["GoodGroceries1"] = Feeds(130, FoodGroups.grains),
        ["GoodGroceries2"] = Feeds(130, FoodGroups.dairy),
        ["GoodGroceries3"] = Feeds(130, FoodGroups.meats),
        ["GoodGroceries4"] = Feeds(130, FoodGroups.veggies),
        ["UltimateGroceries"] = Feeds(700, FoodGroups.grains, FoodGroups.dairy, FoodGroups.meats, FoodGroups.veggies),
        ["PetFoodBag"] = Changes(() => GameSave.GetCurrency(Currency.PetFood), 80, 80),
        ["PetFoodOrganic"] = Changes(() => GameSave.GetCurrency(Currency.PetFood), 140, 140),
        ["Meds1"] = Cures(VillagerSymptom.throat),
        ["Meds2"] = Cures(VillagerSymptom.stomach),
        ["Meds3"] = Cures(VillagerSymptom.head),
        ["Meds4"] = Cures(VillagerSymptom.lung),
        ["Meds5"] = Cures(VillagerSymptom.skin),
        ["Meds6"] = Cures(VillagerSymptom.nose),
        ["Meds7"] = Given(() => Illness.hasInfection = true, Then(() => !Illness.hasInfection)),
        ["Meds8"] = Given(() => Illness.hasSevereInfection = true, Then(() => !Illness.hasSevereInfection)),
        ["Meds9"] = Changes(() => Mother.status!.fertility, 18, 18),
        ["Meds10"] = Then(() => AlertPop.IsShowing("DiagnosisHeader")),
        ["SuperBabyBoost"] = Changes(() => Mother.status!.fertility, 21, 21),
        ["EnergyDrink"] = Changes(() => Mother.Energy, 25, 34),
        ["HotSoup"] = Changes(() => Mother.Hunger, -25, -25),
        ["HerbalTea"] = Changes(() => Mother.Energy, -5, -5),
        ["Candy"] = Changes(() => Mother.Happiness, 2, 3),
        ["FruitCandy"] = Changes(() => Mother.Happiness, 2, 4),
        ["MintCandy"] = Changes(() => Mother.Energy, 3, 3),
        ["AniceCandy"] = Changes(() => Mother.Happiness, 1, 1),
        ["CinnamonCandy"] = Changes(() => Mother.Happiness, 3, 3),
        ["SaltyCandy"] = Changes(() => Mother.Happiness, -2, -2),
        ["FloorCandy"] = Starts("Jump"),
        ["ForeignCandy"] = Starts("Jump"),
        ["Movie1"] = Then(() => Child.GetCurrentPlanId() == "WatchMovie" && Child.planObject!.GetOnState()),
        ["Movie2"] = Then(() => Child.GetCurrentPlanId() == "WatchMovie" && Child.planObject!.GetOnState()),
        ["Movie3"] = Then(() => Child.GetCurrentPlanId() == "WatchMovie" && Child.planObject!.GetOnState()),
        ["HobbyBook"] = Given(() => Mother.LikesList().Clear(), Changes(() => Mother.LikesList().Count, 1, 1)),
        ["MagazineKitchen"] = Advances(CareerType.kitchen),
        ["MagazineOffice"] = Advances(CareerType.office),
        ["MagazineWorkshop"] = Advances(CareerType.workshop),
        ["WeedBomb"] = Given(() => CollectiblesManager.SpawnWeedAt(new Vector3(2100, 1700, 0)), Starts("ItemUse")),
        ["Perfume"] = Starts("CelebratingMarriage2"),
        ["MagicBarker"] = Given(() => Child.GiveUp(), Starts("TellStory")), // the film goes on otherwise
        ["PraiseMedal"] = Changes(() => Mother.Happiness + Mother.HappinessTrend, 1, 1000),
        ["StrictLetter"] = Changes(() => Mother.Happiness + Mother.HappinessTrend, -1000, -1),
        ["BubbleBath"] = Changes(() => Mother.Dirtiness, -40, -40),
        ["FogInABottle"] = Starts("ItemUse"),
        ["SnowInABottle"] = Starts("ItemUse"),
        ["SunInABottle"] = Starts("ItemUse"),
        ["RainInABottle"] = Starts("ItemUse"),
        ["FireworkRocket"] = Starts("ItemUse"),
        ["FireworkFountain"] = Starts("ItemUse"),
    };

    private static VillagerDisease Illness => Mother.status!.disease;

    [Fact]
    public void Food_medicine_and_treats_do_what_they_say()
    {
        foreach (ServerInventoryItem owned in GameSave.ServerInventory.Where(item => s_effects.ContainsKey(item.ItemId)).ToArray())
            EventManager.Cloud.OnConsumeItem(owned);
        RoomManager.BuildAllRoomsCheat();
        Player.Wait(1);
        Marry();
        PlaceTelevision();
        IStoreItem[] goods = [.. Offers("Food", "FleaMarket").Where(item => item.InventoryTab == InventoryTabData.FoodAndMedicine)];
        Assert.Equal(s_effects.Keys.Order(), goods.Select(item => item.Id).Order());

        Assert.Empty(goods.Where(item => !Works(item)).Select(item => item.Id).ToArray());
        // What somebody was still to carry out is back, since the next item made them drop it.
        Assert.All(InventoryBar.Instance.Stock.ItemsOf(InventoryTabData.FoodAndMedicine), item => Assert.True(IsUsedUpLater(item), item));
        Assert.Empty(Player.Game.Errors);
    }

    [Fact]
    public void Soup_is_not_given_to_the_dead()
    {
        Pay(Offers("Food").First(item => item.Id == "HotSoup"));
        InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
        Player.Game.Play(0.6);
        Mother.Health = 0;
        Player.Game.Play(0.1);

        World.FindAll<ClickableItem>().Single(clickable => clickable.itemID == "HotSoup").OnPointerClick();
        Mother.TouchStart(GameController.GetInputController()!);
        Player.Game.Play(1);

        Assert.Equal(("BeingDead", 1), (Mother.GetBev(), Owned("HotSoup")));
    }

    [Fact]
    public void Whoever_has_had_an_energy_drink_sprints()
    {
        Mother.LikesList().Clear();
        Assert.NotEqual(GameSettings.sprintSpeed, Mother.GetSpeed("walk"));

        Assert.True(Works(Offers("Food").First(item => item.Id == "EnergyDrink")));
        Player.WaitUntil(() => Mother.GetSpeed("walk") == GameSettings.sprintSpeed, 20);
    }

    [Fact]
    public void Second_hand_furniture_can_be_placed_and_papers_are_kept_out_of_the_bar()
    {
        foreach (IStoreItem item in Offers("FleaMarket").Where(item => item.InventoryTab != InventoryTabData.FoodAndMedicine))
        {
            Pay(item);
            Assert.Equal(item.HideInInventory ? 0 : 1, InventoryBar.Instance.Stock.CountOf(item.Id));
            Assert.True(item.HideInInventory || AssetLoader.GetItemDataObject(item.Id, null) is FurnitureDataObject, item.Id);
        }
    }

    [Fact]
    public void Every_outfit_dresses_a_person()
    {
        Villager father = Marry();
        foreach (ClothingStoreItemDefinition outfit in DataStorage.ClothingItems.Where(item => item.storeItem.Tabs is [_, ..]))
        {
            Pay(outfit);
            Villager wearer = outfit.customData.Gender == VillagerGender.male ? father : Mother;
            new UI.ClothingTabItem { itemID = outfit.Id }.Apply(wearer);
            Assert.Same(outfit, DataStorage.GetClothingItemBySkinId(wearer.status!.bodySkinId, wearer.Gender));
        }

        Assert.Empty(Player.Game.Errors);
    }

    [Fact]
    public void Career_equipment_appears_in_its_room_and_raises_the_tech_level_to_ten()
    {
        RoomManager.BuildAllRoomsCheat();
        Player.Wait(1);
        IStoreItem[] equipment = [.. Offers("Career")];
        Assert.DoesNotContain(equipment, IsShown);

        Array.ForEach(equipment, Pay);

        Assert.Empty(equipment.Where(item => !IsShown(item)).Select(item => item.Id).ToArray());
        Assert.All([TechType.kitchen, TechType.office, TechType.workshop], tech => Assert.Equal(10, GameSave.GetTechLevel(tech)));

        static bool IsShown(IStoreItem item) =>
            World.FindAll<InventoryInteractiveObject>().Exists(fixture => fixture.requiredInventoryItem == item.Id);
    }

    private static IEnumerable<IStoreItem> Offers(params string[] tabs) =>
        tabs.SelectMany(StoreListing.Items).Select(item => StoreListing.AdjustPrice(item));

    private static Func<Func<bool>> Then(Func<bool> holds) => () => holds;

    private static Func<Func<bool>> Starts(string plan) => Then(() => Mother.GetCurrentPlanId() == plan);

    private static Func<Func<bool>> Given(Action prepare, Func<Func<bool>> effect) => () =>
    {
        prepare();
        return effect();
    };

    private static Func<Func<bool>> Changes(Func<int> value, int least, int most) => () =>
    {
        int before = value();
        return () => value() - before >= least && value() - before <= most;
    };

    private static Func<Func<bool>> Cures(VillagerSymptom symptom) =>
        Given(() => Array.Fill(Illness.symptoms, true), Then(() => !Illness.SymptomActive(symptom) && Illness.GetSymptomsCount() == 6));

    private static Func<Func<bool>> Feeds(int amount, params FoodGroups[] groups) => () =>
    {
        Array.Clear(Child.Nutrients!.nutrients);
        Func<bool> isStored = Changes(() => GameSave.GetCurrency(Currency.Food), amount, amount)();
        return () => isStored() && groups.All(Child.Nutrients.NutrientActive) && Child.Nutrients.FoodGroupsActive() == groups.Length;
    };

    private static Func<Func<bool>> Advances(CareerType career) => Given(() =>
    {
        while (Mother.CareerType != career)
            Mother.status!.career.Reset(isCareerChange: true);
        Mother.status!.career.careerProgress = 0;
    }, Then(() => Mother.status!.career.careerProgress > 0));

    private static Villager Marry()
    {
        Villager father = VillagerManager.Instance.CreateVillager("", VillagerGender.male, 30);
        VillagerManager.Instance.AddVillager(father);
        return father;
    }

    private void PlaceTelevision()
    {
        string television = UI.Store.Furniture.FurnitureStore.AllItems()
            .First(item => AssetLoader.GetItemDataObject(item.Id, null) is FurnitureDataObject { ObjectType: "TVFurn" }).Id;
        House.FurnishedHouse.Drop(House.FurnishedHouse.Take(television), new Vector2(2100, 1700));
        Player.Game.Tick();
    }

    private void Pay(IStoreItem item)
    {
        int owned = Owned(item.Id);
        Coins = item.Cost;
        Assert.True(Purchase.Start(item), item.Id);
        Player.Game.PlayUntil(() => Owned(item.Id) == owned + 1, wanted: $"{item.Id} to come");
    }

    private bool Works(IStoreItem item)
    {
        Pay(item);
        InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
        Player.Game.Play(0.6);
        ClickableItem tile = World.FindAll<ClickableItem>().Single(clickable => clickable.itemID == item.Id);
        Mother.Energy = Mother.Happiness = Mother.Hunger = Mother.Dirtiness = 50;
        Mother.status!.fertility = 30;
        Illness.Set(new VillagerDisease());
        Func<bool> hasWorked = s_effects[item.Id]();

        tile.OnPointerClick();
        InteractiveObject target = tile is Groceries ? World.Find<KitchenTableIntObject>()! : Mother;
        target.Touched(GameController.GetInputController()!);

        return hasWorked() && (IsUsedUpLater(item.Id)
            ? InventoryBar.Instance.Stock.CountOf(item.Id) == 0 && Owned(item.Id) == 1
            : Player.Game.HappensWithin(10, () => Owned(item.Id) == 0));
    }

    private static bool IsUsedUpLater(string itemId) => DataStorage.GetVillagerItem(itemId)?.customData.isUsedUpByPlan == true;
}
