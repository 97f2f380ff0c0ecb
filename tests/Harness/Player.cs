using System.Runtime.CompilerServices;
using Engine;
using Engine.Interface;
using Harness.Checks;
using Screens;

namespace Harness;

/// <summary>
/// Plays the game as a person does, through the input queue alone. Every step throws a <see cref="PlayException"/> when it
/// can't be done, on an error in the log, on a text key or placeholder on screen, and in a window that can't be left.
/// </summary>
public sealed partial class Player(HeadlessGame game) : IDisposable
{
    /// <summary>Seconds for which a window may offer nothing to click, while it plays a scene or waits for the backend.</summary>
    private const double LongestBlock = 30;

    private readonly HashSet<string> _checkedTexts = [];
    private readonly List<string> _allowed = [];
    private readonly Watchfulness _watchfulness = new(game);

    /// <summary>A player on a machine where the game never ran.</summary>
    public Player(GameSetup? setup = null) : this(new HeadlessGame(setup))
    {
    }

    /// <summary>The player disposes it.</summary>
    public HeadlessGame Game { get; } = game;

    /// <summary>All texts on screen, also those behind the top window.</summary>
    public IReadOnlyList<string> Texts => Sight.Texts();

    /// <summary>The alert, window, menu or profile that lies over all others; null when there is only the scene.</summary>
    public Component? TopWindow => Sight.TopWindow();

    /// <summary>Whether this text, or the text of this key, is on screen.</summary>
    public bool Sees(string text) => Sight.Texts().Exists(shown => Sight.Matches(shown, text));

    /// <summary>Whether a text on screen contains these words.</summary>
    public bool SeesPartOf(string words) => Sight.Texts().Exists(shown => shown.Contains(words, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whether a widget is in view, enabled and uncovered right now.</summary>
    public bool CanClick(Target widget) => Sight.Candidates(widget).Exists(part => Sight.PressPoint(part) is not null);

    /// <summary>From now on, errors and texts that contain these words fail no step: the test provokes them.</summary>
    public void Allow(string words) => _allowed.Add(words);

    /// <summary>Starts the program for the first time and clicks through terms, menu and intro to the first candidate.</summary>
    /// <returns>The founder, who has just moved in.</returns>
    public Villager StartNewGame()
    {
        Launch();
        EnterHouse();
        WaitUntil(() => TopWindow is AdoptionScreen, seconds: 30);
        Click("uiAdoptAccept");
        WaitUntil(() => TopWindow is not AdoptionScreen && VillagerManager.Instance.villagers.Count > 0);
        return VillagerManager.Instance.villagers[0];
    }

    /// <summary>Starts the program and gets to the menu, accepting the terms if asked.</summary>
    public void Launch()
    {
        Game.Launch();
        WaitUntil(() => HeadlessGame.IsInMenu || AlertPop.IsShowing("gdpr"), seconds: 60);
        if (!HeadlessGame.IsInMenu)
            Click("gdprButton2");
        WaitUntil(() => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes, seconds: 60);
    }

    /// <summary>From the menu into the house; a new family clicks through the intro.</summary>
    public void EnterHouse()
    {
        Click("uiMenuPlay");
        for (int page = 0; page < 50 && TopWindow is IntroScreenAnimated; page++)
            Click(Target.OnScreen(Screen.Size / 2));
        WaitUntil(() => GameController.Ready && !HeadlessGame.IsBetweenScenes && !GameSystem.IsInputLocked(), seconds: 60);
    }

    /// <summary>Closes the program. Every person and thing that the test holds is gone after it.</summary>
    public void Quit()
    {
        Game.Quit();
        CheckLog();
    }

    /// <summary>Closes the program, starts it again after this time and goes into the house. Look persons up anew.</summary>
    public void ComeBackAfter(TimeSpan absence)
    {
        RememberRecords();
        Quit();
        Game.Time.Advance(absence.TotalSeconds);
        Launch();
        CompareRecords();
        EnterHouse();
        // The HUD comes a second after the house.
        Wait(1.5);
    }

    public void Wait(double seconds)
    {
        Watch(static () => false, seconds);
        Check();
    }

    /// <param name="seconds">Game time after which the step fails.</param>
    public void WaitUntil(Func<bool> condition, double seconds = 15, [CallerArgumentExpression(nameof(condition))] string wanted = "")
    {
        Await(condition, seconds, wanted);
        Check();
    }

    /// <summary>Waits until this text, or the text of this key, is on screen.</summary>
    public void WaitFor(string text, double seconds = 15) => WaitUntil(() => Sees(text), seconds, $"the text \"{text}\"");

    /// <summary>Closes the life events that come first.</summary>
    public void WaitPastLifeEvents(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string wanted = "")
    {
        for (; ; CloseWindow())
        {
            WaitUntil(() => condition() || TopWindow is AnimatedScreenBase, wanted: wanted);
            if (condition())
                return;
        }
    }

    public void Dispose() => Game.Dispose();

    private void Await(Func<bool> condition, double seconds, string wanted)
    {
        if (!Watch(condition, seconds))
            throw Game.VainWait(wanted, seconds);
    }

    /// <returns>Whether it came true within the time. The screen is read once a second.</returns>
    private bool Watch(Func<bool> condition, double seconds)
    {
        for (double left = seconds; left > 0; left--)
        {
            if (Game.HappensWithin(Math.Min(left, 1), condition))
                return true;
            CheckLog();
            CheckTexts();
            CheckWorld();
        }

        return condition();
    }

    private void Check()
    {
        CheckLog();
        CheckTexts();
        CheckWorld();
        if (!Watch(() => TopWindow is null || Sight.UsableWidgets().Any(), LongestBlock))
            throw Game.Fault($"{TopWindow?.GetType().Name} can't be left: for {LongestBlock} s nothing could be clicked.");
    }

    internal void CheckLog()
    {
        if (Game.Errors.Find(error => !IsAllowed(error)) is { } first)
            throw Game.Fault($"The game logged an error: {first}");
    }

    internal void CheckTexts()
    {
        // What the player types is the player's own affair, and the console of cheats speaks in ids.
        IEnumerable<string> texts = Sight.Labels()
            .Where(label => label.Owner.GetInParents<InputField>()?.Label != label && Canvas.Root(label.Transform)!.Name != "Cheats")
            .Select(label => label.Text).Concat(Sight.WorldTexts());
        foreach (string text in texts.Where(text => !_checkedTexts.Contains(text) && !IsAllowed(text)))
        {
            if (TextFaults.Find(text) is { } fault)
                throw Game.Fault(fault, text);
            _checkedTexts.Add(text);
        }
    }

    /// <summary>Looks for all that a person would notice; see <see cref="Watchfulness"/>.</summary>
    internal void CheckWorld()
    {
        if (_watchfulness.Look().FirstOrDefault(complaint => !IsAllowed(complaint)) is { } first)
            throw Game.Fault(first, first);
    }

    /// <summary>Just before the program is closed; <see cref="CompareRecords"/> compares once it is back in its menu.</summary>
    internal void RememberRecords() => _watchfulness.Leave();

    internal void CompareRecords() => _watchfulness.Return();

    private bool IsAllowed(string text) => _allowed.Exists(words => text.Contains(words, StringComparison.Ordinal));
}
