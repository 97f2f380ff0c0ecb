using Newtonsoft.Json;

/// <summary>The career wheel: who has earned a turn, and what the last one won until a career step uses it.</summary>
public partial class RouletteSettings
{
    public DateTime RouletteTimer;
    public int careerBonusMultiplier = 1;
    public int coinBonusMultiplier = 1;

    /// <summary>The unique id of whoever earned the wheel that hasn't been turned yet; null if there is none.</summary>
    public int? earnedBy;

    [JsonIgnore]
    public int CareerBonusMultiplier
    {
        get => careerBonusMultiplier;
        set => Store(ref careerBonusMultiplier, value);
    }

    [JsonIgnore]
    public int CoinBonusMultiplier
    {
        get => coinBonusMultiplier;
        set => Store(ref coinBonusMultiplier, value);
    }

    private static void Store(ref int field, int value)
    {
        if (field == value)
            return;

        field = value;
        GameSave.SaveRouletteSettings();
    }
}
