using Engine;

/// <summary>Runs one of the large parts of the game: loading, menu, a house or a trip. One is active at a time.</summary>
public abstract class GameScreen : Component, IBackButtonHandler
{
    public GameView[] m_views = [];
    public bool m_registerBackButton;

    /// <summary>Content scene of the screen; empty for none.</summary>
    public string m_sceneToLoad = "";

    /// <summary>Track that starts once the screen is fully shown; empty for none.</summary>
    public string m_musicToPlay = "";

    public MultiProgressTracker progressTracker { get; } = new();

    public bool Active { get; private set; }

    public abstract GameScenes GameScene { get; }

    public virtual void DoBackAction() => OnBackAction();

    public void Activate(GameScreen? controlToDeactivate)
    {
        bool isAgain = controlToDeactivate == this;
        GameScreen? old = isAgain ? null : controlToDeactivate;
        GameScenes oldScene = isAgain ? GameScene : old.Ref()?.GameScene ?? GameScenes.NONE;
        if (isAgain)
        {
            Log.Info($"Activate (well actually deactivate) {Name}");
            Deactivate();
            EventManager.System.OnSceneChanged(GameScene, GameScene);
        }

        Owner.SetActive(true);
        Active = true;
        if (m_registerBackButton)
            BackButtonController.Register(this);
        OnActivate();

        if (m_sceneToLoad.Length == 0)
            TransitionScreen.DoTransition(WhenCovered, WhenShown, unload: true);
        else
            SceneLoadControl.DoTransition(m_sceneToLoad, WhenCovered, WhenShown, WhenFailed);

        void WhenCovered()
        {
            old.Ref()?.Deactivate();
            ActivateViews();
            if (!isAgain)
                EventManager.System.OnSceneChanged(GameScene, oldScene);
        }

        void WhenShown()
        {
            if (m_musicToPlay.Length > 0)
                SoundController.PlayMusic(m_musicToPlay);
            EventManager.System.OnSceneFullyChanged(GameScene, oldScene);
        }

        void WhenFailed()
        {
            Deactivate();
            GameSystem.ReturnTo(old, this);
        }
    }

    public void Deactivate()
    {
        Log.Info($"DeActivate screen {Name}");
        Active = false;
        if (m_registerBackButton)
            BackButtonController.Unregister(this);
        OnDeactivate();
        foreach (GameView view in m_views)
        {
            view.Show();
            view.Deactivate();
        }

        OnViewDeactivate();
        Owner.SetActive(false);
    }

    public void Hide()
    {
        if (!Active)
            return;
        foreach (GameView view in m_views)
            view.Hide();
        OnHide();
    }

    public void Show()
    {
        if (!Active)
            return;
        foreach (GameView view in m_views)
            view.Show();
        OnShow();
    }

    protected virtual void OnBackAction()
    {
    }

    protected virtual void OnHide()
    {
    }

    protected virtual void OnShow()
    {
    }

    /// <summary>Called when the switch to this screen begins, while the old one is still visible.</summary>
    protected virtual void OnActivate()
    {
    }

    /// <summary>Called once the screen's views are active.</summary>
    protected virtual void OnViewActivate()
    {
    }

    protected virtual void OnDeactivate()
    {
    }

    protected virtual void OnViewDeactivate()
    {
    }

    /// <summary>The screen's main loop: each frame while it is active.</summary>
    protected virtual void OnUpdate()
    {
    }

    /// <summary>For screens to call when their object is destroyed.</summary>
    protected void OnDestroyed()
    {
        ProgressTracking.RemoveQuery(progressTracker);
        progressTracker.OnDestroyed();
        OnDeactivate();
    }

    protected override void OnFrame()
    {
        if (Active)
            OnUpdate();
        else
            Owner.SetActive(false);
    }

    private void ActivateViews()
    {
        foreach (GameView view in m_views)
            view.Activate(this);
        OnViewActivate();
    }
}
