using Harness;

namespace Measures;

/// <summary>Island events. The yardstick takes about 1.1 ms on a quiet machine.</summary>
internal static class EventMeasures
{
    private const int Checks = 1000;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        game.StartToMenu();
        Residents.Add("Ann Measured", VillagerGender.female, 30);
        Residents.Add("Tom Measured", VillagerGender.male, 30);
        Residents.Add("Lina Measured", VillagerGender.female, 8);
        Residents.SkipOpening();
        game.EnterHouse();
        IslandEventsManager.Instance()!.Enabled = true;

        for (int i = 0; i < 100; i++)
            Draw();
        // A small part of one frame, three times a day.
        yield return ("drawing among all island events / sorting 20,000 numbers", Yardstick.Ratio(Draw, Yardstick.SortNumbers), 0.4);
        yield return ($"{Checks} checks of the event timer / sorting 20,000 numbers", Yardstick.Ratio(Check, Yardstick.SortNumbers), 0.75);
    }

    private static void Draw() => IslandEventsManager.GetAvailableIslandEvent();

    private static void Check()
    {
        for (int i = 0; i < Checks; i++)
            IslandEventsManager.CheckForIslandEvent();
    }
}
