/// <summary>Something that happens to the household, and what may be answered.</summary>
public partial class IslandEventDefinition
{
    public string id = "";

    /// <summary>"EMAIL", "PHONE", or empty for a window at once.</summary>
    public string eventType = "";
}
