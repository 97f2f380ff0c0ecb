/*
 * Lists what the house menu offers: each entry's caption, icon, colour, the window it opens and,
 * for three of them, a check for news. HubMenu runs these checks to light the badges, and Layout
 * gives each entry its place by index. Note also compares the caption "uiMenuCollections", so
 * renaming that key would drop the extra count.
 */
namespace Hearthvale.UI;

/// <summary>The house menu: notes on the fridge door.</summary>
public sealed partial class MenuMenu : HubMenu
{
    // At most six; the first is the largest.
    private static readonly HubEntry[] s_entries =
    [
        new("uiTreeTitle", "family-tree", Theme.HeadOf(Accent.Family), menus => menus.openFamilyTreeMenu()),
        new("uiMenuCollections", "cabinet", Theme.HeadOf(Accent.Garden), menus => menus.openCollectionMenu(),
            HvEventSystem.IsAnyUnopened<HvEventSystem.TimeLimitedCollectionEventInstance>, "Collections"),
        new("uiMenuGoals", "trophy", Theme.HeadOf(Accent.Work), menus => menus.openGoalsMenu(),
            HvEventSystem.IsAnyUnopened<HvEventSystem.TimeLimitedAchievementEventInstance>, "Goals"),
        new("uiMenuSets", "furniture-sets", Theme.HeadOf(Accent.Shop), menus => menus.openFurnitureSetsMenu(),
            static () => FurnitureSetsManager.HasGift, "FurnitureSets"),
        new("uiMenuSettings", "settings", Theme.HeadOf(Accent.Post), menus => menus.openSettingsMenu()),
        new("uiMenuHelp", "help", Theme.HeadOf(Accent.People), menus => menus.openHelpMenu()),
    ];

    internal static IReadOnlyList<HubEntry> Entries => s_entries;

    /// <summary>
    /// HubMenu passes this to OnScreenViewed when no badge is showing.
    /// </summary>
    protected override string ScreenId => "MenuMenu";
}
