public sealed partial class GameSave
{
    /// <summary>The resort's guest approval. Setting it advances the three goals that track it.</summary>
    public static float ResortApproval
    {
        get => Resort(resort => resort.approval);
        set
        {
            if (Instance is not { } save)
                return;

            CountApproval((int)value);
            save.house2Save.approval = Math.Max(value, 0);
        }
    }

    /// <param name="approval">The new value.</param>
    /// <param name="save">False for the intermediate ticks of a catch-up; the last one counts for the goals.</param>
    public static void UpdateResortApproval(float approval, bool save)
    {
        if (save)
            ResortApproval = approval;
        else if (Instance?.house2Save is { } resort)
            resort.approval = approval;
    }

    /// <param name="save">False for the intermediate ticks of a catch-up; the last one is uploaded soon.</param>
    public static void UpdateResortLastApprovalTime(DateTime time, bool save)
    {
        ResortLastApprovalUpdate = time;
        if (save)
            Instance?.house2Save.SendToSave();
    }

    private static void CountApproval(int reached)
    {
        if (AchievementManager.Instance is null || AchievementManager.IsAchievementComplete("ResortApproval3"))
            return;

        int gained = reached - AchievementManager.GetAchievementProgress("ResortApproval3");
        if (gained <= 0)
            return;

        foreach (string goal in (string[])["ResortApproval1", "ResortApproval2", "ResortApproval3"])
        {
            if (!AchievementManager.IsAchievementComplete(goal))
                AchievementManager.UpdateAchievement(goal, gained);
        }
    }
}
