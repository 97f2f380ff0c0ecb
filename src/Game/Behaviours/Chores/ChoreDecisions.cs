using System.Numerics;
using Engine;
using static DecisionRows;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Cleaning, tidying, socks and laundry.</summary>
internal static class ChoreDecisions
{
    private const int WholeHouse = 5000;

    /// <summary>Furniture that gathers dust. For each kind there is a plan that chooses a piece.</summary>
    private static readonly string[] s_dusty =
        ["CouchFurn", "DresserFurn", "BookCaseFurn", "BarFurn", "Credenza", "Curtain", "DeskFurn", "NightStand", "CoffeeTable"];

    private static readonly (string[] Rooms, string Plan)[] s_sweptRooms =
    [
        (["Room1_BasicUpgrade_Paired_Rooms"], "GoToRoom5Center1"),
        (["Room2_BasicUpgrade_Entrance"], "GoToRoom6Center"),
        (["Room3_SE_Inside_Basic", "Room3_SE_Inside_Bath"], "GoToRoom7Center"),
        (["Room4_SW_Work", "Room4_SW_Bath"], "GoToRoom8Center"),
        (["Room5_NW_BasicUpgrade", "Room5_NW_WorkroomUpgrade"], "GoToRoom9Center"),
        (["Room6_SE_Outside_Split", "Room6_SE_Outside_Bath"], "GoToRoom10Center"),
    ];

    /// <summary>For each room: how many spots are vacuumed, and the plans from which they are drawn.</summary>
    private static readonly (string Room, int Stops, string[] Plans)[] s_vacuumedRooms =
    [
        ("Room4_SW_Work", 3, ["Sub-Vacuuming-2", "Sub-Vacuuming-3", "Sub-Vacuuming-4"]),
        ("", 1, ["Sub-Vacuuming-5"]),
        ("Room5_NW_BasicUpgrade", 1, ["Sub-Vacuuming-6"]),
        ("Room5_NW_BasicUpgrade", 2, ["Sub-Vacuuming-7", "Sub-Vacuuming-8"]),
        ("Room5_NW_WorkroomUpgrade", 3, ["Sub-Vacuuming-9", "Sub-Vacuuming-10", "Sub-Vacuuming-11"]),
        ("Room6_SE_Outside_Work", 3, ["Sub-Vacuuming-12", "Sub-Vacuuming-13"]),
        ("Room1_EastWorkroomUpgrade", 3, ["Sub-Vacuuming-14", "Sub-Vacuuming-15"]),
    ];

    private static readonly (string[] Rooms, int Plan)[] s_dustedRooms =
    [
        (["Room0_BasicUpgrade_Top_Room"], 7),
        (["Room5_NW_RoundUpgrade"], 10),
        (["Room2_BasicUpgrade_Entrance"], 12),
        (["Room3_SE_Inside_Bath", "Room3_SE_Inside_Basic"], 14),
        (["Room6_SE_Outside_Basic", "Room6_SE_Outside_Split"], 16),
        (["Room1_BasicUpgrade_Paired_Rooms", "Room1_EastWorkroomUpgrade"], 18),
    ];

