using Engine;

namespace Hearthvale.Character;

/// <summary>The templates that the roster makes persons and pets from.</summary>
public static class CharacterTemplates
{
    public static void Register()
    {
        Register("peep_FemaleVillager", VillagerGender.female);
        Register("peep_MaleVillager", VillagerGender.male);
        Register("peep_GhostGirlVillager", VillagerGender.female);
        BuiltInAssets.Register(static name => name == "PetBreedList" ? PetBreeds.Load() : null);
        BuiltInAssets.Register(static name => name.StartsWith("pet_", StringComparison.Ordinal) ? PetTemplate(name) : null);
    }

    private static void Register(string name, VillagerGender gender) => BuiltInAssets.Register(name, new ObjectTemplate(name, () =>
    {
        var person = new SceneObject(name);
        CharacterFigures.AddPeep(person.Transform, gender);
        person.Add<Villager>();
        return person;
    }));

    private static ObjectTemplate? PetTemplate(string name) =>
        PetBreeds.Load()?.PetBreedMap.Values.FirstOrDefault(breed => breed.PrefabName == name) is { } breed
            ? new ObjectTemplate(name, () =>
            {
                var pet = new SceneObject(name);
                CharacterFigures.AddPet(pet.Transform, breed);
                pet.Add<Pet>();
                return pet;
            })
            : null;
}
