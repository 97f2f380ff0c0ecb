using System.Globalization;
using Engine;
using Screens;

/// <summary>The deep links that open a window.</summary>
internal static class WindowLinks
{
    private static readonly Dictionary<string, Action<int>> s_stores = new()
    {
        ["clothing"] = panel => NewMenuController.instance?.openClothingMenuAt(panel),
        ["food"] = panel => NewMenuController.instance?.openFoodMenuAt(panel),
        ["upgrades"] = panel => NewMenuController.instance?.openSpecialUpgradeMenuAt(panel),
        ["lifeimprovements"] = panel => NewMenuController.instance?.openCareerMenuAt(panel),
        ["pets"] = panel => NewMenuController.instance?.openPetMenuAt(panel),
        ["flea"] = panel => NewMenuController.instance?.openFleaMarketMenuAt(panel),
    };

    /// <param name="link">The window's word and its arguments.</param>
    /// <param name="source">Who asks, for analytics.</param>
    public static void Open(string[] link, string source)
    {
        switch (link)
        {
            case ["resort", ..]:
                TravelPopup.Open(source);
                break;
            case ["furnitureSets", ..]:
                ScreenManager.Instance.GetScreenInstance<FurnitureSetsMenu>().Open();
                break;
            case ["goals", ..]:
                ScreenManager.Instance.GetScreenInstance<GoalsMenu>().Open();
                break;
            case ["familytrip", ..] when FamilyTripController.EventDefinition is not null:
                FamilyTripPopup.Open(source);
                break;
            case ["openstore", var store, .. var place]:
                OpenStore(store, place);
                break;
        }
    }

    public static void OpenCollection(string collection) => NewMenuController.instance?.openCollectionMenuAt(collection);

    private static void OpenStore(string store, string[] place)
    {
        if (store == "furn")
        {
            (string id, int panel) = place is [var storeId, var at, ..] ? (storeId, PanelOf(at)) : ("", 0);
            NewMenuController.instance?.openFurnitureMenuStore(id, panel);
        }
        else if (s_stores.TryGetValue(store, out Action<int>? open))
        {
            open(PanelOf(place.FirstOrDefault("")));
        }
        else
        {
            Log.Error("UNRECOGNIZED STORE IN EVENT!");
        }
    }

    private static int PanelOf(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int panel) ? panel : 0;
}
