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
        while (ScreenManager.Instance.ScreenIsOpen<IslandEventMenu>() || IsBoughtWaiting);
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
        List<IslandEventDefinition> untried = [.. IslandEvents().Values.Where(static ev => !IsUnderWay(ev))];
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
            {
                GameSave.ShownBoughtEvent = ev.id;
                WaitForAnswer(ev);
            }
            else
            {
                GameSave.BoughtEvents = [.. GameSave.BoughtEvents, ev.id];
            }

            return true;
        }

        return false;
    }

    /// <summary>Whether a bought event, whose window was open when the game ended, is still to be shown again.</summary>
    private static bool IsBoughtWaiting =>
        GameSave.ShownBoughtEvent is { Length: > 0 } id && id == GameSave.IslandEventToTrigger && !IsShown(id);

    /// <summary>Pays for the bought events that had no window yet when the game ended, and for one that can't come again.</summary>
    private static void PayBackUnanswered()
    {
        int owed = GameSave.OwedEvents;
        GameSave.OwedEvents = 0;
        DataStorage.PayBackEvents(owed);
        PayBackIfGone();
    }

    // Whoever has seen its window has had what was paid for, so it is shown until it is answered.
    private static void PayBackIfGone()
    {
        if (GameSave.ShownBoughtEvent is not { Length: > 0 } id || IsShown(id) || IsBoughtWaiting)
            return;
        GameSave.ShownBoughtEvent = "";
        DataStorage.PayBackEvents(1);
    }
}
