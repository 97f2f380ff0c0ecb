/// <summary>Something that lies about and can be picked up.</summary>
public partial class PickupObject : InteractiveObject;
