namespace Heritage;

/// <summary>How far the family has got in one career.</summary>
public sealed class Career
{
    public int Rank;
    public int MinimumRank;
    public string? CategoryName;
    public string? ID;

    /// <summary>Also the key of its display name.</summary>
    public string? Name;

    /// <summary>The best level that a member held at death; 0 is the first level.</summary>
    public int Fame;
    public float SuccessChance;
}
