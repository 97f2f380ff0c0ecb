using Engine;

/// <summary>Spins while the game saves, unless that is over at once: then it would only flash.</summary>
public sealed class SavingIndicator : Component
{
    private const float PatienceSeconds = 0.5f;

    private float _savingFor;

    public SceneObject m_loadingIndicator { get; set; } = null!;

    public Turning m_loadingTween { get; set; } = null!;

    protected override void OnFrame()
    {
        _savingFor = ProgressTracking.IsSavingActive() ? _savingFor + Clock.UnscaledDelta : 0;
        bool isSaving = _savingFor > PatienceSeconds;
        m_loadingIndicator.SetActive(isSaving);
        if (isSaving)
            m_loadingTween.Seconds = ProgressTracking.GetProgress(default_completed: false) * 0.5f + 0.1f;
    }
}
