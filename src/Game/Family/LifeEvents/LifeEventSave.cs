/// <summary>A life event that hasn't been shown yet.</summary>
public class LifeEventSave
{
    public ELifeEventId lifeEvent = ELifeEventId.eLifeEvent_None;
    public int villagerUniqueID = -1;
    public string targetName1 = "";
    public string targetName2 = "";
    public string target1Gender = "none";
    public string target2Gender = "none";

    /// <summary>Unique ids of all children of a birth, who may be persons by the time it is shown. Older saves have none.</summary>
    public List<int> newborns = [];
}
