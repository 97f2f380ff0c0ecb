/*
 * Watches the game between actions and throws when something is wrong. Check looks for logged
 * errors and a closed game first, then lets _eyes examine the world, and at intervals tests texts,
 * control and selecting. It also leaves windows, using the same clicks and keys as the player, and
 * notes the household for a later restart.
 */
using System.Numerics;
using Engine;
using Engine.Interface;

namespace Harness.Careless;

public sealed partial class CarelessPlayer
{
    /// <summary>Seconds for which there may be nothing to click.</summary>
    private const double LongestBlock = 40;

    /// <summary>Steps between two looks at what takes long to read.</summary>
    private const int StepsAText = 8, StepsAControl = 5, StepsAnExit = 40;

    private const int MostTriesToLeave = 80, MostUnheardClicks = 15;

    // Whoever deletes the space in a name gets "OttoPark", which is what they asked for.
    private void CheckTexts()
    {
        // Names that would count as faulty are allowed before the texts are read, or the player's
        // own typing would be reported.
        foreach (Villager person in VillagerManager.IsReady ? VillagerManager.Instance.villagers : [])
            if (person != null && TextFaults.Find(person.FirstName) is not null)
                _eyes.Allow(person.FirstName);
        _eyes.CheckTexts();
    }

    private void Check()
    {
        if (_game.Errors.Count > 0)
            throw _game.Failure("The game logged an error.");
        // Some action has closed the game. It is started again first, since the checks below need
        // a running one.
        if (World.IsQuitting)
        {
            Tell("has closed the game");
            Restart(TimeSpan.FromMinutes(1), isKilled: false);
        }

        _eyes.CheckWorld();
        if (_step % StepsAText == 0)
            CheckTexts();
        // A locked input is followed up at once, not just at every fifth step, so that a long
        // block isn't missed.
        if (_step % StepsAControl == 0 || GameSystem.IsInputLocked())
            CheckControl();
        // Steps 39, 79 and so on, which are multiples of neither 8 nor 5, so the slow looks don't
        // pile up in one step.
        if (_step % StepsAnExit == StepsAnExit - 1)
        {
            // Has to come first: CheckSelecting does nothing while a window is open.
            LeaveWindows();
            CheckSelecting();
        }

        RememberHousehold();
    }

    private void CheckControl()
    {
        // Waits in half seconds for as long as there is no control, and fails once more than 40
        // have passed. A game that is quitting is left to Check.
        for (double waited = 0; !HasControl() && !World.IsQuitting; waited += 0.5)
        {
            if (waited > LongestBlock)
                throw _game.Failure($"For {LongestBlock} s there was nothing to click.");
            Live(0.5);
        }
    }

    /// <summary>
    /// In the open house, control means unlocked input and no change of scene. In a window or the
    /// menu, one usable widget is enough.
    /// </summary>
    private static bool HasControl() => Sight.TopWindow() is null && !HeadlessGame.IsInMenu
        ? !GameSystem.IsInputLocked() && !HeadlessGame.IsBetweenScenes
        : Sight.UsableWidgets().Any();

    /// <summary>A click on a person or pet selects them, or somebody who stands before them.</summary>
    private void CheckSelecting()
    {
        // The conditions are asked anew before each click, as a window may open or the house be
        // left meanwhile. Then the check ends without a verdict.
        for (int clicks = 0; HasWorld() && InventoryBar.CoveredHeight == 0 && Sight.TopWindow() is null; clicks++)
        {
            if (clicks > MostUnheardClicks)
                throw _game.Failure($"{MostUnheardClicks} clicks on persons and pets select nobody.");
            if (FindFreePoint() is not { } point)
                return;
            // Cleared first, so that somebody selected earlier doesn't pass for the result of this
            // click.
            VillagerSelectionAndReportController.SelectedAbstractVillager = null;
            Tell($"selects at {point}");
            Send(InputEvent.Press(point));
            Send(InputEvent.Release(point));
            Live(0.5);
            if (VillagerSelectionAndReportController.SelectedAbstractVillager.Ref() is not null)
                return;
        }
    }

    private static bool HasWorld() => GameController.Ready && !HeadlessGame.IsBetweenScenes && GameController.IsOwnedHouse();

    private Vector2? FindFreePoint()
    {
        if (CameraController.GetMainCamera().Ref() is not { } camera || !VillagerManager.IsNotNull())
            return null;
        // Those away, hidden, outside the window or behind the interface are left out, since a
        // click there couldn't be expected to reach them.
        Vector2[] points =
        [
            .. VillagerManager.Instance.villagers.Concat<AbstractVillager>(VillagerManager.Instance.Pets)
                .Where(one => one.IsHere() && !one.IsHidden()).Select(one => camera.WorldToScreen(MiddleOf(one)))
                .Where(point => Sight.Window.Contains(point) && !PointerEvents.IsOverInterface(point)),
        ];
        return points.Length > 0 ? Pick(points) : null;
    }

    private void LeaveWindows()
    {
        // Stops when the game quits too, because a click at random may land on the button that
        // closes it.
        for (int tries = 0; Sight.TopWindow() is not null && !World.IsQuitting; tries++)
        {
            if (tries > MostTriesToLeave)
                throw _game.Failure("The window can't be left.");
            TryToLeaveWindow(tries);
        }
    }

    /// <summary>Some windows have no cross, some ignore Escape, and some want a choice.</summary>
    private void TryToLeaveWindow(int tries)
    {
        // Goes round in fours: Escape, the cross twice, then any widget. Where there is no cross,
        // any widget takes its place, which answers windows that want a choice.
        if (tries % 4 == 0)
            Strike(Key.Escape);
        else if (tries % 4 == 3 || !TryClick("CloseCross"))
            ClickWidget();
        // Gives the window time to close before the caller looks again.
        Live(0.8);
    }
}
