using Engine;
using static PlanVerbs;

public partial class Villager
{
    /// <summary>Carries laundry or has it in a machine.</summary>
    public bool DoingLaundry;

    /// <summary>
    /// Stat changes for the end of the behaviour: "Energy" is a fixed amount, "EnergyRand" a random extra. Nothing in the game fills
    /// it, so finishing a behaviour changes no stats.
    /// </summary>
    public Dictionary<string, int> behaviour = [];

    public override void SetUpDecisionDictionary() => _decisions = Decisions.All;

    public void BehaviourStatChange()
    {
        if (status is null)
            return;
        foreach ((string stat, Action<VillagerSave, int> change) in BehaviourStats.Adjusters)
            if (behaviour.TryGetValue(stat, out int amount))
                change(status, amount + RandomController.GetInt(behaviour.GetValueOrDefault(stat + "Rand"), 0));
    }

    /// <summary>Stops the previous sound. Coughs are chosen by age and gender.</summary>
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

        // If the numbered sound is missing, try the name without its last digit.
        SoundSource? sound = base.PlaySound(sound_collection, ignoreLoc) ?? base.PlaySound(sound_collection[..^1], ignoreLoc);
        if (sound is { soundInfo.Loop: true })
            currentSounds.Add(sound);
        return sound;
    }
}
