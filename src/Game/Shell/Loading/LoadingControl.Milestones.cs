/// <content>What the other parts of the game report while they start.</content>
public sealed partial class LoadingControl
{
    /// <summary>
    /// Like most milestones, it detaches itself first and so counts once. What it subscribes to
    /// here is removed again in OnRemoved if it never arrives.
    /// </summary>
    private void HandleGlobalCreatorInitialized()
    {
        EventManager.Load.GlobalCreatorInitialized -= HandleGlobalCreatorInitialized;
        Tell("Loading global creator init");
        EventManager.Game.OnLoadingControlStarted();
        // Facebook may have finished before this handler ran, and its event would then be missed.
        // So the flag is checked before waiting.
        if (FacebookController.Initialized)
            HandleFacebookInitialized();
        else
            EventManager.Facebook.FacebookInitialized += HandleFacebookInitialized;
        EventManager.Cloud.CustomTitleData += HandleCustomData;
        EventManager.Audio.SoundControllerReady += HandleSoundSystemInitialized;
        EventManager.Load.AllStoresLoaded += Load_AllStoresLoaded;
        AnalyticSystem.OnSwrveInitialized += HandleSwrveInit;
    }

    private void HandleFacebookInitialized()
    {
        EventManager.Facebook.FacebookInitialized -= HandleFacebookInitialized;
        Tell("Loading fb init");
        // The shares of Facebook, definitions and sound, 0.34 + 0.33 + 0.33, add up to 1. Without
        // this one the target stops at (0.66 + 1) * 0.25 + 0.5 = 0.915, and the game doesn't open.
        Advance(0.34f, "Loading_User");
    }

    private void HandleDefinitionLoaded()
    {
        EventManager.Load.DefinitionLoaded -= HandleDefinitionLoaded;
        Tell("Loading definitions loaded");
        // Together with pathStarted, this keeps OnUpdate from loading the definitions again. Sound
        // is initialized only from here on.
        pathCompleted = true;
        Advance(0.33f, "Loading_DefinitionsLoaded");
        SoundController.Initialize();
        AnalyticSystem.ReportEvent("LOADING.DEFINITIONS_LOADED");
    }

    private void HandleSoundSystemInitialized()
    {
        EventManager.Audio.SoundControllerReady -= HandleSoundSystemInitialized;
        Tell("Loading sound init");
        Advance(0.33f, "Loading_AudioInitialized");
        AnalyticSystem.ReportEvent("LOADING.SOUND_INITIALIZED");
    }

    private void HandleSaveLoaded()
    {
        EventManager.Load.UserLoaded -= HandleSaveLoaded;
        Tell("Loading save loaded");
        // Adds nothing to the bar; OnUpdate checks the flag separately, so a full bar may still
        // wait for the save.
        userLoaded = true;
        AnalyticSystem.ReportEvent("LOADING.SAVE_LOADED");
    }

    private void HandleSwrveInit()
    {
        AnalyticSystem.OnSwrveInitialized -= HandleSwrveInit;
        Tell("Loading swrve init");
        AnalyticSystem.ReportEvent("LOADING.SWRVE_INITIALIZED");
        // The resources may have come before this event; then the next step runs directly instead
        // of waiting for a report that is already past.
        if (AnalyticSystem.CleverTapResourcesUpdated)
            SwrveResourcesUpdated();
        else
            AnalyticSystem.OnCleverTapResourcesUpdated += SwrveResourcesUpdated;
    }

    private void SwrveResourcesUpdated()
    {
        AnalyticSystem.OnCleverTapResourcesUpdated -= SwrveResourcesUpdated;
        Tell("Loading swrve resources");
        EventManager.Load.OnSwrveResourcesLoaded();
        AnalyticSystem.ReportEvent("LOADING.SWRVE_RESOURCES");
    }

    private void HandleStoreListings()
    {
        // Changes only the message. It stays subscribed until OnRemoved, so a later listing
        // changes the message again.
        Tell("Loading store listings");
        curMessage = "Loading_StoreInfo";
        AnalyticSystem.ReportEvent("LOADING.STORE_LISTINGS");
    }

    private void Load_AllStoresLoaded()
    {
        Tell("Loading stores loaded");
        storesLoaded = true;
        AnalyticSystem.ReportEvent("LOADING.ALL_STORES_LOADED");
    }
}
