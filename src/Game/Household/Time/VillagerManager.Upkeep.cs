// Converts elapsed time into age and applies the consequences.
public partial class VillagerManager
{
    private const int SecondsInMinute = 60;

    private SimLoopInfo.LoopCheckFrequency loopCheckFrequency = new();
    private SimLoopInfo.LoopHealthData _healthData = new();
    private SimLoopInfo.LoopFoodStoreData _foodStoreData = new();

    /// <param name="timeWarpOverride">Whether a long jump counts in full.</param>
    /// <param name="onlyUpdateTime">Moves the clocks, but nobody ages: at the resort and on trips.</param>
    public void AllVillagersTimeflowUpkeep(bool timeWarpOverride, bool onlyUpdateTime)
    {
        bool hasReturned = false;
        foreach (Villager person in villagers.ToArray())
            if (!person.IsHired() && TakeTime(person, timeWarpOverride, onlyUpdateTime, out int slices))
            {
                hasReturned |= GrowOlder(person, slices, timeWarpOverride);
                KeepRemainder(person, slices);
            }

        if (hasReturned)
            MakeAllVillagersDoIt("CelebrateReturnFromSchool", 0, int.MaxValue, VillagerGender.none, 0);
    }

    /// <inheritdoc cref="AllVillagersTimeflowUpkeep"/>
    public void AllPetsTimeflowUpkeep(bool timeWarpOverride, bool onlyUpdateTime)
    {
        foreach (Pet pet in Pets.ToArray())
            if (TakeTime(pet, timeWarpOverride, onlyUpdateTime, out int slices))
            {
                pet.IncrementAge(slices);
                if (IsDayCareOver(pet))
                    BringHome(pet);
                KeepRemainder(pet, slices);
            }
    }

    private void LoadTuning()
    {
        loopCheckFrequency = SimLoopInfo.GetSimLoopFrequencyData();
        _healthData = SimLoopInfo.GetSimLoopHealthData();
        _foodStoreData = SimLoopInfo.GetSimLoopFoodStoreData();
        boardingSchoolAge = BoardingSchoolAge.Read();
    }

    /// <summary>Advances the clock of a person or pet to now.</summary>
    /// <param name="slices">The number of age slices that have elapsed.</param>
    /// <returns>Whether it ages.</returns>
    private bool TakeTime(AbstractVillager one, bool isWarp, bool onlyUpdateTime, out int slices)
    {
        slices = 0;
        DateTime now = GameSystem.GetGameDateTime();
        double seconds = Math.Max(0, (now - one.LastTimeChecked()).TotalSeconds);
        if (one.Health < 1 && seconds / SecondsInMinute / GameSettings.gameSpeedNorm >= GameSettings.corpseDecayTime)
            one.UpdateRecordDeath();
        if (!one.Exists(checkLeftHome: false) || one.LastTimeChecked() == default || one.Health < 1)
            return false;

        one.SetLastTimeChecked(now);
        if (onlyUpdateTime)
        {
            one.SetSecondsAccumulated(0);
            return false;
        }

        one.SetSecondsAccumulated(Capped(one.SecondsAccumulated() + (float)seconds, isWarp));
        slices = (int)(one.SecondsAccumulated() / SecondsInMinute) / GameSettings.gameSpeedNorm;
        return true;
    }

    // An absence beyond the total limit counts as that limit; a shorter one is capped at the daily limit, except in a time warp.
    private float Capped(float seconds, bool isWarp)
    {
        if (seconds > loopCheckFrequency.maxTimeToSimTotal)
            return loopCheckFrequency.maxTimeToSimTotal;
        return isWarp ? seconds : Math.Min(seconds, loopCheckFrequency.maxTimeToSimDaily);
    }

    private static void KeepRemainder(AbstractVillager one, int slices) =>
        one.SetSecondsAccumulated(Math.Max(0, one.SecondsAccumulated() - slices * GameSettings.gameSpeedNorm * SecondsInMinute));
}
