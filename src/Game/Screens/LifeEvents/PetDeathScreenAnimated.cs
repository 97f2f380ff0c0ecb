using Screens;

/// <summary>A pet died.</summary>
public partial class PetDeathScreenAnimated : AbstractScreen;
