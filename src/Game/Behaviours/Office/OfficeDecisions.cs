using Screens;
using static HouseQueries;

/// <summary>The office's two desks, and how a shift at work turns out.</summary>
internal static class OfficeDecisions
{
    public const string FirstDesk = "OfficeWorkStation1", SecondDesk = "OfficeWorkStation2";

    public static readonly (string Item, string Plan)[] OfficeUpgrades =
    [
        ("OfficeAirPurifier", "Air"),
        ("OfficeBatteryBackup", "Battery"),
        ("OfficeCircularFile", "Circular"),
        ("OfficePrinterUpgrade", "Printer"),
        ("OfficeShredder", "Shredder"),
        ("OfficeSpeakerUpgrade", "Speaker"),
        ("OfficeRouterUpgrade", "Router"),
        ("OfficeWhiteboard", "WhiteBoard"),
    ];

    public static readonly (string Item, string Plan)[] KitchenUpgrades =
    [
        ("KitchenBlender", "Blender"), ("KitchenCoffeeMaker", "CoffeeMaker"), ("KitchenEspressoMachine", "Espresso"),
        ("KitchenFoodProcessor", "FoodProcessor"), ("KitchenMicrowave", "Microwave"), ("KitchenMortarNPestle", "Mortar"),
        ("KitchenProCutlery", "ProCutlery"), ("KitchenSpiceRack", "SpiceRack"),
        ("KitchenSuperFridge", "SuperFridge"), ("KitchenWaffleIron", "Waffle"),
    ];

    public static IEnumerable<Decision> Table() =>
    [
        new("PeepChooseWorkStation", ChooseWorkStation),
        new("GoToFavoriteWorkstation", GoToFavoriteWorkstation),
        new("PeepChooseWorkStationBrowsing", person => UseDesk(person, "Sub-BrowsingWeb2")),
        new("PeepChooseWorkStationReading", person => UseDesk(person, "Sub-ReadingEmail2")),
        new("PeepChooseWorkStationWriting", WriteAtDesk),
        new("WriteResortEventEmail", writer => writer.InsertPlanStepIntoCurrent(new PlanSteps { action = "write resort story" })),
        new("PeepOfficeUpgradeCheck", person => person.InsertOfficeUpgradePlans()),
        new("PeepKitchenUpgradeCheck", person => person.InsertKitchenUpgradePlans()),
        new("ChanceOfCareerSuccessOffice", person => person.ChangeOfCareerSuccessOffice()),
        new("ChanceOfCareerSuccessKitchen", person => person.ChangeOfCareerSuccessKitchen()),
        new("CelebratingWorkshop", person => person.planRoom = Rooms?.FindWorkRoom("workStation1Object", person, null)),
    ];

    private static void ChooseWorkStation(Villager person)
    {
        if (person.IsCaringForBaby())
        {
            person.Remark("eSayCaringForBaby");
            person.StartPlan("ShakeHead");
        }
        else
        {
            UseDesk(person, "Sub-OfficeCarreerBegin0", "Sub-OfficeCarreerBegin1", "Sub-OfficeCarreerBeginNoStation");
        }
    }

    private static void GoToFavoriteWorkstation(Villager person)
    {
        person.SelectOfficeWorkStation();
        if (person.currentSemaphore.Length > 0)
            person.InsertWalk(person.currentSemaphore);
    }

    /// <summary>Sits down at a free desk.</summary>
    private static void UseDesk(Villager person, string basePlan)
    {
        string house = GameController.GetHousePrefix();
        UseDesk(person, $"{house}{basePlan}-WS1-Browse", $"{house}{basePlan}-WS2-Browse", $"{house}Sub-BrowsingWeb2-NoFree");
    }

    public static void UseDesk(Villager person, string atFirst, string atSecond, string withoutDesk)
    {
        person.SelectOfficeWorkStation();
        person.Insert(AtDesk(person, atFirst, atSecond, withoutDesk));
    }

    private static void WriteAtDesk(Villager person)
    {
        if (ScreenManager.Instance.ScreenIsOpen<DailyEmailScreen>())
            person.Insert(GameController.GetHousePrefix() + "Sub-BrowsingWeb2-NoFree");
        else
            UseDesk(person, "Sub-WritingToPlayer2");
    }

    public static string AtDesk(Villager person, string first, string second, string none) =>
        person.currentSemaphore switch { FirstDesk => first, SecondDesk => second, _ => none };

    public static InteractiveObject? Desk(string id) => Island.instance?.GetInteractiveObjectFromId(id);

    /// <summary>Inserts the plans for at most two of the upgrades that the household owns.</summary>
    public static void InsertUpgradePlans(Villager person, (string Item, string Plan)[] upgrades, string basePlan, string withoutAny)
    {
        List<string> owned = [.. upgrades.Where(upgrade => Owns(upgrade.Item)).Select(upgrade => basePlan + upgrade.Plan)];
        if (owned.Count == 0 && withoutAny.Length > 0)
            person.Insert(withoutAny);
        foreach (string plan in owned.Count > 2 ? owned.GetRandom(2) : owned)
            person.Insert(plan);
    }
}
