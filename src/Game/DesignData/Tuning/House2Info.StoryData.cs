public static partial class House2Info
{
    /// <summary>Seconds before the resort's first story event.</summary>
    public class StoryData
    {
        public int firstCooldown = 600;
    }
}
