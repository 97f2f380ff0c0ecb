// Converts elapsed time into age and applies the consequences.
public partial class VillagerManager
{
    private SimLoopInfo.LoopCheckFrequency loopCheckFrequency = new();
    private SimLoopInfo.LoopHealthData _healthData = new();
    private SimLoopInfo.LoopFoodStoreData _foodStoreData = new();

    private LifeClock _clock = null!;
    private GrowingUp _growingUp = null!;
    private SliceSimulation _simulation = null!;

    public BoardingSchoolAge boardingSchoolAge { get; private set; } = new();

    /// <param name="timeWarpOverride">Whether a long jump counts in full.</param>
    /// <param name="onlyUpdateTime">Moves the clocks, but nobody ages: at the resort and on trips.</param>
    public void AllVillagersTimeflowUpkeep(bool timeWarpOverride, bool onlyUpdateTime)
    {
        bool hasReturned = false;
        foreach (Villager person in villagers.ToArray())
            if (!person.IsHired() && _clock.Advance(person, timeWarpOverride, onlyUpdateTime, out int slices))
            {
                hasReturned |= _growingUp.GrowOlder(person, slices, timeWarpOverride);
                LifeClock.KeepRemainder(person, slices);
            }

        if (hasReturned)
            MakeAllVillagersDoIt("CelebrateReturnFromSchool", 0, int.MaxValue, VillagerGender.none, 0);
    }

    /// <inheritdoc cref="AllVillagersTimeflowUpkeep"/>
    public void AllPetsTimeflowUpkeep(bool timeWarpOverride, bool onlyUpdateTime)
    {
        if (onlyUpdateTime)
            LifeClock.MoveForPetsAtHome();
        foreach (Pet pet in Pets.ToArray())
            if (_clock.Advance(pet, timeWarpOverride, onlyUpdateTime, out int slices))
            {
                _growingUp.GrowOlder(pet, slices);
                LifeClock.KeepRemainder(pet, slices);
            }
    }

    private void LoadTuning()
    {
        loopCheckFrequency = SimLoopInfo.GetSimLoopFrequencyData();
        _healthData = SimLoopInfo.GetSimLoopHealthData();
        _foodStoreData = SimLoopInfo.GetSimLoopFoodStoreData();
        boardingSchoolAge = BoardingSchoolAge.Read();
        _clock = new LifeClock(loopCheckFrequency);
        _growingUp = new GrowingUp(ageData, boardingSchoolAge);
        _simulation = new SliceSimulation(ageData, loopCheckFrequency, _healthData, _foodStoreData);
    }
}
