public sealed partial class DataStorage
{
    /// <summary>The display name of a person, pet or object.</summary>
    /// <param name="id">An identifier such as "Villager_003", or a text key.</param>
    public static string GetNameForID(string? id)
    {
        if (string.IsNullOrEmpty(id))
            return "";
        string kind = id.StartsWith("Villager", StringComparison.Ordinal) ? "Villager"
            : id.StartsWith("Pet_", StringComparison.Ordinal) ? "Pet"
            : "";
        if (kind.Length == 0)
            return Utils.Localize(id);
        AbstractVillager? one = VillagerManager.Present is { } household
            ? household.Everybody.Concat<AbstractVillager>(household.Pets).FirstOrDefault(known => known.Identifier == id)
            : null;
        return one is Villager person ? person.FirstName : one?.Name ?? Utils.Localize(kind);
    }
}
