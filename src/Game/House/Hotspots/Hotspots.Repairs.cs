using Engine;
using static Hotspot;

// Plan choices for repairs.
internal static partial class Hotspots
{
    private const string Extinguisher = "FireExtinguisher";

    private static string RepairAnything(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (!person.IsAdult())
            return Say(obj, TooYoung, "");
        target.Object = obj;
        return FindRepair(ref target) ?? Say(obj, "NothingIsBroken", "");
    }

    /// <returns>Null if the sink and bathrooms work; empty for a malfunction that can't be repaired.</returns>
    private static string? FindRepair(ref Target target)
    {
        if (Breakdowns.ByAlarm.FirstOrDefault(static one => one.Service == RepairService.Plumber && one.IsActive) is not { } breakdown)
            return null;
        if (breakdown is BathroomBreakdown inBathroom)
            target.Room = inBathroom.FindRoom();
        return breakdown.Repair;
    }

    private static string PutOutFire(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        person.IsAdult() ? FightFire(static _ => true) ?? Say(obj, "NoFiresToPutOut", "") : Say(obj, TooYoung, "");

    /// <returns>The plan to put out a fire that nobody is at, or null.</returns>
    private static string? FightFire(Predicate<Breakdown> concerned) =>
        Breakdowns.ByAlarm.FirstOrDefault(one => one.IsFire && concerned(one) && one.NeedsWorker)?.Repair;

    private static string WashClothes(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (person.DisplayAge() < spot.minAge)
            return spot.Refuse(obj, "");
        if (FightFire(static fire => fire is MachineFire) is not { } plan)
            return spot.hotSpotPlanID;
        return Island.instance?.GetInteractiveObjectFromId(Extinguisher) is not null ? plan : Say(obj, "eSayNeedFireExtinguisher", "");
    }

    private static string WorkAtBench(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (spot.myRoom is not { underConstruction: false } room)
        {
            Log.Error("room is underconstruction");
            return "";
        }

        if (person.DisplayAge() < VillagerInfo.GetAgeData().ageUntilLeaveHome)
            return "ChildrenPlayWorkman";
        (target.Object, target.Room) = (obj, room);
        if (FindRepair(ref target) is { } repair)
            return repair;
        if (person.CareerType != CareerType.workshop)
            return "";
        if (person.IsSick(includeInfection: false) || person.IsCaringForBaby())
        {
            Say(person, "eSayNotUpForIt", "");
            return Refusal;
        }

        person.planRoom = room;
        return "WorkThisWorkshop";
    }
}
