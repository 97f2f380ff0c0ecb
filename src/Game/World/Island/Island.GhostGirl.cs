/*
 * Ties the ghost girl to two saved timers, one for flickering lights and one for her visits to
 * play. Each flicker raises GGFlickeringLightsCount and sets the next flicker. MaybeShowGhostGirl
 * reads that count and, once it is high enough, sends her to haunt and sets it back to zero. When
 * the toy is found, unforced flickering stops and the playing timer alone decides when she comes.
 */
using System.Collections;
using Engine;
using Screens;

// The ghost girl makes the lights flicker and haunts the house until her toy is found. From then on she comes to play.
public partial class Island
{
    private const string FlickerTutorial = "tutorial_something_strange";

    private static GhostGirlInfo.GGData GhostTuning => GhostGirlInfo.GetGGData();

    private static bool IsToyFound => GameSave.GetWorldState(WorldState.ggLostToyFound) > 0;

    public static void StartGGFlickeringTimer()
    {
        // The flicker count alone can't tell a first run from a later one, because a haunting sets
        // it back to zero.
        if (GameSave.GGFlickeringLightsCount != 0 || GameSave.GhostGirlCount != 0)
            FlickerAfter(GhostTuning.loginTimer, GhostTuning.loginRandom);
        else
            FlickerAfter(GhostTuning.firstTimer, GhostTuning.firstRandom);
    }

    public static void StartGGPlayingTimer() => PlayAfter(GhostTuning.firstplayingTimer, GhostTuning.firstplayingRand);

    /// <returns>Whether they flicker.</returns>
    public bool MaybeFlickerLights(bool force)
    {
        // Forcing skips both the timer and the toy. Otherwise the lights flicker only while the
        // timer's value is above zero.
        if (!force && (GameSave.CurrentGGFlickeringLightsTimerTime <= TimeSpan.Zero || IsToyFound))
            return false;

        float seconds = RandomController.GetFloat(6, 4.5f);
        LightSourceManager.Present?.StartFlickeringLights(seconds);
        // The routine gets the same duration as the lights, so the tutorial can't open before they
        // stop.
        StartRoutine(AskAboutLights(seconds));
        // Without a new time, the next check would find the timer still due.
        FlickerAfter(GhostTuning.addTimer, GhostTuning.addRandom);
        GameSave.GGFlickeringLightsCount++;
        return true;
    }

    public void MaybeShowGhostGirl(bool force)
    {
        if (IsToyFound)
        {
            // Forcing skips only the timer here: with the toy found she plays, and never haunts.
            if (!force && GameSave.CurrentGGPlayingTimerInDaysTime <= TimeSpan.Zero)
                return;
            SendGhostGirl("GhostGirlPlaying", setFocus: true);
            PlayAfter(GhostTuning.playingTimer, GhostTuning.playingRand);
        }
        else if (force || HasFlickeredEnough())
        {
            GameSave.GGFlickeringLightsCount = 0;
            SendGhostGirl("HauntingHouse", setFocus: !ProfileMenu.MenuActive && !PetProfileMenu.MenuActive);
        }
    }

    /// <param name="seconds">How long they flicker. Asked earlier, the player would still have to look for what is meant.</param>
    private static IEnumerator AskAboutLights(float seconds)
    {
        yield return Wait.For(seconds);
        while (ScreenManager.IsBusy)
            yield return null;
        NewMenuController.ShowTutorial(FlickerTutorial);
    }

    /// <summary>
    /// The random part is drawn again at each call. With a base of 3 and a draw of 2, a count of 4
    /// passes the first test but not the second, which needs 6. The first test also spares the draw
    /// while the count is too low.
    /// </summary>
    private static bool HasFlickeredEnough() =>
        GameSave.GGFlickeringLightsCount > GhostTuning.flickerBase
        && GameSave.GGFlickeringLightsCount > GhostTuning.flickerBase + RandomController.GetInt(GhostTuning.flickerRand, 0);

    private static void SendGhostGirl(string plan, bool setFocus) =>
        VillagerManager.Instance.SpawnTempWorkersDoing(plan, setFocus, VillagerType.ghost, lastOfCrew: false, null);

    // Counted in time played, so that it stands still while the game is closed.
    private static void FlickerAfter(int seconds, int spread) =>
        GameSave.GGFlickeringLightsTimer = GameSave.ActualTimePlayed.AddSeconds(seconds + RandomController.GetInt(spread, 0));

    /// <summary>
    /// Takes minutes of game time, whereas FlickerAfter takes seconds of time played.
    /// </summary>
    private static void PlayAfter(int minutes, int spread) =>
        GameSave.GGPlayingTimerInDays = GameSystem.GetGameDateTime().AddMinutes(minutes + RandomController.GetInt(spread, 0));
}
