namespace UI.Store;

/// <summary>What a service does for a person or a pet.</summary>
/// <param name="IsNeeded">Whether it can be bought now; null if it always can.</param>
public sealed record Upgrade<T>(Action<T> Apply, Func<T, bool>? IsNeeded = null) where T : AbstractVillager;

/// <summary>What the services for persons and for pets share.</summary>
internal static class Upgrade
{
    /// <param name="message">A text key; "[name]" and "[value]" are replaced.</param>
    public static void ShowPurchasedPop(string message, string name, string value = "") => AlertPop.ShowAlert(
        message,
        "",
        Utils.Localize(message).Replace("[name]", name, StringComparison.Ordinal).Replace("[value]", value, StringComparison.Ordinal),
        onClose: null,
        priority: false,
        700);

    public static void Report(string service, AbstractVillager one, params ReadOnlySpan<(string Name, object Value)> details)
    {
        Dictionary<string, object> parameters = new() { ["PeepId"] = one is Pet ? one.Identifier : one.ID };
        foreach ((string name, object value) in details)
            parameters[name] = value;
        AnalyticSystem.ReportEvent("PEEPUPGRADES." + service, parameters);
    }
}
