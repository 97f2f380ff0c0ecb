/// <summary>A washer or dryer that burns: broken furniture stands in its place, so nothing else is saved.</summary>
internal sealed record MachineFire(string Sign) : Breakdown(Sign)
{
    public override bool IsActive =>
        FurnitureOnMapManager.Present?.DoesFurnitureOfTypeExistAndActive(Sign) == true;

    public override IReadOnlyList<string> Props => [];

    public override bool TryStart() => HouseQueries.Rooms?.IsBelowCap(WorldState.Dryer) == true && BreakAny();

    /// <summary>Sets a washer or a dryer on fire.</summary>
    /// <returns>False if there is none.</returns>
    public static bool BreakAny() => FurnitureOnMapManager.Present?.ReplaceLaundryWithBroken(
        HouseQueries.HasFurniture("LaundryWasherFurn"),
        HouseQueries.HasFurniture("LaundryDryerFurn")) == true;

    public static void RepairAll()
    {
        foreach (MachineFire fire in Breakdowns.All.OfType<MachineFire>())
            foreach (PlaceableInteractiveObject machine in FurnitureOnMapManager.Instance.GetAllFurnitureOfType(fire.Sign).ToArray())
                FurnitureOnMapManager.Instance.ReplaceBrokenLaundry(machine);
    }

    public override void FinishRepair(Villager person) => Breakdowns.CountLastingRepair(WorldState.Dryer);

    // Whoever carries the extinguisher to one fire passes the machines by.
    protected override bool IsRepair(string plan) => Breakdowns.All.Any(fire => fire.IsFire && fire.Repair == plan);
}
