using Newtonsoft.Json;

namespace Hearthvale.GardenAndLawn;

/// <summary>The state of all lawns and flower beds, by the room they belong to.</summary>
[JsonObject(MemberSerialization.OptIn)]
public partial class LawnAndGardenManager
{
    [JsonProperty]
    public Dictionary<string, GardenBed.GardenBedData> GardenBeds = [];

    [JsonProperty]
    public Dictionary<string, LawnInfo> Lawns = [];
}
