/*
 * Turns a JSON text of attribution data into analytics events. The basic event goes out for
 * whatever can be read; only the status "Non-Organic" leads on to a player property and a second
 * event that names the source.
 */
using CheatsMenu.Attributes;
using Engine;

/// <summary>Receives install attribution data. No service sends any here; the console can.</summary>
public sealed class AppsFlyerTrackerCallbacks : Component
{
    /// <param name="conversionData">JSON of <see cref="AppsFlyerConversionData"/>.</param>
    [Cheat("Conversion Data", "Analytics", "JSON")]
    public static void HandleConversionData(string conversionData)
    {
        Log.Info($"Conversion data: {conversionData}");
        // When Read gives null, nothing is reported beyond the log line above.
        if (AnalyticSystem.Read<AppsFlyerConversionData>(conversionData) is not { } data)
            return;
        AnalyticSystem.ReportEvent("conversion_data_basic", new() { ["af_status"] = data.af_status, ["af_message"] = data.af_message });
        if (data.af_status != "Non-Organic")
            return;

        // Media source "ads", campaign "spring" and agency "north" give "ads_spring_north"; a
        // later call overwrites it.
        AnalyticSystem.ReportUserData("nonorganic", $"{data.media_source}_{data.campaign}_{data.agency}");
        var source = new Dictionary<string, object>
        {
            ["media_source"] = data.media_source,
            ["campaign"] = data.campaign,
            ["agency"] = data.agency,
        };
        if (data.is_fb)
        {
            source["campaign_id"] = data.campaign_id;
            source["adgroup"] = data.adgroup;
            source["adgroup_id"] = data.adgroup_id;
            source["adset"] = data.adset;
            source["adset_id"] = data.adset_id;
            source["ad_id"] = data.ad_id;
        }

        AnalyticSystem.ReportEvent("conversion_data_nonorganic", source);
    }
}
