using System.Globalization;
using Backend;
using CheatsMenu.Attributes;
using Engine;

/// <summary>The one component that talks to the backend.</summary>
public sealed partial class PlayFabClientPlugin : BaseClientPlugin
{
    private const string CatalogVersion = "10200";
    private const string c_titleID = "4E1A";
    private const string StoredIdPreference = "storedID";
    private const float WatchInterval = 5;

    private static readonly SceneInstance<PlayFabClientPlugin> s_instance = new();

    private static PlayFabClientPlugin? Instance => s_instance.Value;

    private readonly PlayFabWatchdog m_watchDog = new();
    private readonly StorageNotice _storageNotice = new();
    private IBackendClient _backend = null!;
    private float m_watchDogTimer = WatchInterval;

    public new MultiProgressTracker progressTracker { get; } = new();

    public static string TitleID => c_titleID;

    public static bool Exists() => Instance != null;

    /// <summary>For what has to wait for the backend: while nothing can be stored, it would wait in vain.</summary>
    /// <returns>Whether that is so; then the player is told why.</returns>
    public static bool TellIfNothingCanBeStored()
    {
        if (Instance is not { _backend.Problem: not null } client)
            return false;

        client._storageNotice.Repeat();
        return true;
    }

    [Cheat("Fake Playfab Timeout", "Reload")]
    public static void ReloadGame()
    {
        Log.Error($"reload {Instance == null}");
        Instance?.m_watchDog.TriggerTimeout(RequestId.Console, RequestId.Console);
    }

    protected override void PreInit()
    {
        s_instance.Set(this);
        _loginProviders = LoginProvider.Facebook;
        progressTracker.Start();
        _backend = BackendConnection.Open();
        _backend.DefersCommits = true;
        World.Paused += HandlePaused;
        World.Closing += HandleClosing;
        World.MayQuit = MayQuit;
        EventManager.Save.ValueUnreadable += _backend.KeepUnreadable;
        EventManager.Load.PostPlanSelected += FetchStoreListings;
        EventManager.Cloud.GetTimeRequest += HandleGetTimeRequest;
        EventManager.Cloud.GameServerError += HandleServerError;
        EventManager.Cloud.CurrenciesRequest += HandleCurrenciesRequest;
        EventManager.Cloud.PurchaseItem += HandlePurchaseItem;
        EventManager.Cloud.ConsumeItem += HandleConsumeItem;
        EventManager.Cloud.CurrenciesAndServerInventoryRequest += HandleCurrenciesAndInventoryRequest;
    }

    protected override void Destroyed()
    {
        World.Paused -= HandlePaused;
        World.Closing -= HandleClosing;
        World.MayQuit = null;
        EventManager.Save.ValueUnreadable -= _backend.KeepUnreadable;
        EventManager.Facebook.FacebookAuthenticationResult -= HandleFacebookAuthenticationResult;
        EventManager.Facebook.FacebookInitialized -= HandleFacebookInitialized;
        EventManager.Load.PostPlanSelected -= FetchStoreListings;
        EventManager.Cloud.GetTimeRequest -= HandleGetTimeRequest;
        EventManager.Cloud.GameServerError -= HandleServerError;
        EventManager.Cloud.CurrenciesRequest -= HandleCurrenciesRequest;
        EventManager.Cloud.PurchaseItem -= HandlePurchaseItem;
        EventManager.Cloud.ConsumeItem -= HandleConsumeItem;
        EventManager.Cloud.CurrenciesAndServerInventoryRequest -= HandleCurrenciesAndInventoryRequest;
        _backend.Dispose();
    }

    protected override void OnFrame()
    {
        DeliverAnswers();
        _storageNotice.Show(_backend);
        if (_backend.Problem is not null)
            m_watchDog.Extend(Clock.UnscaledDelta);

        m_watchDogTimer -= Clock.UnscaledDelta;
        if (m_watchDogTimer > 0)
            return;

        m_watchDogTimer = WatchInterval;
        m_watchDog.Watch();
    }

    /// <summary>
    /// An exception leaves an answer half applied: a payment without its goods, or a loading screen that stays for ever. So nothing more is
    /// stored, and the player is offered a restart, which goes back to the last checkpoint.
    /// </summary>
    private void DeliverAnswers()
    {
        try
        {
            _backend.Pump();
        }
#pragma warning disable CA1031 // Whatever went wrong, the answer is half applied.
        catch (Exception error)
#pragma warning restore CA1031
        {
            Log.Error(error, "An answer of the backend");
            OfferCopyOr(() => EventManager.Cloud.OnGameServerError("AnswerError", error.Message, error.ToString()));
        }
    }

    /// <summary>When a start fails because of what is stored, the player can go on from an older copy.</summary>
    /// <param name="otherwise">Called if the game has started already, or there is no other copy.</param>
    internal static void OfferCopyOr(Action otherwise)
    {
        if (Instance is { _backend.IsLoggedIn: true } client && SaveController.IsLoading)
            client._backend.OfferCopy(isReplaced => (isReplaced ? GameControlAccess.ResetGame : otherwise)());
        else
            otherwise();
    }

    /// <summary>The default handler for failed requests.</summary>
    private void HandleError(BackendError error, int id, int index)
    {
        if (error.Code == BackendErrorCode.ServiceUnavailable)
        {
            m_watchDog.TriggerTimeout(RequestId.Unavailable, index);
            return;
        }

        m_watchDog.StopTimer(id, index);
        string code = $"{id}-{index}-{error.Code}";
        AnalyticSystem.ReportEvent("NETWORK.PLAYFAB_ERROR", new Dictionary<string, object> { ["errorCode"] = code });
        CrashReporter.Log($"PlayFab Error: {code}");
        CrashReporter.Report(new PlayFabCustomException(error));
        RaiseServerError(error);
    }

    private static void RaiseServerError(BackendError error) => EventManager.Cloud.OnGameServerError(
        error.HttpCode.ToString(CultureInfo.InvariantCulture) + error.HttpStatus, error.Message, error.FullText);

    private void HandleServerError(string error, string message, string object_string)
    {
        if (message == "Account banned")
            BackendNotice.ShowBan(error);
        else
            m_watchDog.TriggerTimeout(error, message);
    }
}
