// Beginning and end of a generation.
public partial class FamilyTreeSave
{
    /// <summary>A new generation begins with this person.</summary>
    public void StartFamilyTree(Villager person)
    {
        if (person.status is not { } status)
            return;
        var founder = new VillagerRecord();
        founder.Init(status);
        GameSave.FamilyRecords.SetObject(new FamilyRecord { id = uniqueTreeId++, isValid = true, parent1 = founder });
        GameSave.UpdateFamilyTreeSave();
    }

    public void SetPreviousFamilyToSave()
    {
        if (GameSave.FamilyRecords.GetObjects() is [.., var previous, _])
            GameSave.FamilyRecords.SetObject(previous);
    }

    public void ChangeVillagerName(Villager person, string name)
    {
        if (FindPeepRecord(person) is not { } record)
            return;
        record.mName = name;
        SetCurrentFamilyToSave();
    }

    public void ChangePetName(Pet pet, string name)
    {
        if (GetCurrentFamily()?.pets.Find(record => record.uniqueID == pet.UniqueId) is not { } record)
            return;
        record.mName = name;
        SetCurrentFamilyToSave();
    }

    /// <summary>Removes a pet that has been given away.</summary>
    public void RemovePet(Pet pet)
    {
        if (GetCurrentFamily()?.pets.RemoveAll(record => record.uniqueID == pet.UniqueId) > 0)
            SetCurrentFamilyToSave();
    }

    public void SetPeepTexture(Villager person, string guid)
    {
        if (FindPeepRecord(person) is not { } record)
            return;
        UpdatePeepRecord(record, person.status);
        record.textureGuid = guid;
        SetCurrentFamilyToSave();
        GameSave.UpdateFamilyTreeSave();
    }

    public void ReportDeath(Villager person)
    {
        if (FindPeepRecord(person) is not { } record)
            return;
        record.isDead = true;
        SetCurrentFamilyToSave();
    }

    public void AddPet(PetSave pet)
    {
        GetCurrentFamily()?.pets.Add(new PetRecord(pet));
        SetCurrentFamilyToSave();
    }

    /// <summary>Clears the tree; the eviction itself is remembered.</summary>
    public void EvictFamily()
    {
        evictionCount++;
        GameSave.ResetFamilyRecords();
        GameSave.UpdateFamilyTreeSave();
    }
}
