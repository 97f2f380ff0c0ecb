/// <summary>What became of an item with a function of its own.</summary>
public enum ItemUse
{
    /// <summary>Its other effects follow.</summary>
    GoesOn,
    UsedUp,

    /// <summary>It was of no use; nothing is taken.</summary>
    Kept,

    /// <summary>As kept, and the touch counts as one on the person.</summary>
    Refused,
}
