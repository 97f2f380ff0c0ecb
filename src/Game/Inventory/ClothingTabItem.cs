namespace UI;

/// <summary>An outfit on the inventory bar.</summary>
public partial class ClothingTabItem : ClickableItem
{
    /// <summary>Dresses a person in it.</summary>
    public void Apply(Villager person)
    {
    }
}
