public static partial class House2Info
{
    /// <summary>When the resort opens, and what can be found there.</summary>
    public class GeneralData
    {
        public int genToUnlock;
        public string[] collectibles = [];
        public int tutorialSeconds;
    }
}
