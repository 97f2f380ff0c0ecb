/// <summary>A reward that waits for the player, with the score that earned it.</summary>
public class PendingReward
{
    public string id = "";
    public int score;

    /// <summary>Amounts by item.</summary>
    public Dictionary<string, int> rewards = [];

    public PendingReward()
    {
    }

    public PendingReward(string id, int score, Dictionary<string, int> rewards)
    {
        this.id = id;
        this.score = score;
        this.rewards = rewards;
    }
}
