using System.Collections;
using Engine;
using Engine.Interface;

namespace Screens;

/// <summary>
/// A window of the stack: get its instance from the <see cref="ScreenManager"/>, hand it its data, open it. It reports
/// what the player decided and closes itself.
/// </summary>
public abstract partial class AbstractScreen : Component, IBackButtonHandler
{
    /// <summary>The scale animation, played along with the fades.</summary>
    protected StateAnimator? _popupAnimation;

    /// <summary>Whether it is destroyed when closed, or cached for reuse.</summary>
    protected bool destroyWhenClosed = true;

    /// <summary>How much it dims what is behind it.</summary>
    protected float dimness = 0.52f;

    protected CanvasGroup _canvasGroup = null!;

    private Routine? fadeCoroutine, _reading, _watching;
    private Action? _whenFaded;

    public event Action? OnOpen;

    /// <summary>Raised while it is still on the stack.</summary>
    public event Action? OnClosed;

    public bool DestroyWhenClosed => destroyWhenClosed;

    /// <summary>Whether the windows below are hidden while it is open.</summary>
    public virtual bool DisableScreenUnderneath => true;

    public BackLayer BackLayer => BackLayer.Windows;

    internal float Dimness => IsClosing ? 0 : dimness;

    /// <summary>Whether it is fading out and ignoring input.</summary>
    internal bool IsClosing { get; private set; }

    public virtual void Open()
    {
        StopRoutine(_reading);
        _canvasGroup.Interactable = true;
        ScreenManager.Instance.OpenScreen(this);
        Fade(0, 1, OnFadedIn);
        OnOpen?.Invoke();
    }

    public virtual void Close()
    {
        StopRoutine(_reading);
        _canvasGroup.Interactable = false;
        if (!IsClosing && ScreenManager.Present?.IsOpen(this) == true)
            Kit.Sound("Window Close");
        IsClosing = true;
        Fade(1, 0, Leave);
    }

    public virtual void CloseImmediately()
    {
        StopRoutine(_reading);
        _canvasGroup.Interactable = false;
        Leave();
    }

    /// <summary>Opens it until this person or pet, whom it is about, has died or left.</summary>
    public void OpenAbout(AbstractVillager one)
    {
        Open();
        StopRoutine(_watching);
        _watching = StartRoutine(Watching(one));
    }

    /// <summary>Shows or hides it at once, for windows that others cover.</summary>
    public virtual void SetEnabled(bool value)
    {
        if (IsClosing || _canvasGroup == null)
            return;
        // A window that is covered while fading in would show through.
        if (!value)
        {
            EndFade();
            StopRoutine(_reading);
        }

        _canvasGroup.Interactable = value && _reading is not { IsDone: false };
        _canvasGroup.Alpha = value ? 1 : 0;
    }

    public void DoBackAction()
    {
        // A press just before it can be read was meant for what was there before.
        if (!IsClosing && _reading is not { IsDone: false })
            OnBackPressed();
    }

    public virtual void OnBackPressed() => Close();

    /// <summary>Called when it is fully visible.</summary>
    protected virtual void OnFadedIn()
    {
    }

    /// <summary>Called when it has been closed in any way, but not when its scene ends.</summary>
    protected internal virtual void OnLeftStack()
    {
    }

    /// <param name="onComplete">Not called when another fade takes over.</param>
    /// <returns>Null if the window is inactive; the fade then completes immediately.</returns>
    public Routine? Fade(float inAlpha, float outAlpha, Action? onComplete)
    {
        IsClosing &= outAlpha <= inAlpha;
        StopRoutine(fadeCoroutine);
        fadeCoroutine = null;
        _whenFaded = onComplete;
        if (Owner.ActiveInHierarchy)
            return fadeCoroutine = StartRoutine(Fading(inAlpha, outAlpha));
        _canvasGroup.Alpha = outAlpha;
        FinishFade();
        return null;
    }

    /// <summary>Holds the scale animation at a point from 0 to 1.</summary>
    public void SetPopupScale(float currentTime)
    {
        if (_popupAnimation == null)
            return;
        _popupAnimation.Speed = 0;
        _popupAnimation.Play(played: currentTime);
    }

    /// <summary>Takes no clicks for a moment, because its buttons have come up under the pointer.</summary>
    protected internal void LetRead()
    {
        StopRoutine(_reading);
        if (Owner.ActiveInHierarchy)
            _reading = StartRoutine(Reading());
    }

    protected override void OnWake() => _canvasGroup ??= Owner.GetOrAdd<CanvasGroup>();

    protected override void OnRemoved() => StopAllRoutines();

    private IEnumerator Reading()
    {
        _canvasGroup.Interactable = false;
        for (var time = ReadingTime.Begin(); !time.IsOver();)
            yield return null;
        _canvasGroup.Interactable = true;
    }

    private IEnumerator Watching(AbstractVillager one)
    {
        while (one != null && one.IsHere())
            yield return null;
        if (IsClosing)
            yield break;
        // A covered window would show through while it fades out.
        if (ScreenManager.Instance.TopScreen == this)
            Close();
        else
            CloseImmediately();
    }

    private IEnumerator Fading(float inAlpha, float outAlpha)
    {
        _canvasGroup.Alpha = inAlpha;
        SetPopupScale(inAlpha);
        float duration = ScreenManager.Instance.FadeDuration;
        Func<float, float> curve = ScreenManager.Instance.FadeCurve;
        for (float elapsed = 0; elapsed < duration; elapsed += Clock.Delta)
        {
            float t = elapsed / duration;
            _canvasGroup.Alpha = inAlpha + (outAlpha - inAlpha) * Math.Clamp(curve(t), 0, 1);
            SetPopupScale(inAlpha > 0 ? 1 - t : t);
            yield return null;
        }

        _canvasGroup.Alpha = outAlpha;
        SetPopupScale(outAlpha);
        fadeCoroutine = null;
        FinishFade();
    }

    private void EndFade()
    {
        if (fadeCoroutine is null)
            return;
        StopRoutine(fadeCoroutine);
        fadeCoroutine = null;
        SetPopupScale(1);
        FinishFade();
    }

    private void FinishFade()
    {
        Action? due = _whenFaded;
        _whenFaded = null;
        due?.Invoke();
    }

    private void Leave()
    {
        OnClosed?.Invoke();
        ScreenManager.Present?.CloseScreen(this);
        IsClosing = false;
    }
}
