/*
 * Handles a tapped message by sending its link to the cloud script "Deeplinking". The answer
 * arrives through CloudScriptResponse, and HandleDeepLinkResponse listens only until that script
 * has replied. A message without a readable, non-empty link sends no request.
 */
using CheatsMenu.Attributes;
using Engine;
using Newtonsoft.Json;

/// <content>Messages inside the game may carry a link that grants something. No service sends any here; the console can.</content>
public sealed partial class AnalyticSystem
{
    public sealed record InAppNotificationDeeplink(string? deeplink);

    /// <param name="message">JSON with the member "deeplink".</param>
    [Cheat("Tap Message", "Analytics", "{\"deeplink\":\"gift^...\"}")]
    public static void HandleInAppNotification(string message)
    {
        Log.Info($"Message tapped: {message}");
        if (Read<InAppNotificationDeeplink>(message)?.deeplink is not { Length: > 0 } link)
            return;
        // Removing first keeps a single subscription after repeated taps; removing an absent
        // handler does nothing.
        EventManager.Cloud.CloudScriptResponse -= HandleDeepLinkResponse;
        EventManager.Cloud.CloudScriptResponse += HandleDeepLinkResponse;
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", link);
    }

    /// <summary>
    /// Gives null for malformed JSON, which is logged, and also for the JSON text null, so callers
    /// must test the result.
    /// </summary>
    internal static T? Read<T>(string json) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException error)
        {
            Log.Error(error, "A message to the player can't be read");
            return null;
        }
    }

    private static void HandleDeepLinkResponse(string function, object? args)
    {
        // Answers from other cloud scripts pass by and leave the subscription in place.
        if (function == "Deeplinking")
            EventManager.Cloud.CloudScriptResponse -= HandleDeepLinkResponse;
    }
}
