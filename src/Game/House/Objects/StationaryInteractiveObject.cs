/// <summary>A fixture that belongs to the house: the player never moves it.</summary>
public partial class StationaryInteractiveObject : InteractiveObject;
