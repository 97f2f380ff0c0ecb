/// <summary>A breakdown that concerns the whole house, such as a fire in the kitchen.</summary>
/// <param name="Counter">Counts its lasting repairs, up to its cap. Without one, no repair lasts.</param>
internal sealed record HouseBreakdown(string Sign, WorldState Counter = WorldState.none) : Breakdown(Sign)
{
    /// <summary>Furniture without which it can't happen.</summary>
    public string NeededFurniture { get; init; } = "";

    public override bool IsActive => House.PropIsActive(Sign);

    public override bool TryStart()
    {
        if ((Counter != WorldState.none && HouseQueries.Rooms?.IsBelowCap(Counter) != true)
            || (NeededFurniture.Length > 0 && !HouseQueries.HasFurniture(NeededFurniture)))
            return false;
        Start();
        return true;
    }

    public void Start()
    {
        EventManager.Game.OnPropActivate(Sign);
        HouseQueries.Rooms?.AddToPlayfabMalfunctions("", Sign);
    }

    public override void FinishRepair(Villager person)
    {
        Breakdowns.CountLastingRepair(Counter);
        End();
    }

    public void End()
    {
        // Plans switch off their own breakdown; others can share the plan.
        if (IsActive)
            EventManager.Game.OnPropDeactivate(Sign);
        HouseQueries.Rooms?.RemoveFromPlayFabList("", Sign);
    }
}
