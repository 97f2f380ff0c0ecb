using Newtonsoft.Json;

/// <summary>The lounge for the resort's important guests.</summary>
[JsonObject(MemberSerialization.OptIn)]
public partial class VIPSettings
{
    [JsonProperty]
    private Dictionary<string, DateTime>? vipBonusTimer = [];

    [JsonProperty]
    private bool vipLounge;

    [JsonProperty]
    private bool vipLoungeOpen;

    /// <summary>By behaviour: when its bonus may be given again.</summary>
    public Dictionary<string, DateTime> VIPBonusTimer
    {
        get => vipBonusTimer ??= [];
        set
        {
            vipBonusTimer = value;
            GameSave.SaveVIPLounge();
        }
    }

    /// <summary>Offered from the second day on.</summary>
    public bool VIPLounge
    {
        get => vipLounge && GameSave.TimeSinceInstall.TotalHours > 24;
        set
        {
            if (vipLounge == value)
                return;

            vipLounge = value;
            GameSave.SaveVIPLounge();
        }
    }

    public bool VIPLoungeOpen
    {
        get => vipLoungeOpen;
        set
        {
            if (vipLoungeOpen == value)
                return;

            vipLoungeOpen = value;
            GameSave.SaveVIPLounge();
        }
    }
}
