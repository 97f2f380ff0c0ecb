using System.Globalization;
using Engine;
using Newtonsoft.Json;

/// <content>An event has a name of an area and what happened there, such as "CURRENCY.SPENT", and parameters.</content>
public sealed partial class AnalyticSystem
{
    /// <summary>Prefixes of the events sent to the attribution service.</summary>
    private static readonly string[] ApsFlyerEventTriggers =
        ["HOUSE.RenovateRoom", "ADS.AD_COMPLETE", "RESORT.RenovateRoom", "HOUSE.ChangeRoom", "RESORT.ChangeRoom"];

    /// <summary>Prefixes of the events sent to the app analytics service.</summary>
    private static readonly string[] FirebaseEventTriggers =
        ["HOUSE.RenovateRoom", "RESORT.RenovateRoom", "HOUSE.ChangeRoom", "RESORT.ChangeRoom"];

    public static void ReportEvent(string event_name) => ReportEvent(event_name, []);

    public static void ReportEvent(string event_name, string param, string value) => ReportEvent(event_name, new() { [param] = value });

    public static void ReportEvent(string event_name, string param, int value) => ReportEvent(event_name, new() { [param] = value });

    public static void ReportEvent(string event_name, string param, float value) => ReportEvent(event_name, new() { [param] = value });

    /// <param name="param">The common parameters are added to it, so don't reuse it for another event.</param>
    public static void ReportEvent(string event_name, Dictionary<string, object>? param)
    {
        if (Instance == null)
            Log.Error($"system not initialized yet {event_name}");

        param ??= [];
        if (!event_name.StartsWith("conversion_data", StringComparison.Ordinal))
            AddCommon(param);
        CrashylticsDebug($"analytic event: {event_name}");

        var texts = param.ToDictionary(pair => pair.Key, pair => TextOf(pair.Value));
        Telemetry.Write(TelemetryService.Engagement, event_name, param!);
        if (IsTriggered(ApsFlyerEventTriggers, event_name))
            Telemetry.Write(TelemetryService.Attribution, event_name, texts.ToDictionary(pair => pair.Key, object? (pair) => pair.Value));
        if (IsTriggered(FirebaseEventTriggers, event_name))
            LogFirebaseEvent(event_name, param);
        EventManager.System.OnEventTriggered(event_name, texts);
    }

    /// <summary>Adds a line to the crash report log.</summary>
    public static void CrashylticsDebug(string message)
    {
        if (Instance is { crashlyticsInit: true })
            CrashReporter.Log(message);
    }

    /// <summary>Sends an event to the app analytics service, which accepts only numbers and strings.</summary>
    public static void LogFirebaseEvent(string name, Dictionary<string, object>? parameters)
    {
        if (!string.IsNullOrEmpty(name) && parameters is { Count: > 0 })
            Telemetry.Write(TelemetryService.App, name, parameters.ToDictionary(pair => pair.Key, pair => Plain(pair.Value)));

        static object? Plain(object? value) =>
            value is int or long or float or double or string ? value : JsonConvert.SerializeObject(value);
    }

    private static void AddCommon(Dictionary<string, object> param)
    {
        param.TryAdd("sessions", GameSave.GameLaunch);
        param.TryAdd("daysActive", GameSave.DaysActive);
        param.TryAdd("coinbalance", TextOf(GameSave.GetCurrency(Currency.Coins)));
        param.TryAdd("scene", GameController.IsSecondHouse() ? "Resort" : GameController.IsOwnedHouse() ? "MainHouse" : "FamilyTrip");
    }

    private static bool IsTriggered(string[] triggers, string name) =>
        Array.Exists(triggers, trigger => name.StartsWith(trigger, StringComparison.Ordinal));

    private static string TextOf(object? value) => value is null ? "null" : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
