public class ResortStoryEventDefinition
{
    public string id = "";
    public int genRequired;
    public int popRequired;
    public List<string> eventsRequired = [];
    public List<string> collectibleRequired = [];
    public string eventType = "";
    public bool choiceEvent;

    /// <summary>Coins and items by the chosen answer.</summary>
    public List<int> coinReward = [];
    public List<string> itemReward = [];
    public int cooldown;
}
