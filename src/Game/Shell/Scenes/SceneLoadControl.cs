using System.Collections;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>The overlay that covers the screen while content scenes are swapped.</summary>
public sealed partial class SceneLoadControl : Component
{
    private const float FadeSeconds = 0.1f;

    /// <summary>How long to wait behind the overlay for the new scene's textures; after that the scene is shown unfinished.</summary>
    private const float MaxSpriteWaitSeconds = 10;

    private static readonly SceneInstance<SceneLoadControl> s_instance = new();

    private static SceneLoadControl? Instance => s_instance.Value;
    private static Action? s_doWhenDone;
    private static Action? s_doWhenFullyDone;
    private static Action? s_doWhenFailed;

    private CanvasGroup m_canvasGroup = null!;
    private Label m_textStatus = null!;
    private ProgressBar m_imageProgress = null!;
    private StateAnimator m_myAnimator = null!;

    private bool m_active;
    private readonly InputHold _input = new();
    private string m_lastSceneAdded = "";
    private string m_lastSceneBundleLoaded = "";
    private string m_lastJob = "";
    private WaitingDots _dots;

    /// <summary>The currently loaded content scene, or empty.</summary>
    public static string LastSceneAdded
    {
        get => Instance?.m_lastSceneAdded ?? "";
        set
        {
            if (Instance != null)
                Instance.m_lastSceneAdded = value;
        }
    }

    /// <summary>The bundle to unload with the content scene, or empty.</summary>
    public static string LastBundleSceneAdded
    {
        get => Instance?.m_lastSceneBundleLoaded ?? "";
        set
        {
            if (Instance != null)
                Instance.m_lastSceneBundleLoaded = value;
        }
    }

    public static bool IsActive() => Instance != null && (Instance!.m_active || Instance.Owner.ActiveSelf);

    /// <param name="whenDone">Called once the screen is covered and the scene is loaded.</param>
    /// <param name="whenFullyDone">Called once the scene is visible.</param>
    /// <param name="whenFailed">
    /// Called if the scene could not be loaded. The transition is cancelled, but the old scene may already be unloaded.
    /// </param>
    public static void DoTransition(string sceneToLoad, Action? whenDone, Action? whenFullyDone, Action? whenFailed = null)
    {
        if (Instance == null)
            return;
        if (Instance!.m_active)
        {
            Log.Error("We're not suppose to ever call this function that rapidly!");
            return;
        }

        if (!Scenes.Exists(sceneToLoad))
        {
            Log.Error($"There is no scene \"{sceneToLoad}\"; the screen stays as it is");
            whenFailed?.Invoke();
            return;
        }

        s_doWhenDone = whenDone;
        s_doWhenFullyDone = whenFullyDone;
        s_doWhenFailed = whenFailed;
        Instance.Owner.SetActive(true);
        Instance.StopAllRoutines();
        Instance._input.Set(false);
        Instance.StartRoutine(Instance.Change(sceneToLoad));
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        m_canvasGroup.Alpha = 0;
        Owner.SetActive(false);
    }

    protected override void OnRemoved()
    {
        s_doWhenDone = s_doWhenFullyDone = s_doWhenFailed = null;
    }

    protected override void OnFrame()
    {
        string job = ProgressTracking.GetCurrentJob();
        if (job.Length == 0)
            job = Utils.Localize(m_lastJob);
        m_textStatus.Text = m_active && job.Length > 0 ? $"{job} {_dots.Next()}" : job;
    }

    private IEnumerator Change(string sceneToLoad)
    {
        m_canvasGroup.Alpha = 0;
        m_lastJob = "";
        m_imageProgress.percent = 0;
        m_active = true;
        yield return Wait.EndOfFrame;

        _input.Set(true);
        m_myAnimator.SetBool("Loaded", false);
        for (IEnumerator fade = Fade(from: 0, to: 1); fade.MoveNext();)
            yield return null;
        SaveController.ForceSave();
        yield return Wait.EndOfFrame;
        while (ProgressTracking.IsActive())
        {
            // Else the player wouldn't know what it waits for.
            if (!AlertPop.IsShowing())
                PlayFabClientPlugin.TellIfNothingCanBeStored();
            Advance(ProgressTracking.GetProgress(default_completed: false) * 0.5f);
            yield return null;
        }

        m_lastJob = "Loading_UnloadingScene";
        UnloadLast();
        GameSystem.ForgetLeftPlace();

        SceneLoad load = Scenes.LoadAdditive(sceneToLoad);
        for (IEnumerator progress = ShowProgress(load); progress.MoveNext();)
            yield return null;
        m_active = false;
        if (load.Error is not null)
        {
            Leave(ref s_doWhenFailed);
            yield break;
        }

        m_lastSceneAdded = sceneToLoad;
        m_lastJob = "Loading_Loaded";
        m_imageProgress.percent = 1;
        m_myAnimator.SetBool("Loaded", true);
        while (!m_myAnimator.IsIn("Closed"))
            yield return null;

        Run(ref s_doWhenDone);
        // One picture behind the overlay asks for the textures.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        for (double start = Clock.Now; TexturePages.IsLoading && Clock.Now - start < MaxSpriteWaitSeconds;)
            yield return null;
        for (IEnumerator fade = Fade(from: 1, to: 0); fade.MoveNext();)
            yield return null;
        Leave(ref s_doWhenFullyDone);
    }

    /// <summary>Ends when the scene and all that it asked for are loaded, or can't be.</summary>
    private IEnumerator ShowProgress(SceneLoad load)
    {
        while (!load.IsDone)
        {
            Advance(load.Progress * 0.5f + ProgressTracking.GetProgress(default_completed: false) * 0.5f);
            yield return null;
        }

        while (load.Error is null && ProgressTracking.IsActive())
        {
            Advance(0.5f + ProgressTracking.GetProgress(default_completed: true) * 0.5f);
            yield return null;
        }
    }

    // Each stage of the journey counts its own jobs, but the bar never falls back.
    private void Advance(float share) => m_imageProgress.percent = MathF.Max(m_imageProgress.percent, share);

    private IEnumerator Fade(float from, float to)
    {
        for (float share = Clock.Delta / FadeSeconds; share < 1; share += Clock.Delta / FadeSeconds)
        {
            m_canvasGroup.Alpha = float.Lerp(from, to, share);
            yield return null;
        }

        m_canvasGroup.Alpha = to;
    }

    private void UnloadLast()
    {
        if (m_lastSceneAdded.Length > 0)
            Scenes.Unload(m_lastSceneAdded);
        m_lastSceneAdded = "";
        if (m_lastSceneBundleLoaded.Length > 0)
            AssetBundleManager.Unload(m_lastSceneBundleLoaded);
        m_lastSceneBundleLoaded = "";
    }

    private void Leave(ref Action? callback)
    {
        _input.Set(false);
        m_canvasGroup.Alpha = 0;
        Owner.SetActive(false);
        Run(ref callback);
    }

    private static void Run(ref Action? callback)
    {
        Action? due = callback;
        callback = null;
        due?.Invoke();
    }
}
