/*
 * Builds the goals window and the look of its rows. Layout creates the tabs, the scrolling list
 * and the note about fame once; afterwards the other half of the class refills the list, calling
 * Row for each goal. Row picks colours, picture and texts from the state of the goal and takes the
 * progress line from Progress. ExplainFame and ScrollToTop adjust the list when the tab changes.
 */
using System.Numerics;
using Engine;
using Engine.Interface;
using Engine.Text;

public sealed partial class GoalsMenu
{
    private static readonly Colour s_done = Colour.Parse("#E3F0D0"), s_limited = Colour.Parse("#FBE3DE"), s_green = Colour.Parse("#3F6B22");

    private TabRow _tabRow = null!;
    private ScrollView _scroller = null!;
    private GridLayout allGoals = null!;
    private Label _explanation = null!;

    protected override void Layout() => this.With(Popup(
        Kit.Paper(Theme.Paper, 28, 8,
            (_explanation = Kit.Note("uiGoalsFameInfo", 18, align: TextAlign.Centre)).At(36, 42, 840, 30),
            _scroller = Kit.Scroll(isHorizontal: false, allGoals = Kit.Grid(1, 840, 66, 8)),
            Kit.Button("uiGoalsBack", Theme.Teal, Close).Pin(1, 0, -36, 20, 290, 56)).At(270, 90, 912, 576),
        _tabRow = Kit.SideTabs(index => SelectTab(tabs[index].id), 186, 66).At(84, 114, 186, 530),
        Kit.Sign("uiGoalsTitle", 726, 58, 240),
        Kit.Close(Close).At(1158, 76, 42, 42)));

    /// <summary>
    /// Completed is tested before running out, so a finished time-limited goal looks like any
    /// finished one. The bar is left out for a target of 1 or less, which also keeps the division
    /// below from meeting a zero.
    /// </summary>
    private static Panel Row(Goal goal) => Kit.Tray(goal.IsCompleted ? s_done : goal.IsRunningOut ? s_limited : Theme.Tray, 16,
        Kit.Picture(goal.IsCompleted ? "trophy" : goal.IsRunningOut ? "clock" : "trophy-empty").Pin(0, 0.5f, 12, 0, 52, 52),
        Kit.Text($"Achievement{goal.Id}Title", 19).Top(26, 9, 76, 230),
        Kit.Note($"Achievement{goal.Id}Desc", 16, Theme.Soft).Bottom(24, 8, 76, 200),
        goal.IsCompleted
            ? Kit.Text("uiGoalsReached", 18, s_green, TextAlign.Right).Right(160, 20)
            : Kit.Text(Progress(goal), 15.5f, Theme.Soft, TextAlign.Right).Pin(1, 1, -20, -11, 210, 24),
        goal.IsCompleted || goal.Max <= 1 ? null : Kit.Bar(goal.IsRunningOut ? Theme.Coral : Theme.Teal, 11)
            .Pin(1, 0, -20, 14, 166, 11).Filled((float)goal.Current / goal.Max));

    private static string Progress(Goal goal)
    {
        string whole = goal.IsTime ? Utils.GetTimeInWords(TimeSpan.FromSeconds(goal.Max)) : Utils.NumberFormat(goal.Max);
        // A goal with a target of 1 is either done or not, so it shows no count.
        string count = goal.Max == 1 ? "" : Utils.Localize("GoalProgressAmount")
            .Replace("[value1]", Utils.NumberFormat(goal.IsTime ? goal.Current / 60 : goal.Current), StringComparison.Ordinal)
            .Replace("[value2]", whole, StringComparison.Ordinal);
        if (!goal.IsRunningOut)
            return count;

        // Measured against the server's clock, not that of the device.
        string time = Utils.Localize("GoalTimeRemaining")
            .Replace("[time]", Utils.GetTimeLeftText(goal.EndDate - GameSystem.GetRealServerDateTime()), StringComparison.Ordinal);
        // A single-step goal that is running out shows the time alone, without a leading comma.
        return count.Length > 0 ? $"{count}, {time}" : time;
    }

    /// <summary>A goal for fame tells only what people say of it, not what to do.</summary>
    private void ExplainFame(bool isShown)
    {
        // With the note shown, the list starts at 80 instead of 44 and its height shrinks from 444
        // to 408. The lower edge stays at 488, and the note, which ends at 72, isn't covered.
        const float Top = 44, Bottom = 488;
        float top = isShown ? Top + 36 : Top;
        _explanation.Owner.SetActive(isShown);
        _scroller.At(36, top, 840, Bottom - top);
    }

    private void ScrollToTop()
    {
        // Stopped first, so that a scroll still under way doesn't carry the list off again.
        _scroller.Stop();
        allGoals.Rect().AnchoredPosition = Vector2.Zero;
    }
}
