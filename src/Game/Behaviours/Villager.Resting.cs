// Sitting down and sleeping.
public partial class Villager
{
    /// <summary>
    /// Inclusive: energy 35 counts as tired, 36 does not.
    /// </summary>
    private const int TiredEnergy = 35;

    internal void NappingCouch()
    {
        if (TakeSeat("CouchFurn", out _))
        {
            Insert("Sub-NappingCouch-0");
            return;
        }

        // No couch seat was free, so a random couch becomes the plan's object without being
        // claimed. With no couch at all, planObject ends up null and no plan is added.
        UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("CouchFurn"));
        if (planObject is not null)
            Insert("Sub-NappingCouch-1");
    }

    /// <summary>On a couch or a chair. Whoever is tired sinks into it; where all are taken, nobody sits on a lap.</summary>
    internal void SitDown(string type)
    {
        if (!TakeSeat(type, out _, findNearest: true))
        {
            UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(type));
            if (planObject is not null)
                Insert("Sub-UseCouch-0");
            return;
        }

        bool isTired = Energy <= TiredEnergy;
        // Only the rested plan depends on the side: a chair facing NW gives "Sub-UseCouch-1-SW", a
        // couch facing SE "Sub-UseCouch-1-SE".
        Insert(isTired ? "Sub-UseCouch-2" : $"Sub-UseCouch-1{SideOf(planObject!)}");
        Append(isTired ? "UseCouchPlanA-2" : "UseCouchPlanA-1");
    }

    internal void SleepAdult()
    {
        // The chain stops at the first seat claimed, so no second bed is held.
        if (TakeSeat("AdultBedFurn", out _) || TakeSeat("CouchFurn", out _) || TakeSeat("KidsBedFurn", out _))
            Insert($"Sub-SleepAdult-0{FrontOf(planObject!)}");
        else
            Insert("SleepKids");
    }

    internal void SleepKids()
    {
        // The position in this list is the number in the plan name, so reordering it changes both
        // the preference and the plan. An adult bed facing SE gives "Sub-SleepKids-1SE".
        string[] beds = ["KidsBedFurn", "AdultBedFurn", "CouchFurn"];
        // FindIndex stops at the first type that yields a seat; -1 means every kind failed.
        int bed = Array.FindIndex(beds, type => TakeSeat(type, out _));
        if (bed < 0)
            Insert(AnyOf("Sub-SleepKids-3SE", "Sub-SleepKids-3SW"));
        else
            Insert($"Sub-SleepKids-{bed}{FrontOf(planObject!)}");
    }

    private static string FrontOf(InteractiveObject piece) => piece.facingDirection is "SE" or "SW" ? piece.facingDirection : "";

    /// <summary>Chairs were drawn from the other side than couches.</summary>
    private static string SideOf(InteractiveObject piece) => (piece.ObjectType, piece.facingDirection) switch
    {
        ("ChairFurn", "NW") => "-SW",
        ("ChairFurn", "SE") when piece.Identifier.Contains("Office", StringComparison.Ordinal) => "-NE",
        ("ChairFurn", "SW") or (_, "NW") => "",
        (_, var way) => $"-{way}",
    };
}
