/*
 * Gives the game one static entrance to whichever backend client is in the scene. OnWake registers
 * the client and subscribes it to the loading, save and cloud events, and derived classes
 * implement the handlers and the login itself. Login starts from the loading event or from
 * Initialize, and both end in InternalInitialize, which lets the first call through. Without a
 * client, the static getters return false, an empty string or the default time, and the setters do
 * nothing.
 */
using Engine;

/// <summary>Base class for backend clients.</summary>
public abstract class BaseClientPlugin : Component
{
    private static readonly SceneInstance<BaseClientPlugin> s_instance = new();

    private static BaseClientPlugin? Instance => s_instance.Value;

    private readonly MultiProgressTracker m_progressTracker = new();
    /// <summary>
    /// InternalInitialize uses this as its guard, so setting Initialized to false lets a login
    /// start again.
    /// </summary>
    private bool m_initialized;
    private bool m_loggedIn;
    private string m_uuid = "";

    public MultiProgressTracker progressTracker => m_progressTracker;

    /// <summary>The login has been started.</summary>
    public static bool Initialized
    {
        get => Instance?.m_initialized == true;
        set
        {
            if (Instance is { } client)
                client.m_initialized = value;
        }
    }

    public static bool LoggedIn
    {
        get => Instance?.m_loggedIn == true;
        set
        {
            if (Instance is { } client)
                client.m_loggedIn = value;
        }
    }

    /// <summary>The player's account.</summary>
    public static string UUID
    {
        get => Instance?.m_uuid ?? "";
        set
        {
            if (Instance is { } client)
                client.m_uuid = value;
        }
    }

    public static bool BaseExists() => Instance != null;

    /// <summary>The backend's time; the default value until it has been received.</summary>
    public static DateTime GetUTCTime() => Instance?.InternalUTCTime() ?? default;

    public static void Initialize() => Instance?.InternalInitialize();

    protected override void OnWake()
    {
        s_instance.Set(this);
        // Keeps the owner, and with it the login state held in these fields, when the world
        // changes scenes.
        World.Keep(Owner);
        m_progressTracker.Start();
        // Runs before the subscriptions, so a derived class is prepared before the first event can
        // reach it.
        PreInit();
        EventManager.Game.LoadingControlStarted += HandleInitializeRequest;
        EventManager.Save.SaveGameRequest += HandleSaveRequest;
        EventManager.Save.SaveCurrencyRequest += HandleCurrencySaveRequest;
        EventManager.Cloud.CloudScriptRequest += HandleCloudScriptRequest;
        EventManager.Cloud.CloudScriptResponse += HandleCloudScriptResponse;
    }

    protected override void OnRemoved()
    {
        Destroyed();
        // Must mirror the subscriptions in OnWake. A handler left behind would keep the removed
        // client reachable and go on calling it.
        EventManager.Game.LoadingControlStarted -= HandleInitializeRequest;
        EventManager.Save.SaveGameRequest -= HandleSaveRequest;
        EventManager.Save.SaveCurrencyRequest -= HandleCurrencySaveRequest;
        EventManager.Cloud.CloudScriptRequest -= HandleCloudScriptRequest;
        EventManager.Cloud.CloudScriptResponse -= HandleCloudScriptResponse;
    }

    public void HandleInitializeRequest() => InternalInitialize();

    protected abstract void PreInit();

    /// <summary>Starts the login, once in the client's life.</summary>
    protected virtual void InternalInitialize()
    {
        if (m_initialized)
            return;

        // Set before the login begins, so that a request arriving during DoLoginFlow doesn't start
        // a second one.
        m_initialized = true;
        DoLoginFlow();
    }

    protected abstract void Destroyed();

    protected abstract void DoLoginFlow();

    protected abstract DateTime InternalUTCTime();

    /// <summary>
    /// The list of removals may be null, so implementations have to allow for that.
    /// </summary>
    protected abstract void HandleSaveRequest(Dictionary<string, SaveValue> data, List<string>? remove);

    protected abstract void HandleCurrencySaveRequest(Dictionary<string, CurrencyValue> data);

    protected abstract void HandleCloudScriptRequest(string function, object? arguments);

    protected abstract void HandleCloudScriptResponse(string function, object? arguments);
}
