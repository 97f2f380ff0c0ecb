using Screens;

/// <summary>Asks whether to leave the resort for home.</summary>
public partial class ResortExitScreen : AbstractScreen;
