using Screens;

/// <summary>The family through its generations.</summary>
public partial class FamilyTreeScreen : AbstractScreen;
