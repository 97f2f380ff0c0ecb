/// <summary>The second house, the resort.</summary>
public partial class House2Save
{
    /// <summary>
    /// Load and SendToSave share this key; with another one, households already saved would load as
    /// if they had no resort data.
    /// </summary>
    internal const string Key = "h2Base";

    public bool unlocked;
    public bool visited;
    public int popularity;
    public float approval;
    public DateTime lastApprovalUpdate;
    public TimeSpan spentInResort;
    public string nextStoryEvent = "";

    /// <summary>Measured in play time.</summary>
    public DateTime storyEventTimer;
    public DateTime garbageTimer;
    public DateTime maidTimer;
    public DateTime maidPaidTimer;
    public DateTime gardenerTimer;
    public DateTime gardenerPaidTimer;
    public DateTime sprinklerPaidTimer;

    /// <summary>
    /// Copies into this object, so references to it stay valid.
    /// </summary>
    public void Load(Dictionary<string, SaveValue> data) => SaveSection.Load(data, Key, this);

    public void SendToSave()
    {
        // Hands over the record before the upload is requested, so that the request covers the new
        // values.
        SaveSection.Send(Key, this);
        SaveController.SaveGame();
    }
}
