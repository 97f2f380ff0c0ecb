/// <summary>
/// Tuning values for persons and pets, from title data. Each record is read on first use and cached for the whole run, so nothing may
/// access them before title data has loaded.
/// </summary>
public static partial class SimLoopInfo
{
    public const string LoopCheckDataKey = "LoopCheckFrequency";
    public const string LoopEnergyKey = "LoopEnergy";
    public const string LoopHealthKey = "LoopHealth";
    public const string LoopFoodStoreKey = "LoopFoodStore";
    public const string LoopDiseaseKey = "LoopDisease";
    public const string LoopHappyKey = "LoopHappiness";
    public const string PeepCreateKey = "PeepCreation";
    public const string TherapyCreateKey = "Psychotherapy";
    public const string GroomingDataKey = "GroomingData";
    public const string VetVisitDataKey = "VetVisitData";
    public const string ObedienceDataKey = "ObedienceData";
    public const string PetDayCareDataKey = "PetDayCareData";
    public const string MalfunctionWeightKey = "MalfunctionWeights";
    public const string PregnancyDataKey = "PregnancyData";
    public const string MortalityDataKey = "MortalityData";
    public const string FoodDataKey = "FoodData";
    public const string SoundDropOffKey = "SoundDropData";

    private static readonly TitleRecord<LoopCheckFrequency> _loopFrequencyData = new(LoopCheckDataKey);
    private static readonly TitleRecord<LoopEnergyData> _loopEnergyData = new(LoopEnergyKey);
    private static readonly TitleRecord<LoopHealthData> _loopHealthData = new(LoopHealthKey);
    private static readonly TitleRecord<LoopFoodStoreData> _loopFoodStoreData = new(LoopFoodStoreKey);
    private static readonly TitleRecord<LoopDiseaseData> _loopDiseaseData = new(LoopDiseaseKey);
    private static readonly TitleRecord<LoopHappinessData> _loopHappyData = new(LoopHappyKey);
    private static readonly TitleRecord<PeepCreationInfo> _peepCreateData = new(PeepCreateKey);
    private static readonly TitleRecord<PsychoTherapyInfo> _therapyData = new(TherapyCreateKey);
    private static readonly TitleRecord<PetUpgradeInfo> _groomingData = new(GroomingDataKey);
    private static readonly TitleRecord<PetUpgradeInfo> _vetVisitData = new(VetVisitDataKey);
    private static readonly TitleRecord<PetUpgradeInfo> _obedienceData = new(ObedienceDataKey);
    private static readonly TitleRecord<PetDayCareInfo> _petDayCareData = new(PetDayCareDataKey);
    private static readonly TitleRecord<Dictionary<string, PetAgeData>> _petAgeData = new(PetAgeData.Key);
    private static readonly TitleRecord<PetStatInitialData> _petStatInitialData = new(PetStatInitialData.Key);
    private static readonly TitleRecord<MalfunctionWeights> _malfunctionWeights = new(MalfunctionWeightKey);
    private static readonly TitleRecord<PregnancyData> _pregnancyData = new(PregnancyDataKey);
    private static readonly TitleRecord<MortalityData> _mortalityData = new(MortalityDataKey);
    private static readonly TitleRecord<FoodData> _foodData = new(FoodDataKey);
    private static readonly TitleRecord<SoundDropData> _soundDropData = new(SoundDropOffKey);

    public static LoopCheckFrequency GetSimLoopFrequencyData() => _loopFrequencyData.Value;

    public static LoopEnergyData GetSimLoopEnergyData() => _loopEnergyData.Value;

    public static LoopHealthData GetSimLoopHealthData() => _loopHealthData.Value;

    public static LoopFoodStoreData GetSimLoopFoodStoreData() => _loopFoodStoreData.Value;

    public static LoopDiseaseData GetSimLoopDiseaseData() => _loopDiseaseData.Value;

    public static LoopHappinessData GetSimLoopHappyData() => _loopHappyData.Value;

    public static PeepCreationInfo GetPeepCreateData() => _peepCreateData.Value;

    public static PsychoTherapyInfo GetTherapyData() => _therapyData.Value;

    public static PetUpgradeInfo GetGroomingData() => _groomingData.Value;

    public static PetUpgradeInfo GetVetVisitData() => _vetVisitData.Value;

    public static PetUpgradeInfo GetObedienceData() => _obedienceData.Value;

    public static PetDayCareInfo GetPetDayCareData() => _petDayCareData.Value;

    /// <summary>By breed.</summary>
    public static Dictionary<string, PetAgeData> GetPetAgeData() => _petAgeData.Value;

    public static PetStatInitialData GetPetStatsInitial() => _petStatInitialData.Value;

    public static MalfunctionWeights GetMalfunctionWeightData() => _malfunctionWeights.Value;

    public static PregnancyData GetPregnancyData() => _pregnancyData.Value;

    public static MortalityData GetMortalityData() => _mortalityData.Value;

    public static FoodData GetFoodData() => _foodData.Value;

    public static SoundDropData GetSoundDropData() => _soundDropData.Value;
}
