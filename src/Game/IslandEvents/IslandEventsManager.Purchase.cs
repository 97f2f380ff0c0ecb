using System.Collections;
using Engine;
using Screens;

/// <content>The store item that makes something happen.</content>
public sealed partial class IslandEventsManager
{
    private const string StoreItem = "IslandEvent";

    private void HandlePurchaseItem(List<ServerInventoryItem> items)
    {
        foreach (ServerInventoryItem item in items)
        {
            if (DataStorage.GetStoreItem(item.ItemId) is not { } bought)
                Log.Error("couldn't find store item def from server item " + item.ItemId);
            else if (bought.Id == StoreItem)
                Owe(bought);
        }
    }

    private void Owe(IStoreItem bought)
    {
        GameSave.OwedEvents++;
        StartRoutine(FireWhenPopupIsFree(bought));
    }

    private static IEnumerator FireWhenPopupIsFree(IStoreItem bought)
    {
        // It is paid for only after this frame, and some events need coins.
        do
            yield return null;
        while (ScreenManager.Instance.ScreenIsOpen<IslandEventMenu>());
        if (GameSave.OwedEvents == 0)
            yield break;
        GameSave.OwedEvents--;
        if (!FireAnyEvent())
            GameSave.GainCurrency(bought.Currency, bought.Cost, "EventRefund", StoreItem);
        SaveController.ForceSave();
    }

    /// <summary>
    /// All events that can happen and have a person are equally likely, but for those that wait already: answering one call ends all like
    /// it.
    /// </summary>
    private static bool FireAnyEvent()
    {
        List<IslandEventDefinition> untried =
            [.. IslandEvents().Values.Where(static ev => ev.Shown is null && !GameSave.IslandEventPending.Contains(ev.id))];
        while (untried.GetRandom() is { } ev)
        {
            untried.Remove(ev);
            ChoosePersons(ev);
            if (ev.villager == null || !ev.canFire())
                continue;
            Log.Info($"Event firing: {ev.id} Canfire:True");
            if (!Deliver(ev))
                continue;
            if (ev.eventType == IslandEventDefinition.Popup)
                GameSave.ShownBoughtEvent = ev.id;
            else
                GameSave.BoughtEvents = [.. GameSave.BoughtEvents, ev.id];
            return true;
        }

        return false;
    }

    /// <summary>Pays for the bought events that had no window yet, or an open one, when the game ended.</summary>
    private static void PayBackUnanswered()
    {
        int unanswered = GameSave.OwedEvents;
        GameSave.OwedEvents = 0;
        if (GameSave.ShownBoughtEvent is { Length: > 0 } id && !IsShown(id))
        {
            GameSave.ShownBoughtEvent = "";
            unanswered++;
        }

        DataStorage.PayBackEvents(unanswered);
    }
}
