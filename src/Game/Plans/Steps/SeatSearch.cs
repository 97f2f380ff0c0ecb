/// <summary>For plans that look for a kind of thing to sit on, such as a canoe.</summary>
internal static class SeatSearch
{
    /// <summary>Whether the plan leads to no seat, or somebody can still have one.</summary>
    public static bool CanBegin(VillagerPlan plan, AbstractVillager who)
    {
        int search = plan.steps.FindIndex(static step => step.action == "find a furniture type");
        return !LeadsToSeat(plan, search) || FindFree([.. plan.steps[search].data.miscStr.Split(',')], who) is not null;
    }

    /// <param name="search">The index of the step that looks for the thing, or -1.</param>
    public static bool LeadsToSeat(VillagerPlan plan, int search) =>
        search >= 0 && plan.steps.ElementAtOrDefault(search + 1) is { action: "occupy semaphore", data.miscStr: "planObject" };

    /// <summary>What the person was dropped on, or else the nearest of these names or kinds, if it has a free seat.</summary>
    public static InteractiveObject? FindFree(List<string> types, AbstractVillager who)
    {
        return Find(thing => thing == who.currentObject && HasSeat(thing)) ?? Find(HasSeat);

        InteractiveObject? Find(Predicate<InteractiveObject> suits) =>
            Island.instance?.GetNearestObjectFromList(types, who.Position, suits);

        bool HasSeat(InteractiveObject thing) => FurnitureOnMapManager.HasSeat(thing, who);
    }
}
