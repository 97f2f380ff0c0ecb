using Newtonsoft.Json;

/// <summary>The player's test group for daily limits on rewarded ads. Only the backend writes it.</summary>
public partial class MachineLearningSave
{
    public const string UserDataKey = "machineLearningSave";

    /// <summary>-1 for no limit.</summary>
    [JsonProperty("adCaps")]
    public int AdCaps;
    public bool IsFakeControl;

    public static MachineLearningSave ControlGroup => new() { AdCaps = -1, IsFakeControl = true };

    public static MachineLearningSave CreateFromUserData(Dictionary<string, SaveValue> data) =>
        data.TryGetValue(UserDataKey, out SaveValue? value) && value.StringValue.Trim() is not ("" or "{}")
            ? value.GetRecord<MachineLearningSave>(UserDataKey) ?? ControlGroup
            : ControlGroup;
}
