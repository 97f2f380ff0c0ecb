/// <summary>Picked up and used on a person, it praises.</summary>
public sealed class PraiseButton : ClickableItem
{
    protected override string Message => Utils.Localize("PraiseActionBar") ?? "";
}
