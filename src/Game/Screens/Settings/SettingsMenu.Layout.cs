using Engine;
using Engine.Interface;
using Engine.Text;

/// <content>Styled as a radio on a shelf, with small links to other screens below.</content>
public sealed partial class SettingsMenu
{
    private const int Tracks = 4;

    private static readonly Colour s_cream = Colour.Parse("#FFF3DC"), s_speaker = Colour.Parse("#E8CB95"), s_hole = Colour.Parse("#C0965C");

    private readonly Toggle[] _trackToggles = new Toggle[Tracks];
    private Slider effectsSlider = null!, musicSlider = null!;
    private Toggle effectsToggle = null!;
    private Toggle musicToggle = null!;
    private Toggle _reverseDayNightToggle = null!;
    private Toggle _notificationsToggle = null!;
    private Toggle _storeNotificationsToggle = null!;
    private Button _pauseButton = null!, _evictButton = null!, _titleButton = null!;
    private Label ID = null!;

    protected override void Layout() => this.With(Popup(
        Kit.Window(Accent.None)
            .With(
                Kit.Surface(Surfaces.Get("radio wall", static () =>
                    new Surface(new SurfaceLayer(Colour.Parse("#CDE6E0"), default, new System.Numerics.Vector4(26, 26, 0, 0)))))
                    .Top(300, 3, 3, 3))
            .At(110, 92, 1060, 536),
        Kit.Sign("uiSettingsTitle", 640, 56, 262),
        Radio().At(153, 178, 586, 312),
        Kit.Surface(Surfaces.Inked(Theme.Oak, 4)).At(139, 492, 1002, 10),
        Choice("moon", "uiSettingsDayNight", out _reverseDayNightToggle).At(772, 188, 354, 62),
        Choice("bell", "uiSettingsNotices", out _notificationsToggle).At(772, 264, 354, 62),
        Choice("store", "uiSettingsStoreNotices", out _storeNotificationsToggle).At(772, 340, 354, 62),
        (_pauseButton = Kit.Button("Village_Pause", Theme.Mustard, Pause, "pause", 19)).At(772, 420, 354, 58),
        Small(),
        Kit.Button("uiSettingsDone", Theme.Teal, Close, "check-light", 24).At(974, 518, 166, 62),
        (ID = Kit.Note("", 14, Theme.Soft, TextAlign.Right)).At(760, 604, 380, 20),
        Kit.Close(Close).At(1147, 75, 42, 42)));

    private Panel Radio()
    {
        effectsSlider = Kit.Slider(HandleEffectsSlider);
        musicSlider = Kit.Slider(HandleMusicSlider, Theme.Coral);
        return Kit.Paper(Theme.Walnut, 30, 3,
            Kit.Shape(new Shape(
                new ShapeLayer(Theme.Ink, "M472,0 l36,-36", Line: 9),
                new ShapeLayer(Colour.Parse("#C3CEDA"), "M472,0 l36,-36", Line: 4))).At(0, 0, 0, 0),
            Kit.Surface(Surfaces.Inked(Theme.Coral, 7)).At(501, -47, 14, 14),
            Kit.Tray(Theme.Shade(Theme.Walnut), 20).Fill(18, 16, 18, 18),
            Speaker().At(28, 28, 200, 250),
            Kit.Text("uiSettingsEffects", 19, s_cream).At(253, 32, 90, 30),
            effectsSlider.At(350, 30, 142, 36),
            (effectsToggle = Kit.Switch(HandleEffectsToggle, "sound", "sound-off")).At(509, 31, 60, 34),
            Kit.Text("uiSettingsMusic", 19, s_cream).At(253, 86, 90, 30),
            musicSlider.At(350, 84, 142, 36),
            (musicToggle = Kit.Switch(HandleMusicToggle, "music", "sound-off")).At(509, 85, 60, 34),
            Tuner().At(253, 146, 318, 122));
    }

