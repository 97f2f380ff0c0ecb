/*
 * Keeps the table of stores from which the layout makes the street; an entry holds the caption,
 * picture, colour and the action that opens the store. The order of the table is the order on the
 * street, with the small shops running from left to right and then into the second row. A new
 * entry narrows the plots by itself once a row needs another place.
 */
namespace Hearthvale.UI;

/// <summary>The store hub: a street with one shop for each store.</summary>
public sealed partial class StoreMenu : HubMenu
{
    // The first is the largest.
    private static readonly HubEntry[] s_entries =
    [
        new("uiStoreFurniture", "hub-furniture", Theme.Coral, menus => menus.openFurnitureMenu(),
            HvEventSystem.IsAnyUnopened<HvEventSystem.TimeLimitedFurnitureStoreEventInstance>, "Furniture"),
        new("uiStoreFood", "hub-food", Theme.Leaf, menus => menus.openFoodMenu()),
        new("uiStoreClothing", "hub-clothing", Theme.Plum, menus => menus.openClothingMenu()),
        new("uiStoreFleaMarket", "hub-fleamarket", Theme.Mustard, menus => menus.openFleaMarketMenu()),
        new("uiStoreCareer", "hub-career", Theme.Denim, menus => menus.openCareerMenu()),
        new("uiStoreHome", "hub-renovate", Theme.Orange, menus => menus.openHomeMenu()),
        new("uiStorePets", "hub-pets", Theme.Teal, menus => menus.openPetMenu(), BadgeId: "Pets"),
        new("uiStoreSpecial", "hub-special", Theme.Mix(Theme.Plum, Theme.Lilac, 0.4f), menus => menus.openSpecialUpgradeMenu()),
    ];

    protected override string ScreenId => "StoreMenu";
}
