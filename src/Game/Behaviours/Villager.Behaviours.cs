using Engine;

// What all decisions share.
public partial class Villager
{
    private static readonly Dictionary<string, Action<VillagerSave, int>> s_stats = new()
    {
        ["Energy"] = (status, amount) => status.energy += amount,
        ["Happiness"] = (status, amount) => status.happiness += amount,
        ["HT"] = (status, amount) => status.happinessTrend += amount,
        ["Fullness"] = (status, amount) => status.hunger += amount,
        ["Dirtiness"] = (status, amount) => status.dirtiness += amount,
        ["Poo"] = (status, amount) => status.poo += amount,
        ["Fertility"] = (status, amount) => status.fertility += amount,
        ["Health"] = (status, amount) => status.health += amount,
    };

    /// <summary>Carries laundry or has it in a machine.</summary>
    public bool DoingLaundry;

    /// <summary>What the end of the behaviour gives or takes: "Energy" by 5, and "EnergyRand" up to 3 more.</summary>
    public Dictionary<string, int> behaviour = [];

    public override void SetUpDecisionDictionary() => _decisions = Decisions.All;

    public void BehaviourStatChange()
    {
        if (status is null)
            return;
        foreach ((string stat, Action<VillagerSave, int> change) in s_stats)
            if (behaviour.TryGetValue(stat, out int amount))
                change(status, amount + RandomController.GetInt(behaviour.GetValueOrDefault(stat + "Rand"), 0));
        Save();
    }

    /// <summary>One sound at a time; coughs fit the person.</summary>
    public override SoundSource? PlaySound(string sound_collection, bool ignoreLoc)
    {
        if (status is null)
            return null;
        StopSound();
        if (sound_collection.Contains("cough", StringComparison.OrdinalIgnoreCase))
            sound_collection = IsNotAdult() ? "Cough3" : Gender == VillagerGender.female ? "FemaleCough" : AnyOf("Cough1", "Cough2");
        if (sound_collection.Length == 0)
        {
            Log.Error($"no sound found {sound_collection} - {sound_collection}");
            return null;
        }

        // A collection may lack the number that the plan names.
        SoundSource? sound = base.PlaySound(sound_collection, ignoreLoc) ?? base.PlaySound(sound_collection[..^1], ignoreLoc);
        if (sound is { soundInfo.Loop: true })
            currentSounds.Add(sound);
        return sound;
    }
}
