/// <summary>A bathroom's toilet.</summary>
public partial class ToiletInterObject : StationaryInteractiveObject;
