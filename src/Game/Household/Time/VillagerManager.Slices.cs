// Simulates each elapsed age slice: eating, hunger, illness, work and death.
public partial class VillagerManager
{
    /// <summary>Simulates the pending slices of all persons, round-robin, so that a long catch-up stays even.</summary>
    public void VillagersSimUpdate()
    {
        bool isMainHouse = GameController.IsMainHouse();
        var dead = new List<AbstractVillager>();
        int lived = LiveSlices(villagers, person => !person.IsHired(), person => _simulation.Live(person, isMainHouse), dead);
        if (lived > 0 && GameController.IsSecondHouse())
            ReportResortLoop();
        StartMourning(villagers, "BeingDead", dead);
    }

    /// <inheritdoc cref="VillagersSimUpdate"/>
    public void PetsSimUpdate()
    {
        bool isMainHouse = GameController.IsMainHouse();
        var dead = new List<AbstractVillager>();
        LiveSlices(Pets, _ => true, pet => _simulation.Live(pet, isMainHouse), dead);
        StartMourning(Pets, "Pet-BeingDead", dead);
    }

    private int LiveSlices<T>(List<T> all, Predicate<T> takesPart, Action<T> live, List<AbstractVillager> dead) where T : AbstractVillager
    {
        int total = 0, lived;
        do
        {
            lived = 0;
            // A birth or a burial changes the list.
            foreach (T one in all.ToArray())
            {
                if (one == null
                    || one.AgesChecked() >= one.Age
                    || one.Health < 1
                    || one.LeavingHome()
                    || !one.IsPresent()
                    || !takesPart(one))
                    continue;
                live(one);
                if (one.Health <= 0 && one.Exists(checkLeftHome: false) && !IsMourning())
                    dead.Add(one);
                one.AdjustAgesChecked(1);
                lived++;
            }

            total += lived;
        }
        while (lived > 0);
        return total;
    }

    private void StartMourning<T>(List<T> all, string deadPlan, List<AbstractVillager> dead) where T : AbstractVillager
    {
        foreach (T one in all)
            if (one.Health <= 0
                && one.Exists(checkLeftHome: false)
                && one.GetCurrentPlanId() != deadPlan
                && !dead.Contains(one)
                && !IsMourning())
                dead.Add(one);
        for (int i = 0; i < dead.Count; i++)
            StartMourningForVillagers(dead[i], i);
    }

    private void ReportResortLoop() => AnalyticSystem.ReportEvent("RESORT.GAME_LOOP", new()
    {
        ["popularity"] = GameSave.ResortPopularity,
        ["approval"] = (int)GameSave.ResortApproval,
        ["guestCount"] = guests.Count,
    });
}
