/// <summary>
/// Describes one entry of a Roulette's reward list; its weight is 0 unless set.
/// </summary>
public class RouletteRewardItem
{
    public string rewardType = "";
    public int rewardAmount;
    public string rewardId = "";
    public int weight;
}