    public static IEnumerable<Decision> Table() =>
    [
        Require("EverybodyHasEaten", static () => !MealDecisions.IsEatenAt(KitchenTable)),
        new("CleanUpMeal", CleanUpMeal),
        new("CleanUpMealWithSupplies", person => person.InsertOrGiveUp(!IsAnybodyCooking(), "CleanUpMeal-PlanA")),
        new("ClearKitchenTable", ClearKitchenTable),
        new("ClearDiningTable", ClearDiningTable),
        new("SweepingFloor", SweepFloor),
        new("SweepingFloor2", person => person.Insert(RoomToSweep())),
        new("DustingFurniture", DustFurniture) { Needs = static () => Array.Exists(s_dusty, StandsDry) },
        new("Vacuuming", Vacuum),
        new("MakingAdultBed", MakeBed),
        new("OrganizingBedroomCloset", person => person.UseAny("DresserFurn", piece =>
            person.Insert(piece.facingDirection == "SE" ? "Sub-OrganizingBedroomCloset-0" : "Sub-OrganizingBedroomCloset-1"))),
        new("PuttingAwayShirts", person => GoToAnyOf(person, "GoToSockPile", "LaundryDryerFurn", "DryingRack")),
        new("PuttingAwayShirts2", person => GoToAnyOf(person, "GoToRoom4Center", "DresserFurn", "AdultBedFurn")),
        new("SockRemove", _ => SockPileInterObject.Instance?.removeSock()),
        new("SortingMail", person => person.Insert(Owns("OfficeShredder") ? "Sub-SortingMail-0" : "Sub-SortingMail-1")),
        new("AdjustingClockByDirection", person => person.Append(person.PlanObjectFaces("SE") ? "AdjustingClockSE" : "AdjustingClockSW")),
        new("IroningShirt1", FetchShirt),
        new("Sub-UseIroningBoard-0", FetchIroning),
        ByFacing("UseIroningBoard", "Sub-UseIroningBoard-1", "Sub-UseIroningBoard-2", "SE"),
        new("MaybeDoLaundry", CollectLaundry),
        new("WashClothes", WashClothes),
        new("WashClothes-Dryer", person => person.UseAny("LaundryDryerFurn", _ => person.Insert("WashClothes-Dryer"))),
        new("LookingForLaundry", person => person.UseAny("LaundryWasherFurn", _ =>
        {
            if (RandomController.Chance(50))
                person.Insert("WashClothes");
        })),
        new("UseDryingRack", person => person.UseAny("LaundryWasherFurn", _ => person.Insert("Sub-UseDryingRack-0"))),
        new("NoLongerDoingLaundry", person => person.DoingLaundry = false),
        new("Sock-plan", person => person.Append("Sub-Sock-plan-1")),
        new("PutAwaySockPile", PutAwaySockPile) { Needs = CanPutAwaySocks },
        new("PutAwaySocksWashingOneAtATime", WashNextSock),
        new("PutAwaySocksDryer", DrySocks),
        new("PuttingAwaySocks", person => person.UseAny("LaundryDryerFurn", _ => person.Append("Sub-PuttingAwaySocks-0"))),
        new("Sub-PuttingAwaySocks", StoreSocks),
        new("Dusting", DustRooms),
        new("SubDustingFindBothFurn", DustCouchAndBooks),
        new("SubDustingBook", person => person.planObject = person.FindPiece("BookCaseFurn") ?? person.planObject),
        new("Sub-Dusting-6", person => person.UseAny("BookCaseFurn", _ => person.Insert("Sub-Dusting-6-0")))
        {
            Needs = static () => HasFurniture("BookCaseFurn") || Array.Exists(s_dustedRooms, static dusted => HasRoom(dusted.Rooms)),
        },
    ];

    private static void ClearKitchenTable(Villager person)
    {
        // Somebody may have come to eat since they set out.
        if (MealDecisions.IsEatenAt(KitchenTable))
            person.GiveUp();
        else
            EventManager.Game.OnPropDeactivate("Meal0");
    }

    private static void ClearDiningTable(Villager person)
    {
        if (person.planObject is not { } table || MealDecisions.IsEatenAt(table))
            person.GiveUp();
        else
            Array.ForEach(["MealRectTable", "MealOvalTable"], table.DeactivateProp);
    }

    private static void FetchIroning(Villager person)
    {
        if ((person.FindPiece("LaundryWasherFurn") ?? person.FindPiece("DryingRack")) is not { } piece)
            return;
        person.planObject = piece;
        person.Insert("Sub-UseIroningBoard-0");
    }

    private static bool IsAnybodyCooking() => VillagerManager.Instance.GetAmountOfVillagerDoing("PreparingAMeal", default) > 0;

    private static void GoToAnyOf(Villager person, string otherwise, params string[] types)
    {
        person.planObject = types.Select(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType).FirstOrDefault(piece => piece != null);
        person.Insert(person.planObject is null ? otherwise : "GoToPlanObject");
    }

