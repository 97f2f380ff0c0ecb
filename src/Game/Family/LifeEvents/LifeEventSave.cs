/// <summary>A life event that hasn't been shown yet.</summary>
public class LifeEventSave
{
    public ELifeEventId lifeEvent = ELifeEventId.eLifeEvent_None;
    public int villagerUniqueID = -1;
    public string targetName1 = "";
    public string targetName2 = "";
    public string target1Gender = "none";
    public string target2Gender = "none";
}
