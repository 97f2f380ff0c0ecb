public static partial class House2Info
{
    /// <summary>Hours that a salary pays for at the resort. The sprinkler has none.</summary>
    public class WorkerData
    {
        public int maidHours = 24, gardenerHours = 24, sprinklerHours = 24;
    }
}
