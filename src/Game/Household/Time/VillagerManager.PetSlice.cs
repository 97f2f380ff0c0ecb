public partial class VillagerManager
{
    private void LivePetSlice(Pet pet, bool isMainHouse)
    {
        int slice = pet.AgesChecked();
        SimLoopInfo.LoopCheckFrequency every = loopCheckFrequency;
        if (IsDue(slice, every.hunger))
            pet.UpdateHungerState(_foodStoreData);
        if (IsDue(slice, every.health))
            pet.UpdateHealthState();
        if (IsDue(slice, every.happiness))
            pet.UpdateHappinessState();
        if (IsDue(slice, every.disease))
            pet.UpdateDisease();
        if (IsDue(slice, every.energy) && pet.Age - slice <= every.energyCap)
            pet.UpdateEnergyState();
        if (IsDue(slice, every.poo))
            Relieve(pet);
        if (IsDue(slice, every.eating))
            Eat(pet, Currency.PetFood, isFamily: false);
        if (IsDue(slice, every.starvation))
            Starve(pet, Currency.PetFood, isFragile: false, isRobust: true);
        if (IsDue(slice, every.sickness) && pet.IsSick())
            Suffer(pet);
        if (IsDue(slice, every.recuperation) && !pet.IsSick())
            Recover(pet, Currency.PetFood, pet.AgeData.AgeSenior);
        if (IsDue(slice, every.oldAge))
            FeelAge(pet, slice, pet.AgeData.AgeSlices, pet.AgeData.AgeSlices * pet.AgeData.AgeMortality);
        if (!isMainHouse)
            pet.Health = Math.Max(1, pet.Health);
    }
}
