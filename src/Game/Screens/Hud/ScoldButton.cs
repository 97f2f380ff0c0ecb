/// <summary>Picked up and used on a person, it scolds.</summary>
public sealed class ScoldButton : ClickableItem;
