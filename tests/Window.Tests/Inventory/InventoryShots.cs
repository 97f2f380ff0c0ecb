using System.Numerics;
using Engine;
using Engine.Interface;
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
            GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = item, ItemInstanceId = $"{Guid.NewGuid()}" });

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

    [Fact]
    public void An_item_in_an_alert_and_in_the_test_window()
    {
        Player.StartNewGame();
        AlertPop.ShowImage("sofa", "A sofa", "Will it fit?", ["AP_Yes"], onClose: null, priority: false, 600, Item("CouchTwoSeatBlue"));
        Photograph("alert-furniture");
        AlertPop.Hide();
        IStoreItem table = Item("MarbleDiningTable");
        ((FurnitureItemDefinition)table).DeserializeCustomData("""{"Fame": 3}""");
        AlertPop.ShowImage("table", "A table", "Will it fit?", ["AP_Yes"], onClose: null, priority: false, 600, table);
        Assert.False(AlertPop.IsShowing("table"));
        Player.Wait(1.5);
        Player.Click("uiStoreWait");

        TestButtonsMenu.CheatShow();
        Player.Wait(1);
        World.Find<InputField>()!.EndEdit!("CouchTwoSeatBlue");
        Player.Drag(World.Find<GenerationPanel>()!, Target.OnScreen(new Vector2(320, 540)));
        Photograph("test-buttons");
        Assert.InRange(World.Find<GenerationPanel>()!.Rect().AnchoredPosition.X, -330, -310);

        static IStoreItem Item(string id) => DataStorage.GetStoreItem(id)!;
    }
}
