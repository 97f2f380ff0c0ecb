using Engine;

/// <summary>Announces completed goals, one at a time. It lies above the HUD and below the windows, and waits for its button.</summary>
public sealed partial class AchievementPop : Component
{
    private static AchievementPop? s_instance;

    private readonly Queue<Announcement> m_achievementQueue = new();
    private Announcement? currentAchievement;

    static AchievementPop() => Statics.OnReset(() => s_instance = null);

    private sealed record Announcement(string Id, string Title, string Message);

    /// <summary>The goal that is being announced, or null.</summary>
    public static string? CurrentId => s_instance.Ref()?.currentAchievement?.Id;

    public static bool IsShowing() => CurrentId is not null;

    /// <summary>Shows a goal, or queues it behind those that are waiting.</summary>
    public static void ShowAchievementNoBackScreen(string id, string title, string message)
    {
        if (s_instance.Ref() is not { } pop)
            return;
        pop.m_achievementQueue.Enqueue(new Announcement(id, title, message));
        if (pop.currentAchievement is null)
            pop.ProcessQueue(showBackground: false);
    }

    protected override void OnWake() => s_instance = this;

    private void ButtonTap() => ProcessQueue(showBackground: true);

    private void ProcessQueue(bool showBackground)
    {
        m_achievementQueue.TryDequeue(out currentAchievement);
        _dialog.Owner.SetActive(currentAchievement is not null);
        if (currentAchievement is null)
            return;
        _backgroundImage.Owner.SetActive(showBackground);
        m_textTitle.Text = currentAchievement.Title;
        m_textMessage.Text = currentAchievement.Message;
    }
}
