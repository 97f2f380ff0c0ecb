public static partial class House2Info
{
    /// <summary>Seconds of play before the resort's first story event.</summary>
    public class StoryData
    {
        public int firstCooldown = 600;
    }
}
