using Screens;

public partial class FurnitureSetsMenu : AbstractScreen;
