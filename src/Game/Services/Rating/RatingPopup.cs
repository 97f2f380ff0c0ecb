using Screens;

/// <summary>Asks whether the player likes the game.</summary>
public partial class RatingPopup : AbstractScreen
{
    public void SetData(bool alternate, string previousTrigger)
    {
    }
}
