/*
 * Starts analytics once the player is loaded and stops it when the component is removed. OnWake
 * registers the instance and waits for UserLoaded; HandleGameLoaded then announces the start,
 * subscribes the event handlers and ends in Connect, which records the session. OnRemoved takes
 * those subscriptions back. The CleverTap flag and the public events are static, so they belong to
 * no instance, and the Statics reset clears them.
 */
using Engine;

/// <summary>The single entry point for analytics events.</summary>
public sealed partial class AnalyticSystem : Component
{
    private static readonly SceneInstance<AnalyticSystem> s_instance = new();

    private static AnalyticSystem? Instance => s_instance.Value;

    private readonly bool crashlyticsInit = true;

    // Once set, player properties are reported.
    private bool m_bInitted;

    // Once set, game events are tracked.
    private bool m_connect;

    /// <summary>
    /// A static constructor runs once, so the reset is registered once however many instances wake.
    /// Setting the events to null drops their subscribers.
    /// </summary>
    static AnalyticSystem() => Statics.OnReset(() =>
    {
        CleverTapResourcesUpdated = false;
        OnSwrveInitialized = null;
        OnCleverTapResourcesUpdated = null;
    });

    /// <summary>The services have started.</summary>
    public static event Action? OnSwrveInitialized;

    /// <summary>Raised when the remote variables are in.</summary>
    public static Action? OnCleverTapResourcesUpdated;

    /// <summary>Whether the remote variables have arrived, so that late subscribers needn't wait.</summary>
    public static bool CleverTapResourcesUpdated { get; private set; }

    public static bool Exists() => Instance != null;

    public static void CleverTapResourcesUpdate()
    {
        // Set before the call, so that a subscriber that reads the flag finds it true.
        CleverTapResourcesUpdated = true;
        OnCleverTapResourcesUpdated?.Invoke();
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
        EventManager.Load.UserLoaded += HandleGameLoaded;
    }

    protected override void OnRemoved()
    {
        // HandleGameLoaded may not have run yet; removing a handler that isn't subscribed does
        // nothing.
        EventManager.Load.UserLoaded -= HandleGameLoaded;
        EventManager.System.CurrencyPreSpent -= HandleCurrencySpent;
        EventManager.System.CurrencyGained -= HandleCurrencyGained;
        EventManager.Facebook.FacebookAuthenticationResult -= HandleFacebookAuthentication;
        EventManager.System.OnUnityPaused -= HandlePaused;
        EventManager.Cloud.ItemsPurchased -= HandleItemsPurchased;
        EventManager.Cloud.CurrenciesResponse -= HandleCurrencies;
        EventManager.Cloud.CloudScriptResponse -= HandleDeepLinkResponse;
        EventManager.Game.VillagersMaxUpdated -= HandleVillagersMaxUpdated;
        CleverTapResourcesUpdated = false;
    }

    private void HandleGameLoaded()
    {
        // Unsubscribing first makes this run once; a second UserLoaded would otherwise subscribe
        // each handler twice and count another session.
        EventManager.Load.UserLoaded -= HandleGameLoaded;
        new SceneObject("AppsFlyerTrackerCallbacks", Transform).Add<AppsFlyerTrackerCallbacks>();
        m_bInitted = true;
        OnSwrveInitialized?.Invoke();
        EventManager.System.CurrencyPreSpent += HandleCurrencySpent;
        EventManager.System.CurrencyGained += HandleCurrencyGained;
        EventManager.Facebook.FacebookAuthenticationResult += HandleFacebookAuthentication;
        ReportEvent("MAINMENU.GAME_READY");
        EventManager.System.OnUnityPaused += HandlePaused;
        EventManager.Cloud.ItemsPurchased += HandleItemsPurchased;
        EventManager.Cloud.CurrenciesResponse += HandleCurrencies;
        Connect();
    }

    private void Connect()
    {
        m_connect = true;
        // Read before IncreaseSession, so the launch date is taken only when no session has been
        // counted yet.
        if (GameSave.Sessions == 0)
            GameSave.LaunchDate = GameSystem.GetRealServerDateTime();
        GameSave.GameLaunch += 1;
        GameSave.IncreaseSession();
        EventManager.Game.VillagersMaxUpdated += HandleVillagersMaxUpdated;
    }
}
