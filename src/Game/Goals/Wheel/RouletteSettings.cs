using Newtonsoft.Json;

/// <summary>What the last turn of the career wheel won, until a career step uses it.</summary>
public partial class RouletteSettings
{
    public DateTime RouletteTimer;
    public int careerBonusMultiplier = 1;
    public int coinBonusMultiplier = 1;

    [JsonIgnore]
    public int CareerBonusMultiplier
    {
        get => careerBonusMultiplier;
        set => careerBonusMultiplier = value;
    }

    [JsonIgnore]
    public int CoinBonusMultiplier
    {
        get => coinBonusMultiplier;
        set => coinBonusMultiplier = value;
    }
}
