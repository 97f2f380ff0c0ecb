/*
 * Stores what the tree shows of a pet, so that it does not depend on the pet still being in the
 * household. The display properties are derived from the fields and stay out of the JSON.
 */
using Newtonsoft.Json;

/// <summary>A pet on the family tree.</summary>
public class PetRecord : IDisplayableRecord
{
    public string mName = "";
    public PetGender gender = PetGender.None;
    public int age;
    public int uniqueID = -1;
    public PetType type;
    public string? textureGuid;
    public string? breed;
    public bool isDead;
    public bool isAbandoned;
    public int bodyColor;
    public int coatColor;
    public int coatID;

    /// <summary>
    /// Json.NET prefers this constructor when it reads a record; the other one needs a PetSave.
    /// </summary>
    public PetRecord()
    {
    }

    /// <summary>
    /// Age is not taken over here and stays 0 until UpdatePetRecord sets it.
    /// </summary>
    public PetRecord(PetSave pet)
    {
        mName = pet.Name;
        gender = pet.Gender;
        type = pet.Type;
        breed = pet.Breed;
        textureGuid = pet.TextureGuid;
        uniqueID = pet.UniqueId;
        bodyColor = pet.BodyGradientId;
        coatColor = pet.CoatGradientId;
        coatID = pet.CoatPatternId;
    }

    [JsonIgnore]
    public string Name => mName;

    [JsonIgnore]
    public int Age => age;

    [JsonIgnore]
    public int DisplayAge => VillagerInfo.GetAgeData().YearsOf(age);

    [JsonIgnore]
    public string? ImageGuid => textureGuid;
}
