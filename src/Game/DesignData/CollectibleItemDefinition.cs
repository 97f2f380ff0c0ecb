/// <summary>
/// Describes one collectible, naming its collection and appearance group by string; strings start
/// empty instead of null, numbers at zero.
/// </summary>
public class CollectibleItemDefinition
{
    public string id = "";
    public string sprite = "";
    public string gameSprite = "";
    public string collection = "";
    public string type = "";
    public string requiredItem = "";
    public int appearanceMinDay;
    public string appearanceGroup = "";
    public int appearancesPerSession;
    public int numAppearancesThisSession;
}
