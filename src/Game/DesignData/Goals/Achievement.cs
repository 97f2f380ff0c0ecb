/// <summary>
/// Describes one goal as plain data; its strings start empty, not null.
/// </summary>
public class Achievement
{
    public string id = "";
    public int progressCap;
    public string rewardType = "";
    public int rewardAmount;
    public int minVersion;
    public string category = "";
}
