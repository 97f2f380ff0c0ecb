using Backend;
using Engine;

public sealed partial class PlayFabClientPlugin
{
    private LoginProvider _loginProviders;
    private LoginProvider _initializedProviders;
    private bool doingFBLogin;

    /// <summary>Link the social account to the account that logs in next.</summary>
    private bool m_autoFacebookLink;

    protected override void DoLoginFlow()
    {
        EventManager.Facebook.FacebookAuthenticationResult += HandleFacebookAuthenticationResult;
        EventManager.Facebook.FacebookInitialized += HandleFacebookInitialized;
        progressTracker.SetupNewQueries(5);
        progressTracker.StartQuery(1);
        if (FacebookController.Initialized)
            HandleFacebookInitialized();
        else
            FacebookController.Initialize();
    }

    private void HandleFacebookInitialized()
    {
        EventManager.Facebook.FacebookInitialized -= HandleFacebookInitialized;
        _initializedProviders |= LoginProvider.Facebook;
        HandleLoginProviderInitialized();
    }

    private void HandleLoginProviderInitialized()
    {
        if (_initializedProviders != _loginProviders)
            return;

        progressTracker.FinishQuery(1);
        if (FacebookController.LoggedIn)
            FacebookLogin(forceCreate: false);
        else
            DeviceLogin();
    }

    private void FacebookLogin(bool forceCreate)
    {
        if (doingFBLogin)
        {
            Log.Info($"Already trying to login with fb, forceCreate: {forceCreate}");
            return;
        }

        doingFBLogin = true;
        BeginLogin(RequestId.SocialLogin, out int index);
        Log.Info($"Login with fb forceCreate: {forceCreate}");
        _backend.LoginSocial(SocialAccount.AccessToken, forceCreate, result =>
        {
            doingFBLogin = false;
            HandleLoggedIn(result, RequestId.SocialLogin, index);
        }, error =>
        {
            doingFBLogin = false;
            FacebookLoginError(error, RequestId.SocialLogin, index);
        });
    }

    private void DeviceLogin()
    {
        BeginLogin(RequestId.DeviceLogin, out int index);
        _backend.LoginDevice(
            InstallationId.ReadOrCreate(BackendConnection.PlayerFolder),
            Environment.OSVersion.VersionString,
            Environment.MachineName,
            create: true,
            result => HandleLoggedIn(result, RequestId.DeviceLogin, index),
            error => LogInError(error, RequestId.DeviceLogin, index));
    }

    private void BeginLogin(int id, out int index)
    {
        progressTracker.StartQuery(1);
        progressTracker.CurrentJob = "Loading_ServerData";
        m_watchDog.StartTimer(id, out index, 0);
    }

    private void FacebookLoginError(BackendError error, int id, int index)
    {
        m_watchDog.StopTimer(id, index);
        progressTracker.FinishQuery(1);
        LoggedIn = false;
        switch (error.Code)
        {
            case BackendErrorCode.InvalidSocialToken:
                SocialAccount.LogOut();
                m_autoFacebookLink = false;
                break;
            case BackendErrorCode.AccountNotFound:
                m_autoFacebookLink = true;
                break;
            default:
                m_watchDog.TriggerTimeout(id, index);
                return;
        }

        progressTracker.SetupNewQueries(1);
        DeviceLogin();
    }

    private void HandleLoggedIn(LoginResult result, int id, int index)
    {
        m_watchDog.StopTimer(id, index);
        LoggedIn = true;
        UUID = result.PlayerId;
        _storageNotice.HasLostChanges |= result.HasLostChanges;
        if (Preferences.GetText(StoredIdPreference).Length == 0)
        {
            Preferences.Set(StoredIdPreference, UUID);
            Preferences.Save();
        }

        EventManager.Game.OnGameClientInitiated();
        EventManager.Cloud.OnGameServerLoggedIn(UUID);
        progressTracker.FinishQuery(1);
        EventManager.Cloud.OnGetTimeRequest();
        if (!m_autoFacebookLink || !FacebookController.LoggedIn)
            return;

        m_autoFacebookLink = false;
        HandleFacebookAuthenticationResult(success: true, triggerlink: true);
    }

    private void LogInError(BackendError error, int id, int index)
    {
        if (error.Code == BackendErrorCode.ServiceUnavailable)
            m_watchDog.TriggerTimeout(id, index);
        m_watchDog.StopTimer(id, index);
        LoggedIn = false;
        m_autoFacebookLink = false;
        progressTracker.FinishQuery(5);
        RaiseServerError(error);
    }

    /// <summary>A login or logout at the social network links or unlinks the account.</summary>
    private void HandleFacebookAuthenticationResult(bool success, bool triggerlink)
    {
        if (!LoggedIn || !triggerlink)
            return;

        progressTracker.SetupNewQueries(2);
        if (success)
        {
            m_watchDog.StartTimer(RequestId.Link, out int link, 0);
            _backend.LinkSocial(SocialAccount.AccessToken, force: false,
                () => HandlePlayfabLinkSuccess(RequestId.Link, link, saveEvenWhenLocked: true),
                error => HandleFacebookLinkError(error, RequestId.Link, link));
            return;
        }

        m_watchDog.StartTimer(RequestId.Unlink, out int unlink, 0);
        _backend.UnlinkSocial(() => HandlePlayfabUnlinkSuccess(RequestId.Unlink, unlink), _ => progressTracker.FinishQuery(2));
    }

    private void HandlePlayfabLinkSuccess(int id, int index, bool saveEvenWhenLocked)
    {
        m_watchDog.StopTimer(id, index);
        progressTracker.FinishQuery(1);
        progressTracker.StartQuery(1);
        SaveController.ForceSave(saveEvenWhenLocked);
        progressTracker.FinishQuery(1);
    }

    private void HandleFacebookLinkError(BackendError error, int id, int index)
    {
        switch (error.Code)
        {
            case BackendErrorCode.AccountAlreadyLinked:
                HandlePlayfabLinkSuccess(id, index, saveEvenWhenLocked: false);
                break;
            case BackendErrorCode.SocialAccountLinkedElsewhere:
                m_watchDog.StopTimer(id, index);
                SocialNotice.AskForHousehold(HandleFacebookAlert);
                break;
            default:
                progressTracker.FinishQuery(2);
                HandleError(error, id, index);
                break;
        }
    }

    /// <param name="doOverride">True to switch to the other household; false to link the social account to this one.</param>
    private void HandleFacebookAlert(bool doOverride)
    {
        if (doOverride)
        {
            SocialNotice.ShowOtherHousehold();
            return;
        }

        m_watchDog.StartTimer(RequestId.Link, out int index, 0);
        _backend.LinkSocial(SocialAccount.AccessToken, force: true,
            () => HandlePlayfabLinkSuccess(RequestId.Link, index, saveEvenWhenLocked: true), _ => progressTracker.FinishQuery(2));
    }

    private void HandlePlayfabUnlinkSuccess(int id, int index)
    {
        SaveController.LockSave("Unlink facebook");
        m_watchDog.StopTimer(id, index);
        progressTracker.FinishQuery(2);
        SocialNotice.ShowUnlinked();
    }
}
