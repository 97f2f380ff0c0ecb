using Backend;
using Engine;

namespace Game.Tests.Shell;

/// <summary>The whole game without a window, on a clock that only moves when the test says so.</summary>
public abstract class ShellTest : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("hearthvale-test-").FullName;
    private readonly IClockSource _deviceClock = Clock.Source;

    protected ShellTest()
    {
        World.Clear();
        Statics.Reset();
        Clock.Source = Time;
        SmallGame.SetUp(_folder, backend => Backend = backend);
        Preferences.Reload();
        MachineSettings.Current = new MachineSettings();
        Log.Written += Listen;
    }

    protected ManualClock Time { get; } = new();

    /// <summary>Seconds between two frames.</summary>
    protected virtual double FrameTime => 1 / 30.0;

    /// <summary>The game's real content, as the builder left it.</summary>
    protected string ContentFolder { get; } = AssetBundleManager.LocalFolder;

    protected List<string> Errors { get; } = [];

    /// <summary>Errors that nobody caught.</summary>
    protected List<string> Failures { get; } = [];

    /// <summary>The backend that the game talks to since its last start.</summary>
    protected EmbeddedBackend Backend { get; private set; } = null!;

    public virtual void Dispose()
    {
        Log.Written -= Listen;
        World.Clear();
        Statics.Reset();
        Clock.Source = _deviceClock;
        AssetBundleManager.LocalFolder = ContentFolder;
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Play(double seconds)
    {
        for (int steps = (int)Math.Ceiling(seconds / FrameTime); steps > 0; steps--)
        {
            Time.Advance(FrameTime);
            World.Tick((float)FrameTime);
        }
    }

    /// <summary>What the backend tells at the next start.</summary>
    protected void SetTitleData(string key, string value) => File.WriteAllText(Path.Combine(_folder, "economy", "title-data", key + ".json"), value);

    /// <returns>Whether it came true within the time.</returns>
    protected bool PlayUntil(Func<bool> condition, double seconds = 10)
    {
        for (double left = seconds; left > 0 && !condition(); left -= FrameTime)
            Play(FrameTime);
        return condition();
    }

    private void Listen(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            Errors.Add(line.Message);
        if (line.Trace.Length > 0)
            Failures.Add(line.Trace);
    }
}
