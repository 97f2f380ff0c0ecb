/// <summary>How often something happened to the household in this session.</summary>
public class StatDefinition
{
    public string name = "";
    public float count;
    public bool isInt = true;

    /// <summary>A person counts only once.</summary>
    public bool singular;
    public List<Villager?> references = [];

    public StatDefinition()
    {
    }

    public StatDefinition(string name, float count, bool singular, bool isInt)
    {
        this.name = name;
        this.count = count;
        this.singular = singular;
        this.isInt = isInt;
    }
}
