using Engine;

/// <summary>Spins while the game saves.</summary>
public sealed class SavingIndicator : Component
{
    public SceneObject m_loadingIndicator { get; set; } = null!;

    public Turning m_loadingTween { get; set; } = null!;

    protected override void OnFrame()
    {
        bool isSaving = ProgressTracking.IsSavingActive();
        m_loadingIndicator.SetActive(isSaving);
        if (isSaving)
            m_loadingTween.Seconds = ProgressTracking.GetProgress(default_completed: false) * 0.5f + 0.1f;
    }
}
