/// <summary>The repair workers whom the household has paid for. A call is saved until its worker goes home.</summary>
public static class RepairCalls
{
    private const string PricesKey = "RepairCosts";

    public static IEnumerable<string> Services => RepairService.All.Select(service => service.Id);

    /// <returns>Coins, or null for a service that has no price.</returns>
    public static int? PriceOf(string service) =>
        GameSave.TitleFlagObject<Dictionary<string, int>>(PricesKey, []).TryGetValue(service, out int price) ? price : null;

    public static void SpawnRepairPerson(string service)
    {
        if (RepairService.All.FirstOrDefault(one => one.Id == service) is not { Job: var job })
            return;
        GameSave.CalledRepairs = [.. GameSave.CalledRepairs, job];
        VillagerManager.Instance.GetWorkerTypeAndCount(job, setFocus: true, null);
    }

    /// <summary>Sends the workers again whose visit was cut short, because the game was closed or time jumped.</summary>
    internal static void SendMissingWorkers()
    {
        foreach (string job in GameSave.CalledRepairs)
        {
            VillagerType type = WorkerJob.Find(job).Type;
            if (!VillagerManager.Instance.IsVisiting(type))
                VillagerManager.Instance.SpawnTempWorkersDoing(job, setFocus: false, type, lastOfCrew: false, null);
        }
    }

    internal static void EndVisit(VillagerType type)
    {
        List<string> calls = [.. GameSave.CalledRepairs];
        if (calls.Find(job => WorkerJob.Find(job).Type == type) is { } done && calls.Remove(done))
            GameSave.CalledRepairs = calls;
    }
}
