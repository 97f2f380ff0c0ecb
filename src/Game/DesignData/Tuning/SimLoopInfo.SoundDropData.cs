public static partial class SimLoopInfo
{
    /// <summary>How sounds fade with the camera's distance.</summary>
    public class SoundDropData
    {
        public float dropOffAdjust = 1.5f;
    }
}
