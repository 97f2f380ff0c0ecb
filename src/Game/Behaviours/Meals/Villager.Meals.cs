public partial class Villager
{
    /// <summary>The current dish is in the oven, so finishing it takes an extra plan.</summary>
    internal bool hasUsedOven;

    /// <summary>Joins the others at their table, or finds one with a meal on it.</summary>
    internal void HavingAMealAtTable(string table, string prop)
    {
        planObject = VillagerManager.Instance.FindSamePlanObject("TableDining");
        if (planObject?.PropIsActive(prop) != true)
            planObject = this.FindPiece("TableDining", id: table, propActive: prop);
        if (planObject == null)
            GiveUp();
        else
            this.Append("HavingAMeal");
    }
}
