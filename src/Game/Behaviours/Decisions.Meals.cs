// Cooking, eating together, snacks and groceries.
public static partial class Decisions
{
    /// <summary>
    /// Cooking and eating are tied together by names: CookFor and HavingAMealAtTable get the same
    /// pair for each dining table, such as "OvalTable" and "MealOvalTable", so change them
    /// together. PreparingMealEnd hands CallToTable the name "HavingAMealDispatch", which is itself
    /// a label in this list.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Meals() =>
    [
        ("PreparingMeal", person => person.PreparingMeal()),
        ("PreparingAMeal3", person => person.ChooseDish()),
        ("PreparingAMeal4", person => person.FinishDish()),
        ("PreparingMealActivateProp", person => person.ServeMeal()),
        ("PreparingMealEnd", person => person.CallToTable("HavingAMealDispatch")),
        ("PreparingPicnicEnd", person => person.CallToTable("EatAtPicnicTable")),
        ("PreparingAMealPicnicTable", person => person.CookFor("PicnicTable", "Picnic_table", "PicnicMeal")),
        ("PreparingAMealRectTable", person => person.CookFor("TableDining", "Rectangle", "MealRectTable")),
        ("PreparingAMealOvalTable", person => person.CookFor("TableDining", "OvalTable", "MealOvalTable")),
        ("PreparingAMealMarbleTable", person => person.CookFor("TableDining", "MarbleDiningTable", "MealMarbleTable")),
        ("HavingAMealDispatch", person => person.HavingAMealDispatch()),
        ("HavingAMealRect", person => person.HavingAMealAtTable("Rectangle", "MealRectTable")),
        ("HavingAMealOval", person => person.HavingAMealAtTable("OvalTable", "MealOvalTable")),
        ("HavingAMealMarbleTable", person => person.HavingAMealAtTable("MarbleDiningTable", "MealMarbleTable")),
        ("HavingAMealKitchen", person => person.HavingAMealKitchen()),
        ("HavingAMeal", person => person.HavingAMeal()),
        ("HaveBreakfast", person => person.Append(Food > 10 ? "Sub-HaveBreakfast-1" : "Sub-HaveBreakfast-0")),
        ("HeatUpFood", person =>
        {
            // This is the same border as in HaveBreakfast, where Food > 10 picks the other plan,
            // but the snack check lies one lower. With exactly 10, breakfast takes
            // "Sub-HaveBreakfast-0" and this plan is inserted, yet the snack check still takes
            // "FoodCheck1".
            if (Food < 11)
                person.Insert("Sub-HeatUpFood");
        }),
        ("PeepSnackFoodCheck", person => person.Insert(Food > 9 ? "Sub-LookingForSnacks0-FoodCheck1" : "Sub-LookingForSnacks0-FoodCheck0")),
        ("LookingForSnacksDispatch", person => person.LookingForSnacksDispatch()),
        ("WorkKitchenDispatch", person => person.WorkKitchenDispatch()),
        ("PuttingAwayGroceries", person => person.PuttingAwayGroceries()),
        ("PuttingAwayPetFood", _ =>
        {
            // The villager is ignored and every pet in the manager's list is adjusted, so each
            // villager who reaches this label applies both changes to all pets again.
            foreach (Pet pet in VillagerManager.Instance.Pets)
            {
                pet.AdjustHunger(5);
                pet.AdjustHappiness(5);
            }
        }),
    ];

    /// <summary>
    /// The amount is read from the save at each use, so decisions see the current value; nothing is
    /// spent here.
    /// </summary>
    private static int Food => GameSave.GetCurrency("FD");
}
