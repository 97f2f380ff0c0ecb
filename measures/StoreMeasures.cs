using Engine.Drawing;
using Engine.Interface;
using Harness;
using Screens;
using UI.Store;
using UI.Store.Furniture;

namespace Measures;

/// <summary>Opening and scrolling stores while the household owns a thousand things. The yardstick takes about a millisecond.</summary>
internal static class StoreMeasures
{
    private const int OwnedItems = 1000;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        game.StartToMenu();
        Residents.Add("Rosa", VillagerGender.female, 30);
        Residents.SkipOpening();
        game.EnterHouse();
        List<IStoreItem> furniture = [.. FurnitureStore.AllItems()];
        for (int i = 0; i < OwnedItems; i++)
            GameSave.ServerInventory.Add(new ServerInventoryItem { ItemId = furniture[i % furniture.Count].Id, ItemInstanceId = $"{i}" });

        yield return ("opening the store hub / sorting", Opening(game, () => NewMenuController.instance!.openStoreMenu()), 5);
        yield return ("opening the services / sorting", Opening(game, () => NewMenuController.OpenStore<SpecialUpgradesStore>()), 8);
        yield return ("opening a furniture page / sorting",
            Opening(game, () => NewMenuController.instance!.openFurnitureMenuStore("FurnBedroom", 0)), 10);
        yield return ("opening and painting the plan of the house / sorting", Opening(game, () =>
        {
            NewMenuController.instance!.openHomeMenu();
            game.Tick();
            Canvas.PaintAll(new DrawList());
        }), 80);

        FurnitureStore store = NewMenuController.OpenStore<FurnitureStore>();
        IStoreItem[] few = [.. furniture.Take(20)], many = [.. Enumerable.Repeat(furniture, 10).SelectMany(items => items)];
        yield return ("showing 2,000 items / 20", Yardstick.Ratio(() => Show(store, many), () => Show(store, few)), 1.3);
        yield return ("slowest frame while scrolling all furniture / sorting",
            Yardstick.Ratio(() => ScrollThrough(game, store), Yardstick.SortNumbers, pairs: 5), 7);
    }

    // With the first frame, which lays the window out.
    private static double Opening(HeadlessGame game, Action open) => Yardstick.Ratio(() =>
    {
        ScreenManager.Instance.CloseAll();
        game.Tick();
        return Yardstick.Time(open + game.Tick);
    }, Yardstick.SortNumbers, pairs: 11);

    private static void Show(FurnitureStore store, IStoreItem[] items) =>
        store.Scroller.Show(items, ShelfPanel.Create, (panel, item) => panel.SetStorePanel(item, store));

    private static double ScrollThrough(HeadlessGame game, FurnitureStore store)
    {
        Yardstick.TidyUp();
        double slowest = 0;
        for (int page = 0; page < store.Pages.Count; page++)
        {
            slowest = Math.Max(slowest, Yardstick.Time(() => store.TabSelected(page)) + Yardstick.Time(game.Tick));
            for (int item = 0; item < store.Pages[page].Items.Count; item++)
            {
                store.Scroller.Position++;
                slowest = Math.Max(slowest, Yardstick.Time(game.Tick));
            }
        }

        return slowest;
    }
}
