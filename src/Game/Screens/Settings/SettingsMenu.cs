using Screens;
using UI.Store;

/// <summary>Sound, tunes, day and night, reminders, and the ways to help and to a new start.</summary>
public sealed partial class SettingsMenu : AbstractScreen
{
    private NotificationSettings _notificationSettings = new();
    private string _privacyPolicyURL = "";

    // The controls are set without anybody having touched them.
    private bool onLoad = true;

    public void EvictVilagerPopup() => ScreenManager.Instance.GetScreenInstance<EvictPopup>().Open();

    public void Pause()
    {
        ShowPause(canPause: false);
        GameSystem.PauseSimulation();
    }

    public void PrivacyPolicy() => WebLink.Open(_privacyPolicyURL.Length > 0 ? _privacyPolicyURL : MachineSettings.Current.PrivacyPage);

    /// <summary>Gives everything in this window back as a new player finds it.</summary>
    public void HandleResetButton()
    {
        effectsSlider.Value = 1;
        effectsToggle.IsOn = true;
        HandleEffectsToggle(true);
        musicSlider.Value = 1;
        musicToggle.IsOn = true;
        HandleMusicToggle(true);
        _reverseDayNightToggle.IsOn = false;
        LightSourceManager.ReverseDayNight = false;
        _notificationsToggle.IsOn = true;
        HandleNotifications(true);
        _storeNotificationsToggle.IsOn = true;
        HandleStoreNotifications(true);
    }

    protected override void OnStart()
    {
        _reverseDayNightToggle.SetSilently(LightSourceManager.ReverseDayNight);
        _reverseDayNightToggle.Changed = static isOn => LightSourceManager.ReverseDayNight = isOn;
        _notificationSettings = GameSave.GetNotificationSettings();
        _notificationsToggle.SetSilently(_notificationSettings.NotificationsOn);
        _storeNotificationsToggle.SetSilently(_notificationSettings.StoreNotificationsOn);
        (_notificationsToggle.Changed, _storeNotificationsToggle.Changed) = (HandleNotifications, HandleStoreNotifications);
        _privacyPolicyURL = TOSMenu.ReadPolicy().URL;
    }

    protected override void OnEnabled()
    {
        ID.Text = $"{Utils.Localize("uiSettingsPlayer")} {BaseClientPlugin.UUID}";
        ShowSound();
        bool isMainHouse = GameController.IsMainHouse();
        _evictButton.Owner.SetActive(isMainHouse && GameSave.FamilyTree.CurrentGeneration < 2);
        onLoad = false;
        ShowPause(isMainHouse && !GameSave.HasPaused());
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
        GameSave.SaveNotificationSettings();
        EngagementNotifications.RescheduleNotifications();
    }

    private void HandleStoreNotifications(bool isOn)
    {
        if (onLoad)
            return;
        _notificationSettings.StoreNotificationsOn = isOn;
        GameSave.SaveNotificationSettings();
    }
}
