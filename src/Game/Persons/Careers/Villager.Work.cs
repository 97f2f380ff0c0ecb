// Work simulated for the time that the player was away.
public partial class Villager
{
    public void RealtimeWorkDone()
    {
    }
}
