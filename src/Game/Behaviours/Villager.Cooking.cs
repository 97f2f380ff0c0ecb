/*
 * Takes a meal from the choice of table to the call for the others, by adding named plans and
 * keeping the place in planObject, planProp and planSeat. CookFor sets these three for a given
 * table; PreparingMeal keeps a dining or picnic table and otherwise falls back to the kitchen
 * table. ChooseDish has to come before FinishDish, which reads hasUsedOven and clears it.
 * ServeMeal then shows planProp on the table, and CallToTable hands that same table to the others.
 */
using Engine;

// The cook's side of a meal.
public partial class Villager
{
    /// <summary>
    /// With 10 in stock the cook is turned away, with 11 the meal goes ahead. The check itself
    /// deducts nothing.
    /// </summary>
    private const int FoodForMeal = 11;

    /// <summary>The oven needs somebody to look after it.</summary>
    private bool hasUsedOven;

    private static KitchenTableIntObject? KitchenTable => KitchenTableIntObject.instance.Ref();

    internal void PreparingMeal()
    {
        // The cook itself counts.
        if (VillagerManager.Instance.GetAmountOfVillagerDoingContains("PreparingAMeal") > 1)
        {
            GiveUp();
            return;
        }

        // A null planObject matches too, so a cook who did not come through CookFor gets the
        // kitchen table and its prop.
        if (planObject.Ref()?.ObjectType is not ("TableDining" or "PicnicTable"))
        {
            SitAtKitchenTable();
            planProp = "Meal0";
        }

        if (GameSave.GetCurrency("FD") < FoodForMeal)
        {
            Append("Sub-PreparingAMeal-0");
            return;
        }

        // Adds either two of these steps or none, never a single one.
        for (int i = RandomController.Chance(50) ? 2 : 0; i > 0; i--)
            Append(AnyOf("Sub-PreparingAMeal-1", "Sub-PreparingAMeal-2"));
        if (RandomController.Chance(50))
            Append("Sub-PreparingAMeal-3");
        Append("Sub-PreparingAMeal-3");
        Append("Sub-PreparingAMeal-4");
    }

    /// <summary>A better kitchen knows more dishes.</summary>
    internal void ChooseDish()
    {
        int dish = RandomController.GetInt(GameSave.GetTechLevel(TechType.kitchen) < 2 ? 4 : 6, 0);
        // Dish 3 becomes Sub-PreparingAMeal-8 and is the only one that makes FinishDish add step
        // 14 for certain.
        hasUsedOven = dish == 3;
        Append($"Sub-PreparingAMeal-{dish + 5}");
    }

    internal void FinishDish()
    {
        for (int i = 0; i < 2; i++)
            Append(AnyOf("Sub-PreparingAMeal-19", "Sub-PreparingAMeal-11", "Sub-PreparingAMeal-12", "Sub-PreparingAMeal-13"));
        if (hasUsedOven)
            Append("Sub-PreparingAMeal-14");
        else if (RandomController.Chance(50))
            Append("Sub-PreparingAMeal-15");
        hasUsedOven = false;
        Append("Sub-PreparingAMeal-16");
        if (RandomController.Chance(50))
            Append("Sub-PreparingAMeal-17");
        Append("Sub-PreparingAMeal-18");
    }

    internal void ServeMeal()
    {
        if (planObject.Ref() is not { } table || planProp.Length == 0)
            GiveUp();
        else if (table is KitchenTableIntObject)
            EventManager.Game.OnPropActivate(planProp);
        else
            table.ActivateProp(planProp);
    }

    internal void CallToTable(string plan)
    {
        if (planObject.Ref() is { } table)
            VillagerManager.Instance.MakeAllVillagersDoIt(plan, table, 0, int.MaxValue, VillagerGender.none, 0);
    }

    /// <param name="prop">Shows the meal on the table.</param>
    internal void CookFor(string type, string table, string prop)
    {
        if (FindPiece(type, id: table) is not { } piece)
        {
            GiveUp();
            return;
        }

        (planObject, planProp, planSeat) = (piece, prop, FurnitureOnMapManager.Instance.FindPeepSlot(piece, this));
        Append("PreparingAMeal");
    }

    internal void WorkKitchenDispatch()
    {
        if (IsCaringForBaby())
        {
            Remark("eSayNotUpForIt");
            StartPlan("ShakeHead");
        }
        else
        {
            StartBehaviour("WorkKitchen0");
        }
    }

    /// <summary>
    /// Without a kitchen table this leaves planObject null and planSeat at -1, which the eating
    /// methods read as no seat.
    /// </summary>
    private void SitAtKitchenTable() => (planObject, planSeat) = (KitchenTable, KitchenTable?.FindPeepSlot(this) ?? -1);
}
