using Newtonsoft.Json;

/// <summary>The lounge for the resort's important guests.</summary>
[JsonObject(MemberSerialization.OptIn)]
public partial class VIPSettings
{
    [JsonProperty]
    private Dictionary<string, DateTime>? vipBonusTimer = [];

    [JsonProperty]
    private bool vipLounge;

    /// <summary>By behaviour: when its bonus may be given again.</summary>
    public Dictionary<string, DateTime> VIPBonusTimer
    {
        get => vipBonusTimer ??= [];
        set => vipBonusTimer = value;
    }

    /// <summary>Offered from the second day on.</summary>
    public bool VIPLounge
    {
        get => vipLounge && GameSave.TimeSinceInstall.TotalHours > 24;
        set => vipLounge = value;
    }

    [JsonProperty("vipLoungeOpen")]
    public bool VIPLoungeOpen { get; set; }
}
