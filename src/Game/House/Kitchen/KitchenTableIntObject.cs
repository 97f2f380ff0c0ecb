using Engine;
using Engine.Drawing;

/// <summary>The table at which the household eats.</summary>
public partial class KitchenTableIntObject : StationaryInteractiveObject
{
    private const int MaxGroceries = 4;

    private static readonly Dictionary<string, string> s_foods = new()
    {
        ["GoodGroceries1"] = "grains",
        ["Groceries1"] = "grains",
        ["GoodGroceries2"] = "dairy",
        ["Groceries2"] = "dairy",
        ["GoodGroceries3"] = "meat",
        ["Groceries3"] = "meat",
        ["GoodGroceries4"] = "vegetables",
        ["Groceries4"] = "vegetables",
        ["icon_petgroceriesorganic_ingame_0"] = "petFood",
        ["icon_petgroceriesstandard_ingame_0"] = "petFood",
    };

    private static readonly SceneInstance<KitchenTableIntObject> s_instance = new();

    public KitchenTableIntObject() => hotSpotPlanID = Decide;

    public static KitchenTableIntObject? instance => s_instance.Value;

    public static bool Exists() => instance != null;

    /// <summary>Reserves a seat for a person, always the same one if it is free.</summary>
    /// <returns>-1 if all are taken.</returns>
    public int FindPeepSlot(Villager who)
    {
        int count = SitPointCount;
        if (count == 0)
            return -1;
        int preferred = who.FirstName.Length % count;
        return Enumerable.Range(0, count).Prepend(preferred)
            .Append(-1).First(seat => seat < 0 || IsSemaphoreFree($"Seat{seat}", who.Identifier));
    }

    /// <summary>Whether the groceries that were put down first are of a kind, such as "dairy".</summary>
    public bool HasGroceriesOfType(string type) =>
        props.Take(MaxGroceries)
            .FirstOrDefault(place => place.Ref() is { isActive: true })
            ?.Owner.GetInChildren<SpriteRenderer>()?.Sprite?.Name is { } picture
        && s_foods.GetValueOrDefault(picture) == type;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person || decision != Decide)
            return "";
        if (PropIsActive("Groceries"))
            return "PuttingAwayGroceries";
        if (PropIsActive("Meal0"))
            return "HavingAMealDispatch";
        if (!person.IsAdult())
            return Refuse(person, "eSayTooYoung");
        return HouseQueries.HasFoodToCook ? "PreparingAMeal" : Refuse(person, "eWorriedFood");
    }

    protected override void OnEnabled() => s_instance.Set(this);

    protected override void OnDisabled()
    {
        base.OnDisabled();
    }
}
