using Newtonsoft.Json;

/// <summary>A person on the family tree. The record outlives the person.</summary>
public class VillagerRecord : IDisplayableRecord
{
    public string mName = "";
    public VillagerGender gender = VillagerGender.none;

    /// <summary>In age slices, as of the last update.</summary>
    public int age;
    public int headSkin = -1;
    public int torsoSkin = -1;
    public float skinTint;
    public int uniqueID = -1;
    public bool isDead;

    /// <summary>Alive when the next generation began.</summary>
    public bool isAbandoned;

    /// <summary>For a head of the family who was a child in the record before: that record's index in the tree.</summary>
    public int prevGenerationLink = -1;
    public string career = "";
    public string? textureGuid;
    public List<VillagerLikes> likes = [];
    public List<VillagerLikes> dislikes = [];

    public VillagerRecord()
    {
    }

    /// <summary>A copy for display: alive and without history.</summary>
    public VillagerRecord(VillagerRecord other)
    {
        mName = other.mName;
        gender = other.gender;
        headSkin = other.headSkin;
        torsoSkin = other.torsoSkin;
        skinTint = other.skinTint;
        textureGuid = other.textureGuid;
        uniqueID = other.uniqueID;
        age = other.age;
    }

    [JsonIgnore]
    public string Name => mName;

    [JsonIgnore]
    public int Age => age;

    [JsonIgnore]
    public int DisplayAge => VillagerInfo.GetAgeData().YearsOf(age);

    [JsonIgnore]
    public string? ImageGuid => textureGuid;

    [JsonIgnore]
    public bool IsBaby => DisplayAge < 2;

    public void Init(VillagerSave save)
    {
        mName = save.FirstName;
        gender = save.gender;
        headSkin = save.headSkinId;
        torsoSkin = save.bodySkinId;
        skinTint = save.skinTone;
        textureGuid = save.textureGuid;
        uniqueID = save.uniqueId;
    }
}
