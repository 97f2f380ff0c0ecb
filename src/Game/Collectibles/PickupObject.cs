/// <summary>An object on the ground that can be picked up.</summary>
public partial class PickupObject : InteractiveObject;
