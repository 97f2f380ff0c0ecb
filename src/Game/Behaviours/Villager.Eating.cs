using Engine;

// Coming to the table, and the side of it on which somebody sits.
public partial class Villager
{
    /// <summary>By table: the ways in which people at its seats look, while it faces south-east and otherwise.</summary>
    private static readonly Dictionary<string, (string[] SouthEast, string[] Otherwise)> s_seatWays = new()
    {
        ["MarbleDiningTable"] = (["NW", "NW", "SW", "SE", "SE", "NE"], ["NE", "NE", "SE", "SW", "SW", "NW"]),
        ["OvalTable"] = (["NW", "NW", "NW", "SW", "NE", "SE", "SE"], ["NE", "NE", "NE", "SE", "NW", "SW", "SW"]),
        ["Rectangle"] = (["NW", "NW", "SW", "NE", "SE", "SE", "SE"], ["NE", "NE", "SE", "NW", "SW", "SW", "SW"]),
        ["Picnic_table"] = (["NE", "NE", "NW", "NW", "NW", "NW", "NW"], ["NW", "NW", "NE", "NE", "NE", "NE", "NE"]),
    };

    private static readonly string[] s_kitchenSeatWays = ["NE", "NE", "NE", "NE", "NW"];

    internal void HavingAMealDispatch()
    {
        if (planObject == null)
            SitAtKitchenTable();
        Append("HavingAMeal");
    }

    internal void HavingAMealKitchen()
    {
        if (!House.PropIsActive("Meal0") || KitchenTable is null)
            return;
        SitAtKitchenTable();
        Append(planSeat < 0 ? "HavingAMealNoSeats" : "HavingAMeal");
    }

    /// <summary>Joins the others at their table, or finds one with a meal on it.</summary>
    internal void HavingAMealAtTable(string table, string prop)
    {
        planObject = VillagerManager.Instance.FindSamePlanObject("TableDining");
        if (planObject.Ref()?.PropIsActive(prop) != true)
            planObject = FindPiece("TableDining", id: table, propActive: prop);
        if (planObject == null)
            GiveUp();
        else
            Append("HavingAMeal");
    }

    internal void HavingAMeal()
    {
        planObject = planObject.Ref() ?? KitchenTable;
        planSeat = planObject is KitchenTableIntObject table ? table.FindPeepSlot(this)
            : planObject is { } piece ? FurnitureOnMapManager.Instance.FindPeepSlot(piece, this)
            : -1;
        if (planSeat < 0)
            Append("HavingAMealNoSeats");
        else if (WayAtTable(planObject!, planSeat) is { } way)
            Append($"Sub-HavingAMeal-{way}");
    }

    internal void LookingForSnacksDispatch()
    {
        SitAtKitchenTable();
        if (planSeat is >= 0 and <= 4)
            Append($"LookingForSnacks{planSeat}");
    }

    private static string? WayAtTable(InteractiveObject table, int seat)
    {
        string[] ways = s_kitchenSeatWays;
        if (table.ObjectType is "TableDining" or "PicnicTable")
        {
            if (!s_seatWays.TryGetValue(table.Identifier, out var sides))
                return null;
            ways = table.facingDirection == "SE" ? sides.SouthEast : sides.Otherwise;
        }

        // The last side of the larger tables holds any number of guests.
        return seat < ways.Length ? ways[seat] : ways.Length > 6 ? ways[^1] : null;
    }
}
