using Engine;
using Harness;

namespace Measures;

internal static class MeasuredGame
{
    /// <summary>A game that works as it does for a player: thirty frames a second, paths found on a thread, no debug lines.</summary>
    public static HeadlessGame Create()
    {
        var game = new HeadlessGame(new GameSetup { FrameSeconds = 1 / 30.0 }) { FindsPathsInStep = false };
        DebugTool.Enabled = false;
        MainThread.Install();
        HeadlessGame.AcceptTerms();
        return game;
    }
}
