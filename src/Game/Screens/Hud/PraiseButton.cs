/// <summary>A tool that praises the person it is used on.</summary>
public sealed class PraiseButton : ClickableItem
{
    public override bool IsForSomebody => true;

    protected override string Message => Utils.Localize("PraiseActionBar") ?? "";
}
