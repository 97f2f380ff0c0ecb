/// <summary>A pet's bowl.</summary>
public partial class HotspotPetBowl : StationaryInteractiveObject;
