// Keeping the workshop in order. What there is to do depends on the tools that the household has bought.
public partial class Villager
{
    /// <summary>
    /// Runs tend only once planRoom holds a room with the first work station. Without one, planRoom
    /// ends up null and nothing is queued.
    /// </summary>
    internal void TendWorkshop(Action tend)
    {
        planRoom = Rooms?.FindWorkRoom("workStation1Object", this, null);
        if (planRoom != null)
            tend();
    }

    /// <summary>
    /// The tests are independent, so several parts can be queued, in this order. The closing plan
    /// is queued whatever the household owns.
    /// </summary>
    internal void Polish()
    {
        AppendIf(OwnsAny("WorkshopToolwall", "WorkshopShopvac", "OfficeCircularFile"), "Sub-Polishing1");
        AppendIf(OwnsAny("WorkshopPartsbox", "WorkshopRedToolbox"), "Sub-Polishing2");
        AppendIf(OwnsAny("WorkshopPortableToolBox", "WorkshopLathe"), "Sub-Polishing3");
        AppendIf(OwnsAny("WorkshopGrinder", "WorkshopDrillpress"), "Sub-Polishing4");
        AppendIf(
            !OwnsAny("WorkshopGrinder", "WorkshopDrillpress", "WorkshopToolwall", "WorkshopRedToolbox", "WorkshopPartsbox", "WorkshopPortableToolBox"),
            "Sub-Polishing5");
        Append("Sub-PolishingEnd");
    }

    /// <summary>
    /// With a tool wall and a box but no portable box, plans 1, 2 and 3 are each queued three or
    /// four times, followed by the end plan.
    /// </summary>
    internal void OrganizeTools()
    {
        bool hasWall = Owns("WorkshopToolwall"), hasBox = OwnsAny("WorkshopPartsbox", "WorkshopRedToolbox"), hasPortable = Owns("WorkshopPortableToolBox");
        AppendSome(hasWall, "Sub-OrganizingTools1");
        AppendSome(hasBox, "Sub-OrganizingTools2");
        AppendSome(hasBox && hasWall, "Sub-OrganizingTools3");
        AppendIf(hasPortable, "Sub-OrganizingTools4");
        // Only the middle part repeats; 4 and 4B frame it once each.
        AppendSome(hasPortable, "Sub-OrganizingTools4A");
        AppendIf(hasPortable, "Sub-OrganizingTools4B");
        AppendIf(!hasWall && !hasBox && !hasPortable, "Sub-OrganizingTools5");
        Append("Sub-OrganizingToolsEnd");
    }

    internal void AdmireTools()
    {
        // Ownership is tested first, so the dice are rolled only for a household that has the
        // wall.
        AppendIf(Owns("WorkshopToolwall") && RandomController.Chance(85), "Sub-AdmiringTools1");
        AppendIf(OwnsAny("WorkshopPartsbox", "WorkshopRedToolbox"), "Sub-AdmiringTools2");
        // Adds one plan at most: whoever owns both the portable box and the shopvac gets only plan
        // 3.
        AppendFirstOwned(
            ("WorkshopPortableToolBox", "Sub-AdmiringTools3"), ("WorkshopShopvac", "Sub-AdmiringTools5"), ("WorkshopFurnace", "Sub-AdmiringTools6"));
        AppendIf(OwnsAny("WorkshopGrinder", "WorkshopDrillpress"), "Sub-AdmiringTools4");
        AppendFirstOwned(("WorkshopLathe", "Sub-AdmiringTools6"), ("WorkshopFan", "Sub-AdmiringTools5"));
        Append("Sub-AdmiringToolsEnd");
        Append("AdmiringToolsPlanA");
    }

    private static bool OwnsAny(params string[] upgrades) => Array.Exists(upgrades, Owns);

    private void AppendIf(bool isPossible, string plan)
    {
        if (isPossible)
            Append(plan);
    }

    /// <summary>Three or four times.</summary>
    private void AppendSome(bool isPossible, string plan)
    {
        // GetInt(2, 0) yields 0 or 1, as AnyOf's use of it for an index shows, hence three or four
        // rounds. An impossible plan starts at 0 and skips the loop.
        for (int i = isPossible ? 3 + RandomController.GetInt(2, 0) : 0; i > 0; i--)
            Append(plan);
    }

    private void AppendFirstOwned(params (string Upgrade, string Plan)[] choices)
    {
        // The order of the choices is their priority. When nothing is owned, Find returns a
        // default tuple whose Plan is null, and the pattern fails.
        if (Array.Find(choices, choice => Owns(choice.Upgrade)).Plan is { } plan)
            Append(plan);
    }
}
