using System.Diagnostics;
using Harness;

namespace Measures;

/// <summary>Travelling between the houses, and the full resort beside the full house.</summary>
internal static class ResortMeasures
{
    private const int People = 20;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        game.StartToMenu();
        Residents.Add("Ann Park", VillagerGender.female, 25);
        Residents.SkipOpening();
        game.EnterHouse();
        RoomManager.BuildAllRoomsCheat();
        double house = StepWithGuests(game);

        double sort =
            Enumerable.Range(0, 99).Select(_ => Yardstick.Time(Yardstick.SortNumbers)).Order().ElementAt(49) / Stopwatch.Frequency;
        yield return ("the first way to the resort / sorting 20,000 numbers", Travel(game, toResort: true) / sort, 590);
        foreach (Room room in RoomManager.instance!.rooms.Where(room => room.requiresWorkers).DistinctBy(room => room.roomSet).ToList())
            RoomManager.instance.TurnRoomOn(room.roomID, noWorkers: true);
        yield return ($"a step of the full resort / of the full house, with {People} persons each", StepWithGuests(game) / house, 1);
        yield return ("the way home / sorting 20,000 numbers", Travel(game, toResort: false) / sort, 705);

        double early = LeastMemory(game, roundTrips: 5);
        LeastMemory(game, roundTrips: 10);
        yield return ("memory after 20 round trips / after 5", LeastMemory(game, roundTrips: 5) / early, 1.1);
    }

    private static double StepWithGuests(HeadlessGame game)
    {
        VillagerManager household = VillagerManager.Instance;
        for (int i = household.villagers.Count + household.guests.Count; i < People; i++)
        {
            if (GameController.IsSecondHouse())
                household.SpawnTempWorkersDoing("", setFocus: false, VillagerType.guest, lastOfCrew: false, null);
            else
                household.AddVillager(household.CreateVillager("", VillagerGender.none, 20 + i));
        }

        game.Play(20);
        // Frames of no length, so that no guest's stay ends meanwhile.
        Yardstick.WarmUp(() => game.Tick(0));
        double ratio = Yardstick.Ratio(() => game.Play(0.5), Yardstick.SortNumbers);
        foreach (Villager extra in household.villagers.Skip(1).ToList())
        {
            GameSave.Villagers.RemoveObject(extra.status!);
            household.villagers.Remove(extra);
            extra.Owner.SetActive(false);
        }

        return ratio;
    }

    /// <returns>Seconds. A step takes its thirtieth of a second, or longer if the work does.</returns>
    private static double Travel(HeadlessGame game, bool toResort)
    {
        if (toResort)
            GameControlAccess.GoToHouse2();
        else
            GameControlAccess.GotoGame();
        double seconds = 0;
        while ((GameController.IsSecondHouse() != toResort || HeadlessGame.IsBetweenScenes) && seconds < 60)
            seconds += Math.Max(1 / 30.0, Yardstick.Seconds(game.Tick));
        game.Play(1);
        return seconds;
    }

    /// <summary>After some of the trips, pools hold buffers of several megabytes. What leaks is there after each.</summary>
    private static double LeastMemory(HeadlessGame game, int roundTrips)
    {
        long least = long.MaxValue;
        for (int i = 0; i < roundTrips; i++)
        {
            Travel(game, toResort: true);
            Travel(game, toResort: false);
            least = Math.Min(least, GC.GetTotalMemory(forceFullCollection: true));
        }

        return least;
    }
}
