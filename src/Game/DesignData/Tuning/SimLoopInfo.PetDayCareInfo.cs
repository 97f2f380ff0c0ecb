public static partial class SimLoopInfo
{
    /// <summary>What a short and a long stay in day care do.</summary>
    public class PetDayCareInfo
    {
        public int
            shortTermEnergy = 10, shortTermHappiness = 10, shortTermDuration = 20, longTermEnergy = 20, longTermHappiness = 20,
            longTermDuration = 20;
    }
}
