/*
 * Turns loaded templates into the figures of persons and pets. The templates for persons are
 * fetched once by LoadTemplates, which has to run before MakePerson; a pet's template is looked up
 * through its breed on each call. A missing template for a person throws, while a missing pet is
 * logged and returned as null, which CreatePet passes on.
 */
using Engine;

// The templates for persons and pets.
public partial class VillagerManager
{
    private ObjectTemplate? _villagerPrefabMale, _villagerPrefabFemale, _villagerPrefabGhostGirl;

    /// <summary>Read when a pet first needs it: without one, a house opens faster.</summary>
    public PetBreedsList? PetBreeds { get => field ??= AssetLoader.GetAsset<PetBreedsList>("PetBreedList", this); set; }

    private void LoadTemplates()
    {
        _villagerPrefabFemale = AssetLoader.GetGameObject("peep_FemaleVillager", this);
        _villagerPrefabMale = AssetLoader.GetGameObject("peep_MaleVillager", this);
        _villagerPrefabGhostGirl = AssetLoader.GetGameObject("peep_GhostGirlVillager", this);
    }

    private Villager MakePerson(VillagerGender gender, bool isGhost)
    {
        // The ghost template wins over gender, and any gender but female gets the male one.
        ObjectTemplate? template = isGhost ? _villagerPrefabGhostGirl
            : gender == VillagerGender.female ? _villagerPrefabFemale
            : _villagerPrefabMale;
        return template?.Create().Get<Villager>()
            ?? throw new InvalidOperationException(
                "There is no template to make persons from; load the figures' bundles before the house.");
    }

    private Pet? MakePet(PetSave status)
    {
        // An unknown breed, a missing prefab and a prefab without a Pet all end here.
        if (PetBreeds?.Find(status.Type, status.Breed) is not { } breed
            || AssetLoader.GetGameObject(breed.PrefabName, this)?.Create().Get<Pet>() is not { } pet)
        {
            Log.Error($"pet not found in breed map {PetBreedsList.KeyOf(status.Type, status.Breed)}");
            return null;
        }

        // The id is padded to three digits, so 7 becomes 007.
        pet.Owner.Name = $"Pet_{status.Id:D3}_{status.Type}_{status.Breed}";
        return pet;
    }
}
