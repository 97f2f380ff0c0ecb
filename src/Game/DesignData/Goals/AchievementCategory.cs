/// <summary>A tab of the goals screen.</summary>
public class AchievementCategory
{
    public string id = "";
    public string icon = "";
    public int priority;
}
