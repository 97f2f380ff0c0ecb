/// <summary>Flags that backend administrators set on a player.</summary>
public partial class UserInfo
{
    internal const string Key = "userInfo";

    public bool isTester;
    public bool isPOI;

    public void Load(Dictionary<string, SaveValue> data) => SaveSection.Load(data, Key, this);

    public void SendToSave()
    {
        SaveSection.Send(Key, this);
        SaveController.SaveGame();
    }
}
