using Game.Tests.Stores;
using Heritage;
using UI.Store;
using UI.Store.Furniture;

namespace Game.Tests.Family;

public sealed class FameInStoresTests : ShoppingTest
{
    private static void BecomeFamous(int fame)
    {
        var career = new Career { ID = Mother.status!.career.careerObject.id, Fame = fame };
        HeritageDataManager.Instance.heritageData.CompareAndUpdateHeritage(career);
    }

    [Theory]
    [InlineData(2, typeof(InvalidGenerationPopup))]
    [InlineData(3, typeof(StoreBuyPopup))]
    public void Fine_furniture_is_sold_only_to_a_family_with_enough_fame(int fame, Type window)
    {
        BecomeFamous(fame);
        AbstractStoreMenu.GenericBuyPopup(DataStorage.GetStoreItem("MarbleDiningTable")!, panel: null, menu: null);
        Player.Wait(1);
        Assert.IsType(window, Player.TopWindow);
    }

    [Fact]
    public void An_open_store_unlocks_fine_furniture_as_soon_as_the_family_is_famous()
    {
        FurnitureStore.OpenStoreAtItem("MarbleDiningTable");
        Player.Wait(1);
        StorePanel card = Engine.World.FindAll<StorePanel>().Single(panel => panel.StoreItem.Id == "MarbleDiningTable");
        Assert.False(card.IsForSale);
        BecomeFamous(3);
        Assert.True(card.IsForSale);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 2)]
    [InlineData(2, 4)]
    [InlineData(3, 0)] // no value for this fame
    public void A_bonus_takes_the_value_at_the_fame_rounded_half_to_even(int fame, int value)
    {
        var effect = new FameEffect { EffectTiers = { [0] = 1.5f, [1] = 2.5f, [2] = 3.5f } };
        IAppliedBonus maid = HeritageBonusManager.Instance.IAppliedBonusTypes.Single(bonus => bonus.SubTypeID == "Bonus_MaidSalary");

        maid.Activate(new Career { Fame = fame }, Mother, effect);

        Assert.Equal(value, VillagerManager.Instance.abi.amountOfAdditionalMaidSalary);
    }
}
