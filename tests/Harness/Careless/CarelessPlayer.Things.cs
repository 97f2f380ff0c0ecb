using System.Numerics;
using Engine.Interface;
using UI.Store;

namespace Harness.Careless;

/// <content>Buys anything and uses it on anybody. Clicks alone would hardly ever get that far.</content>
public sealed partial class CarelessPlayer
{
    private void Buy()
    {
        if (!HasWorld())
            return;
        VillagerItemDefinition item = Pick(DataStorage.VillagerItems.FindAll(item => item.Cost > 0 && !item.HideInInventory));
        Tell($"buys {item.Id}");
        Purchase.Start(item);
        Live(0.5);
    }

    private void UseSomething()
    {
        if (!HasWorld() || !InventoryBar.IsNotNull() || Sight.TopWindow() is not null || !TryClick("uiHudPantry"))
            return;
        Live(1.2);
        (Vector2 Point, string Name)[] tiles =
        [
            .. Engine.World.FindAll<InventoryItemUI>()
                .Select(tile => (Point: Sight.PressPoint((RectTransform)tile.Transform), tile.ID))
                .Where(tile => tile.Point is not null).Select(tile => (tile.Point!.Value, tile.ID)),
        ];
        if (tiles.Length == 0)
            return;
        (Vector2 point, string name) = Pick(tiles);
        Click(point, name);
        if (FindFreePoint() is { } somebody)
            Click(somebody, "somebody, to use it on");
    }
}
