/// <summary>All breeds.</summary>
public sealed class PetBreedsList(IReadOnlyList<PetBreedsList.Pair> petBreeds)
{
    /// <param name="Key">Type and breed: "Cat:Tabby".</param>
    public sealed record Pair(string Key, PetBreedDataObject Value)
    {
        public override string ToString() => Key;
    }

    private readonly IReadOnlyList<Pair> _petBreeds = petBreeds;

    public Dictionary<string, PetBreedDataObject> PetBreedMap => _petBreeds.ToDictionary(pair => pair.Key, pair => pair.Value);

    public static string KeyOf(PetType type, string? breed) => $"{type}:{breed}";

    public PetBreedDataObject? Find(PetType type, string? breed) => PetBreedMap.GetValueOrDefault(KeyOf(type, breed));
}
