using Engine;

/// <summary>Leads to the trip on offer, and tells how long it stays.</summary>
public partial class FamilyTripIcon : Component
{
    public void Initialize() => Owner.SetActive(GameController.IsMainHouse());
}
