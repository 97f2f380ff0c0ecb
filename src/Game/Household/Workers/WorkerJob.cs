/// <summary>Who comes for a job. A job's id is that of the plan which its workers run.</summary>
/// <param name="CountsAsRepair">Whether calling it counts toward the goals for repairs.</param>
internal sealed record WorkerJob(VillagerType Type, int Count = 1, bool CountsAsRepair = false)
{
    private static readonly WorkerJob s_building = new(VillagerType.constructionWorker, GameSettings.constructionWorkerCount);

    private static readonly Dictionary<string, WorkerJob> s_jobs = new()
    {
        ["MaidService"] = new(VillagerType.maid),
        ["MaidLeaving"] = new(VillagerType.maid),
        ["GardeningService"] = new(VillagerType.gardener),
        ["GardeningLeaving"] = new(VillagerType.gardener),
        ["TutoringKid"] = new(VillagerType.tutor),
        ["HauntingHouse"] = new(VillagerType.ghost),
        ["GhostGirlWatchingSleepingChild"] = new(VillagerType.ghost),
        ["GhostGirlSearching"] = new(VillagerType.ghost),
        ["GhostGirlPlaying"] = new(VillagerType.ghost),
    };

    /// <returns>A crew of builders for every job that has no workers of its own.</returns>
    public static WorkerJob Find(string planId) =>
        RepairService.All.FirstOrDefault(service => service.Job == planId) is { } service
            ? new WorkerJob(service.Worker, CountsAsRepair: service.CountsAsRepair)
            : s_jobs.GetValueOrDefault(planId, s_building);

    /// <returns>The job of a hired or called worker who can begin anew at any time; null for anybody else.</returns>
    public static string? OfPaid(VillagerType worker) => worker switch
    {
        VillagerType.maid => HiredHelp.Maid.Service,
        VillagerType.gardener => HiredHelp.Gardener.Service,
        _ => RepairService.All.FirstOrDefault(service => service.Worker == worker)?.Job,
    };
}
