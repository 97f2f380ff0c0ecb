/// <summary>
/// Tuning values for persons and pets, from title data. Each record is read on first use and cached for the whole run, so nothing may
/// access them before title data has loaded.
/// </summary>
public static partial class SimLoopInfo
{
    /// <summary>
    /// Record names in title data, which needn't match the C# names: PeepCreateKey is
    /// "PeepCreation", and "Psychotherapy" is read into PsychoTherapyInfo. The names for pet ages
    /// and starting values aren't in this list but stand as Key in their own data types.
    /// </summary>
    public const string LoopCheckDataKey = "LoopCheckFrequency";
    public const string LoopEnergyKey = "LoopEnergy";
    public const string LoopHealthKey = "LoopHealth";
    public const string LoopFoodStoreKey = "LoopFoodStore";
    public const string LoopDiseaseKey = "LoopDisease";
    public const string LoopHappyKey = "LoopHappiness";
    public const string PeepCreateKey = "PeepCreation";
    public const string TherapyCreateKey = "Psychotherapy";
    /// <summary>
    /// This record and the next two have the same layout, PetUpgradeInfo, but separate names, so
    /// each service is tuned on its own.
    /// </summary>
    public const string GroomingDataKey = "GroomingData";
    public const string VetVisitDataKey = "VetVisitData";
    public const string ObedienceDataKey = "ObedienceData";
    public const string PetDayCareDataKey = "PetDayCareData";
    public const string MalfunctionWeightKey = "MalfunctionWeights";
    public const string PregnancyDataKey = "PregnancyData";
    public const string MortalityDataKey = "MortalityData";
    public const string FoodDataKey = "FoodData";
    public const string SoundDropOffKey = "SoundDropData";

    /// <summary>
    /// Like the other getters, it holds no state and leaves reading and caching to
    /// GameSave.TitleRecord. Since the record stays cached for the run and its fields are public,
    /// callers should treat it as read-only and keep changing values elsewhere.
    /// </summary>
    public static LoopCheckFrequency GetSimLoopFrequencyData() => GameSave.TitleRecord<LoopCheckFrequency>(LoopCheckDataKey);

    public static LoopEnergyData GetSimLoopEnergyData() => GameSave.TitleRecord<LoopEnergyData>(LoopEnergyKey);

    public static LoopHealthData GetSimLoopHealthData() => GameSave.TitleRecord<LoopHealthData>(LoopHealthKey);

    public static LoopFoodStoreData GetSimLoopFoodStoreData() => GameSave.TitleRecord<LoopFoodStoreData>(LoopFoodStoreKey);

    public static LoopDiseaseData GetSimLoopDiseaseData() => GameSave.TitleRecord<LoopDiseaseData>(LoopDiseaseKey);

    /// <summary>
    /// The key says LoopHappiness although the constant and the getter say Happy; the string is
    /// what has to agree with title data.
    /// </summary>
    public static LoopHappinessData GetSimLoopHappyData() => GameSave.TitleRecord<LoopHappinessData>(LoopHappyKey);

    public static PeepCreationInfo GetPeepCreateData() => GameSave.TitleRecord<PeepCreationInfo>(PeepCreateKey);

    public static PsychoTherapyInfo GetTherapyData() => GameSave.TitleRecord<PsychoTherapyInfo>(TherapyCreateKey);

    /// <summary>
    /// Returns the same type as the vet and obedience getters, so the compiler can't tell if their
    /// keys are swapped; the key alone decides which service's numbers come back.
    /// </summary>
    public static PetUpgradeInfo GetGroomingData() => GameSave.TitleRecord<PetUpgradeInfo>(GroomingDataKey);

    public static PetUpgradeInfo GetVetVisitData() => GameSave.TitleRecord<PetUpgradeInfo>(VetVisitDataKey);

    public static PetUpgradeInfo GetObedienceData() => GameSave.TitleRecord<PetUpgradeInfo>(ObedienceDataKey);

    public static PetDayCareInfo GetPetDayCareData() => GameSave.TitleRecord<PetDayCareInfo>(PetDayCareDataKey);

    /// <summary>By breed.</summary>
    public static Dictionary<string, PetAgeData> GetPetAgeData() => GameSave.TitleRecord<Dictionary<string, PetAgeData>>(PetAgeData.Key);

    /// <summary>
    /// One set of ranges for pets of whatever breed, whereas GetPetAgeData returns a dictionary in
    /// which a breed may be missing and needs a lookup that allows for it.
    /// </summary>
    public static PetStatInitialData GetPetStatsInitial() => GameSave.TitleRecord<PetStatInitialData>(PetStatInitialData.Key);

    /// <summary>
    /// The weights inside may be an empty dictionary, which is what the type starts with.
    /// </summary>
    public static MalfunctionWeights GetMalfunctionWeightData() => GameSave.TitleRecord<MalfunctionWeights>(MalfunctionWeightKey);

    public static PregnancyData GetPregnancyData() => GameSave.TitleRecord<PregnancyData>(PregnancyDataKey);

    public static MortalityData GetMortalityData() => GameSave.TitleRecord<MortalityData>(MortalityDataKey);

    /// <summary>
    /// Carries both dictionaries of foods, which are separate: a food listed in foodAmounts isn't
    /// bound to have an entry in foodNutrients.
    /// </summary>
    public static FoodData GetFoodData() => GameSave.TitleRecord<FoodData>(FoodDataKey);

    public static SoundDropData GetSoundDropData() => GameSave.TitleRecord<SoundDropData>(SoundDropOffKey);
}
