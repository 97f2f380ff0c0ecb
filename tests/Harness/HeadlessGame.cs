using System.Numerics;
using System.Runtime.CompilerServices;
using Backend;
using Engine;
using Navigation;

namespace Harness;

/// <summary>
/// The whole game on a machine where it never ran before, with a clock that only moves when it is told to. It needs no
/// window, but shows in one that is open. A process has one world, so only one game can exist at a time.
/// </summary>
public sealed class HeadlessGame : IDisposable
{
    private readonly Func<IBackendClient> _realBackend = BackendConnection.Open;
    private readonly Random _prizeDraws;
    private SteadyClock? _serverClock;

    // Without it ContentFolder could be read only after a game has pointed the loader elsewhere.
    static HeadlessGame()
    {
    }

    /// <summary>Prepares the machine and an empty world; nothing runs before <see cref="Launch"/>.</summary>
    public HeadlessGame(GameSetup? setup = null)
    {
        Setup = setup ?? new GameSetup();
        Folder = Setup.Folder ?? Directory.CreateTempSubdirectory("hearthvale-test-").FullName;
        Time = new ManualClock(Setup.Start);
        _prizeDraws = new Random(Setup.Seed);
        ClearProcess();
        DataFolders.Use("hearthvale", Folder);
        Preferences.Reload();
        MachineSettings.Current = new MachineSettings { IsDeveloper = Setup.IsDeveloper, AsksForRating = Setup.AsksForRating };
        UseContent(Setup.HasSmallContent ? SmallContent.Write(Path.Combine(Folder, "content")) : ContentFolder);
        BackendConnection.Open = OpenBackend;
        Clock.Source = Time;
        Screen.Size = new Vector2(1280, 720);
        Screen.Dpi = 0;
        RandomSource.SeedAll(Setup.Seed);
        DebugTool.Enabled = true;
        Log.Written += Listen;
    }

    /// <summary>The game's real content, as the builder left it.</summary>
    public static string ContentFolder { get; } = AssetBundleManager.LocalFolder;

