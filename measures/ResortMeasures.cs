using System.Diagnostics;
using Harness;

namespace Measures;

/// <summary>Travelling between the houses, and the full resort beside the full house.</summary>
internal static class ResortMeasures
{
    private const int People = 20;

    /// <summary>A second in units of the yardstick, which takes about 1.1 ms on a quiet machine.</summary>
    private const double Second = 910;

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
        yield return ("the first way to the resort / sorting 20,000 numbers", Travel(game, toResort: true) / sort, Second);
        foreach (Room room in RoomManager.instance!.rooms.Where(room => room.requiresWorkers).DistinctBy(room => room.roomSet).ToList())
            RoomManager.instance.TurnRoomOn(room.roomID, noWorkers: true);
        yield return ($"a step of the full resort / of the full house, with {People} persons each", StepWithGuests(game) / house, 1);
        yield return ("the way home / sorting 20,000 numbers", Travel(game, toResort: false) / sort, Second);

        double afterTwo = MemoryAfter(game, roundTrips: 1);
        yield return ("memory after 20 round trips / after 2", MemoryAfter(game, roundTrips: 18) / afterTwo, 1.03);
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

    private static long MemoryAfter(HeadlessGame game, int roundTrips)
    {
        for (int i = 0; i < 2 * roundTrips; i++)
            Travel(game, toResort: i % 2 == 0);
        return GC.GetTotalMemory(forceFullCollection: true);
    }
}
