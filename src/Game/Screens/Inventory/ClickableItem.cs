using Engine;

/// <summary>Something to pick up from the edge of the screen and use on a person or thing.</summary>
public partial class ClickableItem : Component;
