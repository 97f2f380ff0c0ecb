using Engine;

/// <summary>What the player always sees and reaches in a house: money, food, buttons.</summary>
public partial class GameHUD : Component
{
    public void SetHUD()
    {
    }

    public void SetScoldAndPraiseInteractable(bool interactable)
    {
    }

    public void SetTripEnteredStatusFalse()
    {
    }

    public void SetTimerActive()
    {
    }
}
