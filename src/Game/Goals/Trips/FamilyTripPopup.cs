using Screens;

public partial class FamilyTripPopup : AbstractScreen
{
    /// <param name="buttonID">Where the player came from.</param>
    public static void Open(string buttonID)
    {
    }
}
