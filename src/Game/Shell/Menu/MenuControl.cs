using System.Collections;
using Engine;

/// <summary>The main menu: play, accounts and the household's pause state.</summary>
public sealed partial class MenuControl : GameScreen
{
    private static readonly SceneInstance<MenuControl> s_instance = new();

    private static MenuControl? Instance => s_instance.Value;

    public SceneObject pausedHolder = null!;
    public SceneObject facebookButton = null!;

    /// <summary>The login with a platform account. The desktop has none, so it is always hidden.</summary>
    public SceneObject appleButton = null!;

    /// <summary>Root of the house's HUD; shown a second after play starts.</summary>
    public SceneObject? HUD { get => field.Ref(); set; }

    public override GameScenes GameScene => GameScenes.MENU;

    public static void UpdatePauseState()
    {
        if (Instance != null)
            Instance!.pausedHolder.SetActive(GameSave.HasPaused());
    }

    public void PlayGame()
    {
        if (PlayFabClientPlugin.TellIfNothingCanBeStored())
            return;

        if (GameSave.HasPaused())
            GameSystem.UnpauseSimulation();
        else
            GameControlAccess.GotoGame();
        GameControlAccess.ShowHudSoon();
    }

    public void FacebookLogin() => FacebookController.Login();

    public void AppleLogin()
    {
        // The desktop has no platform account to log in with.
    }

    public void GillwickPromo() => AnalyticSystem.ReportEvent(MachineSettings.Current.CrossPromotionEvent);

    public IEnumerator LoadHUD()
    {
        yield return Wait.For(1);
        // If the house failed to load, the player is back in the menu.
        if (GameSystem.ActiveGameControl is { GameScene: GameScenes.GAME })
            HUD?.SetActive(true);
    }

    protected override void OnActivate()
    {
        s_instance.Set(this);
        ShowLoginButton();
        appleButton.SetActive(false);
        // Whoever has no family yet gets one by coming in.
        _newFamily.Owner.SetActive(!GameSave.isNew);
        EventManager.Facebook.FacebookAuthenticationResult += HandleFacebookAuthentication;
        UpdatePauseState();
    }

    protected override void OnDeactivate() => EventManager.Facebook.FacebookAuthenticationResult -= HandleFacebookAuthentication;

    protected override void OnRemoved()
    {
        OnDestroyed();
        EventManager.Cloud.CloudScriptResponse -= HandleDelete;
    }

    private void HandleFacebookAuthentication(bool success, bool triggerLink) => ShowLoginButton();

    private void ShowLoginButton() => facebookButton.SetActive(FacebookController.IsOffered && !FacebookController.LoggedIn);
}
