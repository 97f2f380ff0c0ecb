// Who looks after the babies.
public partial class VillagerManager
{
    public Villager? PeepCaringForBaby() => villagers.Find(person => person.IsCaringForBaby());

    /// <summary>Has the babies handed over to a new caregiver.</summary>
    public void TakeBaby(Villager newCareGiver)
    {
        if (newCareGiver.CareGiver)
            villagers.Find(person => person.IsHere() && person.IsCaringForBaby())?.SetIdlePlan("DoBabyExchange", true, true);
    }
}
