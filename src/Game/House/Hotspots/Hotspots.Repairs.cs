using Engine;
using static Hotspot;

// Plan choices for repairs.
internal static partial class Hotspots
{
    private const string Extinguisher = "FireExtinguisher", InRepair = "eSaySeenTo";

    private static string RepairAnything(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (!person.IsAdult())
            return Say(obj, TooYoung, "");
        target.Object = obj;
        if (FindRepair(person, ref target) is { } repair)
            return repair;
        Breakdown? unrepairable = Leaks.FirstOrDefault(one => !one.IsLeftToOthers(person));
        return Say(obj, unrepairable?.Remark ?? (Leaks.Any() ? InRepair : "NothingIsBroken"), "");
    }

    private static IEnumerable<Breakdown> Leaks =>
        Breakdowns.ByAlarm.Where(static one => one.Service == RepairService.Plumber && one.IsActive);

    /// <returns>Null if nothing in the kitchen and bathrooms waits for a repair by the family.</returns>
    private static string? FindRepair(Villager person, ref Target target)
    {
        if (Leaks.FirstOrDefault(one => one.Repair.Length > 0 && !one.IsLeftToOthers(person)) is not { } breakdown)
            return null;
        if (breakdown is BathroomBreakdown inBathroom)
            target.Room = inBathroom.FindRoomFor(person);
        return breakdown.Repair;
    }

    private static string PutOutFire(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (!person.IsAdult())
            return Say(obj, TooYoung, "");
        bool burns = Breakdowns.All.Any(static one => one.IsFire && one.IsActive);
        return FightFire(static _ => true) ?? Say(obj, burns ? InRepair : "NoFiresToPutOut", "");
    }

    /// <returns>The plan to put out a fire that nobody is at, or null.</returns>
    private static string? FightFire(Predicate<Breakdown> concerned) =>
        Breakdowns.ByAlarm.FirstOrDefault(one => one.IsFire && concerned(one) && one.NeedsWorker)?.Repair;

    private static string WashClothes(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (person.DisplayAge() < spot.minAge)
            return spot.Refuse(obj, "");
        if (FightFire(static fire => fire is MachineFire) is not { } plan)
            // A dryer alone has nothing to dry.
            return Stands("LaundryWasherFurn") ? spot.hotSpotPlanID : "";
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
        if (FindRepair(person, ref target) is { } repair)
            return repair;
        if (person.CareerType != CareerType.workshop)
            return "";
        bool isSick = person.IsSick(includeInfection: false);
        if (isSick || person.IsCaringForBaby())
        {
            Say(person, isSick ? "eSayNotUpForIt" : "eSayCaringForBaby", "");
            return Refusal;
        }

        person.planRoom = room;
        return "WorkThisWorkshop";
    }
}
