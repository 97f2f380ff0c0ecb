/// <summary>Picked up and used on a person, it scolds.</summary>
public sealed class ScoldButton : ClickableItem
{
    protected override string Message => Utils.Localize("ScoldActionBar") ?? "";
}