    private static Panel Speaker()
    {
        Panel speaker = Kit.Surface(Surfaces.Inked(s_speaker, 14));
        for (int i = 0; i < 63; i++)
            speaker.With(Kit.Tray(s_hole, 5).At(17 + i % 7 * 27 - 0.5f, 18 + i / 7 * 24, 10, 10));
        return speaker.With(
            Kit.Tray(s_speaker, 40).Middle(96, 96),
            Kit.Picture("music").Middle(92, 92));
    }

    private Panel Tuner()
    {
        ToggleGroup group = Kit.Make<ToggleGroup>("Tracks").Fill(10, 42, 10, 8);
        GridLayout grid = Kit.Grid(2, 146, 34, 6);
        Panel scale = Kit.Surface(Surfaces.Inked(Colour.Parse("#FFEFC2"), 12));
        for (int i = 0; i <= 20; i++)
            scale.With(Kit.Tray(Colour.Parse("#C99A52"), 1).At(15 + i * 14.3f, i % 5 == 0 ? 12 : 20, 2, i % 5 == 0 ? 18 : 10));
        Panel needle = Kit.Tray(Theme.Coral, 3).At(90, 5, 6, 30);
        for (int i = 0; i < Tracks; i++)
        {
            int place = i;
            Toggle track = _trackToggles[i] = Kit.Make<Toggle>("Track").WithSound("SwitchOn");
            Panel sheet = track.Owner.Add<Panel>();
            Label name = Kit.Text($"uiSettingsTrack{i + 1}", 16, align: TextAlign.Centre);
            track.Shown = isOn =>
            {
                sheet.Surface = isOn
                    ? Surfaces.Inked(Theme.BehindSmallText(Theme.Coral), 9)
                    : Surfaces.Get("track", static () =>
                        new Surface(new SurfaceLayer(Theme.Line, 10, new Padding(-2)), new SurfaceLayer(Theme.Paper, 8)));
                name.Colour = isOn ? Theme.White : Theme.Ink;
                if (isOn)
                    needle.At(40 + place * 72, 5, 6, 30);
            };
            track.Changed = HandleTrack;
            track.Group = group;
            grid.With(track.With(name.Fill(6, 0, 6, 0)));
        }

        return scale.With(
            needle,
            group.With(grid.Fill()));
    }

    private static Panel Choice(string icon, string text, out Toggle toggle)
    {
        toggle = Kit.Switch();
        return Kit.Paper(Theme.Paper, 18, 4,
            Kit.Picture(icon).Pin(0, 0.5f, 14, 0, 42, 42),
            Kit.Text(text, 18).Fill(68, 0, 92, 0),
            toggle.Pin(1, 0.5f, -14, 0, 66, 34));
    }

    private GridLayout Small()
    {
        _evictButton = Link("evict", "uiSettingsEvict", EvictVilagerPopup);
        _titleButton = Link("back", "uiSettingsToTitle", LeaveHouse);
        return Kit.Grid(4, 190, 40, 6,
            Link("help", "uiSettingsHelp", OpenZendeskSite),
            Link("support", "uiSettingsSupport", ContactSupport),
            Link("policy", "uiSettingsPrivacy", PrivacyPolicy),
            Link("reset", "uiSettingsDefaults", HandleResetButton),
            Link("generation", "uiSettingsReset", DoResetProfile),
            Link("trash", "uiSettingsDelete", DeletePlayerAccount),
            _titleButton,
            _evictButton).At(142, 518, 778, 86);
    }

    private static Button Link(string icon, string text, Action clicked)
    {
        Button link = Kit.Make<Button>(text).WithSound();
        Panel sheet = link.Owner.Add<Panel>();
        link.Clicked = clicked;
        link.StateChanged += state =>
            sheet.Surface = Surfaces.Box(
                state == WidgetState.Pressed ? Theme.Sand : state == WidgetState.Hover ? Theme.White : Theme.Tray,
                14);
        sheet.Surface = Surfaces.Box(Theme.Tray, 14);
        return link.With(
            Kit.Picture(icon).Pin(0, 0.5f, 8, 0, 30, 30),
            // The longest one fits only at this size, and they all have the same.
            Kit.Text(text, Kit.SmallestText).Fill(44, 0, 6, 0));
    }
}
