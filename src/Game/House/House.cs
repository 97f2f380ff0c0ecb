using Engine;

/// <summary>The building with its fixed things.</summary>
public partial class House : Component
{
    /// <summary>In the order of the house's bowls, hidden ones included.</summary>
    public static List<string> PetBowlIds { get; } = [];
}
