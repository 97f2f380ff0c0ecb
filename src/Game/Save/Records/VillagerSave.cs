using Newtonsoft.Json;

/// <summary>The stored state of one person. The living person reads and writes it directly.</summary>
public partial class VillagerSave : IComparable<VillagerSave>, IComparable<int>, ISaveObjectListObject
{
    public int listIndex = -1;

    [JsonIgnore]
    public bool tempWorker;
    public string typeOfWorker = "";
    public int energy;
    public int happiness;
    public int happinessTrend;
    public int hunger;
    public int dirtiness;
    public int poo;
    public int fertility;
    public int procreationDesire;
    public int jumpHeight;

    /// <summary>Willing to carry and tend babies.</summary>
    public bool careGiver = true;
    public DateTime careGiverChangeTime;
    public VillagerDisease disease = new();
    public VillagerNutrition nutrition = new();
    public VillagerSkills career = new();

    /// <summary>Has earned a turn of the career wheel by work.</summary>
    public bool hasEarnedWheel;

    /// <summary>The lowest free id in the household; reused once the person is gone.</summary>
    public int id = -1;

    /// <summary>Never reused within a save.</summary>
    public int uniqueId = -1;
    public int audioTone;
    public float skinTone = -1;
    public int bodySkinId = -1;
    public int headSkinId = -1;
    public string? textureGuid;
    public string? outfitId;
    public bool outfitGranted;
    public int clothingSkinId = -1;
    public string? clothingInstanceId;
    public VillagerGender gender = VillagerGender.none;
    public VillagerCondition condition;
    public int health = 90;
    public string name = "";
    public PeepOrientation orientation;
    public List<VillagerLikes> likes = [];
    public List<VillagerLikes> dislikes = [];
    public string causeOfDeath = "";
    public string causeOfSickness = "";
    public int sourceId = -1;
    public int lastAgeProcessed;

    /// <summary>In age slices.</summary>
    public int age;
    public DateTime lastProcessed;
    public DateTime deathDay;
    public float secondsAccumulated;
    public bool leftHome;
    public bool leavingHome;
    public string leftHomeReason = "";
    public int leftHomeAge;
    public bool hasProfile;
    public bool exists = true;

    /// <summary>Babies carried.</summary>
    public int twins;

    /// <summary>The age at which the pregnancy began.</summary>
    public int impregnated;
    public string fatherLastName = "";
    public bool isPregnant;

    public VillagerSave()
    {
    }

    /// <summary>A new person; the age is in years.</summary>
    public VillagerSave(string name, VillagerGender gender, int displayAge)
    {
        TakeNewIds();
        DebugTool.LogWarning($"VILLAGER SAVE CONST {id}");
        this.name = name;
        this.gender = gender;
        lastProcessed = GameSystem.GetGameDateTime();
        lastAgeProcessed = age = VillagerInfo.GetAgeData().ageSlices * displayAge;
        audioTone = RandomController.GetInt(13, 0);
    }

    /// <param name="save">The person to copy, as far as the Copy methods name it. The career is shared.</param>
    /// <param name="fullCopy">Whether the copy is the same person; else it gets ids and a name of its own.</param>
    public VillagerSave(VillagerSave save, bool fullCopy)
    {
        if (fullCopy)
        {
            id = save.id;
            uniqueId = save.uniqueId;
            name = save.name;
        }
        else
        {
            TakeNewIds();
            name = DataStorage.VillagerNameCollection.Draw(save.gender);
        }

        CopyLooks(save);
        CopyLife(save);
        CopyNeeds(save);
    }

    public bool TempWorker
    {
        get => tempWorker;
        set => tempWorker = value;
    }

    public string TypeOfWorker
    {
        get => typeOfWorker;
        set => typeOfWorker = value;
    }

    [JsonIgnore]
    public bool HasProfile
    {
        get => hasProfile;
        set => hasProfile = value;
    }

    [JsonIgnore]
    public int HeadSkinId
    {
        get => headSkinId;
        set => headSkinId = value;
    }

    /// <summary>The last of several words.</summary>
    [JsonIgnore]
    public string LastName => LastNameOf(name);

    [JsonIgnore]
    public string FirstName => FirstNameOf(name);

    [JsonIgnore]
    public int index => listIndex;

    public void SetIndex(int index) => listIndex = index;

    public static string FirstNameOf(string name) => name[..^LastNameOf(name).Length].Trim(' ');

    private static string LastNameOf(string name) => name.Split(' ') is [_, .., var last] ? last : "";

    public int CompareTo(VillagerSave? to) => to is null ? 1 : id.CompareTo(to.id);

    public int CompareTo(int to) => id.CompareTo(to);

    private void TakeNewIds()
    {
        id = GameSave.GetFreeVillagerID();
        uniqueId = GameSave.GetFreeVillagerUniqueID();
    }

    private void CopyLooks(VillagerSave save)
    {
        audioTone = save.audioTone;
        skinTone = save.skinTone;
        bodySkinId = save.bodySkinId;
        headSkinId = save.headSkinId;
        clothingSkinId = save.clothingSkinId;
        clothingInstanceId = save.clothingInstanceId;
        gender = save.gender;
    }

    private void CopyLife(VillagerSave save)
    {
        health = save.health;
        lastProcessed = save.lastProcessed;
        lastAgeProcessed = save.lastAgeProcessed;
        age = save.age;
        exists = save.exists;
        deathDay = save.deathDay;
        isPregnant = save.isPregnant;
        twins = save.twins;
        impregnated = save.impregnated;
        career.Copy(save.career);
        disease.Set(save.disease);
        nutrition.Set(save.nutrition);
    }

    private void CopyNeeds(VillagerSave save)
    {
        energy = save.energy;
        happiness = save.happiness;
        happinessTrend = save.happinessTrend;
        hunger = save.hunger;
        dirtiness = save.dirtiness;
        poo = save.poo;
        fertility = save.fertility;
        procreationDesire = save.procreationDesire;
        jumpHeight = save.jumpHeight;
        careGiver = save.careGiver;
        careGiverChangeTime = save.careGiverChangeTime;
        likes = [.. save.likes];
        dislikes = [.. save.dislikes];
    }
}
