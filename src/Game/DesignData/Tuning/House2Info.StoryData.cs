public static partial class House2Info
{
    /// <summary>Seconds of play before the resort's first story event, and before the next if one is put off.</summary>
    public class StoryData
    {
        public int firstCooldown = 600, putOffCooldown = 600;
    }
}
