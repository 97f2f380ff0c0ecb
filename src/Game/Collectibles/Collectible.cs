/// <summary>One thing that can be found and collected.</summary>
public partial class Collectible
{
    public string name = "";
    public string pickupObject = "";
    public string icon = "";
    public int sellPrice;

    /// <summary>"Common", "Uncommon" or "Rare".</summary>
    public string rarity = "";

    /// <summary>The keys of all locations where it can spawn.</summary>
    public string locations = "";
    public string reqEvent = "";
    public List<string> reqCollectible = [];
    public bool canSpawnInHouse = true;
}
