using UI.Store;

namespace Harness;

public sealed partial class Player
{
    /// <summary>Clicks the HUD's store button, then a shop of the street.</summary>
    public void OpenStore(string shop)
    {
        Click("uiHudStore");
        Click(shop);
    }

    /// <summary>Scrolls the open store with the wheel until the item's panel is in view.</summary>
    public StorePanel FindInStore(string itemId)
    {
        StoreScroller strip = (TopWindow as AbstractStoreMenu)?.Scroller ?? throw Game.Failure("No store is open.");
        for (int notches = 0; notches < 100; notches++)
        {
            if (strip.Visible<StorePanel>().FirstOrDefault(panel => panel.StoreItem.Id == itemId) is { } found)
                return found;
            int before = strip.Position;
            Wheel(-1, strip.ScrollRect);
            if (strip.Position == before && !strip.IsInfinite)
                Wheel(MostNotches / 10, strip.ScrollRect);
        }

        throw Game.Failure($"The store doesn't offer {itemId}.");
    }

    /// <summary>Closes all windows, alerts and goal popups that shopping has left open.</summary>
    public void CloseWindows()
    {
        while (TopWindow is not null || CanClick("GoalReached"))
        {
            if (TopWindow is null)
                Click("GoalReached");
            else if (TopWindow is AlertPop)
                Click("eOK");
            else
                CloseWindow();
        }
    }

    /// <summary>Buys an item in the open store, and waits until the backend has answered and Escape works again.</summary>
    public void Buy(string itemId)
    {
        Click(FindInStore(itemId).BuyButton);
        Click(itemId == "Adoption" ? "uiStoreApply" : "uiStoreBuy");
        WaitUntil(() => !Purchase.IsPending);
        Wait(1);
    }
}
