using Screens;

/// <summary>The letter that the household gets or writes.</summary>
public partial class DailyEmailScreen : AbstractScreen;
