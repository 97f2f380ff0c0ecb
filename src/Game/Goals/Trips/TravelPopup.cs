using Screens;

public partial class TravelPopup : AbstractScreen
{
    /// <param name="buttonID">The button that opened the popup.</param>
    public static void Open(string buttonID)
    {
    }
}
