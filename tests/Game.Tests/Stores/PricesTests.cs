using Engine;
using UI.Store;
using UI.Store.Furniture;
using UI.Store.Pets;
using PriceRule = Backend.PriceRule;

namespace Game.Tests.Stores;

public sealed class PricesTests : ShoppingTest
{
    [Fact]
    public void Every_item_costs_what_its_store_shows()
    {
        // It raises the salary, not the price of the first day.
        VillagerManager.Instance.abi.amountOfAdditionalMaidSalary = 50;
        IEnumerable<IStoreItem> listed = DataStorage.StoreItems.Where(item => item.Tabs is [_, ..])
            .Concat(DataStorage.VillagerItems.Select(item => item.storeItem))
            .Select(item => StoreListing.AdjustPrice(item, level: 3))
            .Concat(new FurnitureStoreSaleMenu().CreateItems());

        Assert.Empty(listed.Select(item => (item.Id, Shown: item.Cost, Charged: PriceCharged(() => Pay(item))))
            .Where(price => price.Shown != price.Charged).ToArray());
    }

    [Fact]
    public void A_price_rule_counts_for_every_kind_of_item()
    {
        (string Kind, Action<NewMenuController> Open)[] stores =
        [
            ("furniture", menus => menus.openFurnitureMenuStore("FurnBedroom", 0)),
            ("furniture on sale", menus => menus.openFurnitureMenu()),
            ("pet", _ => PetStore.OpenStoreAtItem("PetTabbyPlain")),
            ("outfit", menus => menus.openClothingMenu()),
            ("room", menus => menus.openHomeMenu()),
            ("groceries", menus => menus.openFoodMenu()),
            ("equipment", menus => menus.openCareerMenu()),
            ("odd thing", menus => menus.openFleaMarketMenu()),
            ("service", menus => menus.openSpecialUpgradeMenu()),
        ];
        IReadOnlyList<PriceRule> rules = PriceRule.All;
        PriceRule.All = [new PriceRule(static _ => true, DefaultShare: 0.5f)];
        try
        {
            Assert.All(stores, store => AssertHalfPrice(store.Open));
        }
        finally
        {
            PriceRule.All = rules;
        }
    }

    /// <summary>Buys the first thing that the store offers.</summary>
    private void AssertHalfPrice(Action<NewMenuController> open)
    {
        Coins = 100_000;
        open(NewMenuController.instance!);
        Player.Wait(1);
        if (Player.TopWindow is RoomStore)
            Player.Click("uiRoomsRoom2");
        StorePanel panel = World.FindAll<StorePanel>().First(panel => panel.IsForSale && Player.CanClick(panel.BuyButton));
        IStoreItem item = panel.StoreItem;
        int half = PriceRule.Scale(item.GetStoreItem().cost, 0.5f);
        if (item is DiscountedStoreItemDefinition)
            half = PriceRule.Scale(half, 0.5f);

        Assert.Equal(half, item.Cost);
        Player.Click(panel.BuyButton);
        Assert.True(Player.Sees(Utils.NumberFormat(half)), $"The popup asks another price for {item.Id} than {half}.");
        Assert.Equal(half, PriceCharged(() =>
        {
            Player.Click("uiStoreBuy");
            Player.WaitUntil(() => !Purchase.IsPending);
        }));
        Player.Wait(1);
        Player.CloseWindows();
    }

    private void Pay(IStoreItem item)
    {
        Coins = 100_000;
        Assert.True(Purchase.Start(item), item.Id);
        Player.Game.PlayUntil(() => !Purchase.IsPending, wanted: $"{item.Id} to be paid");
    }
}
