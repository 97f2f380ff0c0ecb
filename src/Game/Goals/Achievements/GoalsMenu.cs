/*
 * Chooses which goals and tabs the goals screen shows. Open reads the definitions, derives the
 * tabs from them and selects the first; SelectTab stores the category, from which BuildList makes
 * the rows. While the screen is enabled, the list is also rebuilt whenever the time-limited goals
 * are refreshed.
 */
using Screens;

/// <summary>Lists the goals, one tab a category.</summary>
public sealed partial class GoalsMenu : AbstractScreen
{
    private Achievement[] achievements = [];
    private List<AchievementCategory> tabs = [];
    private string selectedTab = "";

    public override void Open()
    {
        achievements = Array.FindAll(
            GameSave.TitleFlagAchievements(),
            static goal => goal is not null && goal.minVersion <= DataStorage.VersionBundle);
        // Needs the filtered goals from above: a category gets a tab only if one of them belongs
        // to it. Lower priority numbers come first.
        tabs = [.. GameSave.TitleFlagAchievementCategories()
            .Where(category => category is not null && Array.Exists(achievements, goal => goal.category == category.id))
            .OrderBy(static category => category.priority)];
        _tabRow.Show(tabs.ConvertAll(static category => new TabData(category.id + "GoalCategory", category.icon)));
        SelectTab(tabs.FirstOrDefault()?.id ?? "");
        base.Open();
        GameSave.MarkEventsOpened("Goals");
    }

    /// <summary>Shows a category, if it has a tab.</summary>
    public void SetTab(string id)
    {
        if (tabs.Exists(category => category.id == id))
            SelectTab(id);
    }

    public void SelectTab(string id)
    {
        // Must be set before BuildList, which reads it.
        selectedTab = id;
        _tabRow.Open = tabs.FindIndex(category => category.id == id);
        ExplainFame(id == "fame");
        BuildList();
        ScrollToTop();
    }

    protected override void OnEnabled() => AchievementManager.OnAchievementsUpdated += BuildList;

    protected override void OnDisabled() => AchievementManager.OnAchievementsUpdated -= BuildList;

    private void BuildList() => allGoals.Refill(Goal.InCategory(selectedTab, achievements), Row);
}
