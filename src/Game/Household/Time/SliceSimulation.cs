/// <summary>What one age slice does to a person or pet: eating, hunger, illness, work and death.</summary>
internal sealed partial class SliceSimulation(
    VillagerInfo.AgeData ages,
    SimLoopInfo.LoopCheckFrequency every,
    SimLoopInfo.LoopHealthData health,
    SimLoopInfo.LoopFoodStoreData larder)
{
    /// <summary>Work is simulated only when catching up; during play people go to work themselves.</summary>
    private const int SlicesBeforeWorkCounts = 3;

    public void Live(Villager person, bool isMainHouse)
    {
        int slice = person.AgesChecked();
        if (IsDue(slice, every.hunger))
            person.UpdateHungerState(larder);
        if (IsDue(slice, every.health))
            person.UpdateHealthState();
        if (IsDue(slice, every.happiness))
            person.UpdateHappinessState();
        if (IsDue(slice, every.disease) && isMainHouse)
            person.UpdateDisease();
        if (IsDue(slice, every.energy)
            && person.Age - slice <= every.energyCap
            && (isMainHouse || (GameController.IsSecondHouse() && GameSystem.AIIsDayTime())))
            person.UpdateEnergyState();
        if (IsDue(slice, every.salary) && isMainHouse)
            PaySalary(person);
        if (IsDue(slice, every.poo))
            Relieve(person);
        if (IsDue(slice, every.eating))
            Eat(person, Currency.Food, isFamily: true);
        if (IsDue(slice, every.starvation))
            Starve(person, Currency.Food, person.Condition == VillagerCondition.fragile, person.Condition == VillagerCondition.robust);
        if (IsDue(slice, every.sickness) && person.IsSick())
            Suffer(person);
        if (IsDue(slice, every.recuperation) && !person.IsSick())
            Recover(person, Currency.Food, ages.ageElderly);
        if (IsDue(slice, every.oldAge))
            FeelAge(
                person,
                slice,
                ages.ageSlices,
                ages.ageSlices * ages.ageMortality
                    + SimLoopInfo.GetMortalityData().nutrientSliceBonus * person.ActiveFoodGroups());

        if (isMainHouse)
            LiveFamily(person, slice);
        else
            person.Health = Math.Max(1, person.Health);
        if (person.IsPregnant()
            && person.CareGiverChangeTime < GameSystem.GetGameDateTime()
            && slice + 1 == person.Age
            && person.HasTime()
            && VillagerManager.Instance.CanRelieve(person))
            VillagerManager.Instance.ChangeCareGiver();
    }

    private static void PaySalary(Villager person)
    {
        int pay = (int)(person.Salary / VillagerCareerData.GetCareerData().salaryDivider);
        if (pay > 0)
            GameSave.GainCoins(pay, "work cycle", "sim update");
    }

    private void LiveFamily(Villager person, int slice)
    {
        // Somebody close to death has put the babies down, but still expects them.
        if (person.IsPregnant() && person.Age >= person.ImpregnatedAt() + ages.ageSlices * ages.ageBaby)
            person.SimPregnancy();
        if (IsDue(slice, every.careerAdvance)
            && person.Age - slice >= SlicesBeforeWorkCounts
            && !person.IsSick()
            && !person.IsPregnant()
            && person.CareerType != CareerType.none
            && person.DisplayAge() >= ages.ageUntilLeaveHome)
            person.RealtimeWorkDone();
    }

    public void Live(Pet pet, bool isMainHouse)
    {
        int slice = pet.AgesChecked();
        if (IsDue(slice, every.hunger))
            pet.UpdateHungerState(larder);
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

    /// <param name="interval">In slices.</param>
    private static bool IsDue(int slice, int interval) => interval > 0 && slice % interval == 0;
}
