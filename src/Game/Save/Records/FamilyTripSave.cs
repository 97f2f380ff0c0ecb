/// <summary>The family's trips; times use the live event clock.</summary>
public partial class FamilyTripSave
{
    internal const string Key = "familyTripSave";

    public DateTime cooldownEndTime;
    public int tripPoints;
    public string lastTripId = "";
    public DateTime enterTime;
    public bool tripEntered;

    /// <summary>What a longer stay cost, as long as hardly any of it was used.</summary>
    public int unusedExtension;

    public void Load(Dictionary<string, SaveValue> data) => SaveSection.Load(data, Key, this);

    public void SendToSave()
    {
        SaveSection.Send(Key, this);
        SaveController.SaveGame();
    }
}
