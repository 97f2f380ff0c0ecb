using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Window.Audio;

namespace Engine.Window;

/// <summary>
/// The main loop: thirty ticks per second, with frames drawn at their own rate in between. Input is polled while waiting, so that no quick
/// click is lost.
/// </summary>
public static class GameHost
{
    /// <summary>Seconds per tick.</summary>
    public const float Step = 1 / 30f;

    // After a long stall the lost time is dropped instead of caught up.
    private const int MostStepsAtOnce = 4;

    /// <summary>Returns when the game ends: the window was closed, the system asked for it, or the game quit.</summary>
    /// <param name="start">Sets up the first scene.</param>
    /// <returns>The exit code of the program.</returns>
    public static int Run(GameOptions options, Action start)
    {
        MainThread.Install();
        using PosixSignalRegistration term = EndOn(PosixSignal.SIGTERM), interrupt = EndOn(PosixSignal.SIGINT);
        using PosixSignalRegistration terminalClosed = EndOn(PosixSignal.SIGHUP);

        using var window = GameWindow.Open(WindowSize.Recall(options), out string problem);
        if (window is null)
        {
            FatalProblem.Report(options.Title, problem);
            return 1;
        }

        Display.WhenLost(World.Close);
        using var sound = new SoundCard();
        start();
        RunWindow(window, options.FrameRate);
        WindowSize.Remember();
        World.Close();
        return 0;
    }

    private static PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, static context =>
    {
        context.Cancel = true;
        World.Quit();
    });

    private static void RunWindow(GameWindow window, int frameRate)
    {
        double owed = Step, last = Now(), next = last;
        // The first scene's first frame loads its sprites synchronously; later frames stream them in.
        TexturePages.IsImmediate = true;
        var sleep = new SleepDetector();
        while (!World.IsQuitting)
        {
            // Whoever the player held is put down first.
            if (window.IsMinimised && Input.Touches.Count == 0)
            {
                WaitForReturn(window);
                last = next = Now();
                sleep.Reset();
            }

            sleep.Check();
            if (window.IsClosing)
                AskToQuit(window);
            if (World.IsQuitting)
                return;

            double now = Now();
            owed = Math.Min(owed + now - last, MostStepsAtOnce * Step);
            last = now;
            for (; owed >= Step; owed -= Step)
            {
                World.Tick(Step);
                SceneRenderer.Step();
            }

            window.Draw((float)(owed / Step));
            TexturePages.IsImmediate &= Scenes.Loaded.Count == 0;
            next = Math.Max(next + 1.0 / frameRate, Now());
            for (window.Poll(); Now() < next; window.Poll())
                Thread.Sleep(next - Now() > 0.0025 ? 2 : 0);
        }
    }

    private static void AskToQuit(GameWindow window)
    {
        World.RequestQuit();
        if (!World.IsQuitting)
            window.StayOpen();
    }

    // The game doesn't tick while the window is hidden.
    private static void WaitForReturn(GameWindow window)
    {
        World.Pause(paused: true);
        while (window.IsMinimised && !window.IsClosing && !World.IsQuitting)
        {
            MainThread.Pump();
            Thread.Sleep(100);
            window.Poll();
        }

        World.Pause(paused: false);
    }

    private static double Now() => (double)Stopwatch.GetTimestamp() / Stopwatch.Frequency;
}
