using Screens;

/// <summary>The furniture sets and how far the player is with them.</summary>
public partial class FurnitureSetsMenu : AbstractScreen
{
    /// <summary>Opens it with the sets of the family trip.</summary>
    public static void OpenFT()
    {
    }
}
