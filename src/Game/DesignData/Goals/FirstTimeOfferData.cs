/// <summary>
/// Names an offer's icons and bundle; each is empty, not null, until set.
/// </summary>
public class FirstTimeOfferData
{
    public string hudIcon = "";
    public string popupIcon = "";
    public string bundleId = "";
}
