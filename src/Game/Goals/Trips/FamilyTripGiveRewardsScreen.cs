using Screens;

/// <summary>Hands over what was earned on a trip.</summary>
public partial class FamilyTripGiveRewardsScreen : AbstractScreen
{
    public void SetData()
    {
    }
}
