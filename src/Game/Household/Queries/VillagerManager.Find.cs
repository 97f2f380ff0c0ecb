using System.Numerics;

// Finding a specific person or pet.
public partial class VillagerManager
{
    public Villager? GetVillager(int id) => villagers.Find(person => person.ID == id);

    /// <param name="id">Such as "Villager_007".</param>
    public Villager? GetVillager(string id) => villagers.Find(person => person.IsPresent() && person.Identifier == id);

    public Villager? GetVillagerByUniqueId(int id) => villagers.Find(person => person.status?.uniqueId == id);

    /// <summary>The record of a person of the household or of an unborn child.</summary>
    public VillagerSave? GetVillagerStatusByUniqueId(int id) =>
        GetVillagerByUniqueId(id)?.status ?? GameSave.PendingKids.Find(child => child.uniqueId == id);

    public PetSave? GetPetStatusByUniqueId(int id) => Pets.Find(pet => pet.UniqueId == id)?.GetStatus();

    public List<int> GetActiveUniqueIDs() => villagers.ConvertAll(person => person.UniqueId);

    public bool VillagerExists(int id, bool excludeLeftHome, bool mustBeAlive) => GetVillagerByUniqueId(id) is { } person
        ? !(mustBeAlive && person.IsDead()) && person.Exists(excludeLeftHome)
        : GameSave.PendingKids.Exists(child => child.uniqueId == id);

    public bool PetExists(int id, bool excludeLeftHome, bool mustBeAlive) =>
        Pets.Find(pet => pet.UniqueId == id) is { } found && !(mustBeAlive && found.IsDead()) && found.Exists(excludeLeftHome);

    public bool AmINew(Villager villager) => newVillagers.Contains(villager);

    public string? GetAdultName() => villagers.Find(PersonFilters.WorksHere)?.FirstName;

    /// <summary>Finds an object of this type that someone's plan is using.</summary>
    public InteractiveObject? FindSamePlanObject(string type) =>
        villagers.Find(person => person.IsHere() && person.PlanObject?.ObjectType == type)?.PlanObject;

    public Villager? GetExtendedFamilMember() => tempWorkers.Find(person => person.villagerType == VillagerType.extendedFamily);

    /// <summary>Somebody who runs a plan.</summary>
    /// <param name="isRandom">Whether to pick a random match rather than the first.</param>
    /// <param name="tvStandPoints">Only persons watching TV at this point; zero for no filter.</param>
    public Villager? GetVillagerDoing([ContentId("plan")] string planId, bool includeTempWorkers, bool isRandom, Vector3 tvStandPoints)
    {
        IEnumerable<Villager> doing = villagers.Where(person =>
            person != null
            && person.GetCurrentPlanId() == planId
            && person.IsHere()
            && person.WatchesAt(tvStandPoints));
        if (includeTempWorkers)
            doing = doing.Concat(tempWorkers.Where(person => person.IsAlive() && person.GetCurrentPlanId() == planId));
        return isRandom ? doing.ToList().GetRandom() : doing.FirstOrDefault();
    }
}
