using Screens;

public partial class TravelPopup : AbstractScreen
{
    /// <param name="buttonID">Where the player came from.</param>
    public static void Open(string buttonID)
    {
    }
}
