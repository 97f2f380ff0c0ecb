/*
 * Brings the player to a screen whose asset bundles may not be on the machine yet. Both public
 * methods do nothing without an instance and end in Travel, which loads what is missing in a
 * routine and then runs the callback that enters the screen. The callback runs last because the
 * screen needs the loaded content.
 */
using System.Collections;

/// <content>Travel to places whose content must be loaded first.</content>
public sealed partial class GameControlAccess
{
    private static readonly string[] s_resortBundles = ["furniture_house2", "house2", "house2_atlas"];

    public static void GoToHouse2()
    {
        SceneCatalog.ReadAhead("resort");
        if (Instance != null)
            Instance!.Travel("house2Block", "Downloading Resort Assets", s_resortBundles, () => Enter(Instance.house2Control));
    }

    /// <param name="id">The trip's content scene.</param>
    public static void GoToFamilyTrip(string id)
    {
        if (Instance != null)
            Instance.Travel("tripbundleBlock", "Downloading Family Trip Assets", TripBundles(), () => Instance.EnterTrip(id));
    }

    private void Travel(string blocker, string message, string[] bundles, Action enter)
    {
        VillagerSelectionAndReportController.ClearVillagerSelection();
        InventoryBar.SetOpen(false);
        // If nothing is missing, no blocker appears and the loop is empty, so the routine goes
        // straight on to entering.
        string[] missing = Array.FindAll(bundles, AssetBundleManager.IsMissing);
        if (missing.Length > 0)
            AlertPop.ShowBlocker(blocker, "Downloading Assets", message, null, priority: true, 600);
        StartRoutine(LoadAndEnter());

        IEnumerator LoadAndEnter()
        {
            foreach (string bundle in missing)
                yield return DataStorage.LoadAssetBundle(bundle);
            AlertPop.Hide(blocker);
            enter();
        }
    }

    private void EnterTrip(string scene)
    {
        // Set before Enter makes the screen active. If the control is null, Enter logs the error
        // and the player stays.
        if (familyTripControl != null)
            familyTripControl.m_sceneToLoad = scene;
        Enter(familyTripControl);
    }

    private static string[] TripBundles()
    {
        if (FamilyTripController.CurrentEventDefinition is not { } trip)
            return [];
        SceneCatalog.ReadAhead(trip.id);
        // The shared map entry can name several bundles: "a,b" yields the data bundle, a, b and
        // the scene bundle, loaded in that order.
        return [trip.dataBundle, .. trip.sharedMapBundle.Split(','), trip.sceneBundle];
    }
}
