public partial class Villager
{
    /// <summary>The current dish is in the oven, so finishing it takes an extra plan.</summary>
    internal bool hasUsedOven;

    /// <summary>Eats at the table on which they were dropped, or joins the others at theirs, or finds one with a meal on it.</summary>
    internal void HavingAMealAtTable(string table, string prop)
    {
        InteractiveObject? laid = this.FindPiece("TableDining", id: table, propActive: prop);
        bool isChosen = laid is not null && laid == currentObject;
        planObject = !isChosen && VillagerManager.Instance.FindSamePlanObject("TableDining") is { } theirs && theirs.PropIsActive(prop)
            ? theirs
            : laid;
        if (planObject == null)
            GiveUp();
        else
            this.Append("HavingAMeal");
    }
}
