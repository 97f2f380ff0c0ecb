using Screens;

public partial class FamilyTripPopup : AbstractScreen
{
    /// <param name="buttonID">The button that opened the popup.</param>
    public static void Open(string buttonID)
    {
    }
}
