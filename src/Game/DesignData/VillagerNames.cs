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

    private static void Load(List<string> names, string key)
    {
        names.Clear();
        string countText = Utils.Localize(key + "Count");
        if (!int.TryParse(countText, CultureInfo.InvariantCulture, out int count))
            Log.Error("couldn't convert namecount to int " + countText);

        for (int number = 1; number <= count; number++)
        {
            string nameKey = $"{key}{number}";
            if (Utils.Localize(nameKey) is var name && name != nameKey)
                names.Add(name);
        }
    }
}
