/// <summary>A tool that scolds the person it is used on.</summary>
public sealed class ScoldButton : ClickableItem
{
    public override bool IsForSomebody => true;

    protected override string Message => Utils.Localize("ScoldActionBar") ?? "";
}
