/// <summary>Display texts for pets.</summary>
public static class PetExtensions
{
    public static string Name(this PetType type) => type.ToString();

    public static string Localize(this PetType type) => Utils.Localize($"PetType{type}");

    public static string Localize(this PetGender gender) => Utils.Localize(gender.ToString());
}
