namespace Screens;

/// <summary>Shows something that the household has just got.</summary>
public partial class BasicRewardPopup : AbstractScreen
{
    public void SetData(string itemId, int quantity)
    {
    }
}
