/*
 * Shows one help lesson at a time. Opening starts at the first; tabs and arrows all go through
 * ShowLesson, which keeps the index, texts, pictures and buttons in step.
 */
namespace Screens;

/// <summary>How to play, in short lessons.</summary>
public sealed partial class HelpMenu : AbstractScreen
{
    private int _lesson;

    public static void GetMoreHelpHandler() => SettingsMenu.OpenZendeskSite();

    public override void Open()
    {
        base.Open();
        ShowLesson(0);
    }

    private void Turn(int step) => ShowLesson(_lesson + step);

    private void ShowLesson(int index)
    {
        _lesson = index;
        Lesson lesson = s_lessons[index];
        _title.Text = Utils.Localize($"uiHelp{lesson.Topic}Title");
        _text.Text = Utils.Localize($"uiHelp{lesson.Topic}", lesson.Topic == "Time" ? LifeClock.Describe() : []);
        _from.Show(lesson.From);
        _to.Show(lesson.To);
        _count.Text = Kit.CountText(index + 1, s_lessons.Length);
        // Disabling the arrow at either end keeps Turn within the table.
        _previous.Interactable = index > 0;
        _next.Interactable = index < s_lessons.Length - 1;
        // Needed when Open or an arrow chose the lesson; silent because the tab's handler itself
        // calls ShowLesson.
        _lessons[index].SetSilently(true);
    }
}
