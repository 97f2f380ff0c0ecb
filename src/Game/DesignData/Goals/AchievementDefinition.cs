/// <summary>
/// Pairs an id with a table of platform ids, which starts empty, not null.
/// </summary>
public class AchievementDefinition
{
    public string id = "";
    public Dictionary<string, string> platformIds = [];
}
