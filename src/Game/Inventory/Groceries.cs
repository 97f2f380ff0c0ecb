/// <summary>Food for the kitchen table; it can't be given to a person.</summary>
public partial class Groceries : ClickableItem
{
    public FoodGroups type;
    public bool organic;

    protected override string Message => $"{Utils.Localize(status)}  {base.Message}";

    protected override void OnWake() => status = "GroceriesOnlyInKitchen";
}
