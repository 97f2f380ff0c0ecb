/*
 * Connects an offer wall service to the rest of the game. LoadSwrveResource reads the remote
 * switch and, if it is on, initialises the service, which from then on answers through the Handle
 * methods. Their availability reports set one flag that, together with the initialised and enabled
 * flags, decides whether the wall can be opened. Closing the wall asks for the earned currency and
 * for the next wall, and earnings are passed on to GameSave.
 */
using Engine;
using PluginIntegration.AdNetworks;

/// <summary>Coins for completing third-party offers. The game ships without a service and never switches it on.</summary>
public sealed class OfferwallController : Singleton<OfferwallController>
{
    private static readonly TimeSpan s_awardInterval = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Starts at the earliest date, so the first attempt passes the interval check.
    /// </summary>
    private DateTime _lastAwardGrantAttempt;
    private bool _hasOffers;

    public static event Action<bool>? OfferwallAvailabilityChangedEvent;

    /// <summary>
    /// The pattern doesn't match null, so this is false while there is no instance.
    /// </summary>
    public static bool IsOfferwallAvailable => Present is { IsInitialized: true, IsEnabled: true, _hasOffers: true };

    public IOfferwallService? Service { get; set; }

    public bool IsInitialized { get; private set; }

    public bool IsEnabled { get; private set; }

    private static string AppId => MachineSettings.Current.OfferwallAppId;

    private static string SecurityToken => MachineSettings.Current.OfferwallSecurityToken;

    /// <param name="resource">Remote attributes by name.</param>
    public void LoadSwrveResource(IReadOnlyDictionary<string, string> resource)
    {
        // A missing or unreadable attribute counts as off.
        IsEnabled = bool.TryParse(resource.GetValueOrDefault("Enabled"), out bool isEnabled) && isEnabled;
        if (IsEnabled)
            Initialize();
    }

    public void Initialize()
    {
        // Returning here leaves IsInitialized false, so a later call can still succeed once a
        // service and both settings are there.
        if (IsInitialized || Service is null || AppId.Length == 0 || SecurityToken.Length == 0)
            return;
        // Set before the service is called, so a handler that it calls during Start already finds
        // the controller initialised.
        IsInitialized = true;
        Service.GrantConsent();
        Service.Start(AppId, BaseClientPlugin.UUID ?? "", SecurityToken, this);
        Service.RequestOffers();
    }

    public void ShowOfferwall(string placementName)
    {
        if (!IsOfferwallAvailable)
            return;
        AnalyticSystem.ReportEvent("OFFERWALL.OPENED", "placement", placementName);
        // Withdraws the wall before it opens: the button is told to hide, and a second press stops
        // at the check above until the service reports another wall.
        HandleAvailability(OfferFormat.Offerwall, isAvailable: false);
        Service?.ShowOffers();
    }

    public void TryAwardOfferwallCurrency()
    {
        // A call 12 seconds after the last attempt is dropped; one after 30 seconds goes through.
        if (Clock.LocalNow - _lastAwardGrantAttempt < s_awardInterval)
            return;
        _lastAwardGrantAttempt = Clock.LocalNow;
        AwardPendingOfferwallCurrency();
    }

    public void AwardPendingOfferwallCurrency()
    {
        if (!IsInitialized)
            return;
        DebugTool.Log("Offerwall: asking for earned currency");
        Service?.RequestCurrency();
    }

    public void HandleAvailability(OfferFormat format, bool isAvailable)
    {
        if (format != OfferFormat.Offerwall)
            return;
        DebugTool.Log($"Offerwall available: {isAvailable}");
        // Stored before the event is raised, so that listeners reading IsOfferwallAvailable see
        // the new state.
        _hasOffers = isAvailable;
        OfferwallAvailabilityChangedEvent?.Invoke(isAvailable);
    }

    public void HandleStarted(OfferFormat format)
    {
        if (format != OfferFormat.Offerwall)
            return;
        HandleAvailability(OfferFormat.Offerwall, isAvailable: false);
        // HandleFinished undoes this, so the two must stay paired.
        AdNetworkController.Mute();
    }

    public void HandleFinished(OfferFormat format, string status)
    {
        if (format != OfferFormat.Offerwall)
            return;
        AdNetworkController.UnMute();
        DebugTool.Log($"Offerwall closed: {status}");
        // Asks directly, without the 30-second limit, since the player may just have earned
        // something.
        AwardPendingOfferwallCurrency();
        Service?.RequestOffers();
    }

    public static void HandleRequestFailed(string description) => Log.Error($"Offerwall request failed: {description}");

    public static void HandleNativeError(string message) => ReportError($"Offerwall native error: {message}");

    public static void HandleCurrencyEarned(double delta, string currencyId, string transactionId)
    {
        // The cast drops the fraction: 12.9 becomes 12, and 0.6 becomes 0, which isn't reported as
        // a reward but still reaches GameSave with its transaction.
        int amount = (int)delta;
        DebugTool.Log($"Offerwall: {delta} earned in transaction {transactionId}");
        if (amount > 0)
            AnalyticSystem.ReportEvent("OFFERWALL.REWARDED", new() { ["currency"] = currencyId, ["amount"] = amount });
        GameSave.AwardOfferwall(amount, transactionId);
    }

    public static void HandleCurrencyError(string errorType, string message)
    {
        AnalyticSystem.ReportEvent("OFFERWALL.REWARDERROR", "error", errorType);
        ReportError($"Offerwall reward error: {errorType}, {message}");
    }

    protected override void OnWake() => World.Keep(Owner);

    private static void ReportError(string line)
    {
        Log.Error(line);
        CrashReporter.Log(line);
    }
}
