using CheatsMenu.Attributes;
using Engine;

public partial class VillagerManager
{
    /// <summary>A first name: now and then made of two halves, else one that no child of the family has.</summary>
    public static string GenerateVillagerName(VillagerGender gender)
    {
        VillagerNames names = DataStorage.VillagerNameCollection;
        bool isFemale = gender == VillagerGender.female;
        List<string> first = isFemale ? names.FemalePrefix : names.MalePrefix;
        List<string> second = isFemale ? names.FemaleSuffix : names.MaleSuffix;
        List<string> whole = isFemale ? names.FemaleNames : names.MaleNames;
        if (RandomController.Chance(50) && first.Count > 0 && second.Count > 0)
            return Draw(first) + Draw(second);

        HashSet<string> taken = [.. GameSave.FamilyTree?.GetChildren().Select(child => child.mName) ?? []];
        List<string> free = whole.FindAll(name => !taken.Contains(name));
        return Draw(free.Count > 0 ? free : whole);
    }

    /// <summary>A first name that nobody in the house has, as long as there is one.</summary>
    private string GenerateUnusedName(VillagerGender gender)
    {
        const int MostTries = 100;
        string name = GenerateVillagerName(gender);
        for (int i = 0; i < MostTries && Everybody.Any(person => person.FirstName == name); i++)
            name = GenerateVillagerName(gender);
        return name;
    }

    // The last entry of a list is never picked.
    private static string Draw(List<string> names) => names.Count == 0 ? "" : names[RandomController.GetInt(names.Count - 1, 0)];

    [Cheat("Test Name Generation")]
    public static void DebugNames()
    {
        VillagerNames names = DataStorage.VillagerNameCollection;
        List<string>[] lists =
            [names.FemalePrefix, names.FemaleSuffix, names.FemaleNames, names.MalePrefix, names.MaleSuffix, names.MaleNames];
        Log.Info("name counts " + string.Join(' ', lists.Select(list => list.Count)));
        VillagerGender[] genders =
            [VillagerGender.female, VillagerGender.female, VillagerGender.female, VillagerGender.male, VillagerGender.male];
        Log.Info("name check " + string.Concat(genders.Select(gender => GenerateVillagerName(gender) + " ")));
    }
}
