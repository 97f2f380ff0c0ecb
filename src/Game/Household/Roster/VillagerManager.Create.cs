using Hearthvale.Character;
using System.Numerics;
using Engine.Drawing;

// Creating persons and pets from their records.
public partial class VillagerManager
{
    /// <summary>Outside the visible house, until the pet's start places it.</summary>
    private static readonly Vector3 s_petArrival = new(500, 500, 0);

    /// <param name="dontSetId">Whether to leave missing ids unassigned.</param>
    public Villager? CreateVillager(VillagerSave? status, VillagerType villagerType, bool dontSetId)
    {
        if (status is null)
            return null;
        if (!dontSetId)
            PersonRecords.GiveIds(status);
        if (status.happiness == 0)
            status.InitStats();
        if (villagerType == VillagerType.guest)
            status.id = GameSave.GetFreeGuestID();

        Villager person = MakePerson(status.gender, villagerType == VillagerType.ghost);
        person.Owner.Name = $"{NamePrefix(villagerType)}Villager_{status.id:D3}_{GenderName(status.gender)}";
        person.Transform.SetParent(status.tempWorker ? tempVillagerHolder : villagerHolder);
        // The type decides into which list the person registers itself.
        person.villagerType = villagerType;
        person.SetupLoad(status, dummy: false);
        // Free ids come from the save, so add the record now, or a second person created this frame would get the same id.
        if (!dontSetId && !GameSave.Villagers.HasObjectKey(status.id))
            person.ForceSave();
        if (person.IsNotAdult() && !person.LeftHome() && !person.LeavingHome())
            status.career.SetNoCareer();

        Sprite? picture = status.textureGuid is { } known ? StaticAvatarManager.GetPeepTextureByGuid(known) : null;
        (string guid, picture) = picture is null
            ? StaticAvatarManager.CreatePeepTexture(person, status.textureGuid)
            : (status.textureGuid!, picture);
        if (picture is not null)
            person.SetCharacterTextureData(guid, picture);
        return person;
    }

    /// <param name="fullName">Random if empty; an unspecified gender is random too.</param>
    /// <param name="age">In years.</param>
    public Villager CreateVillager(string fullName, VillagerGender gender, int age)
    {
        if (gender == VillagerGender.none)
            gender = RandomController.Chance(50) ? VillagerGender.male : VillagerGender.female;
        var status = new VillagerSave(fullName.Length > 0 ? fullName : GenerateVillagerName(gender), gender, age);
        if (age > ageData.ageUntilLeaveHome)
            status.career.Reset(isCareerChange: false);
        else
            status.career.SetNoCareer();
        DebugTool.LogWarning($"CREATE VILLAGER VIA BIG CALL {status.id}");
        return CreateVillager(status, VillagerType.normal, dontSetId: false)!;
    }

    /// <returns>Null for an unknown breed, which is logged; its record is kept.</returns>
    public Pet? CreatePet(PetSave? status)
    {
        if (status is null)
            return null;
        if (status.Id < 0)
            status.Id = GameSave.GetFreePetID();
        if (status.UniqueId < 0)
            status.UniqueId = GameSave.GetFreeVillagerUniqueID();
        if (string.IsNullOrEmpty(status.PetBowlId))
            status.PetBowlId = GameSave.GetFreePetBowlID();
        if (MakePet(status) is not { } pet)
            return null;

        pet.Transform.SetParent(_petHolder);
        pet.Transform.Position = s_petArrival;
        pet.SetupLoad(status, dummy: false);
        Pets.Add(pet);
        Sprite? picture = status.TextureGuid is { } known ? StaticAvatarManager.GetPetTextureByGuid(known) : null;
        (string guid, picture) = picture is null
            ? StaticAvatarManager.CreatePetTextureFromSave(status, status.TextureGuid)
            : (status.TextureGuid!, picture);
        if (picture is not null)
            pet.SetCharacterTextureData(guid, picture);
        return pet;
    }

    /// <summary>Re-renders the household's portraits under new names.</summary>
    public void UpdatePeepTextures()
    {
        foreach (Villager person in villagers)
        {
            (string guid, Sprite? picture) = StaticAvatarManager.CreatePeepTexture(person, null);
            if (picture is not null)
                person.SetCharacterTextureData(guid, picture);
        }
    }

    public void UpdateAllCharacterTextures()
    {
        foreach (Villager person in villagers)
            person.RefreshCharacterTexture();
    }

    private static string NamePrefix(VillagerType type) => type switch
    {
        VillagerType.maid or VillagerType.gardener => "Worker",
        VillagerType.guest => "Guest",
        _ => "",
    };

    private static string GenderName(VillagerGender gender) => gender switch
    {
        VillagerGender.male => "Male",
        VillagerGender.female => "Female",
        _ => "Unknown",
    };
}
