using Engine;
using Engine.Interface;

public sealed partial class AchievementPop
{
    private RectTransform _dialog = null!;
    private Panel m_window = null!;
    private Button[] m_buttonList = [];
    private Block _backgroundImage = null!;
    private Label m_textTitle = null!, m_textMessage = null!;

    public static AchievementPop Create() => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("AchievementPop", order: 4);
        AchievementPop pop = canvas.Owner.Add<AchievementPop>();
        canvas.With(pop.Layout());
        return pop;
    });

    private RectTransform Layout()
    {
        m_buttonList =
        [
            Kit.Button("eOK", Theme.Teal, () => ButtonTap(0)).Named("GoalReached").Pin(1, 0.5f, -16, 2, 80, 50),
            Kit.Button("eCancel", Theme.Sand, () => ButtonTap(1)).Pin(1, 0.5f, -104, 2, 110, 50),
        ];
        m_window = Kit.Paper(Theme.Paper, 23, 5,
            Kit.Tray(Theme.HeadOf(Accent.Shop), 16, Kit.Picture("trophy").Middle(62, 62)).At(10, 10, 84, 92),
            (m_textTitle = Kit.Text("", 21)).Top(28, 10, 108, 104),
            m_textMessage = Kit.Paragraph("", 15, Theme.Soft),
            m_buttonList[0],
            m_buttonList[1]);
        return _dialog = Kit.Group(
            _backgroundImage = Kit.Dim(0.25f),
            m_window).Fill().Hidden();
    }

    // The hints for the open inventory bar need its place, and a tutorial speaks of what it would cover.
    // After a death, the question about the heir comes first. Whoever carries somebody must see where to.
    private void ShowOrHide()
    {
        bool isShown = Line.Current is not null && InventoryBar.CoveredHeight == 0
            && !TutorialWindowController.IsAboveSelection && GameController.CanCelebrate
            && GameController.GetInputController().Ref()?.IsCarrying != true;
        if (isShown == _dialog.Owner.ActiveSelf)
            return;
        _dialog.Owner.SetActive(isShown);
        if (isShown)
            BackButtonController.Register(this);
        else
            BackButtonController.Unregister(this);
    }

    private void Display(AlertQueue? alert)
    {
        ShowOrHide();
        if (alert is null)
            return;

        _backgroundImage.Owner.SetActive(alert.showBG);
        const float Height = 116, Above = 40, Below = 10;
        // A trip has its countdown and its name there.
        float top = GameController.IsOwnedHouse() ? 66 : 110;
        float width = Math.Min(alert.width, MaxWidth);
        m_window.Pin(0.5f, 1, 0, -top, width, Height);
        m_textTitle.Text = AlertLine.Localise(alert.title);
        m_textMessage.Fill(108, Above, alert.buttons.Length > 1 ? 222 : 104, Below).Text = AlertLine.Localise(alert.message);
        // The reward stands in the last line, and in a small game window the letters are larger.
        m_window.Pin(0.5f, 1, 0, -top, width, Math.Max(Height, Above + m_textMessage.PreferredHeight + Below));
        foreach ((int index, Button button) in m_buttonList.Index())
        {
            button.Owner.SetActive(index < alert.buttons.Length);
            button.Face().Text = AlertLine.Localise(alert.buttons.ElementAtOrDefault(index) ?? "").ToUpperInvariant();
        }
    }
}
