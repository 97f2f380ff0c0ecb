public enum FoodGroups
{
    grains = 0,
    meats = 1,
    dairy = 2,
    veggies = 3,

    /// <summary>All four.</summary>
    maxFoodGroups = 4,
    petFood = 5,
}
