/*
 * Builds the main menu's object tree in code and wires its buttons to the methods of the class.
 * Create puts the picture, buttons, pause board and version text on one canvas. While they build
 * their parts, the helpers also fill the fields for the login buttons, the new-family button and
 * the pause board. OnActivate uses these fields, so the tree must be complete before the menu is
 * activated.
 */
using Engine;
using Engine.Interface;

/// <content>The island by day. Everything but Play is small.</content>
public sealed partial class MenuControl
{
    private Button _newFamily = null!;

    internal static MenuControl Create(Transform parent)
    {
        MenuControl control = new SceneObject("MenuControl", parent).Add<MenuControl>();
        Canvas canvas = Kit.Canvas("MenuScreen");
        canvas.Transform.SetParent(control.Transform, keepWorldPlace: false);
        GameView view = canvas.Owner.Add<GameView>();
        view.m_canvasGroup = canvas.Owner.Add<CanvasGroup>();
        control.m_views = [view];
        control.m_musicToPlay = "MusicEvening";
        canvas.With(
            TitlePicture.Create(Kit.Picture("title_island")),
            control.Buttons(),
            control.PausedBoard(),
            Version().Pin(0, 0, 20, 12, 300, 76));
        if (MachineSettings.Current.IsDeveloper)
            canvas.With(control.TestTools());
        return control;
    }

    private static Label Version()
    {
        // Starts empty because VersionLabel writes the text when it is enabled.
        Label label = Kit.Paragraph("", 14, Theme.White);
        label.Owner.Add(new VersionLabel { m_label = label });
        return label;
    }

    private RectTransform Buttons()
    {
        Button account = Kit.Button("uiMenuAccount", Theme.Sky, FacebookLogin, "friends", 18).At(106, 398, 280, 54);
        facebookButton = account.Owner;
        // Created even though it stays hidden, because OnActivate accesses appleButton without a
        // null check.
        Button platformAccount = Kit.Button("uiMenuAccount", Theme.Sand, AppleLogin, "friends", 18).At(106, 470, 280, 54).Hidden();
        appleButton = platformAccount.Owner;
        Button play = Kit.Button("uiMenuPlay", Theme.Teal, PlayGame, "play-light", 38).At(86, 202, 320, 92);
        play.Face().Radius = 30;
        // The group is 492 wide and its buttons share the centre line at 246: 86 + 320 / 2 for
        // Play, 106 + 280 / 2 for the smaller ones.
        return Kit.Group(
            Kit.Picture("title_logo").At(0, 0, 492, 108),
            play,
            (_newFamily = Kit.Button("uiMenuNew", Theme.Sand, AskForNewFamily, "baby", 19)).At(106, 326, 280, 54),
            account,
            platformAccount).Pin(0, 0.5f, 52, 20, 492, 460);
    }

    private RectTransform PausedBoard()
    {
        // Makes a new panel on each call, since the two legs are placed separately.
        Panel Leg() => Kit.Surface(Surfaces.Inked(Theme.Walnut, 2));
        RectTransform board = Kit.Group(
            Leg().At(42, 20, 9, 92),
            Leg().At(163, 20, 9, 92),
            Kit.Paper(Theme.Oak, 12, 5,
                Kit.Picture("pause").Pin(0, 0.5f, 14, 1, 36, 36),
                Kit.Text("uiMenuPaused", 17, Theme.Ink).Fill(58, 0, 12, 2)).At(0, 0, 214, 58)).Pin(1, 0, -112, 50, 214, 110).Rotated(-3);
        // Hidden until UpdatePauseState shows it, which depends on whether the save is paused.
        pausedHolder = board.Hidden().Owner;
        return board;
    }

    /// <summary>
    /// Four tools of 80, one of 130 and four gaps of 8 take 482 of the row's 520, so one more tool
    /// of the usual width needs a wider row.
    /// </summary>
    private StackLayout TestTools() => Kit.Row(8,
        Tool("+2 h", HourSkip2),
        Tool("+4 h", HourSkip4),
        Tool("+12 h", HourSkip12),
        Tool("+24 h", HourSkip24),
        Tool("Our games", GillwickPromo).PreferredSize(130, 36)).Pin(0, 0, 20, 100, 520, 36);

    private static Button Tool(string text, Action clicked) => Kit.Button(text, Theme.Mustard, clicked, size: 15).PreferredSize(80, 36);
}
