using Engine;

/// <summary>Base of everything that a person can use or the player can tap.</summary>
public partial class InteractiveObject : Component;
