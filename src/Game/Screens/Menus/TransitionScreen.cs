/*
 * Fades a cover in, lets the caller change the screen behind it, and fades out again. DoTransition
 * stores the callbacks in static fields and loads the transition scene, whose OnWake starts
 * Change. Change calls the first callback under the cover, unloads the old scene if asked, removes
 * the cover and calls the second. A request made during a transition runs the outstanding
 * callbacks at once and restarts Change with the new ones.
 */
using System.Collections;
using Engine;
using Engine.Interface;

/// <summary>The short fade between two screens that have no scene of their own.</summary>
public sealed partial class TransitionScreen : Component
{
    private const float FadeSeconds = 0.1f;

    private static readonly SceneInstance<TransitionScreen> s_instance = new();

    private static TransitionScreen? Instance => s_instance.Value;
    /// <summary>
    /// s_isCalled bridges the time between asking for the scene and its OnWake, when there is no
    /// Instance yet. retrigger tells Change to skip the fade in.
    /// </summary>
    private static bool s_isCalled, retrigger, unloadScene;
    private static Action? doWhenDone, doWhenFullyDone;

    private Block overlay = null!;
    private TouchTarget? raycaster;
    private Routine? _changing;
    private readonly InputHold _input = new();

    static TransitionScreen() => Statics.OnReset(() =>
    {
        s_isCalled = retrigger = unloadScene = false;
        doWhenDone = doWhenFullyDone = null;
    });

    public static bool IsActive() => s_isCalled || Instance != null;

    public static bool Transitioning() => IsActive();

    /// <summary>Covers the screen, changes it and shows it again. A change that still runs is finished first.</summary>
    /// <param name="whenDone">Called once the screen is covered.</param>
    /// <param name="whenFullyDone">Called once the new screen is visible.</param>
    /// <param name="unload">Whether to unload the old screen's content scene.</param>
    public static void DoTransition(Action? whenDone, Action? whenFullyDone, bool unload)
    {
        bool isAgain = IsActive();
        if (isAgain)
        {
            // Callbacks that have already run are null, so only outstanding ones run here. Without
            // this they would be overwritten below and lost.
            Run(ref doWhenDone);
            Run(ref doWhenFullyDone);
        }

        doWhenDone = whenDone;
        doWhenFullyDone = whenFullyDone;
        unloadScene = unload;
        // If the scene is still loading, neither branch runs: the coming OnWake starts Change,
        // which reads the values just stored.
        if (Instance is { } running)
            running.Restart();
        else if (!isAgain)
            Begin();
    }

    protected override void OnWake()
    {
        World.Keep(Owner);
        s_instance.Set(this);
        s_isCalled = false;
        // Takes the first enabled touch target of another object and disables it until OnRemoved
        // enables it again.
        raycaster = World.FindAll<TouchTarget>().Find(target => target.Enabled && target.Owner != Owner);
        if (raycaster != null)
            raycaster!.Enabled = false;
        _changing = StartRoutine(Change());
    }

    protected override void OnRemoved()
    {
        // Releases the input even if the cover is removed before Change has finished.
        _input.Set(false);
        if (raycaster != null)
            raycaster!.Enabled = true;
    }

    private static void Begin()
    {
        s_isCalled = true;
        Scenes.LoadAdditive(GameSceneNames.Transition);
    }

    private void Restart()
    {
        StopRoutine(_changing);
        if (unloadScene)
        {
            UnloadScene();
            UnloadBundle();
        }

        // The cover goes straight to opaque instead of fading in from clear a second time.
        retrigger = true;
        _input.Set(false);
        _changing = StartRoutine(Change());
    }

    private IEnumerator Change()
    {
        yield return Wait.EndOfFrame;
        _input.Set(true);
        if (!retrigger)
            yield return Fade(from: 0, to: 1);
        retrigger = false;
        // The fade stops once its time is over, usually short of the exact end value, so full
        // cover is set here.
        SetCover(1);
        yield return Wait.EndOfFrame;

        // Runs before the unloading, while the screen is covered and the old scene is still
        // loaded.
        Run(ref doWhenDone);
        yield return Wait.EndOfFrame;
        if (unloadScene)
        {
            UnloadScene();
            yield return Wait.EndOfFrame;
            UnloadBundle();
        }

        AssetLoader.Cleanup();
        for (int i = 0; i < 3; i++)
            yield return Wait.EndOfFrame;
        yield return Fade(from: 1, to: 0);

        _input.Set(false);
        Scenes.Unload(GameSceneNames.Transition);
        // The cover is gone before the last callback runs, so that callback sees the new screen
        // uncovered.
        DestroyNow(Owner);
        Run(ref doWhenFullyDone);
    }

    private IEnumerator Fade(float from, float to)
    {
        // Goes by elapsed time, not by frames: 0.05 seconds into a fade from 0 to 1 the cover is
        // at 0.5.
        for (double start = Clock.SinceStart; Clock.SinceStart - start <= FadeSeconds;)
        {
            SetCover(float.Lerp(from, to, (float)(Clock.SinceStart - start) / FadeSeconds));
            yield return null;
        }
    }

    // Before the loading screen there is nothing to cover.
    private void SetCover(float alpha) =>
        overlay.Colour = overlay.Colour.WithAlpha(GameSystem.ActiveGameControl is LoadingControl ? 0 : alpha);

    private static void UnloadScene()
    {
        if (SceneLoadControl.LastSceneAdded is { Length: > 0 } scene)
            Scenes.Unload(scene);
        // Cleared so that a second call doesn't unload the same scene again. UnloadBundle does
        // likewise.
        SceneLoadControl.LastSceneAdded = "";
    }

    private static void UnloadBundle()
    {
        if (SceneLoadControl.LastBundleSceneAdded is { Length: > 0 } bundle)
            AssetBundleManager.Unload(bundle);
        SceneLoadControl.LastBundleSceneAdded = "";
    }

    private static void Run(ref Action? callback)
    {
        Action? due = callback;
        // Cleared before the call, so a callback that itself starts a transition isn't found
        // outstanding and run again.
        callback = null;
        due?.Invoke();
    }
}
