/*
 * Reads one feature flag from the remote variables that carry its resID in their names; Define
 * registers the copies and the inherited Update runs them.
 */
using Newtonsoft.Json;

/// <summary>A feature flag.</summary>
public sealed class SWRVEBasicResources(string resID = "") : RemoteRecord
{
    /// <summary>0 is off.</summary>
    public int active;
    public string sku = Currency.Coins;
    public int duration;
    public int timeInitial;

    [JsonIgnore]
    public string resID { get; } = resID;

    public override void Define(RemoteVariables variables)
    {
        string name = $"SWRVEBasicResources_{resID}_";
        Fill(variables.Define(name + "active", 0), value => active = value);
        // The default is the text "null", not a null reference, and Update puts it in place of
        // Currency.Coins.
        Fill(variables.Define(name + "sku", "null"), value => sku = value);
        Fill(variables.Define(name + "duration", 0), value => duration = value);
        Fill(variables.Define(name + "timeInitial", 0), value => timeInitial = value);
    }
}
