// Simulates each elapsed age slice: eating, hunger, illness, work and death.
public partial class VillagerManager
{
    /// <summary>Simulates the pending slices of all persons, round-robin, so that a long catch-up stays even.</summary>
    public void VillagersSimUpdate()
    {
        bool isMainHouse = GameController.IsMainHouse();
        int lived = LiveSlices(villagers, person => !person.IsHired(), person => _simulation.Live(person, isMainHouse));
        if (lived > 0 && GameController.IsSecondHouse())
            ReportResortLoop();
        LayOutTheDead(villagers);
    }

    /// <inheritdoc cref="VillagersSimUpdate"/>
    public void PetsSimUpdate()
    {
        bool isMainHouse = GameController.IsMainHouse();
        LiveSlices(Pets, _ => true, pet => _simulation.Live(pet, isMainHouse));
        LayOutTheDead(Pets);
    }

    private static int LiveSlices<T>(List<T> all, Predicate<T> takesPart, Action<T> live) where T : AbstractVillager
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
                one.AdjustAgesChecked(1);
                lived++;
            }

            total += lived;
        }
        while (lived > 0);
        return total;
    }

    private void LayOutTheDead<T>(List<T> all) where T : AbstractVillager
    {
        List<T> dead = all.FindAll(static one => one != null && one.Health <= 0 && one.IsPresent() && !one.IsLaidOut);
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
