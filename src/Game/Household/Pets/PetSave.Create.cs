using Tessel.Extensions;

public partial class PetSave
{
    public PetSave()
    {
    }

    /// <summary>A new pet with a name and colours of its own.</summary>
    public PetSave(PetType petType, string breed) : this(petType, breed, 0, 0, 0) => SetupCoats(petType, breed);

    /// <summary>A new pet that looks as given.</summary>
    public PetSave(PetType petType, string breed, int coatPatternId, int baseBodyGradientId, int coatGradientId)
    {
        Id = GameSave.GetFreePetID();
        UniqueId = GameSave.GetFreeVillagerUniqueID();
        Type = petType;
        Breed = breed;
        bool isMale = RandomController.GetBool(0.5f);
        Gender = isMale ? PetGender.Male : PetGender.Female;
        VillagerNames names = DataStorage.VillagerNameCollection;
        Name = DrawName(isMale ? names.MaleNames : names.FemaleNames);
        LastProcessed = GameSystem.GetGameDateTime();
        PetBowlId = GameSave.GetFreePetBowlID();
        CoatPatternId = coatPatternId;
        BodyGradientId = baseBodyGradientId;
        CoatGradientId = coatGradientId;
        SetupInitialStats();
    }

    /// <summary>A copy under new ids, with default needs and without a portrait.</summary>
    public PetSave(PetSave other)
    {
        Id = GameSave.GetFreePetID();
        UniqueId = GameSave.GetFreeVillagerUniqueID();
        ListIndex = other.ListIndex;
        Type = other.Type;
        Breed = other.Breed;
        Gender = other.Gender;
        Name = other.Name;
        Age = other.Age;
        LastAgeProcessed = other.LastAgeProcessed;
        LastProcessed = other.LastProcessed;
        CoatPatternId = other.CoatPatternId;
        BodyGradientId = other.BodyGradientId;
        CoatGradientId = other.CoatGradientId;
        IsSick = other.IsSick;
        PetBowlId = other.PetBowlId;
    }

    // Letters and farewells only say the name.
    private static string DrawName(List<string> names)
    {
        HashSet<string> taken = [.. GameSave.FamilyRecords.GetObjects()
            .SelectMany(static family =>
                family.Persons().Select(static person => person.mName).Concat(family.pets.Select(static pet => pet.mName)))];
        List<string> free = names.FindAll(name => !taken.Contains(name));
        return (free.Count > 0 ? free : names).GetRandom() ?? "";
    }

    public void SetupInitialStats()
    {
        SimLoopInfo.PetStatInitialData data = SimLoopInfo.GetPetStatsInitial();
        // The time before adoption is not simulated.
        Age = LastAgeProcessed = AgesChecked = data.AgeRange.Random();
        Health = data.HealthRange.Random();
        Energy = data.EnergyRange.Random();
        Happiness = data.HappinessRange.Random();
        HappinessTrend = data.HappinessTrendRange.Random();
        Hunger = data.HungerRange.Random();
        Dirtiness = data.DirtinessRange.Random();
        Poo = data.PooRange.Random();
        Training = data.TrainingRange.Random();
    }

    /// <summary>Picks random natural colours for the breed; the coat colour differs from the body colour.</summary>
    public void SetupCoats(PetType type, string breed)
    {
        if (VillagerManager.Present?.PetBreeds?.Find(type, breed) is not { } known)
            return;
        BodyGradientId = known.AloudCoatIds.Random();
        CoatGradientId = known.AloudCoatIds.Where(id => id != BodyGradientId).Random();
        CoatPatternId = known.CoatContainer is { } coats ? RandomController.GetInt(coats.Count, 0) : 0;
    }
}
