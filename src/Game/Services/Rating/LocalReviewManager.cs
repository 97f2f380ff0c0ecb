/// <summary>Takes a player's review. Each step answers with the name of its error, or null.</summary>
public interface IReviewManager
{
    void RequestReviewFlow(Action<string?> answered);

    void LaunchReviewFlow(Action<string?> answered);
}

/// <summary>Takes no reviews: it leaves the player to the store page or, without one, says thank you.</summary>
public sealed class LocalReviewManager : IReviewManager
{
    public void RequestReviewFlow(Action<string?> answered) =>
        answered(MachineSettings.Current.StorePage.Length > 0 ? "NoReviewService" : null);

    public void LaunchReviewFlow(Action<string?> answered)
    {
        string title = Utils.Localize("uiRatingThanksTitle");
        AlertPop.ShowAlert("rating", title, Utils.Localize("uiRatingThanks"));
        answered(null);
    }
}
