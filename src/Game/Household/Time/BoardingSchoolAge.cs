/// <summary>How long children stay at boarding school.</summary>
public class BoardingSchoolAge
{
    private const string Key = "BoardingSchoolLength";

    /// <summary>Years of a short and of a long stay.</summary>
    public List<int> BoardingSchoolLength = [];

    public int ShortStay => BoardingSchoolLength.ElementAtOrDefault(0);

    public int LongStay => BoardingSchoolLength.ElementAtOrDefault(1);

    public static BoardingSchoolAge Read() => GameSave.TitleFlagObject(Key, new BoardingSchoolAge());
}
