using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Screens;
using UI.Store;

/// <summary>
/// The game's single alert window, for messages, questions and blocking waits. One alert shows while the others queue; a priority alert
/// interrupts the current one, which returns afterwards.
/// </summary>
public sealed partial class AlertPop : Component
{
    private const int MaxWidth = 1000;

    /// <summary>Whoever clicks again sooner hasn't read the question.</summary>
    private const double QuickClickSeconds = 1;

    private static readonly SceneInstance<AlertPop> s_instance = new();

    private double _closedAt = -1, _clickedAt;
    private ReadingTime _reading;

    internal static AlertPop? Instance => s_instance.Value;

    public static string OkString => Localised("eOK");

    public static string YesString => Localised("eSayYes");

    public static string NoString => Localised("eSayNo");

    public static string CancelString => Localised("eCancel");

    private AlertLine Line => field ??= new AlertLine(m_buttonList.Length, Display, dimsWaiting: true);

    /// <param name="buttons">Captions, or text keys that begin with "AP_"; without buttons only code can close the alert.</param>
    /// <param name="onClose">Called with the id and the pressed button's index after the alert has closed.</param>
    /// <param name="priority">Shows immediately, interrupting the current alert.</param>
    /// <param name="wayOut">Index of the answer that Escape gives, too.</param>
    public static void Show(
        string id,
        string title,
        string message,
        string[]? buttons,
        Action<string, int>? onClose,
        bool priority,
        int width,
        int? wayOut = null) =>
        Instance?.show(id, title, message, buttons, onClose, priority, width, wayOut: wayOut);

    public static void ShowAlert(
        string id,
        string title,
        string message,
        Action<string, int>? onClose = null,
        bool priority = false,
        int width = 600,
        bool showBG = true) =>
        Instance?.show(id, title, message, [OkString], onClose, priority, width, showBG: showBG);

    public static void ShowAlertNoBackScreen(string id, string title, string message) =>
        Instance?.show(id, title, message, [OkString], null, priority: false, 600, showBG: false);

    public static void ShowYesNo(string id, string title, string message, Action<string, int>? onClose, bool priority, int width) =>
        Instance?.show(id, title, message, [YesString, NoString], onClose, priority, width);

    public static void ShowConfirmCancel(string id, string title, string message, Action<string, int>? onClose, bool priority, int width) =>
        Instance?.show(id, title, message, [OkString, CancelString], onClose, priority, width);

    /// <summary>A question whose first answer destroys something. That button is coral, and the other one is the main button.</summary>
    /// <param name="deed">Text key that names what is done, such as "Sell it".</param>
    /// <param name="keep">Text key of the harmless answer.</param>
    public static void AskToDestroy(
        string id, string title, string message, string deed, string keep, Action<string, int> onClose, int width, bool priority = false) =>
        Instance?.show(
            id, title, message, [Localised(deed), Localised(keep)], onClose, priority, width, buttonColors: [Theme.Coral], wayOut: 1);

    /// <summary>A question with answers in any order.</summary>
    /// <param name="deed">Index of the answer that destroys something.</param>
    /// <param name="wayOut">Index of the answer that Escape gives, too.</param>
    public static void AskToDestroy(
        string id, string title, string message, string[] answers, int deed, Action<string, int> onClose, int width,
        bool priority = false, int? wayOut = null) =>
        Instance?.show(
            id, title, message, answers, onClose, priority, width,
            buttonColors: [.. answers.Select((_, answer) => answer == deed ? Theme.Coral : Theme.Sand)], wayOut: wayOut);

    /// <summary>An alert under a picture.</summary>
    public static void ShowImage(
        string id, string title, string message, string[]? buttons, Action<string, int>? onClose, bool priority, int width,
        AlertPicture picture) =>
        Instance?.show(id, title, message, buttons, onClose, priority, width, picture: picture);

    /// <summary>An alert about a piece of furniture. If the family lacks the fame for it, the piece is shown as locked instead.</summary>
    public static void ShowImage(
        string id, string title, string message, string[]? buttons, Action<string, int>? onClose, bool priority, int width,
        IStoreItem item)
    {
        Sprite? sprite = ItemPictures.Of(item.Id);
        if (HeritageDataManager.Instance.heritageData.GetTotalFame() < item.Fame)
            InvalidGenerationPopup.Show(item, sprite);
        else
            ShowImage(id, title, message, buttons, onClose, priority, width,
                new AlertPicture(sprite, Utils.NumberFormat(item.Cost), StoreItemLook.Name(item), item.Benefit));
    }

    /// <summary>Blocks all input until the alert is hidden by its id.</summary>
    public static void ShowBlocker(string id, string title, string message, Action<string, int>? onClose, bool priority, int width) =>
        Instance?.show(id, title, message, null, onClose, priority, width);

    /// <summary>Closes the alert with this id and removes queued alerts with the same id.</summary>
    public static void Hide(string id) => Instance?.Line.Hide(id);

    /// <summary>Closes the current alert.</summary>
    public static void Hide() => Instance?.Line.Hide();

