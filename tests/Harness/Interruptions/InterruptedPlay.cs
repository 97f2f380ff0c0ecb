/*
 * Plays pairs of a situation and an opener in a running game and yields, for each pair, a text
 * that says what went wrong, or null. PlayAll keeps one game for the pairs of a situation, and
 * Play takes each pair through it: Calm clears what the pair before left, then the situation calls
 * back from its midst, where the opener falls due and Describe is compared. Afterwards Leave
 * clears the way until the opener has shown itself. Count runs on the game's ticks beside this and
 * shares _due, _isOpen and _openings with Play. Calm sets _due to null, so it must run before Play
 * sets it.
 */
using Engine;
using Engine.Interface;
using Harness.Careless;
using Screens;

namespace Harness.Interruptions;

/// <summary>
/// Lets everything that opens by itself fall due while the player is in the middle of something else. It must cover and change nothing
/// there, and come once, later.
/// </summary>
public sealed class InterruptedPlay : IDisposable
{
    /// <summary>Seconds for which the player goes on, after which the other thing must come, and in which it mustn't come again.</summary>
    private const double Watched = 5, Patience = 70, Afterwards = 12;

    /// <summary>
    /// MostTries counts the retries after the first wait, so an opener gets up to five waits of
    /// Patience: 5 * 70 = 350 seconds. MostSteps is an excluded bound, so Leave takes at most 19
    /// steps.
    /// </summary>
    private const int MostTries = 4, MostSteps = 20;

    /// <summary>
    /// A sixteenth of a second is exact in binary, so adding up frames brings no rounding error.
    /// </summary>
    private readonly Player _player =
        new(new GameSetup { HasIslandEvents = true, AsksForRating = true, ShowsOffers = true, FrameSeconds = 1 / 16.0 });

    /// <summary>
    /// What Count looks for. While it is null, nothing counts as open.
    /// </summary>
    private Opener? _due;
    private bool _isOpen;
    /// <summary>
    /// How often _due went from shut to open since the situation called back. Only 1 passes.
    /// </summary>
    private int _openings;

    /// <summary>
    /// The pairs of a situation share this game, so the stock must last for them all: 30 sofas are
    /// enough for the 21 openers at one sofa a pair.
    /// </summary>
    private InterruptedPlay()
    {
        _player.Game.StartToMenu();
        GrownHousehold.MoveIn(_player.Game);
        _player.Receive([.. Enumerable.Repeat("CouchTwoSeatBlue", 30), "Meds1"]);
        _player.Game.Ticked += Count;
    }

    /// <param name="part">Of the names of the situations to play.</param>
    /// <returns>Each pair, with what is wrong in it or null.</returns>
    public static IEnumerable<(string Pair, string? Fault)> PlayAll(string part)
    {
        // The match heeds case: "writing" picks the four situations that Situation.Write makes,
        // "Writing" none.
        foreach (Situation situation in Situation.All.Where(one => one.Name.Contains(part, StringComparison.Ordinal)))
        {
            InterruptedPlay? play = null;
            foreach (Opener due in Opener.All.Where(situation.Allows))
            {
                string? fault;
                // C# forbids a yield return inside a try with a catch, so the result is kept in a
                // variable and handed out below.
                try
                {
                    // The game is made inside the try, so a PlayException while it starts is also
                    // reported as this pair's fault.
                    fault = (play ??= new InterruptedPlay()).Play(situation, due);
                }
                catch (PlayException error)
                {
                    // After an exception the game may be stuck anywhere. It is thrown away, and
                    // the next pair starts a new one.
                    fault = error.Message;
                    play?.Dispose();
                    play = null;
                }

                yield return ($"{situation.Name} and {due.Name}", fault);
            }

            play?.Dispose();
        }
    }

    public void Dispose() => _player.Dispose();

