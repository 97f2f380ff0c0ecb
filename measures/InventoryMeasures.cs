using Harness;

namespace Measures;

/// <summary>Opening the inventory bar. The yardstick takes about a millisecond.</summary>
internal static class InventoryMeasures
{
    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        game.StartToMenu();
        Residents.Add("Rosa", VillagerGender.female, 30);
        Residents.SkipOpening();
        game.EnterHouse();
        string[] furniture = [.. DataStorage.StoreItems.Where(item => item.InventoryTab == "Living").Select(item => item.Id)];

        Own(furniture.Take(20));
        double few = Opening(game);
        Own(Enumerable.Repeat(furniture, 1000).SelectMany(items => items).Take(980));
        double many = Opening(game);

        yield return ("opening the inventory bar with 1,000 items / sorting", many, 6);
        yield return ("opening the inventory bar with 1,000 items / 20", many / few, 1.4);
    }

    private static void Own(IEnumerable<string> items) =>
        GameSave.ServerInventory.AddRange(items.Select(item => new ServerInventoryItem { ItemId = item }));

    // From another tab, so that all tiles are made anew.
    private static double Opening(HeadlessGame game) => Yardstick.Ratio(() =>
    {
        InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
        game.Tick();
        InventoryBar.SetOpen(false);
        return Yardstick.Time(() =>
        {
            InventoryBar.SetOpen(true);
            game.Tick();
        });
    }, Yardstick.SortNumbers);
}
