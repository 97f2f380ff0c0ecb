/// <summary>One room or garden of the house with its fixtures.</summary>
public partial class Room : Engine.Component;
