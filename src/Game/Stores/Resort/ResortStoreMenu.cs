using UI.Store;
using UI.Store.Furniture;

namespace Hearthvale.UI;

/// <summary>The store hub of the resort: a promenade with one beach hut for each store.</summary>
public sealed partial class ResortStoreMenu : HubMenu
{
    // The first is the largest.
    private static readonly HubEntry[] s_entries =
    [
        new("uiStoreResortFurniture", "hub-furniture", Theme.Coral, _ => Open<ResortFurnitureStore>("tutorial_resortFurn"),
            BadgeId: "Furniture"),
        new("uiStoreResortRooms", "hub-renovate", Theme.Teal, _ => Open<ResortImprovement>("tutorial_resortReno")),
        new("uiStoreHospitality", "HospitalityRobes", Theme.Plum, _ => Open<HospitalityUpgradeStore>("tutorial_hospitality")),
        new("uiStoreResortSpecial", "hub-special", Theme.Mustard, _ => NewMenuController.OpenStore<ResortSpecialUpgradesStore>()),
    ];

    protected override string ScreenId => "StoreMenu";

    private static void Open<T>(string tutorial) where T : AbstractStoreMenu =>
        NewMenuController.ShowTutorial(tutorial, isResort: true, NewMenuController.OpenStore<T>());
}
