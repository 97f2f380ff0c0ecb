/*
 * Puts messages, mostly about completed goals, into an AlertLine and passes the player's answers
 * back to it. The static methods reach the line through the instance in the scene; without one, a
 * message is dropped. The line calls Display to fill the window with the current message, and a
 * tap goes through ButtonTap and ButtonTapped to Line.Answer. Visibility is decided apart from
 * that, by ShowOrHide.
 */
using Engine;

/// <summary>Announces completed goals, one at a time. It lies above the HUD and below the windows, and waits for its button.</summary>
public sealed partial class AchievementPop : Component, IBackButtonHandler
{
    private const int MaxWidth = 1000, UsualWidth = 600;

    private static readonly SceneInstance<AchievementPop> s_instance = new();

    private static AchievementPop? Instance => s_instance.Value;

    /// <summary>The goal that is being announced, or null.</summary>
    public static string? CurrentId => Live?.Current?.id;

    private static AlertLine? Live => Instance?.Line;

    /// <summary>
    /// Created on first use, because it needs the number of buttons. Layout must have filled
    /// m_buttonList by then, or the line would be told there are none.
    /// </summary>
    private AlertLine Line => field ??= new AlertLine(m_buttonList.Length, Display, dimsWaiting: false);

    /// <inheritdoc cref="AlertLine.IsShowing"/>
    public static bool IsShowing() => Live?.IsShowing == true;

    /// <summary>Shows a goal, or queues it behind those that are waiting.</summary>
    public static void ShowAchievementNoBackScreen(string id, string title, string message) =>
        ShowAchievement(id, title, message, null, priority: false, UsualWidth, showBG: false);

    public static void ShowAchievement(
        string id, string title, string message, Action<string, int>? onClose, bool priority, int width, bool showBG) =>
        Live?.Show(new AlertQueue(id, title, message, [AlertPop.OkString], width, [], onClose, showBG), priority);

    /// <summary>
    /// The texts fill the buttons in order, so index 0 is yes and index 1 is no.
    /// </summary>
    public static void ShowYesNo(string id, string title, string message, Action<string, int>? onClose, bool priority, int width) =>
        Show(id, title, message, [AlertPop.YesString, AlertPop.NoString], onClose, priority, width);

    public static void ShowConfirmCancel(string id, string title, string message, Action<string, int>? onClose, bool priority, int width) =>
        Show(id, title, message, [AlertPop.OkString, AlertPop.CancelString], onClose, priority, width);

    /// <summary>
    /// Null becomes an empty list of buttons, so the player has nothing to tap and the caller has
    /// to take the message away with Hide.
    /// </summary>
    public static void ShowBlocker(string id, string title, string message, Action<string, int>? onClose, bool priority, int width) =>
        Show(id, title, message, null, onClose, priority, width);

    public static void Show(
        string id, string title, string message, string[]? buttons, Action<string, int>? onClose, bool priority, int width) =>
        Live?.Show(new AlertQueue(id, title, message, buttons ?? [], width, [], onClose, showBG: true), priority);

    public static void Hide(string id) => Live?.Hide(id);

    public static void Hide() => Live?.Hide();

    public static void Pause() => Live?.Pause();

    public static void Resume() => Live?.ProcessQueue();

    public static void TestAchievementPop() =>
        ShowAchievement("TestAchievementPop", "Foobar", "HelloWorld", null, priority: false, UsualWidth, showBG: true);

    public void ButtonTap(int index)
    {
        // The player may just have picked the praise for somebody when the announcement came.
        InventoryBar.SelectedClickable?.IgnoreClick();
        // With nothing announced the id is empty; if the line refuses the answer, ButtonTapped
        // logs an error.
        ButtonTapped(CurrentId ?? "", index);
    }

    public void ButtonTapped(string id, int index)
    {
        if (!Line.Answer(id, index))
            Log.Error("Button got tapped when not showing achievement?");
    }

    /// <summary>A question waits for an answer.</summary>
    public void DoBackAction()
    {
        // Goes through the first button, so back has the same effect as a tap on it. Anything but
        // a notice stays open.
        if (Line.Current is { IsNotice: true })
            m_buttonList[0].Submit();
    }

    protected override void OnWake() => s_instance.Set(this);

    /// <summary>
    /// Asked every frame, because an open inventory bar, a tutorial or a carried villager can
    /// change without a new message arriving.
    /// </summary>
    protected override void OnLateFrame() => ShowOrHide();
}
