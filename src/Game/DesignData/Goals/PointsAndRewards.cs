/// <summary>What a family trip gives at a number of points.</summary>
public class PointsAndRewards
{
    public int points;
    public string reward = "";
}
