/// <summary>An event that happens to the household, and its possible answers.</summary>
public partial class IslandEventDefinition
{
    public string id = "";

    /// <summary>"EMAIL", "PHONE", or empty to open a window immediately.</summary>
    public string eventType = "";
}
