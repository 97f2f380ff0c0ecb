public static partial class House2Info
{
    /// <summary>Hours that one paid period of a resort worker would last. No rule uses them: they are paid as in the main house.</summary>
    public class WorkerData
    {
        public int maidHours = 24, gardenerHours = 24, sprinklerHours = 24;
    }
}
