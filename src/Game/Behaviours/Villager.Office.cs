/*
 * Seats a villager at an office desk and picks the plans for a shift in the office or the kitchen.
 * Desks are claimed as semaphores: SelectOfficeWorkStation occupies one, and AtDesk then turns
 * currentSemaphore into a plan name, so the claim has to come before the plan is chosen. Shift
 * plans are put together from the upgrades the household owns.
 */
using Engine;
using Screens;

public partial class Villager
{
    private const string FirstDesk = "OfficeWorkStation1", SecondDesk = "OfficeWorkStation2";

    /// <summary>
    /// The second value is glued to a base plan name: owning OfficeCircularFile gives
    /// "Sub-OfficeCarreerUpgradeCircular". A changed spelling here would name a different plan.
    /// </summary>
    private static readonly (string Item, string Plan)[] s_officeUpgrades =
    [
        ("OfficeAirPurifier", "Air"), ("OfficeBatteryBackup", "Battery"), ("OfficeCircularFile", "Circular"), ("OfficePrinterUpgrade", "Printer"),
        ("OfficeShredder", "Shredder"), ("OfficeSpeakerUpgrade", "Speaker"), ("OfficeRouterUpgrade", "Router"), ("OfficeWhiteboard", "WhiteBoard"),
    ];

    private static readonly (string Item, string Plan)[] s_kitchenUpgrades =
    [
        ("KitchenBlender", "Blender"), ("KitchenCoffeeMaker", "CoffeeMaker"), ("KitchenEspressoMachine", "Espresso"),
        ("KitchenFoodProcessor", "FoodProcessor"), ("KitchenMicrowave", "Microwave"), ("KitchenMortarNPestle", "Mortar"),
        ("KitchenProCutlery", "ProCutlery"), ("KitchenSpiceRack", "SpiceRack"), ("KitchenSuperFridge", "SuperFridge"), ("KitchenWaffleIron", "Waffle"),
    ];

    /// <summary>Takes a desk. Everybody has a favourite; the other one will do.</summary>
    public void SelectOfficeWorkStation()
    {
        // The favourite follows from the length of the first name: five letters try the first desk
        // first, four letters the second. The second house offers only the first desk.
        string[] desks = GameController.IsSecondHouse() ? [FirstDesk] : FirstName.Length % 2 == 1 ? [FirstDesk, SecondDesk] : [SecondDesk, FirstDesk];
        // Every desk in the list must exist, even if the favourite is there; the null-forgiving
        // lookup below relies on it. A broken computer closes both desks.
        if (Array.Exists(desks, desk => Desk(desk) is null) || House.PropIsActive("MalfunctionComputer"))
        {
            Log.Warning("OfficeWorkStations not found");
            return;
        }

        // With no free desk the search yields null, so nothing is occupied and currentSemaphore is
        // left alone here.
        if (Array.Find(desks, desk => Desk(desk)!.IsSemaphoreFree(desk, Identifier)) is { } free)
            OccupySemaphore(free);
    }

    public void InsertOfficeUpgradePlans() =>
        InsertUpgradePlans(s_officeUpgrades, "Sub-OfficeCarreerUpgrade", AnyOf("Sub-OfficeCarreerNoUpgrade", "Sub-OfficeCarreerNoUpgradeAlt"));

    /// <summary>
    /// The chance is rolled before ownership is looked at, and its result counts only when no
    /// kitchen upgrade is owned.
    /// </summary>
    public void InsertKitchenUpgradePlans() => InsertUpgradePlans(s_kitchenUpgrades, "Sub-WorkKitchenUpgrade", RandomController.Chance(50) ? "Sub-WorkKitchenNoUpgrade" : "");

    internal void ChooseWorkStation()
    {
        if (IsCaringForBaby())
        {
            Remark("eSayNotUpForIt");
            StartPlan("ShakeHead");
        }
        else
        {
            SelectOfficeWorkStation();
        }
    }

    internal void GoToFavoriteWorkstation()
    {
        SelectOfficeWorkStation();
        if (currentSemaphore.Length > 0)
            InsertWalk(currentSemaphore);
    }

    /// <summary>Sits down at a free desk.</summary>
    internal void UseDesk(string basePlan)
    {
        string house = GameController.GetHousePrefix();
        UseDesk($"{house}{basePlan}-WS1-Browse", $"{house}{basePlan}-WS2-Browse", $"{house}Sub-BrowsingWeb2-NoFree");
    }

    internal void UseDesk(string atFirst, string atSecond, string withoutDesk)
    {
        // Must run first, because AtDesk reads the semaphore that was claimed.
        SelectOfficeWorkStation();
        Insert(AtDesk(atFirst, atSecond, withoutDesk));
    }

    internal void WriteAtDesk()
    {
        if (ScreenManager.Instance.ScreenIsOpen<DailyEmailScreen>())
            Insert(GameController.GetHousePrefix() + "Sub-BrowsingWeb2-NoFree");
        else
            UseDesk("Sub-WritingToPlayer2");
    }

    /// <summary>
    /// Claims no desk itself; a success picks the plan by the semaphore already held.
    /// </summary>
    internal void ChangeOfCareerSuccessOffice() => Insert(ChanceOfCareerSuccess()
        ? AtDesk("Sub-OfficeCarreerWork0", "Sub-OfficeCarreerWork1", "Sub-OfficeCarreerWorkNoStation")
        : "Sub-WorkFail");

    internal void ChangeOfCareerSuccessKitchen()
    {
        if (ChanceOfCareerSuccess())
            return;
        StartPlan("Sub-WorkFail");
        Append("Sub-WorkKitchenCleanUp");
    }

    private string AtDesk(string first, string second, string none) => currentSemaphore switch { FirstDesk => first, SecondDesk => second, _ => none };

    private static InteractiveObject? Desk(string id) => Island.instance?.GetInteractiveObjectFromId(id).Ref();

    /// <summary>Works with what the household has bought: at most two things a shift.</summary>
    private void InsertUpgradePlans((string Item, string Plan)[] upgrades, string basePlan, string withoutAny)
    {
        List<string> owned = [.. upgrades.Where(upgrade => Owns(upgrade.Item)).Select(upgrade => basePlan + upgrade.Plan)];
        if (owned.Count == 0 && withoutAny.Length > 0)
            Insert(withoutAny);
        // Three or more owned upgrades are cut to two random ones; one or two are all inserted, in
        // table order.
        foreach (string plan in owned.Count > 2 ? owned.GetRandom(2) : owned)
            Insert(plan);
    }
}
