using Engine.Interface;

namespace Screens;

/// <summary>How to play, one card a topic.</summary>
public sealed class HelpMenu : AbstractScreen
{
    private static readonly (string Topic, string Icon)[] s_topics =
    [
        ("Drag", "grab"), ("Praise", "praise"), ("Needs", "need-fed"), ("Food", "food"), ("Work", "need-career"),
        ("Baby", "baby"), ("Time", "hourglass"), ("Repair", "service-Plumber"), ("Decorate", "hub-furniture"), ("Room", "hub-renovate"),
    ];

    private ScrollView _scrollRect = null!;

    public static void GetMoreHelpHandler() => SettingsMenu.OpenZendeskSite();

    public override void Open()
    {
        _scrollRect.Enabled = false;
        base.Open();
    }

    protected override void OnFadedIn() => _scrollRect.Enabled = true;

    protected override void Layout()
    {
        _scrollRect = Kit.Scroll(isHorizontal: false, Kit.Grid(2, 474, 100, 10, [.. s_topics.Select(Card)]));
        Button more = Kit.Button("uiHelpMore", Theme.Sand, GetMoreHelpHandler, "support");
        more.Owner.SetActive(MachineSettings.Current.HelpPage.Length > 0);
        this.With(Popup(
            Kit.Window(Accent.People, 60,
                _scrollRect.Fill(32, 82, 32, 96),
                more.Pin(0, 0, 32, 24, 220, 54),
                Kit.Button("uiHelpThanks", Theme.Teal, Close).Pin(1, 0, -32, 22, 260, 60)).At(128, 90, 1024, 566),
            Kit.Sign("uiHelpTitle", 640, 56, 240),
            Kit.Close(Close).At(1125, 80, 42, 42)));
    }

    private static Panel Card((string Topic, string Icon) card) => Kit.Tray(Theme.Tray, 18,
        Kit.Medal(card.Icon, Theme.HeadOf(Accent.People), 40).Pin(0, 0.5f, 16, 0, 80, 80),
        Kit.Text($"uiHelp{card.Topic}Title", 20).Top(26, 10, 112, 14),
        Kit.Paragraph($"uiHelp{card.Topic}", 16.5f).Fill(112, 38, 14, 4));
}
