using System.Numerics;
using Engine;
using Engine.Interface;
using Engine.Text;

public sealed partial class AlertPop
{
    private const int Slots = 3;
    private const float Edge = 40, Gap = 16, MainShare = 1.35f, TextWidth = 110, SkyHeight = 134, MostHeight = 610;

    /// <summary>The terms lie at the lower edge, and what is behind them shows.</summary>
    private const float LetterMargin = 12, LetterDim = 0.2f;

    private static readonly (string Id, string Icon, Accent Place, Colour Colour)[] s_subjects =
    [
        ("reset", "reset", Accent.Event, Theme.Coral), ("newVillage", "reset", Accent.Event, Theme.Coral),
        ("timeout", "cloud", Accent.Post, Theme.Sky), ("badResponse", "cloud", Accent.Post, Theme.Sky),
        ("pferror_", "cloud", Accent.Post, Theme.Sky),
        ("VersionError", "gift", Accent.Post, Theme.Sky), ("Shutdown", "moon", Accent.Post, Theme.Sky),
        ("facebook", "friends", Accent.Post, Theme.Sky), ("compare", "friends", Accent.Post, Theme.Sky),
        ("FireMaid", "evict", Accent.Work, Theme.Coral), ("FireGardener", "evict", Accent.Work, Theme.Coral),
        ("MoveOut", "evict", Accent.Garden, Theme.Coral),
        ("CallRepair", "phone", Accent.Work, Theme.Mustard), ("sound", "sound", Accent.People, Theme.Teal),
        ("SellItem", "coin", Accent.Shop, Theme.Mustard), ("DonateItem", "gift", Accent.Shop, Theme.Teal),
        ("ThrowTrash", "trash", Accent.Garden, Theme.Leaf),
        ("ChangeRoom", "home", Accent.Shop, Theme.Mustard), ("RemoveRoom", "home", Accent.Shop, Theme.Coral),
        ("Adopt", "baby", Accent.Family, Theme.Mustard), ("OneCaregiver", "baby", Accent.Family, Theme.Mustard),
        ("FTFull", "family-tree", Accent.Family, Theme.Leaf),
        ("StartNewGen", "generation", Accent.Family, Theme.Leaf), ("DeathMessage", "heart", Accent.Family, Theme.Plum),
        ("Diagnosis", "need-health", Accent.People, Theme.Coral), ("Lotto", "ticket", Accent.Shop, Theme.Mustard),
        ("TimeWarp", "clock", Accent.Event, Theme.Mustard), ("badWord", "edit", Accent.People, Theme.Coral),
        ("", "info", Accent.People, Theme.Teal),
    ];

    private readonly RectTransform[] m_buttonList = new RectTransform[Slots];
    private readonly Label[] m_buttonTexts = new Label[Slots];
    private RectTransform _dialog = null!, m_window = null!, _picture = null!, _letter = null!, _sky = null!;
    private Label m_textTitle = null!, m_textMessage = null!, m_textCost = null!;
    private Component _backgroundImage = null!;
    private StackLayout _buttonRow = null!;
    private WindowHead _head = null!;
    private Panel _medal = null!;
    private Image _medalIcon = null!, _pictureImage = null!;
    private ImageStatBar _benefitStars = null!;

