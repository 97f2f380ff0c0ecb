/*
 * Checks that the HUD can be used, that its buttons are in view and that it shows the right coins,
 * and has a WindowBook look for crowding windows. The three finders here first ask IsHudDue and
 * find nothing while it is false. Check then forgets what it had timed, so the seconds of patience
 * start over when the HUD is due again.
 */
using Engine;
using Engine.Interface;

namespace Harness.Checks;

/// <summary>What the player needs in order to do anything at all.</summary>
internal static class HudChecks
{
    /// <summary>Seconds for the HUD to slide in, with time to spare.</summary>
    private const double Sliding = 4;

    private const int FewestButtons = 3;

    public static IEnumerable<Check> Table(HeadlessGame game) =>
    [
        new("HudGone", "The menu and its buttons are gone", FindLostHud),
        new("ButtonOutOfView", "A button of the HUD is out of view", FindLostButtons),
        new("WrongBalance", "The coins on the screen aren't those that I have", FindWrongBalance),
        new("Crowd", "A window opened by itself over another that I haven't read", new WindowBook(game).FindCrowd),
    ];

    private static bool IsHudDue => Watchfulness.HasWorld && !GameSystem.IsInputLocked() && Sight.TopWindow() is null
        && InventoryBar.CoveredHeight == 0 && !InventoryBar.IsDecorateModeOn && !IsRewardShown;

    /// <summary>Some rewards darken the screen until they are taken.</summary>
    private static bool IsRewardShown => World.Find<AchievementPop>()?.Owner.GetAllInChildren<Block>().Count > 0;

    /// <summary>
    /// The subject stays the same whatever the number, so the time runs on while the usable buttons
    /// change from 0 to 2, say.
    /// </summary>
    private static IEnumerable<Finding> FindLostHud()
    {
        if (!IsHudDue)
            yield break;
        // Without a HUD the count is 0, which is reported like a HUD whose buttons can't be
        // pressed.
        int usable = World.Find<GameHUD>()?.Owner.GetAllInChildren<Selectable>().Select(button => button.Transform)
            .OfType<RectTransform>().Count(button => Sight.PressPoint(button) is not null) ?? 0;
        if (usable < FewestButtons)
            yield return new Finding("HUD", $"{usable} of its buttons can be clicked", Sliding);
    }

    /// <summary>
    /// Each button is a subject of its own and is timed apart from the others.
    /// </summary>
    private static IEnumerable<Finding> FindLostButtons() => !IsHudDue ? [] :
        from button in World.Find<GameHUD>()?.Owner.GetAllInChildren<Selectable>() ?? []
        where button.IsActiveAndEnabled && !IsPutAway(button) && Sight.UncoveredPoint(button.Rect()) is null
        select new Finding(button, $"{button.Transform.Parent?.Name}/{button.Name} at {Sight.OnScreen(button.Rect())}", Sliding);

    /// <summary>The player can push praise and scolding aside, all but the tab that brings them back.</summary>
    private static bool IsPutAway(Selectable button) => button.Owner.GetInParents<ToolBar>() is { } bar && button != bar.Tab;

    /// <summary>
    /// A single look at which the label fits clears the time, so a balance that lags behind for
    /// less than the patience isn't reported.
    /// </summary>
    private static IEnumerable<Finding> FindWrongBalance()
    {
        if (!IsHudDue || World.Find<GameHUD>() is not { } hud)
            yield break;
        int coins = GameSave.GetCurrency(Currency.Coins);
        string balance = Utils.NumberFormat(coins), shortened = NumberFormatting.FormatNumberWithSuffix(coins, shorten: true);
        // Any label of the HUD will do, with the number either in full or shortened.
        if (!hud.Owner.GetAllInChildren<Label>().Any(label => label.Text == balance || label.Text == shortened))
            yield return new Finding("coins", $"{balance} coins aren't shown", Sliding);
    }
}
