using Screens;

/// <summary>Somebody died.</summary>
public partial class DeathScreenAnimated : AbstractScreen;
