// Several persons or pets at once, in the order in which they joined.
public partial class VillagerManager
{
    public Villager[] GetAllVillagers() => [.. villagers.Where(person => person.IsHere())];

    public Villager[] GetAdultVillagers() => [.. villagers.Where(person => person.IsHere() && person.IsAdult())];

    /// <summary>The other persons who are available.</summary>
    public List<Villager> GetOtherAvailableVillagers(AbstractVillager? except, bool adultNeeded, bool careGiverNeeded, bool notPregnant) =>
        villagers.FindAll(person =>
            person != except
            && person.CanJoin()
            && (!careGiverNeeded || person.CareGiver)
            && !(notPregnant && person.IsPregnant())
            && (!adultNeeded || person.IsAdult())
            && !person.IsSick()
            && !person.LeavingHome()
            && !person.IsAtWork());

    /// <summary>The others whom somebody may call away from what they do.</summary>
    public List<Villager> GetOthersWithTime(Villager person) =>
        GetOtherAvailableVillagers(person, adultNeeded: false, careGiverNeeded: false, notPregnant: false)
            .FindAll(static other => other.HasTime());

    /// <summary>The other pets that can take part in something. One in the player's hand has no plan.</summary>
    public List<Pet> GetOtherAvailablePets(AbstractVillager? except) =>
        PetsAtHome.FindAll(pet => pet != except && !pet.Dragging);

    /// <summary>Lets a sick child join in what somebody does.</summary>
    public Villager? SelectPlayMateFor(Villager villager)
    {
        Villager? mate = villagers.Find(person =>
            person != villager && person.IsHere() && person.IsNotAdult() && person.IsSick() && person.HasEmptyHands());
        mate?.GiveUp();
        mate?.SetIdlePlan(villager.GetCurrentPlanId(), forgetPlans: false, triggerAbort: true);
        return mate;
    }

    /// <summary>Creates a person with the same appearance and stats as another.</summary>
    public Villager? CreateTwinVillager(Villager? twin) =>
        twin?.status is { } status
            ? CreateVillager(new VillagerSave(status, fullCopy: false), VillagerType.normal, dontSetId: false)
            : null;
}
