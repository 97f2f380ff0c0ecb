using System.Numerics;
using Engine;

namespace Screens;

/// <content>When something may open that nobody has asked for.</content>
public sealed partial class ScreenManager
{
    private const double QuietSeconds = 10, RestSeconds = 1;

    private double _quietSince, _restsSince;
    private Vector2 _pointer;

    /// <summary>
    /// Whether the player has been at home for some seconds in which nothing began or ended, and isn't just reaching for something.
    /// </summary>
    public static bool IsQuietMoment => IsQuiet && Present is { } manager
        && Clock.UnscaledNow - manager._quietSince >= QuietSeconds && Clock.UnscaledNow - manager._restsSince >= RestSeconds;

    private static bool IsQuiet => GameController.Ready && GameController.IsMainHouse() && !GameSystem.IsInputLocked() && !IsBusy
        && InventoryBar.Present is not { IsVisible: true } && GameController.CanCelebrate && GameSave.LifeEvents.eventQueue.Count == 0
        && VillagerManager.Present?.villagers.Exists(Embrace.IsUnderWay) != true;

    private void WatchQuiet()
    {
        if (!IsQuiet)
            _quietSince = Clock.UnscaledNow;
        if (Input.Pointer == _pointer)
            return;
        _pointer = Input.Pointer;
        _restsSince = Clock.UnscaledNow;
    }
}
