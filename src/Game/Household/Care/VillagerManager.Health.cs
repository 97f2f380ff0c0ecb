// Contagious illnesses.
public partial class VillagerManager
{
    private static readonly VillagerSymptom[] s_contagious =
        [VillagerSymptom.throat, VillagerSymptom.lung, VillagerSymptom.skin, VillagerSymptom.nose, VillagerSymptom.stomach];

    /// <summary>The contagious symptom of the first sick person, if any.</summary>
    public VillagerSymptom CheckVillagersForContageousSymptoms() =>
        villagers.Find(person => person.IsHere() && person.IsSick()) is { } sick
            && Array.FindIndex(s_contagious, sick.HasSymptoms) is >= 0 and var found
            ? s_contagious[found]
            : VillagerSymptom.none;

    /// <summary>Whether another pet of its kind is sick.</summary>
    public bool CheckPetsForContageousSymptoms(Pet pet) => Pets.Exists(other => other != pet && other.Type == pet.Type && other.IsSick());
}
