using Engine;
using static Hotspot;

// Plan choices for repairs.
internal static partial class Hotspots
{
    private const string Extinguisher = "FireExtinguisher";

    /// <summary>In priority order: the malfunction's prop and its repair plan.</summary>
    private static readonly (string Fault, string Plan)[] s_bathroomRepairs =
    [
        ("malfunctionSinkProp", "FixingBRoomSink"),
        ("malfunctionShowerProp", "FixingShower"),
        ("malfunctionToiletProp", "FixingToilet"),
    ];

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
        if (House.PropIsActive("MalfunctionKitchenSink"))
            return "FixingKitchenSink";
        if (RoomManager.instance?.GetBathroomMalfunction() is not { } bathroom)
            return null;
        target.Room = bathroom;
        return Array.Find(s_bathroomRepairs, repair => bathroom.PropIsActive(repair.Fault)).Plan ?? "";
    }

    private static string PutOutFire(Hotspot spot, Villager person, InteractiveObject obj, ref Target target) =>
        !person.IsAdult() ? Say(obj, TooYoung, "")
        : House.PropIsActive("MalfunctionStoveFire") && !IsAnybodyDoing("TechFixingStove", "FixingStove") ? "FixingStove"
        : BurningMachine() is { } plan ? plan : Say(obj, "NoFiresToPutOut", "");

    private static string? BurningMachine() =>
        Stands("DryerBroken") && !IsAnybodyDoing("FixingLaundryFire", "TechFixingDryer") ? "FixingLaundryFire"
        : Stands("WasherBroken") && !IsAnybodyDoing("FixingWasherFire", "TechFixingWasher") ? "FixingWasherFire" : null;

    private static string WashClothes(Hotspot spot, Villager person, InteractiveObject obj, ref Target target)
    {
        if (person.DisplayAge() < spot.minAge)
            return spot.Refuse(obj, "");
        if (BurningMachine() is not { } plan)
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
        if (GameSwrveBridge.ForcedTutorial() is { active: not 0 } forced && !TutorialWindowController.IsTutorialCompleted(forced.sku))
            TutorialWindowController.ForceFinishTutorial(forced.sku);
        if (person.IsSick(includeInfection: false) || person.IsCaringForBaby())
        {
            Say(person, "eSayNotUpForIt", "");
            return Refusal;
        }

        person.planRoom = room;
        return "WorkThisWorkshop";
    }
}
