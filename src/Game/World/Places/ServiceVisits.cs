/// <summary>The maid and the gardener of the house in view come by themselves once hired.</summary>
internal static class ServiceVisits
{
    /// <summary>The appointment of whoever has just been hired: they come once the last one has said goodbye.</summary>
    public static DateTime AtOnce => default;

    public static DateTime NextMaidVisit(DateTime now) => now.AddMinutes(RandomController.GetInt(3, 14));

    public static DateTime NextGardenerVisit(DateTime now) => now.AddMinutes(RandomController.GetInt(5, 16));

    /// <returns>Whether she was called.</returns>
    public static bool CallMaidIfDue(DateTime now)
    {
        if (now <= GameSave.MaidTimer || !HiredHelp.Maid.IsPaid
            || IsPredecessorHere(GameSave.MaidTimer, VillagerType.maid))
            return false;
        GameSave.MaidTimer = NextMaidVisit(now);
        // The gardener follows soon after.
        if (GameSave.GardenerPurchased && now > GameSave.GardenerTimer)
            GameSave.GardenerTimer = now.AddMinutes(RandomController.GetInt(1, 3));
        return !VillagerManager.Instance.CheckForMaidOnMap() && Call("MaidService");
    }

    /// <returns>Whether the gardener was called.</returns>
    public static bool CallGardenerIfDue(DateTime now)
    {
        if (now <= GameSave.GardenerTimer || !HiredHelp.Gardener.IsPaid
            || IsPredecessorHere(GameSave.GardenerTimer, VillagerType.gardener))
            return false;
        GameSave.GardenerTimer = NextGardenerVisit(now);
        return !VillagerManager.Instance.CheckForGardenerOnMap() && Call("GardeningService");
    }

    private static bool IsPredecessorHere(DateTime appointment, VillagerType worker) =>
        appointment == AtOnce && VillagerManager.Instance.IsVisiting(worker);

    private static bool Call(string job)
    {
        VillagerManager.Instance.GetWorkerTypeAndCount(job, setFocus: false, null);
        return true;
    }
}
