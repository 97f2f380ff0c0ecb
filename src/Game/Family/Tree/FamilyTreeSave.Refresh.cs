/// <content>Bringing records up to date with the persons and pets that they describe.</content>
public partial class FamilyTreeSave
{
    /// <param name="prevGenLink">Unique id of a child that goes on as the next generation and is left as it was; -1 for none.</param>
    public void UpdateCurrentFamilyRecord(int prevGenLink)
    {
        if (GetCurrentFamily() is not { } family)
            return;

        foreach (VillagerRecord parent in family.Parents())
            UpdatePeepRecord(parent, childRecord: false);
        foreach (VillagerRecord child in family.children.Where(child => child?.uniqueID != prevGenLink))
            UpdatePeepRecord(child, childRecord: true);
        foreach (PetRecord pet in family.pets)
            UpdatePetRecord(pet);
    }

    /// <summary>Refreshes a record from the household's person or unborn child, if there still is one.</summary>
    /// <param name="villRecord">The record.</param>
    /// <param name="childRecord">A child who is old enough to leave home keeps its picture.</param>
    public VillagerRecord? UpdatePeepRecord(VillagerRecord? villRecord, bool childRecord)
    {
        if (villRecord is null || VillagerManager.Present is not { } household)
            return null;
        if (!household.VillagerExists(villRecord.uniqueID, excludeLeftHome: false, mustBeAlive: false)
            || household.GetVillagerStatusByUniqueId(villRecord.uniqueID) is not { } save)
            return villRecord;

        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        bool keepsPicture = childRecord && ages.YearsOf(save.age) >= ages.ageUntilLeaveHome;
        string? picture = keepsPicture ? villRecord.textureGuid : save.textureGuid;
        UpdatePeepRecord(villRecord, save);
        villRecord.textureGuid = picture ?? villRecord.textureGuid;
        return villRecord;
    }

    public VillagerRecord? UpdatePeepRecord(VillagerRecord? villRecord, Villager? villager) =>
        UpdatePeepRecord(villRecord, villager?.status);

    /// <summary>Also links the record to this person.</summary>
    public VillagerRecord? UpdatePeepRecord(VillagerRecord? villRecord, VillagerSave? villager)
    {
        if (villRecord is null || villager is null)
            return villRecord;

        villRecord.age = villager.age;
        // The tree is repaired while the save is read, and then the texts may still be on their way.
        if (villager.career?.careerObject is { } career)
            villRecord.career = Utils.TryLocalize($"eString_{career.name}".ToUpperInvariant(), villRecord.career);
        villRecord.likes = [.. villager.likes];
        villRecord.dislikes = [.. villager.dislikes];
        // An unborn child has no picture yet, but its record may.
        villRecord.textureGuid = villager.textureGuid ?? villRecord.textureGuid;
        villRecord.uniqueID = villager.uniqueId;
        return villRecord;
    }

    /// <returns>Null if the pet is gone without having died.</returns>
    public PetRecord? UpdatePetRecord(PetRecord? petRecord)
    {
        if (petRecord is null)
            return null;
        if (VillagerManager.Present?.PetExists(petRecord.uniqueID, excludeLeftHome: false, mustBeAlive: false) != true)
            return petRecord.isDead ? petRecord : null;

        PetSave save = VillagerManager.Present.GetPetStatusByUniqueId(petRecord.uniqueID)!;
        petRecord.age = save.Age;
        petRecord.textureGuid = save.TextureGuid;
        return petRecord;
    }

    /// <summary>Shows the new picture of a person or pet. The dead and grown children keep theirs.</summary>
    public void HandlePictureChanged(AbstractVillager member)
    {
        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        string? picture = member.CharacterTextureGuid;
        if (member is Pet pet && FindPetRecord(pet) is { isDead: false } petRecord)
            petRecord.textureGuid = picture;
        else if (member is Villager person && FindPeepRecord(person) is { isDead: false } record
            && !(GetCurrentFamily()!.ContainsChildren(record) && ages.YearsOf(person.Age) >= ages.ageUntilLeaveHome))
            record.textureGuid = picture ?? record.textureGuid;
    }

    private VillagerRecord NewParentRecord(VillagerSave save)
    {
        var record = new VillagerRecord();
        record.Init(save);
        UpdatePeepRecord(record, save);
        return record;
    }
}