    private static void CleanUpMeal(Villager person)
    {
        person.planObject = null;
        if (!IsAnybodyCooking())
            person.UseAny("CleaningSuppliesFurn", _ => person.Insert("CleanUpMeal-Supplies"));
        if (person.planObject is null)
            person.InsertOrGiveUp(!IsAnybodyCooking(), "CleanUpMeal-PlanA");
    }

    private static void SweepFloor(Villager person)
    {
        person.UseOrGiveUp(person.FindAnyPiece("CleaningSuppliesFurn"));
        Vector2[] corners = [new(1200, 1300), new(1705, 1540), new(1525, 1500), new(877, 1290)];
        for (int i = 0; i < corners.Length; i++)
            Island.instance?.AddOrUpdateWaypoint($"sweep{i + 1}", corners[i]);
    }

    private static string RoomToSweep()
    {
        List<string> walks = ["GoToRoom4Center", .. s_sweptRooms.Where(swept => HasRoom(swept.Rooms)).Select(swept => swept.Plan)];
        if (walks[^1] != "GoToRoom10Center" && HasRoom("Room6_SE_Outside_Spa"))
            walks.Add("GoToRoom10-2oclock");
        return walks.GetRandom()!;
    }

    private static void DustFurniture(Villager person)
    {
        List<string> pieces = [.. s_dusty.Where(StandsDry)];
        for (int i = pieces.Count > 0 ? 4 : 0; i > 0; i--)
        {
            person.Insert("Sub-DustingFurniture-0");
            person.Insert($"SetObjectTo{pieces.GetRandom()}");
        }
    }

    private static void Vacuum(Villager person)
    {
        person.UseAny("CouchFurn", _ => person.Insert("Sub-Vacuuming-0"));
        person.Append("VacuumingPlanA");
        if (HasRoom("Room2_BasicUpgrade_Entrance"))
            person.Insert("Sub-Vacuuming-1");
        foreach ((string room, int stops, string[] plans) in s_vacuumedRooms)
            for (int i = room.Length == 0 || HasRoom(room) ? stops : 0; i > 0; i--)
                person.Insert(AnyOf(plans));
    }

    private static void MakeBed(Villager person)
    {
        if (person.TakeSeat(
            "AdultBedFurn", out PlaceableInteractiveObject? bed, findNearest: true, suits: static one => !BedCompany.HasSleeper(one)))
        {
            person.Insert(bed!.facingDirection == "SE" ? "Sub-MakingAdultBed-1" : "Sub-MakingAdultBed-2");
            return;
        }

        person.UseOrGiveUp(bed ?? person.FindPiece("AdultBedFurn"));
        if (person.planObject is not null)
            person.Insert("Sub-MakingAdultBed-0");
    }

    /// <summary>A tour of the rooms that are built, the last one first.</summary>
    private static void DustRooms(Villager person)
    {
        foreach ((string[] rooms, int plan) in s_dustedRooms)
        {
            if (!HasRoom(rooms))
                continue;
            person.Insert($"Sub-Dusting-{plan}");
            person.Insert("Sub-Dusting-FindBothFurn");
            if (person.planObject == null)
                person.Insert($"Sub-Dusting-{plan + 1}");
            person.Insert("Sub-Dusting-9");
        }
    }

    private static void DustCouchAndBooks(Villager person)
    {
        PlaceableInteractiveObject? couch = person.FindPiece("CouchFurn"), books = person.FindPiece("BookCaseFurn");
        if ((couch ?? books) is not { } first)
            return;
        person.planObject = first;
        if (couch is not null && books is not null)
            person.Insert("Sub-Dusting-FoundFurn-GenericDust-Book");
        person.Insert("Sub-Dusting-FoundFurn-GenericDust");
    }

    private static void FetchShirt(Villager person)
    {
        if (!HasFurniture("IroningBoardFurn"))
        {
            person.GiveUp();
            return;
        }

        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        person.planObject = furniture.GetRandomFurnitureOfType("LaundryDryerFurn").Ref()
            ?? furniture.GetRandomFurnitureOfType("DresserFurn").Ref();
        person.Insert(person.planObject is null ? "Sub-IroningShirt-1" : "Sub-IroningShirt-0");
    }

