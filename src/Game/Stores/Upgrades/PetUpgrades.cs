/*
 * Maps item ids to what a service does to a pet and, where it has a condition, to when it can be
 * bought. PetUpgradeStoreMenu hands the table to its base class, which tests the condition and
 * runs the action after the purchase. The amounts come from the tuning in SimLoopInfo: Lift raises
 * low health or training to a fixed level, and Groom does the reverse for dirt.
 */
using static UI.Store.Upgrade;

namespace UI.Store;

/// <summary>The services for one pet.</summary>
public static class PetUpgrades
{
    /// <summary>
    /// The day care figures are read inside the lambdas, so they are fetched at the purchase and
    /// not when the table is built.
    /// </summary>
    public static IReadOnlyDictionary<string, Upgrade<Pet>> ById { get; } = new Dictionary<string, Upgrade<Pet>>
    {
        ["PetDayCare"] = new(pet => SendToDayCare(
            pet, "ShortTerm", DayCare.shortTermHappiness, DayCare.shortTermEnergy, DayCare.shortTermDuration)),
        ["PetDayCareLongTerm"] = new(pet => SendToDayCare(
            pet, "LongTerm", DayCare.longTermHappiness, DayCare.longTermEnergy, DayCare.longTermDuration)),
        ["ObedienceSchool"] = new(Train, pet => pet.Training < 100),
        ["Grooming"] = new(Groom, pet => pet.Dirtiness > 1),
        ["VetVisit"] = new(Heal, pet => pet.IsSick() || pet.Health < SimLoopInfo.GetVetVisitData().minValAvailable),
    };

    /// <summary>The family's years until a pet comes home from day care.</summary>
    public static int ShortStay => FamilyYears(new(), DayCare.shortTermDuration);

    /// <summary>
    /// Takes a new PetAgeData instead of a pet's own, so the years can differ from those that the
    /// popup names after the purchase.
    /// </summary>
    public static int LongStay => FamilyYears(new(), DayCare.longTermDuration);

    private static SimLoopInfo.PetDayCareInfo DayCare => SimLoopInfo.GetPetDayCareData();

    private static void SendToDayCare(Pet pet, string length, int happiness, int energy, int duration)
    {
        NewMenuController.instance?.closePetProfileMenu();
        NewMenuController.instance?.closePetProfileUpgradeMenu();
        pet.AdjustHappiness(happiness);
        pet.AdjustEnergy(energy);
        pet.SetLeftHome("PetDayCare" + length);
        // Uses this pet's own AgeData, because the length of a pet's year depends on it.
        ShowPurchasedPop("PetDayCareCompleted", pet.Name, $"{FamilyYears(pet.AgeData, duration)}");
        Report("PetDayCare", pet, ("Length", length), ("LeftHome", true));
    }

    // It comes home after whole years of its own, which are longer than the family's.
    private static int FamilyYears(SimLoopInfo.PetAgeData breed, int duration)
    {
        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        // With 2 years of 6 slices for the pet and 4 slices to a family year, 2 * 6 / 4 gives 3.
        // The cast to float keeps the fraction until the rounding, which takes an exact half to
        // the even neighbour: 2.5 becomes 2.
        return (int)MathF.Round((float)ages.YearsOf(duration) * breed.AgeSlices / ages.ageSlices);
    }

    private static void Heal(Pet pet)
    {
        SimLoopInfo.PetUpgradeInfo vet = SimLoopInfo.GetVetVisitData();
        // Chosen before the healing, which changes both values that it depends on. The arms are
        // tried in order: sickness wins over any health value, and a health of exactly 20 gets the
        // text for under fifty.
        string message = pet.Health switch
        {
            _ when pet.IsSick() => "VetVisitWasSick",
            < 20 => "VetVisitSubTwenty",
            < 50 => "VetVisitSubFifty",
            _ => "VetVisitCompleted",
        };
        // The base value is added to the lifted one: with a level of 60 and a base of 10, a health
        // of 25 below the threshold is adjusted by 35 + 10 = 45.
        pet.AdjustHealth(Lift(pet.Health, vet) + vet.baseBumpVal);
        pet.SetIsSick(false);
        ShowPurchasedPop(message, pet.Name);
        Report("VetVisit", pet);
    }

    private static void Groom(Pet pet)
    {
        SimLoopInfo.PetUpgradeInfo grooming = SimLoopInfo.GetGroomingData();
        // Lift turned around, as less dirt is better: with a level of 40, a dirtiness of 90 over
        // the threshold gives -50. A level of 35 for a dirtiness of 31 would give +4, which
        // Math.Min below turns into 0.
        int extra = pet.Dirtiness > grooming.minBumpThreshold ? grooming.minBumpAdjust - pet.Dirtiness
            : pet.Dirtiness > grooming.lowBumpThreshold ? grooming.lowBumpAdjust - pet.Dirtiness
            : 0;
        // The next level may lie above a value that is just over the threshold.
        pet.AdjustDirtiness(Math.Min(extra, 0) - RandomController.GetInt(grooming.randomBumpVal, 0));
        ShowPurchasedPop("GroomingCompleted", pet.Name);
        Report("Grooming", pet, ("NewDirtiness", pet.Dirtiness));
    }

    private static void Train(Pet pet)
    {
        SimLoopInfo.PetUpgradeInfo school = SimLoopInfo.GetObedienceData();
        // Training at or above both thresholds gets the random part alone.
        pet.AdjustTraining(Lift(pet.Training, school) + RandomController.GetInt(school.randomBumpVal, 0));
        ShowPurchasedPop("ObedienceTrainingCompleted", pet.Name);
        Report("ObedienceShcool", pet, ("NewTraining", pet.Training));
    }

    /// <summary>What raises a low value to the next of two levels.</summary>
    private static int Lift(int value, SimLoopInfo.PetUpgradeInfo tuning) =>
        value < tuning.minBumpThreshold ? tuning.minBumpAdjust - value
        : value < tuning.lowBumpThreshold ? tuning.lowBumpAdjust - value
        : 0;
}