    /// <inheritdoc cref="AlertLine.IsShowing"/>
    public static bool IsShowing() => Instance?.Line.IsShowing == true;

    /// <summary>Whether an alert is on screen at this moment.</summary>
    internal static bool IsOpen => Instance?.Line.Current is not null;

    /// <summary>Whether an alert covers the screen that only code can close.</summary>
    public static bool IsBlocking() => Instance?.Line.Current is { buttons.Length: 0 };

    public static bool IsShowing(string id) => Instance?.Line.Current is { } alert && alert.id == id;

    public static bool Exists() => Instance != null;

    public static void Destroy() => Destroy(Instance?.Owner);

    /// <summary>Presses the button that changes nothing, if the alert can be read already.</summary>
    /// <returns>False if there is no such button.</returns>
    public static bool TakeWayOut()
    {
        if (Instance is not { Line.Current.WayOut: { } button } pop)
            return false;
        pop.ButtonAt(button).Submit();
        return true;
    }

    /// <summary>Takes the alert away until <see cref="Resume"/>.</summary>
    public static void Pause() => Instance?.Line.Pause();

    public static void Resume() => Instance?.Line.ProcessQueue();

    public static void TestAlertPop() => ShowAlert("TestAlertPop", "Foobar", "HelloWorld", null, priority: false, 600, showBG: true);

    /// <summary>The implementation behind all overloads. Works even before the window has registered.</summary>
    public void show(
        string id, string title, string message, string[]? buttons, Action<string, int>? onClose, bool priority = false, int width = 600,
        Colour[]? buttonColors = null, bool showBG = true, AlertPicture? picture = null, int? wayOut = null)
    {
        Register();
        var alert = new AlertQueue(id, title, message, buttons ?? [], width, buttonColors ?? [], onClose, showBG)
        {
            Picture = picture,
            WayOut = wayOut,
        };
        Line.Show(alert, priority);
    }

    /// <summary>Bound to the buttons by their index.</summary>
    public void ButtonTap(int button)
    {
        InventoryBar.SelectedClickable?.IgnoreClick();
        ButtonTapped(Line.Current?.id ?? "", button);
    }

    public void ButtonTapped(string id, int button)
    {
        if (!Line.Answer(id, button))
            DebugTool.Log("Button got tapped when not showing alert?");
    }

    protected override void OnWake() => Register();

    protected override void OnFrame()
    {
        _dialog.Owner.GetOrAdd<CanvasGroup>().Interactable = _reading.IsOver();
        if (Input.ButtonWentUp(0))
            _clickedAt = Clock.UnscaledNow;
        else if (Clock.UnscaledNow - _clickedAt > QuickClickSeconds)
            for (int i = 0; i < m_buttonList.Length; i++)
                ButtonAt(i).Interactable = true;
        // A click beside a notice takes the focus, but Enter still closes it.
        if (Line.Current is { IsNotice: true })
            Focus.Current ??= ButtonAt(0);
    }

    private Button ButtonAt(int index) => m_buttonList[index].Owner.Get<Button>()!;

    private static string Localised(string key) => Utils.Localize(key) ?? key;

    private void Register()
    {
        if (Instance != null)
            return;
        s_instance.Set(this);
        Display(null);
    }

    private void Display(AlertQueue? alert)
    {
        if (alert is null)
        {
            _dialog.Owner.SetActive(false);
            _closedAt = Clock.UnscaledNow;
            // Else the second half of a double click would ask about the store card that comes up there.
            if (Input.IsAnswering)
                PointerEvents.IgnoreDoubleClick();
            return;
        }

        // As with a window: the next of several questions comes up under the pointer, others come by themselves.
        bool isAwaited = Input.IsAnswering && !_dialog.Owner.ActiveSelf && _closedAt != Clock.UnscaledNow;
        _reading = isAwaited ? default : ReadingTime.Begin();
        if (isAwaited)
            PointerEvents.IgnoreDoubleClick(andThird: true);
        OnFrame();

        m_textTitle.Text = AlertLine.Localise(alert.title);
        m_textMessage.Text = AlertLine.Localise(alert.message);
        for (int i = 0; i < m_buttonList.Length; i++)
        {
            m_buttonList[i].Owner.SetActive(i < alert.buttons.Length);
            if (i < alert.buttons.Length)
                m_buttonTexts[i].Text = AlertLine.Localise(alert.buttons[i]).ToUpperInvariant();
        }

        _backgroundImage.Owner.SetActive(alert.showBG);
        ShowPicture(alert.Picture);
        _dialog.Owner.SetActive(true);
        Arrange(Math.Min(alert.width, MaxWidth), alert);
        Layouts.RebuildNow(_dialog);
        HoldBackDeed();
    }

    // Quick clicks on one spot would say yes to every question whose coral button comes up there, so it waits until they end.
    private void HoldBackDeed()
    {
        Vector2 pointer = Canvas.Root(Transform)!.ToCanvas(Input.Pointer);
        for (int i = 0; i < m_buttonList.Length; i++)
            ButtonAt(i).Interactable = ButtonAt(i).Face().Colour != Theme.Coral || !m_buttonList[i].WorldRect.Contains(pointer);
    }
}
