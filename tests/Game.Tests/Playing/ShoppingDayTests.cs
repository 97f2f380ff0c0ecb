using System.Numerics;
using Engine;
using Hearthvale.UI;

namespace Game.Tests.Playing;

/// <summary>Buying, owning and using, by clicks from a new game. The test only supplies the coins, an illness and the sale.</summary>
public sealed class ShoppingDayTests : IDisposable
{
    private const string Sofa = "CouchTwoSeatBlue", Equipment = "KitchenSpiceRack";

    private static readonly Vector2 s_meadow = new(2100, 1700);

    private readonly Player _player = new();

    private static Villager Founder => VillagerManager.Instance.villagers[0];

    private static string Career => Founder.CareerObject.name;

    private static int Food => GameSave.GetCurrency(Currency.Food);

    private static bool ShowsEquipment => World.FindAll<InventoryInteractiveObject>().Exists(one => one.requiredInventoryItem == Equipment);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_household_buys_and_uses_things_and_has_them_after_a_restart()
    {
        _player.StartNewGame();
        Serve("Groceries1");
        GameSave.SetCurrency(Currency.Coins, 5000);
        Shop("uiStoreFood", () => "Groceries2", () => "Meds1");
        Serve("Groceries2");
        CureSoreThroat();
        BuyPlaceAndSellSofa();
        int skin = BuyAndWearOutfit();
        Assert.False(ShowsEquipment);
        Shop("uiStoreCareer", () => Equipment);
        Assert.True(ShowsEquipment);
        BuyTreatment();
        int age = BuyTimeWarp();
        _player.Click("uiHudBank");
        Assert.IsType<BankMenu>(_player.TopWindow);
        Assert.True(_player.Sees("uiBankTitle"));
        _player.CloseWindows();
        (int coins, int food, string career) = (Money.Balance, Food, Career);

        _player.ComeBackAfter(TimeSpan.FromMinutes(1));

        Assert.Equal((skin, age, career), (Founder.status!.bodySkinId, Founder.DisplayAge(), Career));
        Assert.InRange(Money.Balance, coins, coins + 200);
        Assert.InRange(Food, food - 20, food + 50);
        Assert.True(ShowsEquipment);
        Assert.All([Sofa, "Groceries1", "Groceries2", "Meds1"], item => Assert.False(GameSave.IsServerInventoryItemAcquired(item)));
        Assert.Single(InventoryBar.Instance.Stock.ItemsOf(InventoryTabData.Clothing));
    }

    [Fact]
    public void The_doctors_note_leads_to_all_the_medicine_that_it_names()
    {
        _player.StartNewGame();
        GameSave.SetCurrency(Currency.Coins, 5000);
        Founder.SetSymptom(VillagerSymptom.throat);
        Founder.SetSymptom(VillagerSymptom.nose);
        Shop("uiStoreFood", () => "Meds10");
        _player.Use("Meds10", Founder);

        _player.Click("DiagnosisMedicine");
        _player.Click("uiStoreBuy");
        _player.Click("uiStoreBuy");
        _player.WaitUntil(() => InventoryBar.SelectedClickable is { itemID: "Meds1" });
        _player.Click(Founder);
        _player.Use("Meds6", Founder);
        Assert.True(Founder.status!.disease.IsWell());
    }

    private void Serve(string groceries)
    {
        int before = Food;
        _player.Use(groceries, World.Find<KitchenTableIntObject>()!);
        Assert.Equal("PuttingAwayGroceries", Founder.GetCurrentPlanId());
        _player.WaitUntil(() => Food >= before + 90);
        CloseBar();
    }

    private void CureSoreThroat()
    {
        Founder.SetSymptom(VillagerSymptom.throat);
        _player.Use("Meds1", Founder);
        Assert.False(Founder.status!.disease.SymptomActive(VillagerSymptom.throat));
        CloseBar();
    }

    private void BuyPlaceAndSellSofa()
    {
        GameSave.SaveFurnitureSaleData(new FurnitureSaleData(TimeSpan.FromDays(1), [Sofa]));
        Shop("uiStoreFurniture", () => Sofa);
        Assert.Equal(90u, GameSave.GetServerInventoryItem(Sofa)!.UnitPrice);

        _player.Drag(_player.FindInBar(Sofa), s_meadow);
        string facing = Placed().facingDirection;
        _player.Click(World.Find<ObjectPlacementRotationArrow>()!);
        Assert.NotEqual(facing, Placed().facingDirection);

        _player.Drag(Placed(), "ItemIcons");
        Assert.DoesNotContain(Sofa, GameSave.GetFurnitureIdsOnMap()!);

        _player.Drag(Sofa, s_meadow);
        _player.Drag(Placed(), GateIntObject.Instance!);
        int coins = Money.Balance;
        _player.Click("uiDeedSell");
        _player.WaitUntil(() => Money.Balance >= coins + 45);
        Assert.Equal(0, InventoryBar.Instance.Stock.CountOf(Sofa));
        CloseBar();

        static PlaceableInteractiveObject Placed() =>
            FurnitureOnMapManager.Instance.GetAllFurniture().Single(one => one.identifier == Sofa);
    }

    private int BuyAndWearOutfit()
    {
        ClothingStoreItemDefinition outfit = null!;
        Shop("uiStoreClothing", () => (outfit = GameSave.ClothingStoreItems!.Select(id => DataStorage.GetClothingItem(id!)!)
            .First(one => one.customData.Gender == Founder.Gender && one.customData.BodySkinId != Founder.status!.bodySkinId)).Id);
        _player.Use(outfit.Id, Founder);
        Assert.Equal(outfit.customData.BodySkinId, Founder.status!.bodySkinId);
        CloseBar();
        return outfit.customData.BodySkinId;
    }

    private void BuyTreatment()
    {
        string career = Career;
        _player.Click(Founder);
        _player.Click("PortraitButton");
        _player.Click("uiProfileUpgrade");
        _player.Buy("CareerChanges");
        Assert.NotEqual(career, Career);
        _player.CloseWindows();
    }

    private int BuyTimeWarp()
    {
        int age = Founder.DisplayAge();
        Shop("uiStoreSpecial", () => "TimeWarp");
        Assert.True(Founder.DisplayAge() > age);
        return Founder.DisplayAge();
    }

    private void Shop(string store, params Func<string>[] items)
    {
        _player.OpenStore(store);
        foreach (Func<string> item in items)
            _player.Buy(item());
        _player.CloseWindows();
    }

    private void CloseBar()
    {
        _player.CloseWindows();
        _player.Click("uiSettingsDone");
    }
}
