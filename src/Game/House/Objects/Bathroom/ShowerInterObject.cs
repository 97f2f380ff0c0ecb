/// <summary>A bathroom's shower.</summary>
public partial class ShowerInterObject : StationaryInteractiveObject;
