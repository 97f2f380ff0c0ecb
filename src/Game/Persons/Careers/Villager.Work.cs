// Work that was done while nobody looked.
public partial class Villager
{
    public void RealtimeWorkDone()
    {
    }
}
