using Screens;

/// <summary>The furniture sets and the player's progress on them.</summary>
public partial class FurnitureSetsMenu : AbstractScreen
{
    /// <summary>Opens it with the sets of the family trip.</summary>
    public static void OpenFT()
    {
    }
}