    /// <summary>Creates the window on its own canvas, above all others. It survives scene changes.</summary>
    public static AlertPop Create() => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("AlertPop", "AlertPop");
        World.Keep(canvas.Owner);
        AlertPop pop = canvas.Owner.Add<AlertPop>();
        canvas.With(pop.Layout());
        return pop;
    });

    private RectTransform Layout() => _dialog = Kit.Group(
        _backgroundImage = Kit.Dim(),
        m_window = Kit.Window(Accent.None, 54,
            _head = WindowHead.Create(Accent.People, 54),
            _letter = Letter(),
            _sky = Sky(),
            _medal = Kit.Medal("", Theme.Teal).Pin(0.5f, 1, 0, 46.5f, 97, 97).With(_medalIcon = Kit.Picture().Middle(62, 62)),
            _picture = Kit.Group(
                _pictureImage = Kit.Picture().At(0, 0, 260, 170),
                _benefitStars = Kit.Stars().At(71, 174, 118, 22),
                m_textCost = Kit.Text("", 20, align: TextAlign.Centre).At(-70, 197, 400, 26)).Pin(0.5f, 1, 0, 22, 260, 226),
            m_textTitle = Kit.Title(""),
            m_textMessage = Kit.Paragraph("", 19, align: TextAlign.Centre),
            _buttonRow = Kit.MiddleRow(Gap,
                Slot(0),
                Slot(1),
                Slot(2))).Rect()).Fill().Hidden();

    private Button Slot(int index)
    {
        Button button = Kit.Button("", Theme.Sand, () => ButtonTap(index));
        m_buttonList[index] = button.Rect();
        m_buttonTexts[index] = button.Face().Caption!;
        return button;
    }

    // The terms are shown as a sealed letter.
    private static RectTransform Letter() => Kit.Group(
        Kit.Shape(new Shape(
            new ShapeLayer(Theme.Ink, "M8,14 L400,-92 L792,14 Z", 2.5f), new ShapeLayer(Theme.Sand, "M8,14 L400,-92 L792,14 Z"))).Fill(),
        Kit.Paper(Theme.Paper, 28, 8).Fill(),
        Kit.Shape(new Shape(
            new ShapeLayer(Colour.Parse("#F6E3C0"), "M28,1 H772 L400,84 Z"),
            new ShapeLayer(Colour.Parse("#E3C99C"), "M28,3 L400,84 L772,3", Line: 5)))
            .Fill(),
        Kit.Medal("home", Theme.Coral, 38.5f).At(361.5f, 45.5f, 77, 77)).Fill();

    // Waiting alerts show a cat watching a pinwheel.
    private static RectTransform Sky() => Kit.Group(
        Kit.Surface(Surfaces.Get("sky", () => new Surface(new SurfaceLayer(Theme.HeadOf(Accent.Post), default, new Vector4(25, 25, 0, 0)))))
            .Top(SkyHeight, 3, 3, 3),
        Kit.Tray(Theme.White.WithAlpha(0.8f), 12).Pin(0, 1, 50, -32, 80, 24),
        Kit.Tray(Theme.White.WithAlpha(0.8f), 12).Pin(1, 1, -44, -48, 92, 24),
        Kit.Surface(Surfaces.Get("hill", () => new Surface(new SurfaceLayer(Colour.Parse("#A6CF78"), default, new Vector4(26, 26, 0, 0)))))
            .Top(26, SkyHeight - 23, 3, 3),
        Kit.Surface(Surfaces.Inked(Theme.Walnut, 2)).Pin(0.5f, 1, 0, -42, 5, 90),
        Kit.Pinwheel().Pin(0.5f, 1, 0, 26, 132, 132),
        Kit.Picture("full-cat").Pin(0.5f, 1, -124, -48, 110, 92)).Fill();

    private void ShowPicture(AlertPicture? picture)
    {
        if (picture is null)
            return;
        _pictureImage.Sprite = picture.Sprite;
        _benefitStars.Owner.SetActive(picture.IsFurniture);
        _benefitStars.SetHalfImagesFull(picture.Benefit);
        m_textCost.Text = picture.IsFurniture ? $"{picture.Name}: {picture.Cost}" : picture.Cost;
    }

    private void Arrange(float width, AlertQueue alert)
    {
        int count = alert.buttons.Length;
        bool isLetter = alert.id == "gdpr", isWait = count == 0, hasPicture = alert.Picture is not null;
        _picture.Owner.SetActive(hasPicture);
        (_, string icon, Accent place, Colour colour) = s_subjects.First(s => alert.id.StartsWith(s.Id, StringComparison.Ordinal));
        _letter.Owner.SetActive(isLetter);
        _sky.Owner.SetActive(isWait);
        _medal.Owner.SetActive(!isLetter && !isWait && !hasPicture);
        _medal.Surface = Surfaces.Medal(colour, 48.5f);
        _medalIcon.Show(icon);
        _head.Place = isLetter || isWait ? Accent.None : place;

        // From top to bottom: image, title, message, buttons.
        float top = isLetter ? 148 : isWait ? 164 : hasPicture ? 220 : 70;
        m_textTitle.FontSize = isLetter ? 34 : 28;
        m_textTitle.Top(36, top, 35, 35);
        float text = alert.title.Length > 0 || hasPicture ? top + 45 : top;
        m_textMessage.Top(28, text, TextWidth / 2, TextWidth / 2);
        m_window.Size = new Vector2(width, m_window.Height);
        float below = count > 0 ? 108 : 28, words = MathF.Min(m_textMessage.PreferredHeight, MostHeight - text - below);
        m_textMessage.Top(words, text, TextWidth / 2, TextWidth / 2);
        float height = text + words + below;
        if (isLetter)
            m_window.Pin(0.5f, 0, 0, LetterMargin, width, height);
        else
            m_window.Pin(0.5f, 0.5f, 0, isWait ? 0 : -26, width, height);
        _backgroundImage.Owner.GetOrAdd<CanvasGroup>().Alpha = isLetter ? LetterDim : 1;
        ArrangeButtons(alert, width);
    }

    // The primary button is wider than the others and comes last. In a yes/no question it is "yes"; a coral one never is.
    private void ArrangeButtons(AlertQueue alert, float width)
    {
        int count = alert.buttons.Length;
        string[] yes = [YesString, OkString, Localised("eSayBuy"), "AP_Yes"];
        bool startsWithYes = count == 2 && yes.Contains(alert.buttons[0]);
        bool isReversed = startsWithYes || count > 1 && IsCoral(count - 1);
        int main = isReversed ? 0 : count - 1;
        _buttonRow.IsReversed = isReversed;
        _buttonRow.Bottom(66, 20, Edge, Edge);
        float room = width - 2 * Edge, unit = count > 1 ? (room - Gap * (count - 1)) / (count - 1 + MainShare) : 260 / MainShare;
        for (int i = 0; i < count; i++)
        {
            m_buttonList[i].PreferredSize(i == main ? unit * MainShare : unit, 58);
            m_buttonList[i].Owner.Get<ButtonFace>()!.Colour =
                IsCoral(i) && (i != main || count == 1) ? Theme.Coral : i == main ? Theme.Teal : Theme.Sand;
        }

        Focus.Current = alert.IsNotice ? ButtonAt(0) : null;

        bool IsCoral(int index) => alert.buttonsColor.ElementAtOrDefault(index) == Theme.Coral || count == 3 && index == 0;
    }
}
