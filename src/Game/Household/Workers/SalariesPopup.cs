using Screens;

/// <summary>Asks for the next salary of a hired hand.</summary>
public partial class SalariesPopup : AbstractScreen;
