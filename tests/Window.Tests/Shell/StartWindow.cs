using System.Numerics;
using System.Runtime.CompilerServices;
using Backend;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Window;
using Screens;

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

    /// <summary>From the menu into the house; a new family sees the intro first.</summary>
    protected void GoHome()
    {
        Click("uiMenuPlay");
        Play(0.7);
        while (World.Find<IntroScreenAnimated>() is not null)
            Tap(Engine.Screen.Size / 2);
    }

    /// <summary>Presses the button whose caption is this text.</summary>
    protected void Click(string key) => Click(Find(key) ?? throw new InvalidOperationException($"Nothing shows \"{key}\"."));

    /// <summary>Presses the middle of a part of the interface.</summary>
    protected void Click(Component part) => Tap(MiddleOf(part));

    protected static Vector2 MiddleOf(Component part) =>
        Canvas.Root(part.Transform)!.ToScreen(((RectTransform)part.Transform).WorldRect.Centre);

    protected void Tap(Vector2 place)
    {
        Input.Push(InputEvent.Press(place));
        Play(0.1);
        Input.Push(InputEvent.Release(place));
        Play(0.3);
    }

    protected void Drag(Vector2 from, Vector2 to)
    {
        Input.Push(InputEvent.Press(from));
        Play(0.1);
        for (int i = 1; i <= 10; i++)
        {
            Input.Push(InputEvent.Moved(Vector2.Lerp(from, to, i / 10f)));
            Play(0.05);
        }

        Input.Push(InputEvent.Release(to));
        Play(0.2);
    }

    /// <summary>Keeps a picture in "built/shots", for whoever wants to see what the player sees.</summary>
    protected void Photograph(string name, [CallerFilePath] string file = "")
    {
        string folder = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../../built/shots"));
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
