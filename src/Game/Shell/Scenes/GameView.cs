using Engine;
using Engine.Interface;

/// <summary>A visual part of a screen, activated and deactivated with it.</summary>
public class GameView : Component
{
    /// <summary>Creates the content each time the view is activated; null if the view's own object is the content.</summary>
    public Func<SceneObject>? m_gameViewPrefab;
    public CanvasGroup? m_canvasGroup;

    private SceneObject? m_gameView;
    private bool destroyChildrens;

    public bool Active { get; private set; }

    protected GameScreen? m_control { get; private set; }

    public void Activate(GameScreen gameControl)
    {
        if (m_canvasGroup == null && m_gameViewPrefab is not null)
            MakeContent(m_gameViewPrefab);
        Owner.SetActive(true);
        m_control = gameControl;
        Active = true;
        OnActivate();
    }

    public void Deactivate()
    {
        if (destroyChildrens)
            Destroy(m_gameView);
        Active = false;
        OnDeactivate();
        Owner.SetActive(false);
    }

    public void Hide()
    {
        if (!Active)
            return;
        Owner.SetActive(false);
        OnHide();
    }

    public void Show()
    {
        if (!Active)
            return;
        Owner.SetActive(true);
        OnShow();
    }

    protected virtual void OnHide()
    {
    }

    protected virtual void OnShow()
    {
    }

    /// <summary>Once, in the view's first frame.</summary>
    protected virtual void OnInit()
    {
    }

    protected virtual void OnActivate()
    {
    }

    protected virtual void OnDeactivate()
    {
    }

    /// <summary>Each frame while the view is active and shown.</summary>
    protected virtual void OnUpdate()
    {
    }

    protected override void OnStart()
    {
        OnInit();

        // A view that was authored inactive has its first frame only after it was activated.
        if (!Active)
            Owner.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (Active)
            OnUpdate();
    }

    private void MakeContent(Func<SceneObject> template)
    {
        m_gameView = template();
        m_gameView.Transform.SetParent(Transform);
        m_gameView.Transform.Position = Transform.Position;
        if (m_gameView.Transform is RectTransform content && Transform is RectTransform own)
        {
            content.AnchorMin = own.AnchorMin;
            content.AnchorMax = own.AnchorMax;
            content.SizeDelta = own.SizeDelta;
        }

        destroyChildrens = true;
    }
}
