/// <summary>A firework that a person lights.</summary>
public partial class Firework : ClickableItem
{
    /// <summary>What somebody does who can't light it.</summary>
    public string failBehaviour = "";

    protected override void OnWake() => status = "Firework";
}
