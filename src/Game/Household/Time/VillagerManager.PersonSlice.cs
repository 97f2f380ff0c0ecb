public partial class VillagerManager
{
    /// <summary>Work is simulated only when catching up; during play people go to work themselves.</summary>
    private const int SlicesBeforeWorkCounts = 3;

    private void LivePersonSlice(Villager person, bool isMainHouse)
    {
        int slice = person.AgesChecked();
        SimLoopInfo.LoopCheckFrequency every = loopCheckFrequency;
        if (IsDue(slice, every.hunger))
            person.UpdateHungerState(_foodStoreData);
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
            Recover(person, Currency.Food, ageData.ageElderly);
        if (IsDue(slice, every.oldAge))
            FeelAge(
                person,
                slice,
                ageData.ageSlices,
                ageData.ageSlices * ageData.ageMortality
                    + SimLoopInfo.GetMortalityData().nutrientSliceBonus * person.Nutrients!.FoodGroupsActive());

        if (isMainHouse)
            LiveFamily(person, slice);
        else
            person.Health = Math.Max(1, person.Health);
        if (person.IsPregnant() && person.CareGiverChangeTime < GameSystem.GetGameDateTime() && slice + 1 == person.Age)
            ChangeCareGiver();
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
        if (person.IsPregnant() && person.Age >= person.ImpregnatedAt() + ageData.ageSlices * ageData.ageBaby)
            person.SimPregnancy();
        if (IsDue(slice, loopCheckFrequency.careerAdvance)
            && person.Age - slice >= SlicesBeforeWorkCounts
            && !person.IsSick()
            && !person.IsPregnant()
            && person.CareerType != CareerType.none
            && person.DisplayAge() >= ageData.ageUntilLeaveHome)
            person.RealtimeWorkDone();
    }

    /// <summary>Hands the babies of a pregnant caregiver to somebody else.</summary>
    public void ChangeCareGiver()
    {
        List<Villager> caregivers = villagers.FindAll(person => person.IsHere() && person.IsAdult() && person.CareGiver);
        if (caregivers.Count < 2 || caregivers.FindLast(person => person.IsPregnant()) is not { } pregnant)
            return;
        pregnant.SetCurrentObject(pregnant, forgetPlans: true, triggerAbort: true, doPlan: false, ignoreCarrying: true);
        pregnant.StartPlan("DoBabyExchange");
    }
}
