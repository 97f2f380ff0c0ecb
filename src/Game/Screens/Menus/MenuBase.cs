using System.Collections;
using Engine;
using Engine.Interface;

/// <summary>
/// A menu for <see cref="MenuController"/>, kept for callers outside. Its animator opens and closes it: see
/// <see cref="StateAnimator.AddOpenAndClose"/>.
/// </summary>
public partial class MenuBase : Component, IBackButtonHandler
{
    protected StateAnimator? m_myAnimator;

    /// <summary>Whether it is destroyed when closed, unless it is still queued.</summary>
    protected bool m_destroyOnHidden;

    /// <summary>Whether it blocks input to the world while open, and all input while animating.</summary>
    protected bool m_lockInput = true;

    protected bool m_disableGameObject = true;

    /// <summary>Whether opening it cancels the current touch in the house.</summary>
    protected bool m_hidesHud;

    protected bool m_registerBackButton = true;

    public StateAnimator? MyAnimator => m_myAnimator.Ref();

    public bool DestroyOnHidden => m_destroyOnHidden;

    public bool LockInput => m_lockInput;

    public bool DisableGameObject => m_disableGameObject;

    public bool HidesHud => m_hidesHud;

    public bool RegisterBackButton => m_registerBackButton;

    /// <summary>Whether it is open or opening.</summary>
    public bool Open
    {
        get => Owner.ActiveInHierarchy && MyAnimator?.GetBool("Open") == true;
        set => MyAnimator?.SetBool("Open", value);
    }

    public bool IsClosed => MyAnimator is not { IsInitialised: true } animator || !animator.GetBool("Open") && animator.IsIn("Closed");

    public bool IsOpened => MyAnimator is { IsInitialised: true } animator && animator.GetBool("Open") && animator.IsIn("Opened");

    public virtual void DoBackAction()
    {
        if (!MenuController.IsAnimating())
            HandleBackButton();
    }

    protected virtual void OnAwake()
    {
    }

    protected virtual void HandleBackButton() => Hide();

    /// <param name="stillQueued">It will reopen when the menu that replaced it closes.</param>
    protected internal virtual void Hiding(bool stillQueued)
    {
    }

    protected internal virtual bool CanShow(object[] parameters) => true;

    /// <summary>Called before it opens.</summary>
    protected internal virtual void Showing(object[] parameters)
    {
    }

    /// <summary>Called when it has begun to open.</summary>
    protected internal virtual void BeingShown(object[] parameters)
    {
    }

    public virtual void Show(object[] parameters) => MenuController.Show(this, parameters, endOfQueue: false);

    public virtual void Show() => Show([]);

    /// <summary>Shows this menu and moves the current one to the end of the queue.</summary>
    public virtual void ShowBehind(object[] parameters) => MenuController.Show(this, parameters, endOfQueue: true);

    public virtual void ShowBehind() => ShowBehind([]);

    public virtual void Hide()
    {
        if (Open)
            MenuController.Hide(this);
    }

    protected override void OnWake() => StartRoutine(StartHidden());

    private IEnumerator StartHidden()
    {
        if (MyAnimator is { } animator)
        {
            animator.Enabled = true;
            while (!animator.IsInitialised)
                yield return null;
        }

        OnAwake();
        // It may already have been opened in its first frame.
        if (!Open)
            Owner.SetActive(false);
    }
}
