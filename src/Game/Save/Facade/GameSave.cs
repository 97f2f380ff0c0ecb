using Engine;

/// <summary>
/// The game's saved state: all persistent data is read and written here. Without an instance, reads return defaults and writes are ignored.
/// </summary>
public sealed partial class GameSave : Component
{
    private static readonly SceneInstance<GameSave> s_instance = new();

    private static GameSave? Instance => s_instance.Value;

    private string? selectedPlan;
    private string uuid = "";

    /// <summary>The save as it was downloaded. Never changed afterwards.</summary>
    private Dictionary<string, SaveValue>? loadedData;

    /// <summary>Raised with the downloaded save before anything is read from it.</summary>
    public static event Action<Dictionary<string, SaveValue>>? UserDataDownloaded;

    public static string? SelectedPlan => Instance?.selectedPlan;

    /// <summary>The player's account at the backend.</summary>
    public static string? UUID => Instance?.uuid;

    public static bool Exists() => Instance != null;

    /// <summary>Whether the household has been read. What is written before is lost.</summary>
    public static bool IsLoaded => Instance is { loadedData: not null };

    /// <summary>Deletes the key with the next upload.</summary>
    public static void RemoveKeyFromSave(string key)
    {
        if (Exists())
            SaveController.RemoveKey(key);
    }

    /// <summary>The key's value at login; see <see cref="GetNewestStringFromSave"/> for later writes.</summary>
    public static string GetStringFromSave(string key) =>
        Instance?.loadedData?.TryGetValue(key, out SaveValue? value) == true ? value.StringValue : "";

    /// <summary>The key's latest value in this session, or its value at login; empty once removed.</summary>
    public static string GetNewestStringFromSave(string key) => SaveController.GetNewestText(key) ?? "";

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
        EventManager.Load.SwrveResourcesLoaded += SwrveInitializedHandler;
        EventManager.Cloud.GameServerLoggedIn += HandleGameServerLoggedIn;
        EventManager.Load.GameFirstLoad += HandleGameFirstLoad;
        EventManager.Cloud.CustomTitleData += HandleCustomTitleData;
        EventManager.Cloud.UpdateServerInventory += HandleUpdateInventory;
        EventManager.Game.RoomManagerInitialized += LoadRooms;
        EventManager.Load.PlanSelected += HandlePlanSelected;
        EventManager.Cloud.ItemsConsumed += HandleItemsConsumed;
        EventManager.Cloud.SwrveDeepLink += HandleSwrveDeepLink;
    }

    protected override void OnRemoved()
    {
        EventManager.Load.SwrveResourcesLoaded -= SwrveInitializedHandler;
        EventManager.Cloud.GameServerLoggedIn -= HandleGameServerLoggedIn;
        EventManager.Load.GameFirstLoad -= HandleGameFirstLoad;
        EventManager.Cloud.CustomTitleData -= HandleCustomTitleData;
        EventManager.Cloud.UpdateServerInventory -= HandleUpdateInventory;
        EventManager.Game.RoomManagerInitialized -= LoadRooms;
        EventManager.Load.PlanSelected -= HandlePlanSelected;
        EventManager.Cloud.ItemsConsumed -= HandleItemsConsumed;
        EventManager.Cloud.SwrveDeepLink -= HandleSwrveDeepLink;
        LeaveOneTimeEvents();
    }

    private void HandleGameServerLoggedIn(string player_id) => uuid = player_id;
}
