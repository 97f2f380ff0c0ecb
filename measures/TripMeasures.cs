using Harness;

namespace Measures;

/// <summary>The way to a trip and home. The yardstick takes about 1.1 ms on a quiet machine, so 900 is a second.</summary>
internal static class TripMeasures
{
    private const int WarmRounds = 2, Rounds = 20;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.CreateWithOnePerson();
        HvEventSystem.ForceTimeCheat = new DateTime(2027, 9, 14, 12, 0, 0, DateTimeKind.Utc);
        game.Play(5);
        // Each way home draws another tune, and one that has played stays in memory.
        MusicController.Instance.LoadAllMusic();

        for (int i = 0; i < WarmRounds; i++)
            RoundTrip();
        long before = GC.GetTotalMemory(forceFullCollection: true);
        for (int i = 0; i < Rounds; i++)
            RoundTrip();
        yield return ($"memory after {Rounds} more round trips / after {WarmRounds}",
            (double)GC.GetTotalMemory(forceFullCollection: true) / before,
            1.08);
        yield return ("the way to the fair and home again / sorting 20,000 numbers",
            Yardstick.Ratio(RoundTrip, Yardstick.SortNumbers, 61),
            95);

        void RoundTrip()
        {
            GameControlAccess.GoToFamilyTrip(FamilyTripController.EventDefinition!.sceneId);
            Arrive(static () => FamilyTripTimer.TimerActive);
            GameControlAccess.GotoGame();
            Arrive(static () => GameController.IsMainHouse() && GameController.Ready);
        }

        void Arrive(Func<bool> isThere) => game.PlayUntil(() => isThere() && !HeadlessGame.IsBetweenScenes, seconds: 60);
    }
}
