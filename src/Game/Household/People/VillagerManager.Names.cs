using CheatsMenu.Attributes;
using Engine;

public partial class VillagerManager
{
    private readonly Queue<string> _namesGiven = [];

    /// <inheritdoc cref="VillagerNames.Draw(VillagerGender)"/>
    public static string GenerateVillagerName(VillagerGender gender) => DataStorage.VillagerNameCollection.Draw(gender);

    /// <summary>
    /// A first name that can't be mistaken for one in the house, or for one of the last that were given, as long as there is one.
    /// </summary>
    internal string GenerateUnusedName(VillagerGender gender)
    {
        const int MostTries = 100, MostRemembered = 6;
        string name = GenerateVillagerName(gender);
        string[] taken = [.. Everybody.Select(person => person.FirstName), .. Pets.Select(pet => pet.Name), .. _namesGiven];
        for (int i = 0; i < MostTries && Array.Exists(taken, IsAlike); i++)
            name = GenerateVillagerName(gender);
        _namesGiven.Enqueue(name);
        if (_namesGiven.Count > MostRemembered)
            _namesGiven.Dequeue();
        return name;

        // At most one letter differs.
        bool IsAlike(string other)
        {
            int start = name.Zip(other).TakeWhile(static pair => pair.First == pair.Second).Count();
            int end = name.Reverse().Zip(other.Reverse()).TakeWhile(static pair => pair.First == pair.Second).Count();
            return Math.Max(name.Length, other.Length) - start - end <= 1;
        }
    }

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
