using Game.Tests.Stores;
using Heritage;
using UI.Store;

namespace Game.Tests.Family;

public sealed class FameInStoresTests : ShoppingTest
{
    private static void BecomeFamous(int fame)
    {
        var career = new Career { ID = Mother.status!.career.careerObject.id, Fame = fame };
        HeritageDataManager.Instance.heritageData.CompareAndUpdateHeritage(career);
        HeritageBonusManager.Instance.ApplyToHousehold();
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
    public void The_maid_charges_less_in_a_famous_house()
    {
        BecomeFamous(2);
        Player.OpenStore("uiStoreSpecial");
        Assert.Equal(600 - 40, Buy("MaidService"));
    }
}
