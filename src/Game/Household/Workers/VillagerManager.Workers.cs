using System.Collections;
using Engine;

// Sending workers to their jobs.
public partial class VillagerManager
{
    private const float SecondsBetweenWorkers = 0.2f;

    /// <summary>Sends the workers for a job.</summary>
    /// <param name="planId">The job.</param>
    /// <param name="setFocus">Whether they get selected.</param>
    /// <param name="planRoom">The room that they work on, unless the job builds one.</param>
    public void GetWorkerTypeAndCount([ContentId("plan")] string planId, bool setFocus, Room? planRoom)
    {
        var job = WorkerJob.Find(planId);
        if (job.Type == VillagerType.ghost)
        {
            Log.Error("need to implement ghost girl");
            return;
        }

        if (job.CountsAsRepair)
        {
            AchievementManager.UpdateAchievement("RepairPerson", 1);
            AchievementManager.UpdateAchievement("Handyman", 1);
        }

        Room? room = HouseQueries.Rooms?.rooms.Find(room => room.RequiresWorkers && room.behaviourToBuild == planId) ?? planRoom;
        RemoveTempWorkersSpecificRoom(room);
        if (job.Count > 1)
            StartRoutine(SpawnMultipleWorkers(job.Count, planId, setFocus, job.Type, room));
        else
            SpawnTempWorkersDoing(planId, setFocus, job.Type, lastOfCrew: false, room);
    }

    /// <summary>Sends the builders of a site home.</summary>
    /// <param name="roomNumber">A substring of the ids of the plans to stop.</param>
    public void StopConstruction(string roomNumber)
    {
        foreach (Villager builder in tempWorkers.FindAll(worker => worker.villagerType == VillagerType.constructionWorker))
            if (builder.GetCurrentPlanId().Contains(roomNumber, StringComparison.Ordinal))
                builder.StartPlan("SelfDestruct");
    }

    /// <summary>A new household begins: the player chooses its founder.</summary>
    public void TriggerNewVillagerPopup()
    {
        allDead = false;
        TriggerAdoptionMenu(isChild: false, fromChildren: false, vil: null, fromCloning: false);
        World.Find<VillagerSelectionAndReportController>()?.HandleNextVillager();
    }

    private IEnumerator SpawnMultipleWorkers(int workerCount, string planId, bool setFocus, VillagerType type, Room? room)
    {
        for (int i = 1; i <= workerCount; i++)
        {
            yield return Wait.For(SecondsBetweenWorkers);
            SpawnTempWorkersDoing(planId, setFocus, type, lastOfCrew: i == workerCount, room);
        }

        if (room != null)
            StartRoutine(BuildingCrew.Oversee(room));
    }
}
