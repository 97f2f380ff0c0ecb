using Newtonsoft.Json;

/// <summary>The stored state of one pet.</summary>
[JsonObject(MemberSerialization.OptIn)]
public partial class PetSave : ISaveData, ISaveObjectListObject, IComparable<PetSave>, IComparable<int>
{
    [JsonProperty("listIndex")]
    public int ListIndex { get; set; } = -1;

    [JsonProperty("id")]
    public int Id { get; set; } = -1;

    [JsonProperty("uniqueId")]
    public int UniqueId { get; set; } = -1;

    [JsonProperty("type")]
    public PetType Type { get; set; }

    [JsonProperty("breed")]
    public string? Breed { get; set; }

    [JsonProperty("gender")]
    public PetGender Gender { get; set; }

    [JsonProperty("name")]
    public string Name { get; set; } = "";

    /// <summary>In age slices.</summary>
    [JsonProperty("age")]
    public int Age { get; set; }

    [JsonProperty("health")]
    public int Health { get; set; } = 100;

    [JsonProperty("happiness")]
    public int Happiness { get; set; } = 100;

    [JsonProperty("happinessTrend")]
    public int HappinessTrend { get; set; }

    [JsonProperty("hunger")]
    public int Hunger { get; set; } = 1;

    [JsonProperty("energy")]
    public int Energy { get; set; } = 100;

    [JsonProperty("training")]
    public int Training { get; set; }

    [JsonProperty("poo")]
    public int Poo { get; set; }

    [JsonProperty("isSick")]
    public bool IsSick { get; set; }

    [JsonProperty("dirtiness")]
    public int Dirtiness { get; set; }

    [JsonProperty("lastAgeProcessed")]
    public int LastAgeProcessed { get; set; }

    [JsonProperty("lastProcessed")]
    public DateTime LastProcessed { get; set; }

    [JsonProperty("baseGradientId")]
    public int BodyGradientId { get; set; }

    [JsonProperty("coatGradientId")]
    public int CoatGradientId { get; set; }

    [JsonProperty("coatPatternId")]
    public int CoatPatternId { get; set; }

    [JsonProperty("textureGUID")]
    public string? TextureGuid { get; set; }

    [JsonProperty("deathDay")]
    public DateTime DeathDay { get; set; }

    [JsonProperty("exists")]
    public bool Exists { get; set; } = true;

    [JsonProperty("leavingHome")]
    public bool LeavingHome { get; set; }

    [JsonProperty("leftHome")]
    public bool LeftHome { get; set; }

    [JsonProperty("leftHomeReason")]
    public string? LeftHomeReason { get; set; }

    [JsonProperty("leftHomeAge")]
    public int LeftHomeAge { get; set; }

    [JsonProperty("agesChecked")]
    public int AgesChecked { get; set; }

    [JsonProperty]
    public float SecondsAccumulated { get; set; }

    [JsonProperty("causeOfDeath")]
    public string? CauseOfDeath { get; set; }

    [JsonProperty("petBowlId")]
    public string? PetBowlId { get; set; }

    /// <summary>The same as <see cref="LastProcessed"/>.</summary>
    public DateTime LastTimeChecked
    {
        get => LastProcessed;
        set => LastProcessed = value;
    }

    public int index => ListIndex;

    public void SetIndex(int index) => ListIndex = index;

    public int CompareTo(PetSave? other) => other is null ? 1 : Id.CompareTo(other.Id);

    public int CompareTo(int other) => Id.CompareTo(other);
}
