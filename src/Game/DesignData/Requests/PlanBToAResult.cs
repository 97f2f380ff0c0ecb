public class PlanBToAResult
{
    public int Gems;
    public int Coins;
}
