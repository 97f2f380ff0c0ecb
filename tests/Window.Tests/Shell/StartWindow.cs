using System.Numerics;
using System.Runtime.CompilerServices;
using Backend;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Window;

namespace Window.Tests.Shell;

/// <summary>The whole game in a real window, as on a machine where it never ran before.</summary>
public abstract class StartWindow : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("hearthvale-test-").FullName;
    private readonly Func<IBackendClient> _backend = BackendConnection.Open;
    private readonly GameWindow _window;

    protected StartWindow()
    {
        World.Clear();
        Statics.Reset();
        DataFolders.Use("hearthvale", _folder);
        Preferences.Reload();
        MachineSettings.Current = new MachineSettings();
        BackendConnection.Open = () => new EmbeddedBackend(new BackendSettings
        {
            DataFolder = BackendConnection.PlayerFolder,
            EconomyFolder = BackendConnection.EconomyFolder,
            UtcNow = static () => Clock.UtcNow,
            UseWorkerThread = false,
        });
        Clock.Source = Time;
        _window = GameWindow.Open(new GameOptions { Width = 1280, Height = 720 }, out string problem) ?? throw new InvalidOperationException(problem);
        TexturePages.IsImmediate = true;
        Log.Written += Listen;
    }

    protected ManualClock Time { get; } = new();

    protected List<string> Failures { get; } = [];

    public void Dispose()
    {
        Log.Written -= Listen;
        World.Clear();
        Statics.Reset();
        Clock.Source = new DeviceClock();
        BackendConnection.Open = _backend;
        _window.Dispose();
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>As if the program had been ended and started again.</summary>
    protected static void StartProgram()
    {
        World.Close();
        World.Clear();
        Statics.Reset();
        AssetBundleManager.CleanUp();
        Preferences.Reload();
        GameStart.Run();
    }

    protected void Play(double seconds)
    {
        for (int steps = (int)Math.Ceiling(seconds * 30); steps > 0; steps--)
        {
            Time.Advance(1 / 30.0);
            World.Tick(1 / 30f);
        }
    }

    protected void PlayUntil(Func<bool> condition, double seconds = 15)
    {
        for (double left = seconds; left > 0 && !condition(); left -= 1 / 30.0)
            Play(1 / 30.0);
        Assert.True(condition(), $"It did not happen within {seconds} s.\n{string.Join('\n', Failures)}");
    }

    protected static bool Shows(string key) => Find(key) is not null;

    /// <summary>Presses the button whose caption is this text.</summary>
    protected void Click(string key)
    {
        Label label = Find(key) ?? throw new InvalidOperationException($"Nothing shows \"{key}\".");
        Vector2 place = Canvas.Root(label.Transform)!.ToScreen(label.Rect.WorldRect.Centre);
        Input.Push(InputEvent.Press(place));
        Input.Push(InputEvent.Release(place));
        Play(0.1);
    }

    /// <summary>Keeps a picture in ".shots" of the project folder, for whoever wants to see what the player sees.</summary>
    protected void Photograph(string name, [CallerFilePath] string file = "")
    {
        string folder = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../../.shots"));
        Directory.CreateDirectory(folder);
        Shot.Take(_window).Save(Path.Combine(folder, name + ".png"));
    }

    private static Label? Find(string key)
    {
        string text = Utils.Localize(key)!;
        return World.FindAll<Label>().FindLast(label => string.Equals(label.Text, text, StringComparison.OrdinalIgnoreCase));
    }

    private void Listen(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            Failures.Add(line.Trace.Length > 0 ? line.Trace : line.Message);
    }
}
