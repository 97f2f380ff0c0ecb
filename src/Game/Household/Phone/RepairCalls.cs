/// <summary>The repair workers and tutors whom the household has paid for. A call is saved until its worker goes home.</summary>
public static class RepairCalls
{
    private const string PricesKey = "RepairCosts", Tutoring = "TutoringKid";

    public static IEnumerable<string> Services => RepairService.All.Select(service => service.Id);

    /// <returns>Coins, or null for a service that has no price.</returns>
    public static int? PriceOf(string service) =>
        GameSave.TitleFlagObject<Dictionary<string, int>>(PricesKey, []).TryGetValue(service, out int price) ? price : null;

    /// <summary>Whether this service can mend something that nobody who was called will see to.</summary>
    public static bool IsNeeded(string service) =>
        RepairService.All.FirstOrDefault(one => one.Id == service) is { } asked
        && Breakdowns.All.Any(breakdown =>
            breakdown.IsActive && asked.Mends(breakdown) && !RepairService.All.Any(one => one.Mends(breakdown) && IsExpected(one)));

    public static void SpawnRepairPerson(string service)
    {
        if (RepairService.All.FirstOrDefault(one => one.Id == service) is not { Job: var job })
            return;
        Remember(job);
        VillagerManager.Instance.GetWorkerTypeAndCount(job, setFocus: true, null);
    }

    public static void SendTutor(Villager? pupil)
    {
        GameSave.Pupil = pupil?.UniqueId ?? -1;
        CallPupil();
        Remember(Tutoring);
        VillagerManager.Instance.SpawnTempWorkersDoing(Tutoring, setFocus: true, VillagerType.tutor, lastOfCrew: false, room: null);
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

    /// <summary>Whether one of them is on the way or at work. Whoever is leaving sees to nothing more.</summary>
    private static bool IsExpected(RepairService service) =>
        GameSave.CalledRepairs.Count(job => job == service.Job) > VillagerManager.Instance.tempWorkers.Count(worker =>
            worker.villagerType == service.Worker && worker.GetCurrentPlanId() is "NothingToFix" or "NPCLeaving");

    private static void Remember(string job) => GameSave.CalledRepairs = [.. GameSave.CalledRepairs, job];

    /// <summary>Sends the pupil to the kitchen table if they have time, or another child if they are gone.</summary>
    /// <returns>Whether there is anybody to teach, now or later.</returns>
    internal static bool CallPupil()
    {
        VillagerManager household = VillagerManager.Instance;
        Villager? pupil = household.villagers.Find(person => person.UniqueId == GameSave.Pupil && person.LivesHere())
            ?? household.GetRandomVillagerOfAgeBusyOrNot(6, 18, null);
        if (pupil is { Dragging: false } && pupil.CanJoin() && pupil.HasTime()
            && HouseQueries.KitchenTable is { } table && FurnitureOnMapManager.HasSeat(table, pupil))
            pupil.StartPlan("GettingTutored");
        return pupil is not null;
    }

    /// <summary>For when nothing is left to repair.</summary>
    internal static void ForgetRepairs() => GameSave.CalledRepairs = [.. GameSave.CalledRepairs.Where(static job => job == Tutoring)];

    internal static void EndVisit(VillagerType type)
    {
        List<string> calls = [.. GameSave.CalledRepairs];
        if (calls.Find(job => WorkerJob.Find(job).Type == type) is { } done && calls.Remove(done))
            GameSave.CalledRepairs = calls;
    }
}
