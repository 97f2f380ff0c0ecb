using Newtonsoft.Json;

/// <summary>Something broken that waits for repair.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class Malfunction
{
    public Malfunction()
    {
    }

    public Malfunction(string r, string p)
    {
        Room = r;
        Prop = p;
    }

    /// <summary>Empty when it concerns the whole house.</summary>
    [JsonProperty]
    public string Room { get; set; } = "";

    [JsonProperty]
    public string Prop { get; set; } = "";
}
