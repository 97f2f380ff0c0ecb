/// <summary>A firework that a person lights.</summary>
public partial class Firework : ClickableItem
{
    /// <summary>The plan for a person who can't light it.</summary>
    public string failBehaviour = "";

    protected override void OnWake() => status = "Firework";
}
