using System.Collections;
using Screens;
using UI.Store;

/// <summary>Finds the moment to ask whether the player likes the game.</summary>
internal static class RatingQuestion
{
    /// <param name="trigger">What has pleased the player.</param>
    /// <param name="atOnce">Or else once the player has seen everything that the event brings: its scene, its goal and the advice.</param>
    public static void Ask(string trigger, bool atOnce)
    {
        if (atOnce)
            Open(trigger);
        else if (MachineSettings.Current.AsksForRating)
            ScreenManager.Instance.StartRoutine(AskInPeace(trigger));
    }

    private static void Open(string trigger) =>
        ScreenManager.Instance.GetScreenInstance<RatingPopup>().SetData(GameSave.AlternateRating, trigger);

    private static IEnumerator AskInPeace(string trigger)
    {
        while (!ScreenManager.IsQuietMoment || AchievementPop.IsShowing() || TutorialWindowController.ActiveId is not null)
            yield return null;
        Open(trigger);
    }
}
