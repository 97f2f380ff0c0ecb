using Engine;

/// <summary>Opens the trip on offer and shows its remaining time.</summary>
public partial class FamilyTripIcon : Component
{
    public void Initialize() => Owner.SetActive(GameController.IsMainHouse());
}
