using CheatsMenu.Attributes;
using Screens;

namespace UI.Store;

/// <summary>Asks whether the player likes the game.</summary>
public sealed partial class RatingPopup : StorePopup
{
    private const string PopupId = "POPUP";

#pragma warning disable CA1859 // The window must not depend on one review service.
    private readonly IReviewManager _reviewManager = new LocalReviewManager();
#pragma warning restore CA1859

    /// <summary>What led to the question; reported with the answer.</summary>
    public string PreviousTrigger { get; private set; } = "";

    [Cheat("Show Rating Popup", "ScreenManager")]
    public static void CheatShow() => GameSave.OpenReview("Cheat Menu", cheatCall: true);

    /// <summary>Also opens the window.</summary>
    /// <param name="alternate">Asks whether the player wants more, instead of whether they like it.</param>
    public void SetData(bool alternate, string previousTrigger)
    {
        PreviousTrigger = previousTrigger;
        GameSave.IncPopupCount(PopupId, 1);
        _question.Text = Utils.Localize(alternate ? "uiRatingAskMore" : "uiRatingAsk");
        Open();
    }

    /// <summary>Leads to the game's store page or, without one, says thank you.</summary>
    public void YesBtnHandler()
    {
        GameSave.RatingCompleted = true;
        Close();
        _reviewManager.RequestReviewFlow(error =>
        {
            if (error is null)
            {
                _reviewManager.LaunchReviewFlow(ReportYes);
                return;
            }

            ReportYes(error);
            WebLink.Open(MachineSettings.Current.StorePage);
        });

        void ReportYes(string? error) => RatingReport.Send("RATING.PROMPT.YES", PopupId, PreviousTrigger, error ?? "Reviewed");
    }

    public void NoBtnHandler()
    {
        RatingReport.Send("RATING.PROMPT.NO", PopupId, PreviousTrigger, "Ignored");
        CloseImmediately();
        RatingPromptMenu feedback = ScreenManager.Instance.GetScreenInstance<RatingPromptMenu>();
        feedback.SetData(PreviousTrigger);
        feedback.Open();
    }

    public void CancelBtnHandler() => Close();
}
