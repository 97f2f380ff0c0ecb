using Screens;

/// <summary>The way to a trip and the way home.</summary>
internal static class Journey
{
    public static bool CanLeave => Obstacle is null;

    /// <summary>The text key of what keeps the family in the house, or null.</summary>
    public static string? Obstacle =>
        VillagerManager.Instance.Mourned is not null ? "uiTripBurial"
        : GameController.NobodyLives() ? "uiTripNobody"
        : null;

    /// <summary>Sets out, after asking for travel funds where the trip uses them.</summary>
    /// <param name="buttonID">The control that the player began with, for analytics.</param>
    public static void Begin(TripEventDefinition trip, string buttonID)
    {
        if (PlayFabClientPlugin.TellIfNothingCanBeStored())
            return;
        if (trip.travelFundsEnabled)
            FamilyTripFundsScreen.Open(buttonID);
        else
            Depart(trip, buttonID, funds: null);
    }

    public static void Depart(TripEventDefinition trip, string buttonID, int? funds)
    {
        if (funds is { } amount)
        {
            GameSave.SetCurrency(Currency.TravelFunds, amount);
            GameSave.UseCurrency(Currency.Coins, amount, "FundsPurchase", "FundsPurchase");
        }

        Report("FAMILYTRIP.ACCESSED");
        Report("FAMILYTRIP.LOADED", ("EntrancePoint", buttonID), ("BudgetBought", funds ?? (object)"N/A"));
        CloseWindows();
        DataStorage.instance?.ForgetTripPlans();
        GameControlAccess.GoToFamilyTrip(trip.sceneId);
    }

    public static void GoHome()
    {
        if (PlayFabClientPlugin.TellIfNothingCanBeStored())
            return;
        FamilyTripTimer.EndTimer();
        SoundController.Play("CarVroom");
        GameSave.FamilyTripUnusedExtension = 0;
        CloseWindows();
        DataStorage.instance?.ForgetTripPlans();
        GameControlAccess.GotoGame();
    }

    /// <summary>Pays back what the last trip has left: travel funds, and a longer stay that the end of the game cut short.</summary>
    public static void PayBack()
    {
        ReturnFunds();
        ReturnExtension();
    }

    private static void ReturnExtension()
    {
        int paid = GameSave.FamilyTripUnusedExtension;
        if (paid <= 0 || GameSave.FamilyTripDefinitions.GetValueOrDefault(GameSave.FamilyTripLastId) is not { } trip)
            return;
        GameSave.FamilyTripUnusedExtension = 0;
        GameSave.GainCurrency(trip.skipCooldownCostType, paid, "ExtensionRefund", trip.id);
    }

    private static void ReturnFunds()
    {
        int funds = GameSave.GetCurrency(Currency.TravelFunds);
        if (funds <= 0)
            return;
        GameSave.SetCurrency(Currency.TravelFunds, 0);
        GameSave.GainCoins(funds, "ReturnFunds", "ReturnFunds");
    }

    /// <summary>Reports an analytics event about the current trip.</summary>
    public static void Report(string name, params (string Key, object Value)[] details) =>
        AnalyticSystem.ReportEvent(
            name, details.Prepend(("EventId", FamilyTripController.CurrentEventDefinition?.id ?? "")).ToDictionary());

    private static void CloseWindows()
    {
        NewMenuController.instance?.CloseAllMenus();
        ScreenManager.Instance.CloseAll();
    }
}
