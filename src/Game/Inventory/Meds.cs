/// <summary>Medicine for a person.</summary>
public partial class Meds : ClickableItem
{
    public VillagerDisease diseaseToCure = new();

    protected override void OnWake() => status = "Medicine";
}
