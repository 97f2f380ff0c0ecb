using Engine;

/// <summary>What guests think of the resort: the approval drifts toward the popularity of its furniture, also while at home.</summary>
public sealed partial class ApprovalController : Component
{
    private static readonly SceneInstance<ApprovalController> s_instance = new();

    /// <summary>Passed to <see cref="UpdateDisplays"/>.</summary>
    private const int KeepArrow = -1, HideArrow = 0, ShowArrow = 1;

    /// <summary>How much a bag in the bin counts, beside a piece of rubbish on the ground.</summary>
    private const float BagWeight = 0.25f;

    private const string HospitalityKey = "h2HospitalityData";

    private int overridePopularity = -1;

    static ApprovalController() => Statics.OnReset(() =>
    {
        ApprovalCalcValue = 0;
    });

    public static ApprovalController? Instance => s_instance.Value;

    /// <summary>The sum of the hospitality upgrades owned.</summary>
    public float hospitalityMultiplier { get; private set; }

    /// <summary>The sprite of the trend arrow; empty while it is hidden.</summary>
    public string Arrow { get; private set; } = "";

    private static Dictionary<string, float> HospitalityShares =>
        GameSave.TitleFlagObject<Dictionary<string, float>>(HospitalityKey, []);

    /// <summary>Advances the approval to the current game time.</summary>
    public void ApprovalTimeflowUpkeep(bool timeWarpOverride)
    {
        for (int left = StepsDue(timeWarpOverride); left > 0; left--)
            EventManager.Game.OnApprovalUpdate(saveUpdate: left == 1);
    }

    /// <summary>Moves the approval by one step.</summary>
    public void UpdateApproval(bool saveUpdate)
    {
        if (!GameSave.Exists())
            return;
        GameSave.UpdateResortLastApprovalTime(GameSystem.GetGameDateTime(), saveUpdate);
        float old = GameSave.ResortApproval;
        GameSave.UpdateResortApproval(old + ApprovalCalculation(), saveUpdate);
        if (saveUpdate)
            UpdateDisplays((int)old);
    }

    /// <returns>The change of one step.</returns>
    public float ApprovalCalculation()
    {
        House2Info.PopularityFormulaValues formula = House2Info.GetPopularityFormulaValues();
        float gap = GetFurniturePopularity() - GameSave.ResortApproval;
        if (gap <= 0)
            return Math.Min(gap * (formula.PercentDown - hospitalityMultiplier), 0);
        float rubbish = GameSave.ResortGarbageCount * BagWeight * formula.GarbageImpact + GameSave.GetSecondHouseTrashCount();
        return Math.Max(gap * (hospitalityMultiplier + 1) * formula.PercentUp - rubbish, formula.MinimumIncrease);
    }

    public void AdjustApproval(int amount)
    {
        GameSave.ResortApproval += amount;
        UpdateDisplays(KeepArrow);
    }

    /// <summary>Each kind of furniture counts once. Away from the resort, the last count holds.</summary>
    public int GetFurniturePopularity()
    {
        if (overridePopularity >= 0)
            return overridePopularity;
        if (GameController.IsSecondHouse() && FurnitureOnMapManager.Present is { Loaded: true } furniture)
            GameSave.ResortPopularity =
                furniture.GetUniqueFurnIds().Sum(id => DataStorage.GetStoreItem(id)?.Popularity ?? 0);
        return GameSave.ResortPopularity;
    }

    /// <summary>What one more piece brings: nothing if the family has such a piece already, in the house or in a box.</summary>
    public static int PopularityGained(IStoreItem item) =>
        GameSave.IsServerInventoryItemAcquired(item.Id) || FurnitureOnMapManager.Present?.HasFurniture(item.Id) == true
            ? 0
            : item.Popularity;

    public void UpdateApprovalMultiplier() => hospitalityMultiplier =
        HospitalityShares.Where(share => GameSave.IsServerInventoryItemAcquired(share.Key)).Sum(share => share.Value);

    /// <param name="oldValue">The approval before the change: 0 hides the arrow, and -1 leaves it as it is.</param>
    public void UpdateDisplays(int oldValue)
    {
        if (!GameController.IsSecondHouse())
            return;
        int gap = GetFurniturePopularity() - (int)GameSave.ResortApproval;
        if (oldValue != KeepArrow)
            Arrow = oldValue == HideArrow ? "" : ArrowFor(gap);
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        UpdateApprovalMultiplier();
        EventManager.Game.ApprovalUpdate += UpdateApproval;
        EventManager.Cloud.ServerInventoryUpdated += UpdateApprovalMultiplier;
        EventManager.System.SceneFullyChanged += HandleSceneFullyChanged;
    }

    protected override void OnRemoved()
    {
        EventManager.Game.ApprovalUpdate -= UpdateApproval;
        EventManager.Cloud.ServerInventoryUpdated -= UpdateApprovalMultiplier;
        EventManager.System.SceneFullyChanged -= HandleSceneFullyChanged;
    }

    private static int StepsDue(bool timeWarpOverride)
    {
        if (GameSave.ResortLastApprovalUpdate == default)
            return 1;
        SimLoopInfo.LoopCheckFrequency limits = SimLoopInfo.GetSimLoopFrequencyData();
        int seconds = (int)(GameSystem.GetGameDateTime() - GameSave.ResortLastApprovalUpdate).TotalSeconds;
        if (seconds > limits.maxTimeToSimTotal)
            seconds = limits.maxTimeToSimTotal;
        else if (!timeWarpOverride)
            seconds = Math.Min(seconds, limits.maxTimeToSimDaily);
        int frequency = House2Info.GetPopularityFormulaValues().approvalCalculationFreq;
        return frequency > 0 ? seconds / frequency : 0;
    }

    private static string ArrowFor(int gap)
    {
        House2Info.PopularityMeterData meter = House2Info.GetPopularityMeterData();
        return gap <= -meter.minDoubleDown ? "trend-down2"
            : gap <= -meter.minSingleDown ? "trend-down"
            : gap <= meter.minSingleUp ? "trend-steady"
            : gap <= meter.minDoubleUp ? "trend-up"
            : "trend-up2";
    }

    private void HandleSceneFullyChanged(GameScenes newScene, GameScenes oldScene) => UpdateDisplays(ShowArrow);
}
