/// <summary>
/// Groups RouletteRewardItem entries under one id; inactive and without entries until filled.
/// </summary>
public class Roulette
{
    public bool active;
    public string rouletteId = "";
    public List<RouletteRewardItem> reward = [];
}
