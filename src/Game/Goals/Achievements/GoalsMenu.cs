using Screens;

public partial class GoalsMenu : AbstractScreen;
