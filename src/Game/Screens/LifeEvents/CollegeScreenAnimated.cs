using Screens;

/// <summary>A child leaves for college.</summary>
public partial class CollegeScreenAnimated : AbstractScreen;
