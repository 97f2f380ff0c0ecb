public sealed partial class GameSave
{
    /// <summary>
    /// Each item owned here adds one point in GetTechLevel. Kitchen and workshop list ten items,
    /// office only nine, because a workstation monitor supplies its tenth point; a further entry
    /// would push the level past 10.
    /// </summary>
    private static readonly Dictionary<TechType, string[]> s_techItems = new()
    {
        [TechType.kitchen] =
        [
            "KitchenMicrowave", "KitchenCoffeeMaker", "KitchenEspressoMachine", "KitchenFoodProcessor", "KitchenSuperFridge",
            "KitchenBlender", "KitchenProCutlery", "KitchenSpiceRack", "KitchenMortarNPestle", "KitchenWaffleIron",
        ],
        [TechType.office] =
        [
            "OfficeAirPurifier", "OfficeBatteryBackup", "OfficeFaxUpgrade", "OfficeWhiteboard", "OfficeCircularFile",
            "OfficePrinterUpgrade", "OfficeShredder", "OfficeSpeakerUpgrade", "OfficeRouterUpgrade",
        ],
        [TechType.workshop] =
        [
            "WorkshopDrillpress", "WorkshopFan", "WorkshopFurnace", "WorkshopGrinder", "WorkshopPortableToolBox",
            "WorkshopLathe", "WorkshopPartsbox", "WorkshopRedToolbox", "WorkshopShopvac", "WorkshopToolwall",
        ],
    };

    /// <summary>"Comfortable", "Energy" or "Basic".</summary>
    public static string ToiletState => ComfortableToiletPurchased ? "Comfortable" : EnergyToiletPurchased ? "Energy" : "Basic";

    /// <summary>
    /// ToiletState asks for this one first, so a household that owns both toilets reads as
    /// "Comfortable".
    /// </summary>
    public static bool ComfortableToiletPurchased => IsServerInventoryItemAcquired("ComfortableToilet");

    public static bool EnergyToiletPurchased => IsServerInventoryItemAcquired("EnergyToilet");

    /// <summary>
    /// The id depends on the house in view: in the second house this asks for
    /// "h2_AutoSprinklerInstallation", so a sprinkler bought for one house doesn't count in the
    /// other.
    /// </summary>
    public static bool AutoSprinklerPurchased => IsServerInventoryItemAcquired(ServiceHere("AutoSprinklerInstallation"));

    public static bool MaidPurchased => IsServerInventoryItemAcquired(ServiceHere("MaidService"));

    public static bool GardenerPurchased => IsServerInventoryItemAcquired(ServiceHere("GardeningService"));

    public static IReadOnlyList<string> CalledRepairs
    {
        get => Island(island => island.calledRepairs) ?? [];
        // Stores a copy, so later changes to the caller's list don't reach the save. Without a
        // save the value is dropped.
        set => Instance?.islandGenericSave.calledRepairs = [.. value];
    }

    /// <summary>The unique id of the child whom the last tutor was called for.</summary>
    public static int Pupil
    {
        get => Island(island => island.pupil);
        set => Instance?.islandGenericSave.pupil = value;
    }

    /// <summary>The item that brings a service to the house in view: each house hires its own.</summary>
    public static string ServiceHere(string item) => GameController.IsSecondHouse() ? "h2_" + item : item;

    /// <returns>From 0 to 10.</returns>
    public static int GetTechLevel(TechType tech)
    {
        // A technology without an entry in the table counts over an empty array and gets level 0.
        int level = s_techItems.GetValueOrDefault(tech, []).Count(IsServerInventoryItemAcquired);
        bool hasMonitor = IsServerInventoryItemAcquired("OfficeWestWorkstationMonitor")
            || IsServerInventoryItemAcquired("OfficeEastWorkstationMonitor");
        // Either monitor gives the point, but both together give no second one: four office items
        // and two monitors make level 5, not 6.
        return tech == TechType.office && hasMonitor ? level + 1 : level;
    }
}
