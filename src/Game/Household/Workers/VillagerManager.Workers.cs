// Workers and guests who come for a while.
public partial class VillagerManager
{
    /// <summary>Spawns the workers for a job.</summary>
    /// <param name="planId">The job.</param>
    /// <param name="setFocus">Whether the camera follows them.</param>
    /// <param name="planRoom">The room that they work on, if any.</param>
    public void GetWorkerTypeAndCount(string planId, bool setFocus, Room? planRoom)
    {
    }

    /// <param name="planId">The plan they come to run; empty for guests.</param>
    /// <param name="setFocus">Whether the camera follows them.</param>
    public void SpawnTempWorkersDoing(string planId, bool setFocus, VillagerType type, bool single, Room? room)
    {
    }

    public bool CheckForMaidOnMap() => tempWorkers.Exists(person => person.villagerType == VillagerType.maid);

    public bool CheckForGardenerOnMap() => tempWorkers.Exists(person => person.villagerType == VillagerType.gardener);

    public void RemoveAllTempWorkers()
    {
        foreach (Villager worker in tempWorkers.ToArray())
            Destroy(worker.Owner);
        tempWorkers.Clear();
    }

    /// <summary>A new household begins: the player chooses its founder.</summary>
    /// <param name="id">Not used.</param>
    /// <param name="button">Not used.</param>
    public void TriggerNewVillagerPopup(string id, bool button)
    {
        allDead = false;
        TriggerAdoptionMenu(isChild: false, fromChildren: false, vil: null, fromCloning: false);
    }
}
