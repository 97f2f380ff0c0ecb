// Who looks after the babies.
public partial class VillagerManager
{
    public Villager? PeepCaringForBaby() => villagers.Find(person => person.IsCaringForBaby());

    /// <summary>Finds a caregiver, or a person who can become one.</summary>
    public Villager? FindCareGiver()
    {
        List<Villager> able = villagers.FindAll(person => person.IsHere() && person.CanBreed());
        if (able.Find(person => person.CareGiver) is { } caregiver)
            return caregiver;
        able.FirstOrDefault()?.SetCaregiverStatus(willCaregive: true, takeBaby: false);
        return able.FirstOrDefault();
    }

    /// <summary>Has the babies handed over to a new caregiver.</summary>
    public void TakeBaby(Villager newCareGiver)
    {
        if (newCareGiver.CareGiver)
            villagers.Find(person => person.IsHere() && person.IsCaringForBaby())?.StartPlan("DoBabyExchange");
    }

    /// <summary>Hands the babies of a pregnant caregiver to somebody else.</summary>
    public void ChangeCareGiver()
    {
        List<Villager> caregivers = villagers.FindAll(person => person.IsHere() && person.IsAdult() && person.CareGiver);
        if (caregivers.Count < 2 || caregivers.FindLast(person => person.IsPregnant()) is not { } pregnant)
            return;
        pregnant.SetCurrentObject(pregnant, forgetPlans: true, triggerAbort: true, doPlan: false, ignoreCarrying: true);
        pregnant.StartPlan("DoBabyExchange");
    }
}