    public static bool IsInMenu => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU };

    public static bool IsBetweenScenes => TransitionScreen.IsActive() || SceneLoadControl.IsActive();

    public GameSetup Setup { get; }

    /// <summary>Holds the player's save, preferences and settings.</summary>
    public string Folder { get; }

    public ManualClock Time { get; }

    /// <summary>The backend that the game talks to since its last start. It answers inside the frames.</summary>
    public EmbeddedBackend Backend { get; private set; } = null!;

    /// <summary>Whether paths are found in the next frame, so that runs repeat, or on a thread as in play.</summary>
    public bool FindsPathsInStep { get; set; } = true;

    /// <summary>When the player last did anything, in seconds of <see cref="Time"/>.</summary>
    public double LastInput { get; internal set; }

    /// <summary>Whether the player has done nothing for a second, so that a window which opens now opens by itself.</summary>
    public bool IsLeftAlone => Time.Elapsed - LastInput > 1;

    /// <summary>Whether the game itself is at work. All else is done by the test.</summary>
    public bool IsInFrame { get; private set; }

    /// <summary>The error lines of the log.</summary>
    public List<string> Errors { get; } = [];

    public List<string> Warnings { get; } = [];

    /// <summary>Stack traces of the errors that were exceptions.</summary>
    public List<string> Exceptions { get; } = [];

    /// <summary>After each frame.</summary>
    public event Action? Ticked;

    public event Action? Disposed;

    /// <summary>Makes the next start read its bundles, texts and tables from this folder.</summary>
    public static void UseContent(string folder)
    {
        AssetBundleManager.LocalFolder = folder;
        AssetBundleManager.ForgetIndex();
        BackendConnection.EconomyFolder = Path.Combine(folder, "tables");
    }

    /// <summary>Spares the next start its first question.</summary>
    public static void AcceptTerms()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
    }

    /// <summary>Starts the program; its first frame is still to come.</summary>
    public void Launch() => GameStart.Run();

    /// <summary>Starts the program and plays as far as the menu. From there on chance follows the seed.</summary>
    public void StartToMenu()
    {
        AcceptTerms();
        Launch();
        PlayUntil(() => IsInMenu, seconds: 60);
        RandomSource.SeedAll(Setup.Seed);
    }

    /// <summary>From the menu into the house, without a click.</summary>
    public void EnterHouse()
    {
        Play(3);
        GameControlAccess.GotoGame();
        // Nobody moves until the scene has faded in.
        PlayUntil(() => GameController.Ready && !IsBetweenScenes, seconds: 60);
    }

    /// <summary>Restarts in place as after a failure, as far as the menu: what wasn't uploaded is lost.</summary>
    public void Restart()
    {
        GameControlAccess.ResetGame();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.LOADING }, seconds: 60);
        PlayUntil(() => IsInMenu, seconds: 60);
    }

    /// <summary>Ends the program as closing its window does. Only the player's files are left.</summary>
    public void Quit()
    {
        World.Close();
        Kill();
    }

    /// <summary>Ends the program between two frames, as a crash or a power cut does: only what was stored is left.</summary>
    public void Kill()
    {
        ClearProcess();
        Preferences.Reload();
        Clock.Source = Time;
        _serverClock = null;
    }

    /// <summary>The player moves, clicks or types. It counts from the next frame on.</summary>
    public void Send(InputEvent input)
    {
        LastInput = Time.Elapsed;
        Input.Push(input);
    }

    public void Tick() => Tick(Setup.FrameSeconds);

    /// <summary>One frame that takes this long.</summary>
    public void Tick(double seconds)
    {
        // A restart inside the game resets the switches.
        Pathfinding.AnswersInStep = FindsPathsInStep;
        IslandEventsManager.Instance()?.Enabled = Setup.HasIslandEvents;
        TutorialWindowController.SkipsAll = !Setup.ShowsTutorials;
        Time.Advance(seconds);
        IsInFrame = true;
        World.Tick((float)seconds);
        IsInFrame = false;
        Ticked?.Invoke();
        if (!Setup.ShowsOffers
            && Screens.ScreenManager.IsNotNull()
            && Screens.ScreenManager.Instance.TopScreen is UI.Store.OfferPopup offer)
            offer.CloseImmediately();
    }

    public void Play(double seconds)
    {
        for (int frames = (int)Math.Ceiling(seconds / Setup.FrameSeconds); frames > 0; frames--)
            Tick();
    }

    /// <summary>Waits for something that must happen, and throws if it doesn't within the time.</summary>
    /// <param name="frame">Seconds between two frames, if not as in <see cref="Setup"/>.</param>
    /// <returns>Seconds that it took.</returns>
    public double PlayUntil(
        Func<bool> condition,
        double seconds = 10,
        double? frame = null,
        [CallerArgumentExpression(nameof(condition))] string wanted = "") =>
        Measure(condition, seconds, frame) ?? throw VainWait(wanted, seconds);

    /// <summary>Asks about something that may as well not happen. For all else take <see cref="PlayUntil"/>.</summary>
    /// <param name="frame"><inheritdoc cref="PlayUntil" path="/param[@name='frame']"/></param>
    public bool HappensWithin(double seconds, Func<bool> condition, double? frame = null) => Measure(condition, seconds, frame) is not null;

    public void Dispose()
    {
        Log.Written -= Listen;
        Disposed?.Invoke();
        ClearProcess();
        UseContent(ContentFolder);
        BackendConnection.Open = _realBackend;
        Clock.Source = new DeviceClock();
        DebugTool.Enabled = false;
        Hearthvale.Character.PortraitCapture.WhenAllWritten().Wait();
        if (Setup.Folder is null)
            Directory.Delete(Folder, recursive: true);
    }

    internal PlayException Failure(string problem) => new(Explain(problem));

    /// <param name="text">The text on screen that is broken, or null.</param>
    internal PlayException Fault(string problem, string? text = null) => new(Explain(problem)) { IsFault = true, Text = text };

    internal PlayException VainWait(string wanted, double seconds) => Failure($"Waited {seconds} s in vain for {wanted}.");

    private string Explain(string problem) => string.Join(
        '\n',
        [problem, Sight.Describe(), .. DescribePeople(), .. Errors.Select(error => $"Log: {error}"), .. Exceptions.Take(1)]);

    private static void ClearProcess()
    {
        World.Clear();
        Statics.Reset();
        // A restart would keep it; a new process has none.
        GameControlAccess.autoPlay = false;
        Texts.Clear();
        AssetBundleManager.CleanUp();
        AssetBundleManager.ForgetIndex();
    }

    private static IEnumerable<string> DescribePeople() => VillagerManager.IsReady
        ? VillagerManager.Instance.Everybody.Concat<AbstractVillager>(VillagerManager.Instance.Pets)
            .Select(static one => $"{one.Name}: {one.GetBev()} {one.GetSubBev()} {one.GetBevStep()} {one.GetBevAction()}")
        : [];

    /// <returns>Seconds until it came true, or null if the time was up before.</returns>
    private double? Measure(Func<bool> condition, double seconds, double? frame)
    {
        double step = frame ?? Setup.FrameSeconds, taken = 0;
        for (; !condition(); taken += step)
        {
            if (taken >= seconds)
                return null;
            Tick(step);
        }

        return taken;
    }

    private EmbeddedBackend OpenBackend()
    {
        // As in play, one for the whole process: it doesn't follow the device's clock when a test sets that.
        SteadyClock clock = _serverClock ??= new SteadyClock();
        return Backend = new EmbeddedBackend(new BackendSettings
        {
            DataFolder = BackendConnection.PlayerFolder,
            EconomyFolder = BackendConnection.EconomyFolder,
            UtcNow = () => clock.UtcNow,
            UseWorkerThread = false,
            Random = _prizeDraws,
            Report = Log.Error,
        });
    }

    private void Listen(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            Errors.Add(line.Message);
        if (line.Level == LogLevel.Warning)
            Warnings.Add(line.Message);
        if (line.Trace.Length > 0)
            Exceptions.Add(line.Trace);
    }
}
