/// <summary>Converts the time that has passed into age slices.</summary>
internal sealed class LifeClock(SimLoopInfo.LoopCheckFrequency limits)
{
    private const int SecondsInMinute = 60;

    /// <summary>The dead lie in the house for about a minute. This ends it if the player left meanwhile.</summary>
    private const int LatestBurial = 2 * SecondsInMinute;

    /// <summary>In words: the length of a year, the most years of a short absence, how long a long one is, and its years.</summary>
    public static string[] Describe()
    {
        SimLoopInfo.LoopCheckFrequency limits = SimLoopInfo.GetSimLoopFrequencyData();
        return
        [
            InWords(GameSettings.gameYearToRealSeconds), Years(limits.maxTimeToSimDaily),
            InWords(limits.maxTimeToSimTotal), Years(limits.maxTimeToSimTotal),
        ];

        static string InWords(float seconds) => Utils.GetTimeInWords(TimeSpan.FromSeconds(seconds));
        static string Years(float seconds) => $"{MathF.Round(seconds / GameSettings.gameYearToRealSeconds)}";
    }

    /// <summary>Advances the clock of a person or pet to now.</summary>
    /// <param name="slices">The number of age slices that have elapsed.</param>
    /// <returns>Whether it ages.</returns>
    public bool Advance(AbstractVillager one, bool isWarp, bool onlyUpdateTime, out int slices)
    {
        slices = 0;
        DateTime now = GameSystem.GetGameDateTime();
        double seconds = Math.Max(0, (now - one.LastTimeChecked()).TotalSeconds);
        if (one.Health < 1 && seconds >= LatestBurial)
            one.UpdateRecordDeath();
        if (!one.Exists(checkLeftHome: false) || one.LastTimeChecked() == default || one.Health < 1)
            return false;

        one.SetLastTimeChecked(now);
        if (onlyUpdateTime)
        {
            one.SetSecondsAccumulated(0);
            return false;
        }

        one.SetSecondsAccumulated(Capped(one.SecondsAccumulated(), (float)seconds, isWarp));
        slices = (int)(one.SecondsAccumulated() / SecondsInMinute) / GameSettings.gameSpeedNorm;
        return true;
    }

    // An absence beyond the total limit counts as that limit; a shorter one is capped at the daily limit, except in a time warp. What was
    // left over before it doesn't make it longer: that differs between those who left together.
    private float Capped(float leftOver, float absence, bool isWarp) => Math.Min(
        leftOver + absence,
        isWarp || absence > limits.maxTimeToSimTotal ? limits.maxTimeToSimTotal : limits.maxTimeToSimDaily);

    /// <summary>Takes the slices that were lived off the accumulated time.</summary>
    public static void KeepRemainder(AbstractVillager one, int slices) =>
        one.SetSecondsAccumulated(Math.Max(0, one.SecondsAccumulated() - slices * GameSettings.gameSpeedNorm * SecondsInMinute));

    /// <summary>While the family is away, its pets are only records. A minute is exact enough, and keeps the uploads few.</summary>
    public static void MoveForPetsAtHome()
    {
        DateTime now = GameSystem.GetGameDateTime();
        foreach (PetSave pet in GameSave.Pets.ToArray())
        {
            if (pet is not { Exists: true, Health: > 0 } || pet.LastProcessed == default || now < pet.LastProcessed.AddMinutes(1))
                continue;
            pet.LastProcessed = now;
            GameSave.Pets.SetObject(pet);
        }
    }
}
