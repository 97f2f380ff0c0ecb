using Engine;
using Engine.Drawing;
using Screens;

namespace Harness.Careless;

/// <summary>
/// Clicks, drags, types, resizes, leaves and comes back without sense, in a grown household. Every step throws a
/// <see cref="PlayException"/> on an error in the log, a window that can't be left and the like; every restart also when the
/// save doesn't hold the household of before. What can be lived with is listed in <see cref="Faults"/>.
/// </summary>
public sealed partial class CarelessPlayer : IDisposable
{
    private const int StepsTold = 40, FramesADraw = 4;

    /// <summary>Longer waits are played in coarse frames. Nobody walks further than a cell in one.</summary>
    private const double CoarseFrame = 0.1;

    private readonly int _seed;
    private readonly Random _random;
    private readonly HeadlessGame _game;
    private readonly Player _eyes;
    private readonly Queue<string> _told = new();
    private int _step, _frames;

    /// <param name="seed">Decides on the date, on chance in the game and on all that the player does.</param>
    /// <param name="isDrawn">Whether frames are drawn, though nobody sees them. That takes most of the time.</param>
    public CarelessPlayer(int seed, bool isDrawn)
    {
        _seed = seed;
        _random = new Random(seed);
        DateTime start = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddMinutes(_random.Next(365 * 24 * 60));
        _game = new HeadlessGame(new GameSetup
        {
            Seed = seed,
            Start = start,
            HasIslandEvents = true,
            ShowsOffers = true,
            ShowsTutorials = _random.Next(3) == 0,
            AsksForRating = true,
        });
        _eyes = new Player(_game);
        _eyes.Allow(TypedMark);
        if (isDrawn)
            GraphicsDevice.Current = new BlindDevice();
        _game.StartToMenu();
        GrownHousehold.MoveIn(_game);
    }

    /// <summary>How many steps were taken in each place.</summary>
    public Dictionary<GameScenes, int> Places { get; } = [];

    /// <summary>How many steps were taken.</summary>
    public int Steps => _step;

    /// <summary>What a person would have complained about, with the steps before it.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Takes this many steps, or fewer if hardly anybody is left to play with.</summary>
    public void Play(int steps)
    {
        for (_step = 0; _step < steps && !_isDeserted; _step++)
        {
            try
            {
                Act();
                Check();
            }
            catch (PlayException fault) when (fault.Text is { } text)
            {
                // The household can still be played, and may show more.
                Faults.Add(Describe(fault));
                _eyes.Allow(text);
            }
            catch (Exception error)
            {
                throw new PlayException(Describe(error));
            }

            if (GameSystem.ActiveGameControl?.GameScene is { } place)
                Places[place] = Places.GetValueOrDefault(place) + 1;
        }
    }

    public void Dispose()
    {
        _game.Dispose();
        GraphicsDevice.Current = null;
    }

    private string Describe(Exception error) =>
        $"Seed {_seed}, step {_step}: {error.Message}\nThe last steps:\n{string.Join('\n', _told)}\n{error.StackTrace}";

    private void Tell(string what)
    {
        _told.Enqueue($"{_step}: {what}");
        if (_told.Count > StepsTold)
            _told.Dequeue();
    }

    private void Live(double seconds)
    {
        // The order in which things are drawn is half the work of a frame.
        if (GraphicsDevice.Current is null)
            EngineObject.DestroyNow(World.Find<DepthSorter>());
        // What opened while the game was played otherwise, such as on arrival, has been there long enough to be read.
        _seenWindow = ScreenManager.Present?.TopScreen;
        double frame = seconds > 1 ? CoarseFrame : _game.Setup.FrameSeconds;
        for (; seconds > 0 && !World.IsQuitting; seconds -= frame)
        {
            Tick(frame);
            MeetSurprises();
        }
    }

    private void Tick(double seconds)
    {
        _game.Tick(seconds);
        if (GraphicsDevice.Current is null || ++_frames % FramesADraw != 0)
            return;
        SceneRenderer.Step();
        SceneRenderer.Draw(1);
    }
}
