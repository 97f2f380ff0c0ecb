using System.Numerics;
using Engine;
using PluginIntegration.AdNetworks;

/// <summary>
/// Asks for the terms once, then makes every manager that lives for the whole run and is missing, each on an object of
/// its own and in this order: a manager may use those before it as soon as it wakes.
/// </summary>
public sealed class GlobalCreator : Component
{
    private const string TermsAlert = "gdpr";
    private const string AcceptedPreference = "acceptedTerms";

    /// <summary>The alert window of the loading scene.</summary>
    public AlertPop m_alertPop = null!;

    public void ShowTermsPrompt() => m_alertPop.show(
        TermsAlert, Utils.Localize("gdprTitle"), Utils.Localize("gdprDesc"), [Utils.Localize("gdprButton1"), Utils.Localize("gdprButton2")],
        HandleAlertButton, priority: true, width: 800, buttonColors: [Colour.White, Colour.White]);

    /// <summary>Nobody gets past the prompt without accepting.</summary>
    public void HandleAlertButton(string alertId, int button)
    {
        if (alertId != TermsAlert)
            return;
        if (button == 1)
        {
            Preferences.Set(AcceptedPreference, 1);
            Preferences.Save();
            DebugTool.LogError("gdpr USER ACCEPTED TERMS");
            Initialize();
            return;
        }

        if (button == 0)
            DebugTool.LogError("gdpr USER TERMS PROMPT");
        if (button == 0 && MachineSettings.Current.PrivacyPage.Length == 0)
        {
            ShowRules();
            return;
        }

        if (button == 0)
            WebLink.Open(MachineSettings.Current.PrivacyPage);
        ShowTermsPrompt();
    }

    /// <summary>The game's own copy, when no web page holds them.</summary>
    private void ShowRules()
    {
        TOSMenu.Show();
        TOSMenu.Instance!.Closed = ShowTermsPrompt;
    }

    public void Initialize()
    {
        Create<ProgressTracking>("QueryWatch", ProgressTracking.Exists());
        Create<AnalyticSystem>("AnalyticSystem", AnalyticSystem.Exists());
        Create<GameSwrveBridge>("GameSwrveBridge", GameSwrveBridge.Exists());
        Create<BackButtonController>("BackButtonController", BackButtonController.Exists());
        Create<DataStorage>("Definitions", DataStorage.Exists());
        Create<SaveUpgradeController>("SaveUpgradeController", SaveUpgradeController.Exists());
        Create<SoundController>("SoundController", SoundController.Exists());
        Create<FacebookController>("FacebookController", FacebookController.Exists());
        Create<SaveController>("SaveController", SaveController.Exists())?.Transform.Position = new Vector3(-2500, 0, 0);
        Create<GameSave>("GameSave", GameSave.Exists());
        Create<VillagerCareerObject>("VillagerCareerObject", VillagerCareerObject.Exists());
        Create<PlayFabClientPlugin>("PlayFabClientPlugin", PlayFabClientPlugin.Exists());
        Create<AdNetworkController>("AdNetworkController", Singleton<AdNetworkController>.IsNotNull());
        Create<OfferwallController>("OfferwallController", Singleton<OfferwallController>.IsNotNull());
        EventManager.Load.OnGlobalCreatorInitialized();
        Destroy(Owner);
    }

    protected override void OnStart()
    {
        if (Preferences.GetInt(AcceptedPreference) == 1)
            Initialize();
        else
            ShowTermsPrompt();
    }

    private static SceneObject? Create<T>(string name, bool exists) where T : Component, new() =>
        exists ? null : new SceneObject(name).Add<T>().Owner;
}
