using Engine;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Where children run, jump, sulk and draw, depending on the rooms that are built.</summary>
internal static class RoamingDecisions
{
    private static readonly (string Plan, string[] Places)[] s_busyPlaces =
    [
        ("WorkKitchen0", ["KitchenCenter", "KitchenTableAccess"]),
        ("PreparingAMeal", ["KitchenCenter", "KitchenTableAccess"]),
        ("CleanUpMeal", ["KitchenCenter", "KitchenTableAccess"]),
        ("ReadingEmail", ["OfficeRug"]),
        ("WritingToPlayer", ["OfficeRug"]),
        ("BrowsingWeb", ["OfficeRug"]),
        ("OfficeCarreerWork", ["OfficeRug"]),
    ];

    private static readonly string[] s_workshopPlans = ["WorkAnyWorkshop", "WorkingOnHobby"];

    public static IEnumerable<Decision> Table() =>
    [
        new("KidSpaz", RunAbout),
        new("LookingForAdult", LookForAdult),
        new("JumpingStairs", JumpStairs),
        new("HavingTantrum", HaveTantrum),
        new("DrawingOnWall", person => _ = DrawOnWall(person)),
    ];

    private static string[] Existing(params (string Place, bool Exists)[] places) =>
        [.. places.Where(place => place.Exists).Select(place => place.Place)];

    private static void RunAbout(Villager child)
    {
        bool hasRoom9 = HasRoom("Room5_NW_BasicUpgrade", "Room5_NW_RoundUpgrade");
        string place = AnyOf(Existing(
            ("OfficeRug", true),
            ("Room4_Center", HasRoom("Room0_BasicUpgrade_Top_Room")),
            ("Room5WSCenter", HasRoom("Room1_BasicUpgrade_Paired_Rooms") && !HasRoom("Room1_EastWorkroomUpgrade")),
            ("Room6_Center", HasRoom("Room2_BasicUpgrade_Entrance")),
            ("Room7_Center", HasRoom("Room3_SE_Inside_Basic")),
            ("Room9_Center", hasRoom9),
            ("Room10_Center", !hasRoom9 && HasRoom("Room6_SE_Outside_Split"))));
        Walk(child, new PlanStepsData { objectTarget = [place], skipStepCount = 2, skipStepChance = 50 });
    }

    private static void LookForAdult(Villager child) => child.InsertWalk(AnyOf(Existing(
        ("Room5_Center1", HasRoom("Room1_BasicUpgrade_Paired_Rooms")),
        ("Room6_Center", HasRoom("Room2_BasicUpgrade_Entrance")),
        ("Room7_Center", HasRoom("Room3_SE_Inside_Basic", "Room3_SE_Inside_Bath")),
        ("Room8_Center", HasRoom("Room4_SW_Work", "Room4_SW_Bath")),
        ("Room9_Center", HasRoom("Room5_NW_BasicUpgrade", "Room5_NW_WorkroomUpgrade")),
        ("Room10_Center", HasRoom("Room6_SE_Outside_Split", "Room6_SE_Outside_Bath")),
        ("Room4_Center", true))));

    private static void JumpStairs(Villager child)
    {
        string stairs = AnyOf(Existing(
            ("DepressedWanderStairs", true),
            ("Room6Stairs", true),
            ("WallHallway", HasRoom("Room1_BasicUpgrade_Paired_Rooms")),
            ("FrontDeckStairs", HasFrontDeck),
            ("FrontDeckStairs2", HasRoom("Room7_FrontDeck_Big"))));
        child.InsertWalk(stairs);
        child.SetDiveStepDirection(stairs is "DepressedWanderStairs" or "Room6Stairs" ? "Southeast" : "Southwest");
    }

    /// <summary>Walks to where an adult is busy, or else to the bathroom door or the hallway.</summary>
    private static void HaveTantrum(Villager child)
    {
        const float Spread = 30;
        string[]? places = s_busyPlaces.FirstOrDefault(busy => Doing(busy.Plan) is not null).Places;
        if (places is null && s_workshopPlans.Select(plan => Doing(plan)?.planRoom).FirstOrDefault(room => room != null) is { } workshop)
        {
            child.planRoom = workshop;
            places = ["planRoom-workStation1Object", "planRoom-workStation3Object"];
        }

        if (places is not null)
            Walk(child, new PlanStepsData { objectTarget = [.. places], xRandom = Spread, yRandom = Spread });
        else if (RandomController.Chance(50))
            child.InsertWalk("BathroomEntrance", Spread);
        else
            child.InsertWalk("HallwayEntrance");
    }

    private static Villager? Doing(string plan) =>
        VillagerManager.Instance.GetVillagerDoing(plan, includeTempWorkers: false, isRandom: false, default);

    private static async Task DrawOnWall(Villager child)
    {
        try
        {
            await ChooseWall(child);
        }
        catch (Exception error)
        {
            Log.Error(error, $"{child.Name} can't look for a wall to draw on");
            child.GiveUp();
        }
    }

    /// <summary>Searches a path to each wall in turn; the child's plan waits meanwhile.</summary>
    private static async Task ChooseWall(Villager child)
    {
        AbstractVillager.ActivePlan plan = child.Plans[0];
        List<string> reachable = [];
        foreach (string wall in Walls())
        {
            if (wall == "WallRoom5a" && reachable.Contains("WallRoom5b"))
                continue;
            if (await child.CheckPath(Island.instance!.GetTargetWayPointV3(wall)))
                reachable.Add(wall);
            if (child == null || child.Plans.FirstOrDefault() != plan)
                return;
        }

        if (reachable.Count == 0)
        {
            child.GiveUp();
            return;
        }

        string chosen = AnyOf([.. reachable]);
        child.Insert(chosen is "WallRoom9" or "WallHallway" ? "Sub-DrawingOnWall-NW" : "Sub-DrawingOnWall-NE");
        Walk(child, new PlanStepsData { objectTarget = [chosen], miscStr2 = "run" });
    }

    private static string[] Walls() => Existing(
        ("WallOffice", true),
        ("WallHallway", HasRoom("Room1_BasicUpgrade_Paired_Rooms")),
        ("WallBathroom", true),
        ("WallRoom4", HasRoom("Room0_BasicUpgrade_Top_Room")),
        ("WallRoom5b", HasRoom("Room1_BasicUpgrade_Paired_Rooms") && !HasRoom("Room1_EastWorkroomUpgrade")),
        ("WallRoom5a", HasRoom("Room1_BasicUpgrade_Paired_Rooms")),
        ("WallRoom6", HasRoom("Room2_BasicUpgrade_Entrance")),
        ("WallRoom7", HasRoom("Room3_SE_Inside_Basic", "Room3_SE_Inside_Bath")),
        ("WallRoom9", HasRoom("Room5_NW_BasicUpgrade", "Room5_NW_RoundUpgrade")),
        ("WallRoom10", HasRoom("Room6_SE_Outside_Split")));

    private static void Walk(Villager child, PlanStepsData data) =>
        child.InsertPlanStepIntoCurrent(new PlanSteps { action = "go", data = data });
}
