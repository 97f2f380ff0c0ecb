using System.Numerics;
using Screens;

namespace Window.Tests.Inventory;

public sealed class InventoryShots : PlayedWindow
{
    [Fact]
    public void The_bar_and_the_reward_of_an_outfit()
    {
        Player.StartNewGame();
        IEnumerable<string> items =
        [
            .. DataStorage.StoreItems.OfType<FurnitureItemDefinition>().Where((_, index) => index % 4 == 0).Select(item => item.Id),
            .. DataStorage.ClothingItems.Take(6).Select(item => item.itemId),
            "Meds3", "Candy", "FireworkRocket", "CouchTwoSeatBlue", "CouchTwoSeatBlue",
        ];
        foreach (string item in items)
            GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = item, ItemInstanceId = $"{Guid.NewGuid()}" }, 1);

        Player.Drag(Player.FindInBar("CouchTwoSeatBlue"), Target.OnScreen(new Vector2(640, 400)), () => Photograph("bar-carrying"));
        Player.Wait(2);
        Photograph("bar-furniture");
        Player.FindInBar(DataStorage.ClothingItems[0].itemId);
        Photograph("bar-clothes");
        Player.Click(Player.FindInBar("Groceries1"));
        Photograph("bar-pantry");

        BasicRewardPopup popup = ScreenManager.Instance.GetScreenInstance<BasicRewardPopup>();
        popup.SetData(DataStorage.ClothingItems[0].itemId, 2);
        popup.Open();
        Player.Wait(0.6);
        Photograph("reward-outfit");
        Player.CloseWindow();
        Assert.True(InventoryBar.Instance.IsVisible);
    }
}
