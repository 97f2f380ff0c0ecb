using Engine;
using Engine.Interface;

public sealed partial class AchievementPop
{
    private RectTransform _dialog = null!;
    private Block _backgroundImage = null!;
    private Label m_textTitle = null!, m_textMessage = null!;

    public static AchievementPop Create() => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("AchievementPop", order: 4);
        var pop = canvas.Owner.Add<AchievementPop>();
        canvas.With(pop.Layout());
        return pop;
    });

    private RectTransform Layout() => _dialog = Kit.Group(
        _backgroundImage = Kit.Dim(0.25f),
        Kit.Paper(Theme.Paper, 23, 5,
            Kit.Tray(Theme.HeadOf(Accent.Shop), 16, Kit.Picture("trophy").Middle(62, 62)).At(10, 10, 84, 92),
            (m_textTitle = Kit.Text("", 21)).Top(28, 10, 108, 104),
            (m_textMessage = Kit.Paragraph("", 15, Theme.Soft)).Fill(108, 40, 104, 10),
            Kit.Button("eOK", Theme.Teal, ButtonTap).Named("GoalReached").Pin(1, 0.5f, -16, 2, 80, 50))
            .Pin(0.5f, 1, 0, -84, 600, 116)).Fill().Hidden();
}
