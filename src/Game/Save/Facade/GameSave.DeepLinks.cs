using System.Collections;
using System.Globalization;
using CheatsMenu.Attributes;
using Engine;
using Screens;

/// <remarks>
/// Deep links let live events and messages open a screen, start a sale or grant a gift. Actions are separated by commas, their arguments by
/// "^".
/// </remarks>
public sealed partial class GameSave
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

    [Cheat("Commands", "DeepLink")]
    public static void HandleSwrveDeepLink(string customAction)
    {
        if (Instance is not { } save || string.IsNullOrEmpty(customAction))
            return;

        foreach (string action in customAction.Split(',', StringSplitOptions.RemoveEmptyEntries))
            save.ProcessDeepLinkAction(action);
    }

    public void ProcessDeepLinkAction(string customAction)
    {
        switch (customAction.Split('^', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["salestart", var sale, ..]:
                TriggerNewDurationSale(sale);
                break;
            case ["resort", ..]:
                TravelPopup.Open(Name);
                break;
            case ["furnitureSets", ..]:
                ScreenManager.Instance.GetScreenInstance<FurnitureSetsMenu>().Open();
                break;
            case ["openlink", var url, ..]:
                DisplayDelayedLink(url);
                break;
            case ["goals", ..]:
                ScreenManager.Instance.GetScreenInstance<GoalsMenu>().Open();
                break;
            case ["familytrip", ..] when FamilyTripController.EventDefinition is not null:
                FamilyTripPopup.Open(Name);
                break;
            case ["gift", ..]:
                EventManager.Cloud.OnCloudScriptRequest("Deeplinking", customAction);
                break;
            case ["openstore", var store, .. var place]:
                OpenStore(store, place);
                break;
            case ["userprop", var key, .. var value]:
                AnalyticSystem.UpdateUserProperties(new Dictionary<string, string> { [key] = value.FirstOrDefault("") });
                break;
            case ["collections", .. var collection]:
                SelectCollection(collection.FirstOrDefault("Bugs"));
                break;
            case ["event", var name, ..]:
                AnalyticSystem.ReportEvent(name);
                break;
        }
    }

    /// <summary>Opens a web page after a moment. Anything but a web address is refused.</summary>
    public static void DisplayDelayedLink(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out Uri? address)
            && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps))
            Instance?.StartRoutine(DelayLink(address));
        else
            Log.Warning($"Not opened, since it is no web address: {url}");
    }

    public void SelectCollection(string collection) => StartRoutine(OpenCollection(collection));

    private static IEnumerator DelayLink(Uri address)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.For(1);
        WebLink.Open(address.AbsoluteUri);
    }

    private static IEnumerator OpenCollection(string collection)
    {
        NewMenuController.instance?.openCollectionMenu();
        yield return null;
        CollectionMenu.Instance?.SetTab(collection);
    }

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
