/// <content>Names of targets, likes and sprites.</content>
public sealed partial class DataStorage
{
    private static readonly List<string> tempLikesLoc = [];

    /// <summary>Items whose sprite has another name.</summary>
    private static readonly Dictionary<string, string> s_pictures = new()
    {
        ["Adoption"] = "AdoptionServicesIcon",
        ["Psychotherapy"] = "Psychotherapy_icon",
        ["SystematicDesensitization"] = "DesensitizationTherapy_icon",
        ["HigherLearningClasses"] = "LearningAnnex_icon",
        ["BoardingSchool"] = "BoardingSchool_icon",
        ["BoardingSchoolLongTerm"] = "BoardingSchool_icon",
        ["AdvancedCareerTraining"] = "SpecializedCareer",
        ["CareerChanges"] = "CareerCounseling_icon",
        ["Gambling"] = "LottoTicketIcon-NoText",
        ["RaffleTicket1"] = "RaffleTicket",
        ["IslandEvent"] = "RollTheDiceIcon",
        ["MaidService"] = "OnCallMaidServiceIcon",
        ["GardeningService"] = "OnCallGardeningServiceIcon",
        ["AutoSprinklerInstallation"] = "AutomaticSprinklerIcon",
        ["TimeWarp"] = "TimeWarpIcon",
        ["OfficeEastWorkstationMonitor"] = "ComputerUpgrade",
        ["OfficeWestWorkstationMonitor"] = "ComputerUpgrade_NW",
        ["OfficeAirPurifier"] = "home_grid_46",
        ["OfficeBatteryBackup"] = "home_grid_47",
        ["OfficeFaxUpgrade"] = "home_grid_48",
        ["OfficeCircularFile"] = "home_grid_49",
        ["OfficePrinterUpgrade"] = "home_grid_50",
        ["OfficeShredder"] = "home_grid_51",
        ["OfficeSpeakerUpgrade"] = "home_grid_52",
        ["OfficeRouterUpgrade"] = "home_grid_53",
        ["OfficeWhiteboard"] = "home_grid_54",
        ["KitchenMicrowave"] = "home_grid_55",
        ["KitchenCoffeeMaker"] = "home_grid_56",
        ["KitchenEspressoMachine"] = "home_grid_57",
        ["KitchenFoodProcessor"] = "home_grid_58",
        ["KitchenBlender"] = "home_grid_59",
        ["KitchenProCutlery"] = "home_grid_60",
        ["KitchenSpiceRack"] = "home_grid_61",
        ["KitchenMortarNPestle"] = "home_grid_62",
        ["KitchenWaffleIron"] = "home_grid_63",
        ["KitchenSuperFridge"] = "home_grid_64",
        ["WorkshopDrillpress"] = "home_grid_65",
        ["WorkshopFan"] = "home_grid_66",
        ["WorkshopFurnace"] = "home_grid_67",
        ["WorkshopGrinder"] = "home_grid_68",
        ["WorkshopLathe"] = "home_grid_69",
        ["WorkshopPartsbox"] = "home_grid_70",
        ["WorkshopRedToolbox"] = "home_grid_71",
        ["WorkshopShopvac"] = "home_grid_72",
        ["WorkshopToolwall"] = "home_grid_73",
        ["WorkshopPortableToolBox"] = "home_grid_74",
    };

    /// <summary>The localized names of the likes, indexed by enum value.</summary>
    public static List<string> likesLoc()
    {
        if (tempLikesLoc.Count > 0)
            return tempLikesLoc;

        // Every name but the last has a leading space.
        string text = Utils.Localize("eSayLikesList");
        for (int comma = text.IndexOf(','); comma >= 0; comma = text.IndexOf(','))
        {
            tempLikesLoc.Add(comma > 0 ? text[1..comma] : "");
            text = text[(comma + 1)..];
        }

        tempLikesLoc.Add(text);
        return tempLikesLoc;
    }

    public static string FindStoreSpriteNameFromItemID(string id) => s_pictures.GetValueOrDefault(id, id);
}
