/// <summary>Clothes that count as one set; an empty part matches anything.</summary>
public class ClothingSetDefinition
{
    public string hat = "";
    public string torso = "";
    public string legs = "";

    /// <summary>The clip that wearing the full set switches to.</summary>
    public string animation = "";
}
