using Engine;
using Engine.Interface;
using PluginIntegration.AdNetworks;
using Screens;

namespace Hearthvale.UI;

/// <summary>One button of a hub.</summary>
/// <param name="Caption">A text key.</param>
/// <param name="HasNews">Whether its badge is lit; null if it never is.</param>
/// <param name="BadgeId">Names its badge for <see cref="HubMenu.ToggleNotification"/>.</param>
public sealed record HubEntry(
    string Caption, string Icon, Colour Colour, Action<NewMenuController> Open, Func<bool>? HasNews = null, string? BadgeId = null);

/// <summary>A window of buttons that each open another window.</summary>
public abstract class HubMenu : AbstractScreen
{
    private readonly List<(HubEntry Entry, Badge Badge)> _badges = [];

    /// <summary>Tells the HUD which of its badges to clear once nothing here is new.</summary>
    protected abstract string ScreenId { get; }

    /// <summary>Where the badge sits at a button's right edge, from 0 at the bottom to 1 at the top.</summary>
    protected virtual float BadgeHeight => 1;

    public override void Open()
    {
        base.Open();
        UpdateNotifications();
    }

    public override void SetEnabled(bool value)
    {
        base.SetEnabled(value);
        if (value)
            UpdateNotifications();
    }

    public override void Close()
    {
        AdNetworkController.TryShowInterstitial();
        base.Close();
    }

    public void UpdateNotifications()
    {
        foreach ((HubEntry entry, Badge badge) in _badges)
            if (entry.HasNews is { } hasNews)
                Light(badge, hasNews());
        ReportIfViewed();
    }

    /// <summary>Switches one badge. An unknown id does nothing.</summary>
    public void ToggleNotification(string id, bool enabled)
    {
        if (_badges.Find(button => button.Entry.BadgeId == id).Badge is not { } badge)
            return;
        Light(badge, enabled);
        ReportIfViewed();
    }

    /// <summary>A button with a badge, which lifts under the pointer.</summary>
    protected Button EntryButton(HubEntry entry, params ReadOnlySpan<Component?> look)
    {
        Button button = Kit.Make<Button>(entry.Caption).WithSound();
        Badge badge = Kit.Badge(14).Pin(1, BadgeHeight, 12, 10, 28, 28).Hidden();
        RectTransform face = Kit.Group(look).With(badge).Fill();
        button.Owner.Add<Block>().Colour = Colour.Clear;
        button.Clicked = () => entry.Open(NewMenuController.instance!);
        button.StateChanged += state => face.Scaled(state == WidgetState.Hover ? 1.05f : 1);
        _badges.Add((entry, badge));
        return button.With(face);
    }

    private static void Light(Badge badge, bool isLit)
    {
        if (isLit)
            badge.ShowMark();
        else
            badge.Count = 0;
    }

    private void ReportIfViewed()
    {
        if (!_badges.Exists(button => button.Badge.Owner.ActiveSelf))
            EventManager.Game.OnScreenViewed(ScreenId);
    }
}
