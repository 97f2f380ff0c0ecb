using Engine;

/// <summary>The table at which the household eats.</summary>
public partial class KitchenTableIntObject : KitchenFixture
{
    private const int MaxGroceries = 4;

    /// <summary>The kinds of the groceries that were put down last, by their place on the table.</summary>
    private readonly FoodGroups[] _groceries = new FoodGroups[MaxGroceries];

    private static readonly SceneInstance<KitchenTableIntObject> s_instance = new();

    public static KitchenTableIntObject? instance => s_instance.Value;

    public static bool Exists() => instance != null;

    /// <summary>Reserves a seat for a person, always the same one if it is free.</summary>
    /// <returns>-1 if all are taken.</returns>
    public int FindPeepSlot(Villager who) => FurnitureOnMapManager.Instance.FindPeepSlot(this, who);

    /// <summary>Whether the first groceries on the table are of a kind, such as "dairy".</summary>
    public bool HasGroceriesOfType(string type)
    {
        int place = FindPlace(isTaken: true);
        return place >= 0 && NameOf(_groceries[place]) == type;
    }

    protected override string Choose(Villager person)
    {
        if (PropIsActive("Groceries"))
            return "PuttingAwayGroceries";
        if (PropIsActive("Meal0"))
            return "HavingAMealDispatch";
        if (!person.IsAdult())
            return Refuse(person, "eSayTooYoung");
        return HouseQueries.HasFoodToCook ? "PreparingAMeal" : Refuse(person, "eWorriedFood");
    }

    protected override void OnEnabled() => s_instance.Set(this);

    /// <returns>The first place for groceries that is taken or free; -1 if there is none.</returns>
    private int FindPlace(bool isTaken)
    {
        int place = props.FindIndex(place => place.Ref() is { } groceries && groceries.isActive == isTaken);
        return place < MaxGroceries ? place : -1;
    }

    private static string NameOf(FoodGroups kind) => kind switch
    {
        FoodGroups.meats => "meat",
        FoodGroups.veggies => "vegetables",
        _ => kind.ToString(),
    };
}
