public partial class AnalyticSystem
{
    /// <summary>What is known about the player. It stays on this machine.</summary>
    public static Dictionary<string, string> UserProperties { get; } = [];

    public static void ReportUserData(string param, string value) => UserProperties[param] = value;

    public static void UpdateUserProperties(Dictionary<string, string> props)
    {
        foreach ((string key, string value) in props)
            ReportUserData(key, value);
    }

    public static void VirtualCurrencyPurchase(string item, string currency, int cost, int quantity)
    {
    }
}
