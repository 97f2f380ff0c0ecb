using Engine;

/// <summary>Upgrades a downloaded save to the current format, then passes it to the first load.</summary>
public sealed partial class SaveUpgradeController : Component
{
    private static readonly SceneInstance<SaveUpgradeController> s_instance = new();

    private static SaveUpgradeController? Instance => s_instance.Value;

    private readonly List<BaseUpgrade> m_upgrades =
    [
        new Version5to6(), new Version6to7(), new Version7to8(), new Version8to9(),
        new Version9to10(), new Version10to11(), new Version11to12(), new Version12to13(),
    ];

    public static bool Exists() => Instance != null;

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
        EventManager.Save.UpgradeGameSaveRequest += HandleUpgradeRequest;
    }

    protected override void OnRemoved()
    {
        EventManager.Save.UpgradeGameSaveRequest -= HandleUpgradeRequest;
    }

    private void HandleUpgradeRequest(int version_loaded, Dictionary<string, SaveValue> data)
    {
        if (version_loaded > DataStorage.SaveVersion)
            UpgradeNotice.ShowTooNew();
        else if (Run(version_loaded, data) is { } failed)
            PlayFabClientPlugin.OfferCopyOr(() => UpgradeNotice.ShowFailure(mustReset: failed.ForceWipe));
        else
            EventManager.Load.OnGameFirstLoad(data, null);
        Destroy(Owner);
    }

    /// <returns>The step that failed, or null.</returns>
    private BaseUpgrade? Run(int version_loaded, Dictionary<string, SaveValue> data)
    {
        BaseUpgrade[] steps = [.. m_upgrades
            .Where(step => step.Version >= version_loaded && step.Version <= DataStorage.SaveVersion)
            .OrderBy(step => step.Version)];
        if (Array.Find(steps, step => !TryRun(step, data)) is { } failed)
            return failed;

        if (steps.Length > 0)
        {
            SaveController.UpdateKey("saveVersion", new SaveValue(DataStorage.SaveVersion));
            SaveController.ForceSave();
        }

        return null;
    }

    private static bool TryRun(BaseUpgrade step, Dictionary<string, SaveValue> data)
    {
        try
        {
            return step.DoUpgrade(data);
        }
#pragma warning disable CA1031 // Whatever goes wrong, the player is told and the stored save stays as it was.
        catch (Exception error)
#pragma warning restore CA1031
        {
            Log.Error(error, $"Save upgrade from version {step.Version}");
            return false;
        }
    }
}
