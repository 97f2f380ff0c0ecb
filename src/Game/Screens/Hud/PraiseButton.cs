/// <summary>Picked up and used on a person, it praises.</summary>
public sealed class PraiseButton : ClickableItem;
