/*
 * Carries logins and logouts to SocialAccount and handles how a login ends. OnStart launches a
 * short routine that marks the controller as initialised and announces it through EventManager;
 * until then Login and Logout do no more than log the state. A login locks restarting until
 * HandleLoginEnded is called, which either announces the result or shows the error.
 */
using System.Collections;
using Engine;

/// <summary>The player's social account. No such service can be reached from here: <see cref="SocialAccount"/> stands in.</summary>
public sealed class FacebookController : Component
{
    private static readonly SceneInstance<FacebookController> s_instance = new();

    private static FacebookController? Instance => s_instance.Value;
    private bool _isInitialized;

    /// <summary>
    /// False as well when no instance exists.
    /// </summary>
    public static bool Initialized => Instance != null && Instance!._isInitialized;

    /// <summary>Whether there is a service to log in to; a button that leads nowhere isn't shown.</summary>
    public static bool IsOffered => false;

    public static bool LoggedIn => SocialAccount.IsLoggedIn;

    public static bool Exists() => Instance != null;

    public static void Initialize()
    {
        // Calls made before the routine has finished can start it more than once; the check inside
        // Start lets one of them take effect.
        if (Instance != null && !Initialized)
            Instance!.StartRoutine(Instance.Start());
    }

    public static void Login()
    {
        LogState();
        if (!Initialized || LoggedIn)
            return;
        // HandleLoginEnded releases the lock, so AskForLogin must call it however the login ends.
        GameController.LockRestart();
        SocialAccount.AskForLogin(["public_profile", "email"], HandleLoginEnded);
    }

    public static void Logout()
    {
        LogState();
        if (Initialized)
            SocialAccount.LogOut();
    }

    /// <summary>Has no effect: nobody tracks the player here.</summary>
    public static bool SetAdvertiserTrackingEnabled() => true;

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
    }

    protected override void OnStart() => Initialize();

    protected override void OnPaused(bool paused)
    {
        // The first opening is reported by Start, so a return before that isn't reported here.
        if (!paused && _isInitialized)
            SocialAccount.ActivateApp();
    }

    private static void HandleLoginEnded(string error)
    {
        GameController.UnlockRestart();
        // No error and no login means that the player cancelled: that is announced as a failure,
        // without an alert.
        if (LoggedIn || error.Length == 0)
        {
            EventManager.Facebook.OnFacebookAuthenticationResult(success: LoggedIn, triggerlink: LoggedIn);
            return;
        }

        Log.Error(error);
        AlertPop.Hide();
        string message = Utils.Localize("AP_Facebook_Error_Msg").Replace("[0]", error, StringComparison.Ordinal);
        AlertPop.ShowAlert("facebookError", Utils.Localize("AP_Facebook_Error_Title"), message);
    }

    private static void LogState() => DebugTool.Log($"Social account: initialised {Initialized}, logged in {LoggedIn}");

    private IEnumerator Start()
    {
        yield return null;
        if (_isInitialized)
            yield break;
        _isInitialized = true;
        SocialAccount.ActivateApp();
        EventManager.Facebook.OnFacebookInitialized();
        // An account that is already logged in is announced after the initialisation, so listeners
        // get the two events in that order.
        if (LoggedIn)
            EventManager.Facebook.OnFacebookAuthenticationResult(success: true, triggerlink: true);
    }
}
