namespace Screens;

/// <summary>Whom the household can call for help.</summary>
public partial class PhoneServiceScreen : AbstractScreen;
