using Screens;
using UI.Store;

/// <summary>The trip on offer as a postcard: its prizes, the wait for it, and the way there.</summary>
public sealed partial class FamilyTripPopup : StorePopup
{
    private string _buttonID = "";

    /// <param name="buttonID">The control that opened it, for analytics.</param>
    public static void Open(string buttonID)
    {
        if (FamilyTripController.EventDefinition is not { } trip || !GameController.IsOwnedHouse())
            return;
        FamilyTripPopup popup = ScreenManager.Instance.GetScreenInstance<FamilyTripPopup>();
        popup._buttonID = buttonID;
        popup.SetData(trip);
        popup.Open();
    }

    /// <summary>Closes a window about a trip that is no longer on offer, and tells of the next one.</summary>
    internal static void CloseAfterSeason(AbstractScreen window)
    {
        window.CloseImmediately();
        AlertPop.ShowAlert("tripSeason", Utils.Localize("uiTravelTitle"), TripTexts.NoOffer());
    }

    public void GoToTripHandler()
    {
        CloseImmediately();
        if (FamilyTripController.EventDefinition is not { } trip || !Journey.CanLeave)
            return;
        SoundController.Play("CarVroom");
        Journey.Begin(trip, _buttonID);
    }

    public void OpenBypass()
    {
        FamilyTripCooldownPopup bypass = ScreenManager.Instance.GetScreenInstance<FamilyTripCooldownPopup>();
        bypass.ButtonID = _buttonID;
        bypass.Open();
    }

    protected override void OnFrame()
    {
        if (FamilyTripController.EventDefinition is { } trip)
            ShowTimes(trip);
        else
            CloseAfterSeason(this);
    }

    private static void OpenInfo() => NewMenuController.OpenScreen<FamilyTripRewardInfo>();

    private static void OpenPointRewards() => NewMenuController.OpenScreen<FamilyTripRewardsScreen>();

    private void SetData(TripEventDefinition trip)
    {
        _postcard.Show(TripTexts.Postcard(trip));
        _stamp.Show(trip.mapIcon);
        _name.Text = TripTexts.Titled("FT_CurrentTripTitle", trip);
        _info.Owner.SetActive(trip.coinReward || trip.rewardList.Count > 0);
        _points.Owner.SetActive(TripPoints.AreShown(trip));
        _points.Face().SetIcon(Kit.FindPicture(TripPoints.Icon(trip)));
        ShowTimes(trip);
    }

    private void ShowTimes(TripEventDefinition trip)
    {
        bool mustWait = FamilyTripController.ActiveCooldownApplied();
        _go.Owner.SetActive(!mustWait);
        _skip.Owner.SetActive(mustWait);
        _go.Interactable = _skip.Interactable = Journey.CanLeave;
        _remaining.Text = TripTexts.Fill("FT_TripTimeRemainsTitle", "<Time>", TripTexts.TimeOnOffer());
        _text.Text = Journey.Obstacle is { } obstacle ? Utils.Localize(obstacle)
            : mustWait ? TripTexts.Fill("FT_CooldownTimer", "[value]", Utils.GetShortenedTimeText(FamilyTripController.GetCooldownTimer()))
            : Utils.Localize(trip.id + "Info");
        if (mustWait)
            _skip.Face().Text = TripTexts.Fill("FT_CooldownBypass", "[value1]", FamilyTripController.GetCooldownBypassCost())
                .Replace("[value2]", trip.skipCooldownCostType == Currency.Gems ? "gems" : "coins", StringComparison.Ordinal);
    }
}
