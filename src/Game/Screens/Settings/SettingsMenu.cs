using Engine;
using Hearthvale;
using Hearthvale.UI;
using Screens;
using UI.Store;

/// <summary>Settings for sound, music, day and night and reminders, plus support and reset.</summary>
public sealed partial class SettingsMenu : AbstractScreen
{
    private NotificationSettings _notificationSettings = new();
    private TOSMenu.PolicyClass _policyObject = new();

    // True while code, not the player, is setting the controls.
    private bool onLoad = true;

    private string _privacyPolicyURL => _policyObject.URL.Length > 0 ? _policyObject.URL : MachineSettings.Current.PrivacyPage;

    public void EvictVilagerPopup() => ScreenManager.Instance.GetScreenInstance<EvictPopup>().Open();

    public void Pause()
    {
        if (PlayFabClientPlugin.TellIfNothingCanBeStored())
            return;

        ShowPause(canPause: false);
        GameSystem.PauseSimulation();
    }

    /// <summary>Opens the privacy page or, without one, the rules inside the game.</summary>
    public void PrivacyPolicy()
    {
        if (!WebLink.Open(_privacyPolicyURL))
            TOSMenu.Show();
    }

    /// <summary>Resets all settings in this window to their defaults.</summary>
    public void HandleResetButton()
    {
        effectsSlider.Value = 1;
        effectsToggle.IsOn = true;
        HandleEffectsToggle(isOn: true);
        musicSlider.Value = 1;
        musicToggle.IsOn = true;
        HandleMusicToggle(isOn: true);
        _reverseDayNightToggle.IsOn = false;
        LightSourceManager.ReverseDayNight = false;
        _notificationsToggle.IsOn = true;
        HandleNotifications(isOn: true);
        _storeNotificationsToggle.IsOn = true;
        HandleStoreNotifications(isOn: true);
    }

    protected override void OnStart()
    {
        _reverseDayNightToggle.SetSilently(LightSourceManager.ReverseDayNight);
        _reverseDayNightToggle.Changed = static isOn => LightSourceManager.ReverseDayNight = isOn;
        _notificationSettings = GameSave.GetNotificationSettings();
        _notificationsToggle.SetSilently(_notificationSettings.NotificationsOn);
        _storeNotificationsToggle.SetSilently(_notificationSettings.StoreNotificationsOn);
        _notificationsToggle.Changed = HandleNotifications;
        _storeNotificationsToggle.Changed = HandleStoreNotifications;
        _policyObject = TOSMenu.ReadPolicy();
    }

    protected override void OnEnabled()
    {
        ID.Text = $"{Utils.Localize("uiSettingsPlayer")} {BaseClientPlugin.UUID}";
        ShowSound();
        bool isMainHouse = GameController.IsMainHouse();
        _titleButton.Owner.SetActive(isMainHouse);
        _evictButton.Owner.SetActive(isMainHouse && GameSave.FamilyTree.CurrentGeneration < 2);
        onLoad = false;
        ShowPause(isMainHouse && !GameSave.HasPaused());
    }

    private void LeaveHouse()
    {
        ScreenManager.Instance.CloseScreensOfType<HubMenu>();
        Close();
        World.Find<GameController>()?.GotoMenu();
    }

    private void ShowPause(bool canPause)
    {
        _pauseButton.Interactable = canPause;
        if (GameController.IsMainHouse())
            _pauseButton.Face().Text = Utils.Localize(canPause ? "Village_Pause" : "Village_IsPaused");
    }

    private void HandleNotifications(bool isOn)
    {
        if (onLoad)
            return;
        _notificationSettings.NotificationsOn = isOn;
        EngagementNotifications.RescheduleNotifications();
    }

    private void HandleStoreNotifications(bool isOn)
    {
        if (onLoad)
            return;
        _notificationSettings.StoreNotificationsOn = isOn;
        if (!isOn)
            SaleNotification.Cancel();
    }
}
