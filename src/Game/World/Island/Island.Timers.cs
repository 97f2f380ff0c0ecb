public partial class Island
{
    public static void StartGGPlayingTimer()
    {
    }

    public static void StartGGFlickeringTimer()
    {
    }
}
