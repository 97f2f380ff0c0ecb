public sealed partial class GameSave
{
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

    public static bool ComfortableToiletPurchased => IsServerInventoryItemAcquired("ComfortableToilet");

    public static bool EnergyToiletPurchased => IsServerInventoryItemAcquired("EnergyToilet");

    // The resort has its services from the start.
    public static bool AutoSprinklerPurchased =>
        GameController.IsSecondHouse() || IsServerInventoryItemAcquired("AutoSprinklerInstallation");

    public static bool MaidPurchased => GameController.IsSecondHouse() || IsServerInventoryItemAcquired("MaidService");

    public static bool GardenerPurchased => GameController.IsSecondHouse() || IsServerInventoryItemAcquired("GardeningService");

    public static IReadOnlyList<string> CalledRepairs
    {
        get => Island(island => island.calledRepairs) ?? [];
        set => SetIsland(island => island.calledRepairs = [.. value]);
    }

    /// <returns>From 0 to 10.</returns>
    public static int GetTechLevel(TechType tech)
    {
        int level = s_techItems.GetValueOrDefault(tech, []).Count(IsServerInventoryItemAcquired);
        bool hasMonitor = IsServerInventoryItemAcquired("OfficeWestWorkstationMonitor")
            || IsServerInventoryItemAcquired("OfficeEastWorkstationMonitor");
        return tech == TechType.office && hasMonitor ? level + 1 : level;
    }
}