    /// <summary>Collects what can be washed. Inserted plans run in reverse order.</summary>
    private static void CollectLaundry(Villager person)
    {
        bool hasAdultBed = HasFurniture("AdultBedFurn"), hasKidsBed = HasFurniture("KidsBedFurn");
        if (HasFurniture("LaundryDetergentBox"))
            person.Insert("MaybeDoLaundry-LaundryDetergent");
        if (HasFurniture("BathroomTowelsFurn"))
            person.Insert(hasAdultBed || hasKidsBed ? "MaybeDoLaundry-Towels-B" : "MaybeDoLaundry-Towels");
        if (hasAdultBed)
            person.Insert(hasKidsBed ? "MaybeDoLaundry-AdultBed-B" : "MaybeDoLaundry-AdultBed");
        if (hasKidsBed)
            person.Insert("MaybeDoLaundry-KidsBed");
        person.Append("MaybeDoLaundry-End");
    }

    private static void WashClothes(Villager person)
    {
        person.UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("LaundryWasherFurn"));
        if (person.planObject is not null)
            person.Insert(HasFurniture("LaundryDetergentBox") ? "WashClothes-B" : "WashClothes");
    }

    private static bool CanPutAwaySocks() =>
        GameSave.GetWorldState(WorldState.Laundry) == 0 && SockPileInterObject.Instance is { numOfSocks: > 0 }
        && (HasFurniture("LaundryDryerFurn") || HasFurniture("DryingRack"));

    private static void PutAwaySockPile(Villager person)
    {
        if (!CanPutAwaySocks())
            return;
        person.DoingLaundry = true;
        if (Closest(person, "LaundryWasherFurn") is { } washer)
        {
            person.planObject = washer;
            person.Append(washer.Identifier == "Washer" ? "PutAwaySocks-WashingAll-Long" : "PutAwaySocks-WashingAll-Short");
            person.Append("MakeFurnitureStatHappens");
            return;
        }

        person.planRoom = Rooms?.FindBathroom(BathroomDecisions.BathroomSink, person.Position, null);
        InteractiveObject? sink = person.planRoom?.GetInteractiveObject(BathroomDecisions.BathroomSink);
        person.planProp = sink?.props.Find(prop => prop != null && prop.id.StartsWith("LaundryBreak", StringComparison.Ordinal))?.id
            ?? person.planProp;
        person.Append("PutAwaySocks-WashingOneAtATime-First");
    }

    private static void WashNextSock(Villager person)
    {
        if (SockPileInterObject.Instance is not { numOfSocks: > 0 })
        {
            SockPileInterObject.Instance?.removeSocks();
            person.Append("PutAwaySocks-WashingOneAtATime-End");
            return;
        }

        person.Append("PutAwaySocks-WashingOneAtATime");
    }

    private static void DrySocks(Villager person)
    {
        if ((Closest(person, "LaundryDryerFurn") ?? Closest(person, "DryingRack")) is not { } dryer)
            return;
        person.planObject = dryer;
        person.Append("PutAwaySocks-Drying");
        person.Append(dryer.ObjectType == "DryingRack" ? "PutAwaySocks-Drying-LongWait"
            : dryer.Identifier == "Dryer" ? "PutAwaySocks-Drying-MedWait"
            : "PutAwaySocks-Drying-ShortWait");
        person.Append("MakeFurnitureStatHappens");
        person.Append("PutAwaySocks-Drying2");
    }

    private static void StoreSocks(Villager person)
    {
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        if ((furniture.GetRandomFurnitureOfType("DresserFurn").Ref()
            ?? furniture.GetRandomFurnitureOfType("AdultBedFurn").Ref()) is { } place)
        {
            person.planObject = place;
            person.Append("GoToPlanObject");
        }
        else
        {
            person.Append("Sub-PuttingAwaySocks-1");
        }

        person.Append("Sub-PuttingAwaySocks-2");
    }

    private static PlaceableInteractiveObject? Closest(Villager person, string type) =>
        FurnitureOnMapManager.Instance.FindClosestFurnitureToLocation(person.Position, type, WholeHouse).Ref();
}
