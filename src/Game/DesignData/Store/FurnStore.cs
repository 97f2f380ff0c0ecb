/// <summary>One tab of the furniture, pet or resort store.</summary>
public class FurnStore
{
    public string id { get; set; } = "";

    /// <summary>The tab shows only while this room is active; empty for every house.</summary>
    public string requiredRoom { get; set; } = "";
    public string localizedString { get; set; } = "";
    public string imageFileName { get; set; } = "";
    public int minVersion;
    public bool allowedInSale = true;
    public bool isEventStore;
    public string eventId { get; set; } = "";
}
