/*
 * Checks the title data that the backend delivers during loading against this build's version,
 * then looks for maintenance. A blocking result sets loadHalted, which stops OnUpdate and with it
 * the bar and the opening of the game.
 */
using System.Globalization;
using Engine;

/// <content>Blocks versions that the backend no longer supports, and all players during maintenance.</content>
public sealed partial class LoadingControl
{
    private const string Platform = "GP";

    private void HandleCustomData(Dictionary<string, string> values)
    {
        AnalyticSystem.ReportEvent("LOADING.CUSTOM_DATA");
        // The blocking check comes first, so a player below both versions sees only that alert.
        if (IsOlderThan("minVersion"))
        {
            loadHalted = true;
            ShowVersionAlert("AP_UnsupportedVersion", OpenStoreAndQuit);
        }
        else if (IsOlderThan("currentVersion"))
        {
            ShowVersionAlert("AP_NewVersion", OpenStore);
        }

        if (values.TryGetValue("doingMaintenance", out string? text) && bool.TryParse(text, out bool isClosed) && isClosed)
        {
            // Closing the alert clears the flag, and OnUpdate goes on.
            loadHalted = true;
            AlertPop.Show(
                "Shutdown",
                "AP_GameUnavailable_Title",
                "AP_GameUnavailable_Msg",
                null,
                (_, _) => loadHalted = false,
                priority: true,
                700);
        }

        // A missing or unreadable number never counts as newer. With bundle 40, "41" is newer and
        // "40" is not.
        bool IsOlderThan(string key) => values.TryGetValue(key + Platform, out string? version)
            && int.TryParse(version, CultureInfo.InvariantCulture, out int number) && DataStorage.VersionBundle < number;
    }

    private static void ShowVersionAlert(string texts, Action<string, int> onClose) =>
        AlertPop.Show("VersionError", $"{texts}_Title", $"{texts}_Msg", ["AP_Yes", "AP_No"], onClose, priority: true, 700);

    private static void OpenStore(string id, int button)
    {
        if (button == 0)
            WebLink.Open(MachineSettings.Current.StorePage);
    }

    /// <summary>
    /// Quits whichever button was pressed; button 0 opens the store page before that.
    /// </summary>
    private static void OpenStoreAndQuit(string id, int button)
    {
        OpenStore(id, button);
        World.Quit();
    }
}
