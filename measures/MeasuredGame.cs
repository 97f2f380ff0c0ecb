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

    /// <summary>The same, with one woman in her house.</summary>
    public static HeadlessGame CreateWithOnePerson()
    {
        HeadlessGame game = Create();
        game.StartToMenu();
        Residents.Add("Ann Measured", VillagerGender.female, 30);
        Residents.SkipOpening();
        game.EnterHouse();
        return game;
    }
}
