using Engine;

/// <summary>Base class for backend clients.</summary>
public abstract class BaseClientPlugin : Component
{
    private static BaseClientPlugin? s_instance;

    private readonly MultiProgressTracker m_progressTracker = new();
    private bool m_initialized;
    private bool m_loggedIn;
    private string m_uuid = "";

    static BaseClientPlugin() => Statics.OnReset(() => s_instance = null);

    public MultiProgressTracker progressTracker => m_progressTracker;

    /// <summary>The login has been started.</summary>
    public static bool Initialized
    {
        get => s_instance.Ref()?.m_initialized == true;
        set
        {
            if (s_instance.Ref() is { } client)
                client.m_initialized = value;
        }
    }

    public static bool LoggedIn
    {
        get => s_instance.Ref()?.m_loggedIn == true;
        set
        {
            if (s_instance.Ref() is { } client)
                client.m_loggedIn = value;
        }
    }

    /// <summary>The player's account.</summary>
    public static string UUID
    {
        get => s_instance.Ref()?.m_uuid ?? "";
        set
        {
            if (s_instance.Ref() is { } client)
                client.m_uuid = value;
        }
    }

    public static bool BaseExists() => s_instance != null;

    /// <summary>The backend's time; the default value until it has been received.</summary>
    public static DateTime GetUTCTime() => s_instance.Ref()?.InternalUTCTime() ?? default;

    public static void Initialize() => s_instance.Ref()?.InternalInitialize();

    protected override void OnWake()
    {
        s_instance = this;
        World.Keep(Owner);
        m_progressTracker.Start();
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

        m_initialized = true;
        DoLoginFlow();
    }

    protected abstract void Destroyed();

    protected abstract void DoLoginFlow();

    protected abstract DateTime InternalUTCTime();

    protected abstract void HandleSaveRequest(Dictionary<string, SaveValue> data, List<string>? remove);

    protected abstract void HandleCurrencySaveRequest(Dictionary<string, CurrencyValue> data);

    protected abstract void HandleCloudScriptRequest(string function, object? arguments);

    protected abstract void HandleCloudScriptResponse(string function, object? arguments);
}
