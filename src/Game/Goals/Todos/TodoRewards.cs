using CheatsMenu.Attributes;
using Screens;

/// <summary>
/// Pays the rewards of finished to-do lists. A reward stays in the saved queue until it is granted, so that a choice which was
/// never made is offered again.
/// </summary>
public static class TodoRewards
{
    public static void Owe(string listId) => GameSave.TodoRewardQueue.Add(listId);

    /// <summary>Pays the oldest reward in the queue, unless the player is busy.</summary>
    public static void PayNext()
    {
        if (ScreenManager.IsBusy)
            return;

        string id = GameSave.TodoRewardQueue[0];
        if (GameSave.TitleFlagTodoList().Find(list => list.id == id) is { } finished)
            Reward(id, finished.rewardType, finished.rewardAmount, finished.rewardItemId, finished.rewardItemIdAlt);
        else
            Settle(id);
    }

    /// <summary>Grants an item that the player has picked as the reward of a list. A room is built at once.</summary>
    public static void Grant(string listId, string itemId)
    {
        Give(listId, itemId);
        Build(itemId, isChosen: true);
    }

    [Cheat("Give Reward CN", "TodoManager")]
    public static void CheatCoinReward() => Reward("Flickering_Lights", Currency.Coins, 50, "", "");

    [Cheat("Give Reward JunkCouch", "TodoManager")]
    public static void CheatFurnReward() => Reward("Flickering_Lights", "", 1, "JunkCouch", "");

    [Cheat("Give Reward Choice FrontPath/FrontRoom", "TodoManager")]
    public static void CheatChoiceReward() => Reward("A_New_Home", "", 1, "Room2_BasicUpgrade_Entrance", "Room0_BasicUpgrade_Top_Room");

    private static void Reward(string todoListID, string type, int amount, string rewardItem, string rewardItemAlt)
    {
        string[] offered = [.. new[] { rewardItem, rewardItemAlt }
            .Where(static item => item is { Length: > 0 } && !IsOwnedUpgrade(item))];
        switch (offered)
        {
            case [var first, var second]:
                ChooseRewardPopup choice = ScreenManager.Instance.GetScreenInstance<ChooseRewardPopup>();
                choice.SetData(first, second, amount, 1, todoListID);
                choice.Open();
                break;
            case [var only]:
                // Whether a room may replace another is asked after the window. Until then it is owed, as the game may end.
                bool isAsked = RoomManager.instance?.GetRoom(only, isSilent: true)?.TakesPlace() == true;
                if (!isAsked)
                    Take(only);
                Show(popup =>
                {
                    popup.SetData(only, todoListID, 0);
                    if (isAsked)
                        popup.Taken += () => Take(only);
                });
                break;
            default:
                bool paysCoins = type == Currency.Coins && string.IsNullOrEmpty(rewardItem);
                PayCoins(todoListID, paysCoins ? amount : GameSave.TitleFlagInt("TodoDefaultReward", 0), isInstead: !paysCoins);
                Report(rewardItem ?? "");
                break;
        }

        void Take(string item)
        {
            Give(todoListID, item);
            Build(item, isChosen: false);
        }
    }

    private static void Give(string listId, string itemId)
    {
        Settle(listId);
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + itemId);
        Report(itemId);
    }

    /// <summary>Builds a room that was won, unless the player must first agree to what it replaces.</summary>
    private static void Build(string itemId, bool isChosen)
    {
        if (RoomManager.instance is not { } rooms || rooms.GetRoom(itemId, isSilent: !IsHouseUpgrade(itemId)) is not { } room)
            return;
        string? question = room.TakesPlaceOfOwned() ? "RewardPlaceTaken"
            : !isChosen && room.TakesPlace() ? "RewardBuildNow"
            : null;
        if (question is null)
            rooms.RewardRoom(itemId);
        else
            ChooseRewardPopup.AskToBuild(itemId, question, () => rooms.RewardRoom(itemId));
    }

    /// <summary>Whether it is a room or garden that the family owns already. Of everything else one can have several.</summary>
    private static bool IsOwnedUpgrade(string itemId) => IsHouseUpgrade(itemId) && GameSave.IsServerInventoryItemAcquired(itemId);

    private static bool IsHouseUpgrade(string itemId) =>
        itemId.StartsWith("Room", StringComparison.Ordinal) || itemId.StartsWith("Garden", StringComparison.Ordinal);

    private static void PayCoins(string listId, int coins, bool isInstead)
    {
        Settle(listId);
        GameSave.GainCoins(coins, "TodoReward", listId);
        Show(popup => popup.SetCoins(coins, listId, isInstead));
    }

    private static void Settle(string listId) => GameSave.TodoRewardQueue.Remove(listId);

    private static void Show(Action<TodoRewardPopup> fill)
    {
        TodoRewardPopup popup = ScreenManager.Instance.GetScreenInstance<TodoRewardPopup>();
        fill(popup);
        popup.Open();
    }

    private static void Report(string itemId) => AnalyticSystem.ReportEvent("TODO.REWARD_CLAIMED", "SetId", itemId);
}
