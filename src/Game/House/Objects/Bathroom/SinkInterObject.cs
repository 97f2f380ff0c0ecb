/// <summary>A bathroom's sink.</summary>
public partial class SinkInterObject : StationaryInteractiveObject;
