// Who looks after the babies.
public partial class VillagerManager
{
    public Villager? PeepCaringForBaby() => villagers.Find(person => person.IsCaringForBaby());

    /// <summary>A caregiver whose arms are free, else whoever carries the babies.</summary>
    public Villager? CurrentCareGiver() => FreeCareGiver() ?? PeepCaringForBaby();

    /// <summary>Chooses who gets an adopted baby. If no caregiver is free, somebody else becomes one.</summary>
    public Villager? FindCareGiver()
    {
        Villager? chosen = FreeCareGiver() ?? villagers.Find(CanTakeBaby);
        if (chosen is not null)
            chosen.CareGiver = true;
        return chosen;
    }

    /// <summary>Whether another caregiver has time to take the babies over.</summary>
    public bool CanRelieve(Villager carer) => GetOthersWithTime(carer).Exists(static other => other.CareGiver && !other.IsCaringForBaby());

    /// <summary>Has the babies handed over to a new caregiver.</summary>
    public void TakeBaby(Villager newCareGiver)
    {
        if (!newCareGiver.CareGiver || villagers.Find(person => person.IsHere() && person.IsCaringForBaby()) is not { } giver)
            return;
        giver.StartPlan("DoBabyExchange");
        giver.currentObject = newCareGiver;
    }

    /// <summary>Has whoever carries a baby hand it to another caregiver. They may have given up that task while nobody had time.</summary>
    public void ChangeCareGiver()
    {
        if (villagers.Find(static person => person.IsHere() && person.IsPregnant()) is not { } pregnant
            || !villagers.Exists(other => other != pregnant && other.IsHere() && other.CareGiver))
            return;
        pregnant.SetCurrentObject(pregnant, forgetPlans: true, triggerAbort: true, doPlan: false, ignoreCarrying: true);
        pregnant.StartPlan("DoBabyExchange");
    }

    private static bool CanTakeBaby(Villager person) => person.IsHere() && person.CanBreed();

    private Villager? FreeCareGiver() => villagers.Find(person => CanTakeBaby(person) && person.CareGiver);
}
