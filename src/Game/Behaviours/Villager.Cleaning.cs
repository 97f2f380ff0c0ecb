using System.Numerics;
using Engine;

public partial class Villager
{
    /// <summary>Furniture that gathers dust. For each kind there is a plan that chooses a piece.</summary>
    private static readonly string[] s_dusty =
        ["CouchFurn", "DresserFurn", "BookCaseFurn", "BarFurn", "Credenza", "Curtain", "DeskFurn", "NightStand", "CoffeeTable"];

    private static readonly (string[] Rooms, string Plan)[] s_sweptRooms =
    [
        (["Room5_BasicUpgrade"], "GoToRoom5Center1"),
        (["Room6_BasicUpgrade"], "GoToRoom6Center"),
        (["Room7_BasicUpgrade", "Room7_EastBathroomUpgrade"], "GoToRoom7Center"),
        (["Room8_Workroom", "Room8_Bathroom"], "GoToRoom8Center"),
        (["Room9_BasicUpgrade", "Room9_WorkroomUpgrade"], "GoToRoom9Center"),
        (["10A_SE_Corner_Room__Empty_Split", "10C_SE_Corner_Room__Bathroom_Sk"], "GoToRoom10Center"),
    ];

    /// <summary>Rooms with the stops of the vacuum cleaner in them, and how many are made.</summary>
    private static readonly (string Room, int Stops, string[] Plans)[] s_vacuumedRooms =
    [
        ("Room8_Workroom", 3, ["Sub-Vacuuming-2", "Sub-Vacuuming-3", "Sub-Vacuuming-4"]),
        ("", 1, ["Sub-Vacuuming-5"]),
        ("Room9_BasicUpgrade", 1, ["Sub-Vacuuming-6"]),
        ("Room9_BasicUpgrade", 2, ["Sub-Vacuuming-7", "Sub-Vacuuming-8"]),
        ("Room9_WorkroomUpgrade", 3, ["Sub-Vacuuming-9", "Sub-Vacuuming-10", "Sub-Vacuuming-11"]),
        ("10B_SE_Corner_Room__Workroom_Sk", 3, ["Sub-Vacuuming-12", "Sub-Vacuuming-13"]),
        ("Room5_EastWorkroomUpgrade", 3, ["Sub-Vacuuming-14", "Sub-Vacuuming-15"]),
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

    internal static bool IsAnybodyCooking() => VillagerManager.Instance.GetAmountOfVillagerDoing("PreparingAMeal", default) > 0;

    /// <summary>Works with any piece of a kind, if there is one.</summary>
    internal void UseAny(string type, Action<InteractiveObject> use)
    {
        if (FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(type).Ref() is not { } piece)
            return;
        planObject = piece;
        use(piece);
    }

    internal void GoToAnyOf(string otherwise, params string[] types)
    {
        planObject = types.Select(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType).FirstOrDefault(piece => piece != null);
        Insert(planObject is null ? otherwise : "GoToPlanObject");
    }

    internal void CleanUpMeal()
    {
        planObject = null;
        if (!IsAnybodyCooking())
            UseAny("CleaningSuppliesFurn", _ => Insert("CleanUpMeal-Supplies"));
        if (planObject is null)
            InsertOrGiveUp(!IsAnybodyCooking(), "CleanUpMeal-PlanA");
    }

    internal void SweepFloor()
    {
        UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("CleaningSuppliesFurn"));
        Vector2[] corners = [new(1200, 1300), new(1705, 1540), new(1525, 1500), new(877, 1290)];
        for (int i = 0; i < corners.Length; i++)
            Island.instance?.AddOrUpdateWaypoint($"sweep{i + 1}", corners[i]);
    }

    internal string RoomToSweep()
    {
        List<string> walks = ["GoToRoom4Center", .. s_sweptRooms.Where(swept => HasRoom(swept.Rooms)).Select(swept => swept.Plan)];
        if (walks[^1] != "GoToRoom10Center" && HasRoom("10D_SE_Corner_Room__Spa_Skin"))
            walks.Add("GoToRoom10-2oclock");
        return walks.GetRandom()!;
    }

    internal void DustFurniture()
    {
        List<string> pieces = [.. s_dusty.Where(FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist)];
        for (int i = pieces.Count > 0 ? 4 : 0; i > 0; i--)
        {
            Insert("Sub-DustingFurniture-0");
            Insert($"SetObjectTo{pieces.GetRandom()}");
        }
    }

    internal void Vacuum()
    {
        UseAny("CouchFurn", _ => Insert("Sub-Vacuuming-0"));
        Append("VacuumingPlanA");
        if (HasRoom("Room6_BasicUpgrade"))
            Insert("Sub-Vacuuming-1");
        foreach ((string room, int stops, string[] plans) in s_vacuumedRooms)
            for (int i = room.Length == 0 || HasRoom(room) ? stops : 0; i > 0; i--)
                Insert(AnyOf(plans));
    }

    internal void MakeBed()
    {
        if (TakeSeat("AdultBedFurn", out PlaceableInteractiveObject? bed, findNearest: true))
        {
            Insert(bed!.facingDirection == "SE" ? "Sub-MakingAdultBed-1" : "Sub-MakingAdultBed-2");
            return;
        }

        UseOrGiveUp(bed);
        if (planObject is not null)
            Insert("Sub-MakingAdultBed-0");
    }

    /// <summary>A tour of the rooms that are built, the last one first.</summary>
    internal void DustRooms()
    {
        foreach ((string[] rooms, int plan) in s_dustedRooms)
        {
            if (!HasRoom(rooms))
                continue;
            Insert($"Sub-Dusting-{plan}");
            Insert("Sub-Dusting-FindBothFurn");
            if (planObject == null)
                Insert($"Sub-Dusting-{plan + 1}");
            Insert("Sub-Dusting-9");
        }
    }

    internal void DustCouchAndBooks()
    {
        PlaceableInteractiveObject? couch = FindPiece("CouchFurn"), books = FindPiece("BookCaseFurn");
        if ((couch ?? books) is not { } first)
            return;
        planObject = first;
        if (couch is not null && books is not null)
            Insert("Sub-Dusting-FoundFurn-GenericDust-Book");
        Insert("Sub-Dusting-FoundFurn-GenericDust");
    }
}
