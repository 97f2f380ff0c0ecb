using System.Collections;
using Engine;

/// <summary>The builders of one site. All run the job's plan; the last to come waits for the others and finishes the room.</summary>
internal static class BuildingCrew
{
    private const string WaitingPlan = "PlanToBuild-Loop", LeavingPlan = "PlanToBuild-1";

    private static List<Villager> Workers => VillagerManager.Instance.tempWorkers;

    public static bool WorksAt(Villager worker, string roomSet) => worker.planRoom?.roomSet == roomSet;

    /// <summary>Adds what follows the work to a builder's plan.</summary>
    public static void Brief(Villager builder, string job, bool isLast)
    {
        if (builder.Plans.Count == 0)
            return;
        if (isLast)
            builder.AppendAll(WaitingPlan, job + "-Done", "RoomDonePopup");
        builder.Append(LeavingPlan);
    }

    public static void WaitForOthers(Villager builder)
    {
        if (builder.planRoom is { } room
            && Workers.Exists(other => other != builder && WorksAt(other, room.roomSet) && other.GetSubBev() != LeavingPlan))
            builder.Insert(WaitingPlan);
    }

    /// <summary>Finishes the room when the site is deserted, in case its last builder was called away.</summary>
    public static IEnumerator Oversee(Room room)
    {
        do
            yield return Wait.For(2);
        while (room.IsWaitingForBuilders && Workers.Exists(worker => WorksAt(worker, room.roomSet)));

        if (!room.IsWaitingForBuilders)
            yield break;
        room.FinishConstruction(removeWorkers: false);
        Villager.RoomDonePopup();
    }

    /// <summary>Takes the finished rooms of this house off the list of those to celebrate.</summary>
    /// <returns>Whether one of them still stands.</returns>
    public static bool TakeFinishedRooms()
    {
        List<string> waiting = GameSave.UncelebratedRooms;
        List<Room> finished = [.. waiting.Select(static id => HouseQueries.Rooms?.GetRoom(id, isSilent: true))
            .OfType<Room>().Where(static room => !room.IsWaitingForBuilders)];
        GameSave.UncelebratedRooms = [.. waiting.Except(finished.Select(static room => room.roomID))];
        return finished.Exists(static room => room.IsOn);
    }
}
