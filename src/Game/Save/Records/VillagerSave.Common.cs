/*
 * Maps the ISaveData properties onto the person's own fields. Each property reads and writes one
 * field and stores nothing itself, so changes through the interface and to the field are the same
 * thing. JsonIgnore keeps the properties out of the JSON; a new one without it would be written as
 * an extra entry beside the fields. Two pairs of properties share a field, and two setters replace
 * null.
 */
using Newtonsoft.Json;

public partial class VillagerSave : ISaveData
{
    [JsonIgnore]
    public int Id
    {
        get => id;
        set => id = value;
    }

    [JsonIgnore]
    public int UniqueId
    {
        get => uniqueId;
        set => uniqueId = value;
    }

    [JsonIgnore]
    public string Name
    {
        get => name;
        set => name = value;
    }

    /// <summary>
    /// Null passes through here, unlike in LeftHomeReason and CauseOfDeath.
    /// </summary>
    [JsonIgnore]
    public string? TextureGuid
    {
        get => textureGuid;
        set => textureGuid = value;
    }

    [JsonIgnore]
    public int Age
    {
        get => age;
        set => age = value;
    }

    /// <summary>
    /// Shares its field with LastAgeProcessed: after setting 5 here, that one returns 5 too.
    /// </summary>
    [JsonIgnore]
    public int AgesChecked
    {
        get => lastAgeProcessed;
        set => lastAgeProcessed = value;
    }

    [JsonIgnore]
    public float SecondsAccumulated
    {
        get => secondsAccumulated;
        set => secondsAccumulated = value;
    }

    /// <summary>
    /// Shares its field with LastProcessed, so moving one date moves the other.
    /// </summary>
    [JsonIgnore]
    public DateTime LastTimeChecked
    {
        get => lastProcessed;
        set => lastProcessed = value;
    }

    [JsonIgnore]
    public int LastAgeProcessed
    {
        get => lastAgeProcessed;
        set => lastAgeProcessed = value;
    }

    [JsonIgnore]
    public DateTime LastProcessed
    {
        get => lastProcessed;
        set => lastProcessed = value;
    }

    [JsonIgnore]
    public DateTime DeathDay
    {
        get => deathDay;
        set => deathDay = value;
    }

    [JsonIgnore]
    public int Happiness
    {
        get => happiness;
        set => happiness = value;
    }

    [JsonIgnore]
    public int Health
    {
        get => health;
        set => health = value;
    }

    [JsonIgnore]
    public int Hunger
    {
        get => hunger;
        set => hunger = value;
    }

    [JsonIgnore]
    public int Dirtiness
    {
        get => dirtiness;
        set => dirtiness = value;
    }

    [JsonIgnore]
    public int Energy
    {
        get => energy;
        set => energy = value;
    }

    [JsonIgnore]
    public int HappinessTrend
    {
        get => happinessTrend;
        set => happinessTrend = value;
    }

    [JsonIgnore]
    public int Poo
    {
        get => poo;
        set => poo = value;
    }

    [JsonIgnore]
    public bool Exists
    {
        get => exists;
        set => exists = value;
    }

    [JsonIgnore]
    public bool LeavingHome
    {
        get => leavingHome;
        set => leavingHome = value;
    }

    [JsonIgnore]
    public bool LeftHome
    {
        get => leftHome;
        set => leftHome = value;
    }

    [JsonIgnore]
    public string? LeftHomeReason
    {
        get => leftHomeReason;
        // The field never receives null through this setter, so code that asks whether a reason
        // was given should test for an empty string as well.
        set => leftHomeReason = value ?? "";
    }

    [JsonIgnore]
    public int LeftHomeAge
    {
        get => leftHomeAge;
        set => leftHomeAge = value;
    }

    [JsonIgnore]
    public string? CauseOfDeath
    {
        get => causeOfDeath;
        // Null becomes an empty string, as in LeftHomeReason; clearing the cause with null
        // therefore reads back as "".
        set => causeOfDeath = value ?? "";
    }
}
