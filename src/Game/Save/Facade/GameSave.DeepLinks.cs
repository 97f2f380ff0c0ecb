/*
 * Runs commands that arrive as text. HandleSwrveDeepLink cuts the text into actions and
 * ProcessDeepLinkAction matches each one by its first word, passing whatever matches no command to
 * WindowLinks as a window to open. Web links are checked first and then opened by a routine on the
 * save's instance.
 */
using System.Collections;
using CheatsMenu.Attributes;
using Engine;

/// <remarks>
/// Deep links let live events and messages open a screen, start a sale or grant a gift. Actions are separated by commas, their arguments by
/// "^".
/// </remarks>
public sealed partial class GameSave
{
    [Cheat("Commands", "DeepLink")]
    public static void HandleSwrveDeepLink(string customAction)
    {
        if (Instance is not { } save || string.IsNullOrEmpty(customAction))
            return;

        // Actions run in the order given. Since commas are cut first, an argument can't contain
        // one.
        foreach (string action in customAction.Split(',', StringSplitOptions.RemoveEmptyEntries))
            save.ProcessDeepLinkAction(action);
    }

    public void ProcessDeepLinkAction(string customAction)
    {
        // "salestart^x" becomes "salestart" and "x". Empty pieces are dropped, so "openlink^" has
        // no address, fails its pattern and ends up in the window case.
        switch (customAction.Split('^', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["salestart", var sale, ..]:
                TriggerNewDurationSale(sale);
                break;
            case ["openlink", var url, ..]:
                DisplayDelayedLink(url);
                break;
            case ["gift", ..]:
                // The backend receives the whole action, including "gift" and the separators, not
                // the split pieces.
                EventManager.Cloud.OnCloudScriptRequest("Deeplinking", customAction);
                break;
            // The value is optional: "userprop^a" sets the property "a" to an empty string.
            case ["userprop", var key, .. var value]:
                AnalyticSystem.UpdateUserProperties(new Dictionary<string, string> { [key] = value.FirstOrDefault("") });
                break;
            case ["collections", .. var collection]:
                SelectCollection(collection.FirstOrDefault("Bugs"));
                break;
            case ["event", var name, ..]:
                AnalyticSystem.ReportEvent(name);
                break;
            case var window:
                WindowLinks.Open(window, Name);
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

    public void SelectCollection(string collection) => WindowLinks.OpenCollection(collection);

    private static IEnumerator DelayLink(Uri address)
    {
        // Both waits come before the opening, so DisplayDelayedLink returns while the page is
        // still to be opened.
        yield return Wait.EndOfFrame;
        yield return Wait.For(1);
        WebLink.Open(address.AbsoluteUri);
    }
}
