using Screens;

/// <summary>Somebody was promoted.</summary>
public partial class PromotionScreenAnimated : AbstractScreen;
