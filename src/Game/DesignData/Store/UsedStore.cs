/// <summary>A store listing to fetch at start-up.</summary>
public class UsedStore
{
    public string id = "";
    public int minVersion;
    public bool isEventStore;
}
