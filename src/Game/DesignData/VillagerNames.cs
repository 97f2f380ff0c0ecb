/*
 * Fills lists of names and name halves from the localized texts, then draws first names from them
 * for new villagers. LoadVillagerNames must run before Draw, since empty lists give an empty name.
 * Each list is described by a text that holds its count and by numbered texts with the names. Draw
 * reads the family tree at each call, so its choice follows the children of that moment.
 */
using System.Globalization;
using Engine;

/// <summary>First names for new people, in the player's language.</summary>
public class VillagerNames
{
    public List<string> FemaleNames = [];
    public List<string> MaleNames = [];
    public List<string> FemalePrefix = [];
    public List<string> FemaleSuffix = [];
    public List<string> MalePrefix = [];
    public List<string> MaleSuffix = [];
    public List<string> LastNames = [];

    public void LoadVillagerNames()
    {
        Load(FemaleNames, nameof(FemaleNames));
        Load(MaleNames, nameof(MaleNames));
        Load(FemalePrefix, nameof(FemalePrefix));
        Load(FemaleSuffix, nameof(FemaleSuffix));
        Load(MalePrefix, nameof(MalePrefix));
        Load(MaleSuffix, nameof(MaleSuffix));
    }

    /// <summary>A first name: now and then made of two halves, else one that no child of the family has.</summary>
    public string Draw(VillagerGender gender)
    {
        bool isFemale = gender == VillagerGender.female;
        List<string> first = isFemale ? FemalePrefix : MalePrefix;
        List<string> second = isFemale ? FemaleSuffix : MaleSuffix;
        List<string> whole = isFemale ? FemaleNames : MaleNames;
        if (RandomController.Chance(50) && first.Count > 0 && second.Count > 0)
            return Draw(first) + Draw(second);

        // Without a family tree the set is empty and no name is held back.
        HashSet<string> taken = [.. GameSave.FamilyTree?.GetChildren().Select(child => child.mName) ?? []];
        List<string> free = whole.FindAll(name => !taken.Contains(name));
        // Once the children hold all the names, a repeat is allowed rather than an empty name.
        return Draw(free.Count > 0 ? free : whole);
    }

    // The last entry of a list is never picked.
    private static string Draw(List<string> names) => names.Count == 0 ? "" : names[RandomController.GetInt(names.Count - 1, 0)];

    private static void Load(List<string> names, string key)
    {
        // Loading again, for instance in another language, replaces the names instead of adding to
        // them.
        names.Clear();
        string countText = Utils.Localize(key + "Count");
        // A failed parse leaves the count at 0, so the loop below is skipped and the list stays
        // empty.
        if (!int.TryParse(countText, CultureInfo.InvariantCulture, out int count))
            Log.Error("couldn't convert namecount to int " + countText);

        for (int number = 1; number <= count; number++)
        {
            string nameKey = $"{key}{number}";
            // A result equal to the key counts as a missing text and is left out, so gaps in the
            // numbering do no harm. With a count of 3 and no text for FemaleNames2, the list gets
            // names 1 and 3.
            if (Utils.Localize(nameKey) is var name && name != nameKey)
                names.Add(name);
        }
    }
}
