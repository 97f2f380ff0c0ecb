using Harness;
using TileMap;

namespace Measures;

/// <summary>Goal counters and pickups. The yardstick takes about 1.1 ms on a quiet machine.</summary>
internal static class FindsMeasures
{
    private const int Advances = 1000, Pickups = 100, Frames = 100;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.CreateWithOnePerson();
        game.Play(10);

        for (int i = 0; i < 100; i++)
            Advance();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Advance();
        long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        yield return ($"bytes allocated by advancing a goal {Advances} times", allocated, 0);
        yield return ($"advancing a goal {Advances} times / sorting 20,000 numbers", Yardstick.Ratio(Advance, Yardstick.SortNumbers), 0.12);

        for (int i = 0; i < Pickups / 2; i++)
        {
            CollectiblesManager.SpawnTrash("Weed", FMapMaterial.Grass);
            CollectiblesManager.SpawnRandomCollectibleCheat();
        }

        // Until the runtime has seen what is used much, it takes its time.
        for (int i = 0; i < 100; i++)
            Play();
        PickupObject[] pickups = [.. CollectiblesManager.Pickups];

        // A tenth of a millisecond each frame.
        yield return ($"what {Pickups} pickups add to {Frames} frames / sorting 20,000 numbers",
            Yardstick.Ratio(() => Time(withPickups: true) - Time(withPickups: false), Yardstick.SortNumbers),
            6);

        double Time(bool withPickups)
        {
            foreach (PickupObject pickup in pickups)
                pickup.Owner.SetActive(withPickups);
            return Yardstick.Time(Play);
        }

        void Play()
        {
            for (int i = 0; i < Frames; i++)
                game.Tick();
        }
    }

    // Up and down, so that the goal is never completed.
    private static void Advance()
    {
        for (int i = 0; i < Advances; i++)
            AchievementManager.UpdateAchievement("Glutiny", i % 2 == 0 ? 1 : -1);
    }
}
