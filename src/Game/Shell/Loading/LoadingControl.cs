/*
 * Shows the progress of the start and opens the game at its end. OnWake subscribes to the first
 * events; their handlers set flags and add shares to currentProgress. OnUpdate starts the loading
 * of the definitions, moves the bar towards a target made of these shares and the running queries,
 * and checks the flags. Once all is there, waitToPlay plays the closing animation, and only then
 * is the game reported as loaded.
 */
using System.Collections;
using Engine;
using Engine.Interface;

/// <summary>The first screen: shows loading progress and opens the game when loading is done.</summary>
public sealed partial class LoadingControl : GameScreen
{
    /// <summary>Whether each step of the start also writes a line to the engine's log.</summary>
    public bool showDebug;

    private StateAnimator myAnimator = null!;
    private Label statusText = null!;
    private ProgressBar statusBar = null!;
    private bool _isShown;
    private bool pathStarted;
    private bool pathCompleted;
    private bool menuStarted;
    private bool userLoaded;
    private bool storesLoaded;
    /// <summary>
    /// While set, OnUpdate does nothing. The version gate uses it to hold the start, and OnUpdate
    /// itself to finish for good.
    /// </summary>
    private bool loadHalted;
    /// <summary>
    /// Sum of the milestone shares, from 0 to 1.
    /// </summary>
    private float currentProgress;
    private string curMessage = "";
    private WaitingDots _dots;

    public override GameScenes GameScene => GameScenes.LOADING;

    protected override void OnWake()
    {
        EventManager.Load.GlobalCreatorInitialized += HandleGlobalCreatorInitialized;
        EventManager.Load.UserLoaded += HandleSaveLoaded;
        EventManager.Load.DefinitionLoaded += HandleDefinitionLoaded;
        EventManager.Load.PostPlanSelected += HandleStoreListings;
        Tell("Loading Awake");
    }

    protected override void OnRemoved()
    {
        // Also removes handlers that have detached themselves or were never attached, which does
        // nothing. Without this, a screen removed halfway would still be called.
        OnDestroyed();
        EventManager.Load.DefinitionLoaded -= HandleDefinitionLoaded;
        EventManager.Load.UserLoaded -= HandleSaveLoaded;
        EventManager.Facebook.FacebookInitialized -= HandleFacebookInitialized;
        EventManager.Cloud.CustomTitleData -= HandleCustomData;
        EventManager.Audio.SoundControllerReady -= HandleSoundSystemInitialized;
        EventManager.Load.GlobalCreatorInitialized -= HandleGlobalCreatorInitialized;
        EventManager.Load.PostPlanSelected -= HandleStoreListings;
        EventManager.Load.AllStoresLoaded -= Load_AllStoresLoaded;
        AnalyticSystem.OnSwrveInitialized -= HandleSwrveInit;
        AnalyticSystem.OnCleverTapResourcesUpdated -= SwrveResourcesUpdated;
    }

    // The program's first picture doesn't wait for the transition.
    protected override void OnActivate() => m_views[0].Activate(this);

    protected override void OnViewActivate()
    {
        // OnUpdate waits for this, so definitions don't start loading before the view is active.
        _isShown = true;
        curMessage = "Loading_Loading";
        statusBar.percent = 0;
        Tell("Loading view activate");
    }

    protected override void OnUpdate()
    {
        if (loadHalted || !_isShown)
            return;
        // GlobalCreator creates DataStorage only after the terms are accepted, so its existence is
        // the signal to begin.
        if (!pathCompleted && !pathStarted && DataStorage.Exists())
        {
            pathStarted = true;
            // The terms may have covered it until now.
            _front.Alpha = 1;
            DataStorage.Load();
        }

        // Half of the bar belongs to the queries that are running, half to the milestones.
        float target = (currentProgress + 1) * 0.25f + ProgressTracking.GetProgress(default_completed: true) * 0.5f;
        // Rises by at most 1 per second, but drops at once if the target falls. With shares of
        // 0.67 and half the queries done, the target is 1.67 * 0.25 + 0.25 = 0.6675; before the
        // first milestone, its half already counts 0.25.
        statusBar.percent = Math.Min(statusBar.percent < target ? statusBar.percent + Clock.UnscaledDelta : statusBar.percent, target);
        if (userLoaded && pathCompleted && statusBar.percent >= 1 && !menuStarted && storesLoaded)
        {
            // From the next frame on, loadHalted ends the updates, and the routine alone carries
            // on.
            menuStarted = true;
            StartRoutine(waitToPlay());
            loadHalted = true;
        }
        else
        {
            Tell(
                "Loading checks ",
                $"user: {userLoaded} path: {pathCompleted} status %: {statusBar.percent} menu: {menuStarted} stores: {storesLoaded}");
        }

        // Night falls only once loading has begun. A frame of 0.016 s takes off 0.02, so the
        // change lasts 50 such frames.
        if (pathStarted)
            _dusk = Math.Max(0, _dusk - Clock.UnscaledDelta / NightfallSeconds);
        ShowLight();
        // Asks the target, not the bar: the dots vanish as soon as the work is done, even while
        // the bar is still catching up.
        ShowStatus(isWaiting: target != 1);
    }

    private void ShowStatus(bool isWaiting)
    {
        // A running query's own text goes before the milestone's message, which is a key to
        // localize.
        string job = ProgressTracking.GetCurrentJob();
        if (job.Length == 0)
            job = Utils.Localize(curMessage);
        statusText.Text = isWaiting ? $"{job} {_dots.Next()}" : job;
    }

    private IEnumerator waitToPlay()
    {
        // The animator goes from "Waiting" through "Closing", where the bar and logo fade, to
        // "Closed". Reporting earlier would open the game during the fade.
        myAnimator.SetBool("Loaded", true);
        while (!myAnimator.IsIn("Closed"))
            yield return null;
        EverythingLoaded();
    }

    private void EverythingLoaded()
    {
        curMessage = "Loading_Loaded";
        EventManager.Load.OnGameLoaded();
        Tell("Loadingall done");
        AnalyticSystem.ReportEvent("LOADING.EVERYTHING_LOADED");
    }

    private void Advance(float share, string message)
    {
        // Capped at 1, so that the target can't pass the bar's end through milestones.
        currentProgress = Math.Min(currentProgress + share, 1);
        curMessage = message;
    }

    private void Tell(string step, string details = "")
    {
        if (showDebug)
            Log.Info($"<color=blue>{step}</color>{details}");
    }
}
