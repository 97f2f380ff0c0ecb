/// <summary>The resort's tuning values, loaded and cached like those of <see cref="SimLoopInfo"/>.</summary>
public static partial class House2Info
{
    /// <summary>
    /// The constants are the names under which title data stores the records. Changing a value here
    /// without renaming the record there makes its getter ask for a record that doesn't exist.
    /// </summary>
    public const string GeneralKey = "h2General";
    public const string StoryKey = "h2Story";
    public const string PopularityKey = "h2PopularityFormula";
    public const string MeterKey = "h2PopularityMeterData";
    public const string GuestsKey = "h2Guests";
    public const string WorkersKey = "h2Workers";
    public const string GarbageKey = "h2Garbage";
    public const string LottoKey = "h2Lotto";

    /// <summary>
    /// Like the getters below, it only joins a key to the type that the record has. The key is a
    /// plain string, so the compiler can't notice a key paired with the wrong type.
    /// </summary>
    public static GeneralData GetGeneralData() => GameSave.TitleRecord<GeneralData>(GeneralKey);

    public static StoryData GetStoryData() => GameSave.TitleRecord<StoryData>(StoryKey);

    public static PopularityFormulaValues GetPopularityFormulaValues() => GameSave.TitleRecord<PopularityFormulaValues>(PopularityKey);

    /// <summary>
    /// The meter's thresholds are a record of their own, apart from the formula's rates under
    /// PopularityKey, so the two are tuned separately.
    /// </summary>
    public static PopularityMeterData GetPopularityMeterData() => GameSave.TitleRecord<PopularityMeterData>(MeterKey);

    public static GuestData GetGuestData() => GameSave.TitleRecord<GuestData>(GuestsKey);

    public static WorkerData GetWorkerData() => GameSave.TitleRecord<WorkerData>(WorkersKey);
}
