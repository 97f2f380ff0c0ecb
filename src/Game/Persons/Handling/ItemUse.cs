/// <summary>The result of using an item that has a special function.</summary>
public enum ItemUse
{
    /// <summary>Its other effects are applied too.</summary>
    GoesOn,
    UsedUp,

    /// <summary>It had no effect and isn't consumed.</summary>
    Kept,

    /// <summary>Like <see cref="Kept"/>, and the touch counts as a touch on the person.</summary>
    Refused,
}
