/// <summary>A family event that a letter may tell of.</summary>
public class DailyEmailLifeEventRecord
{
    public ELifeEventId eventId = ELifeEventId.eLifeEvent_None;
    public string targetName = "";
    public int targetUniqueId = -1;

    /// <summary>Game time.</summary>
    public DateTime timeOfEvent;
    public string targetGender = "none";
}
