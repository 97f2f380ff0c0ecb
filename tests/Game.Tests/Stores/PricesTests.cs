using UI.Store;
using UI.Store.Furniture;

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

    private void Pay(IStoreItem item)
    {
        Coins = 100_000;
        Assert.True(Purchase.Start(item), item.Id);
        Assert.True(Player.Game.PlayUntil(() => !Purchase.IsPending), item.Id);
    }
}
