/// <summary>What the family's letters to the player draw on.</summary>
public partial class DailyEmailSave
{
    /// <summary>Oldest first.</summary>
    public List<DailyEmailLifeEventRecord> eventHistory = [];
    public bool commentOnTimeSinceLastPlay;
}
