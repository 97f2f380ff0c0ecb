using Screens;

/// <summary>Covers the game while the household goes to rest.</summary>
public partial class PausingMenu : AbstractScreen;
