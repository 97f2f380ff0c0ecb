/*
 * Creates the back button controller on start, then either the managers at once or, if no
 * acceptance is stored, the terms prompt first. The prompt answers through HandleAlertButton,
 * which stores the acceptance and calls Initialize, or leads back to the prompt. Initialize works
 * through the managers in a fixed order, reports the end through EventManager.Load and destroys
 * this object. LoadingControl waits for that event before it subscribes to several of the new
 * managers.
 */
using System.Numerics;
using Engine;
using Hearthvale;
using PluginIntegration.AdNetworks;
using Tessel.MobileNotifications;

/// <summary>
/// Shows the terms prompt once, then creates each missing global manager on its own object. Order matters: a manager may use earlier ones
/// as soon as it wakes.
/// </summary>
public sealed class GlobalCreator : Component
{
    private const string TermsAlert = "gdpr";
    private const string AcceptedPreference = "acceptedTerms";

    /// <summary>The alert window of the loading scene.</summary>
    public AlertPop m_alertPop = null!;

    /// <summary>
    /// Only a stored 1 counts. LoadingControl reads this too, to choose whether it begins at dusk.
    /// </summary>
    internal static bool AreTermsAccepted => Preferences.GetInt(AcceptedPreference) == 1;

    /// <summary>
    /// HandleAlertButton tells the two buttons apart by number: 1 accepts, 0 opens the terms to
    /// read.
    /// </summary>
    public void ShowTermsPrompt() => m_alertPop.show(
        TermsAlert, Utils.Localize("gdprTitle"), Utils.Localize("gdprDesc"), [Utils.Localize("gdprButton1"), Utils.Localize("gdprButton2")],
        HandleAlertButton, priority: true, width: 800, buttonColors: [Colour.White, Colour.White]);

    /// <summary>The prompt can't be dismissed without accepting.</summary>
    public void HandleAlertButton(string alertId, int button)
    {
        if (alertId != TermsAlert)
            return;
        if (button == 1)
        {
            // Saved before Initialize, so that the acceptance is stored before the first manager
            // wakes. The next start then skips the prompt.
            Preferences.Set(AcceptedPreference, 1);
            Preferences.Save();
            DebugTool.Log("gdpr USER ACCEPTED TERMS");
            Initialize();
            return;
        }

        if (button == 0)
            DebugTool.Log("gdpr USER TERMS PROMPT");
        // The built-in terms bring the prompt back themselves when they close. Falling through to
        // the end would show it at once, together with them.
        if (button == 0 && MachineSettings.Current.PrivacyPage.Length == 0)
        {
            ShowRules();
            return;
        }

        if (button == 0)
            WebLink.Open(MachineSettings.Current.PrivacyPage);
        // Reached after the web page was opened, and for a button number other than 0 and 1:
        // without acceptance, the prompt returns.
        ShowTermsPrompt();
    }

    /// <summary>Shows the built-in terms when no web page is configured.</summary>
    private void ShowRules()
    {
        TOSMenu.Show();
        // Must follow Show, because Instance is used here without a null check.
        TOSMenu.Instance!.Closed = ShowTermsPrompt;
    }

    /// <summary>
    /// Skips managers that exist already, so it only fills gaps. Keep the order when adding one,
    /// and keep the event behind the whole list: LoadingControl's handler asks FacebookController
    /// for its state and subscribes to AnalyticSystem.
    /// </summary>
    public void Initialize()
    {
        Create<ProgressTracking>("QueryWatch", ProgressTracking.Exists());
        Create<AnalyticSystem>("AnalyticSystem", AnalyticSystem.Exists());
        Create<GameSwrveBridge>("GameSwrveBridge", GameSwrveBridge.Exists());
        Create<DataStorage>("Definitions", DataStorage.Exists());
        Create<SaveUpgradeController>("SaveUpgradeController", SaveUpgradeController.Exists());
        Create<SoundController>("SoundController", SoundController.Exists());
        Create<FacebookController>("FacebookController", FacebookController.Exists());
        // Create returns null for a controller that exists already; the assignment is then skipped
        // and its position stays as it was.
        Create<SaveController>("SaveController", SaveController.Exists())?.Transform.Position = new Vector3(-2500, 0, 0);
        Create<GameSave>("GameSave", GameSave.Exists());
        Create<HvEventSystem>("HvEventSystem", HvEventSystem.IsNotNull());
        Create<HeritageDataManager>("HeritageDataManager", HeritageDataManager.IsNotNull());
        Create<HeritageGoalsManager>("HeritageGoalsManager", HeritageGoalsManager.IsNotNull());
        Create<VillagerCareerObject>("VillagerCareerObject", VillagerCareerObject.Exists());
        Create<PlayFabClientPlugin>("PlayFabClientPlugin", PlayFabClientPlugin.Exists());
        Create<AdNetworkController>("AdNetworkController", AdNetworkController.IsNotNull());
        Create<OfferwallController>("OfferwallController", OfferwallController.IsNotNull());
        Create<GameNotificationManager>("GameNotificationManager", GameNotificationManager.IsNotNull());
        Create<EngagementNotifications>("EngagementNotifications", EngagementNotifications.IsNotNull());
        EventManager.Load.OnGlobalCreatorInitialized();
        Destroy(Owner);
    }

    protected override void OnStart()
    {
        // The terms that a new player can read need it already.
        Create<BackButtonController>("BackButtonController", BackButtonController.Exists());
        if (AreTermsAccepted)
            Initialize();
        else
            ShowTermsPrompt();
    }

    /// <summary>
    /// Returns the new object, or null if nothing was created. Callers evaluate "exists" right
    /// before each call, so a manager that an earlier one brought along while waking is not created
    /// twice.
    /// </summary>
    private static SceneObject? Create<T>(string name, bool exists) where T : Component, new() =>
        exists ? null : new SceneObject(name).Add<T>().Owner;
}
