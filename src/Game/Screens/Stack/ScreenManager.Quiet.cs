using Engine;

namespace Screens;

/// <content>When something may open that nobody has asked for.</content>
public sealed partial class ScreenManager
{
    private const double QuietSeconds = 10;

    private double _quietSince;

    /// <summary>Whether the player has been at home for some seconds in which nothing began or ended.</summary>
    public static bool IsQuietMoment => IsQuiet && Present is { } manager && Clock.UnscaledNow - manager._quietSince >= QuietSeconds;

    private static bool IsQuiet => GameController.Ready && GameController.IsMainHouse() && !GameSystem.IsInputLocked() && !IsBusy
        && GameController.CanCelebrate && GameSave.LifeEvents.eventQueue.Count == 0;

    private void WatchQuiet()
    {
        if (!IsQuiet)
            _quietSince = Clock.UnscaledNow;
    }
}