    private string? Play(Situation situation, Opener due)
    {
        Calm();
        _due = due;
        string before = "", after = "";
        situation.Play(_player, () =>
        {
            // The counters start afresh here, just before the opener falls due, so that an opening
            // during the rest of the situation counts too.
            before = after = Describe();
            (_openings, _isOpen) = (0, false);
            due.Happen();
            _player.Game.HappensWithin(Watched, () => (after = Describe()) != before);
        });
        // The watch ends at the first difference, so this names the first thing that changed and
        // not the state after five seconds.
        if (after != before)
            return $"{before} becomes {after}";
        Leave();
        // Each failed wait is followed by another Leave, as a window may be in the way, and by
        // Again for openers that need somebody to act once more.
        for (int tries = 0; !_player.Game.HappensWithin(Patience, () => _openings > 0); tries++)
        {
            if (tries == MostTries)
                return "It never comes.";
            Leave();
            due.Again?.Invoke();
        }

        // The window has to be shut first, since Count sees a second coming only after the first
        // has gone.
        Leave();
        _player.Game.Play(Afterwards);
        return _openings == 1 ? null : $"It comes {_openings} times.";
    }

    /// <summary>
    /// Counts only the change from shut to open. Ticks that see shut, open, open, shut, open give
    /// two openings, not three.
    /// </summary>
    private void Count()
    {
        bool wasOpen = _isOpen;
        _isOpen = _due?.IsOpen == true;
        if (_isOpen && !wasOpen)
            _openings++;
    }

    /// <summary>What the player has before them and in the hand.</summary>
    private static string Describe()
    {
        Component? top = Sight.TopWindow();
        string[] choices =
        [
            .. top?.Owner.GetAllInChildren<InputField>().Select(static field => field.Text) ?? [],
            .. top?.Owner.GetAllInChildren<Toggle>().Select(static toggle => $"{toggle.IsOn}") ?? [],
        ];
        string held = GameController.GetInputController()?.IsCarrying != true ? "nothing"
            : PointerEvents.IsOverInterface(Input.Pointer) ? "something covered" : "something";
        string chosen = InventoryBar.SelectedClickable?.GetType().Name ?? "nothing";
        return $"{top?.GetType().Name ?? "the house"} ({string.Join(", ", choices)}), holding {held}, {chosen} chosen"
            + $" at {InventoryBar.Instance.SelectedTabId ?? "no tab"}, writing at {Focus.Current?.Name ?? "nothing"}";
    }

    /// <summary>Some windows ignore Escape and want a choice.</summary>
    private void Leave()
    {
        // On steps 4, 8, 12 and 16 the first usable widget is clicked, if there is one. The other
        // steps press Escape.
        for (int step = 1; Sight.TopWindow() is not null && step < MostSteps; step++)
        {
            _player.Game.Play(0.7);
            if (step % 4 == 0 && Sight.UsableWidgets().FirstOrDefault() is { } button)
                _player.Click(button);
            else
                _player.PressEscape();
        }

        while (AchievementPop.CurrentId is not null)
        {
            AchievementPop.Hide();
            _player.Game.Tick();
        }

        TutorialWindowController.ForceFinishTutorial(TutorialWindowController.ActiveId ?? "");
        InventoryBar.SetOpen(false);
        InventoryBar.SelectedClickable = null;
    }

    /// <summary>
    /// Brings the shared game back to a state in which nothing is due, or the leftovers of one pair
    /// would open during the next and be taken for a fault. A new opener that leaves something in
    /// the save needs its reset here.
    /// </summary>
    private void Calm()
    {
        _due = null;
        Leave();
        ScreenManager.Instance.CloseAll();
        GameSave.LifeEvents.ResetLifeEventQueue();
        GameSave.TodoRewardQueue.Clear();
        GameSave.TodoProgress?.Clear();
        GameSave.FirstTimeOfferValues = new FirstTimeOfferValues();
        GameSave.IslandEventToTrigger = "";
        GameSave.IslandEventPending = GameSave.UncelebratedRooms = [];
        GameSave.FamilyTree.canStartNewGeneration = GameSave.FamilyTree.isNextGenerationDue = false;
        GameSave.IslandEventTimer = GameSave.MaidPaidTimer = GameSave.GardenerPaidTimer = GameSystem.GetGameDateTime().AddDays(10);
        foreach (Villager person in VillagerManager.Instance.villagers)
        {
            person.status!.hasEarnedWheel = false;
            (person.Health, person.Hunger, person.Energy) = (90, 10, 80);
            Opener.Do(person, "Rest", "wait");
        }

        _player.Game.Play(1.5);
    }
}
