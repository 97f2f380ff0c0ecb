public static partial class SimLoopInfo
{
    /// <summary>How often each need is checked, in age slices, and the maximum seconds of an absence that are simulated.</summary>
    public class LoopCheckFrequency
    {
        public int
            hunger = 4, health = 3, happiness = 3, disease = 3, sickness = 1, salary = 3, eating = 1, poo = 1, energy = 2,
            energyCap = 12, starvation = 1, recuperation = 1, oldAge = 1, malfunction = 1, careerAdvance = 1,
            maxTimeToSimTotal = 86400, maxTimeToSimDaily = 31000;
    }
}
