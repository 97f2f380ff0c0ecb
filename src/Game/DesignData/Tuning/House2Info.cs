/// <summary>The resort's tuning values, loaded and cached like those of <see cref="SimLoopInfo"/>.</summary>
public static partial class House2Info
{
    public const string GeneralKey = "h2General";
    public const string StoryKey = "h2Story";
    public const string PopularityKey = "h2PopularityFormula";
    public const string MeterKey = "h2PopularityMeterData";
    public const string GuestsKey = "h2Guests";
    public const string WorkersKey = "h2Workers";
    public const string GarbageKey = "h2Garbage";
    public const string LottoKey = "h2Lotto";

    private static readonly TitleRecord<GeneralData> _generalData = new(GeneralKey);
    private static readonly TitleRecord<StoryData> _storylData = new(StoryKey);
    private static readonly TitleRecord<PopularityFormulaValues> _formulaValues = new(PopularityKey);
    private static readonly TitleRecord<PopularityMeterData> _meterData = new(MeterKey);
    private static readonly TitleRecord<GuestData> _guestData = new(GuestsKey);
    private static readonly TitleRecord<WorkerData> _workerData = new(WorkersKey);

    public static GeneralData GetGeneralData() => _generalData.Value;

    public static StoryData GetStoryData() => _storylData.Value;

    public static PopularityFormulaValues GetPopularityFormulaValues() => _formulaValues.Value;

    public static PopularityMeterData GetPopularityMeterData() => _meterData.Value;

    public static GuestData GetGuestData() => _guestData.Value;

    public static WorkerData GetWorkerData() => _workerData.Value;
}
