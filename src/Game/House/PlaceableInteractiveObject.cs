/// <summary>A piece of furniture that the player places and moves.</summary>
public partial class PlaceableInteractiveObject : InteractiveObject;
