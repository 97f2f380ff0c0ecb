/// <summary>The found collectibles as older saves keep them: a row of marks for each collection.</summary>
public class CollectionSave
{
    public bool[][]? collection;
    public string[]? names;
}
