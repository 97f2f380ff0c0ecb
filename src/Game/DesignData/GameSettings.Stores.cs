public static partial class GameSettings
{
    /// <summary>Letters for the answers of an event, by number.</summary>
    public const string UpperCaseAlphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    // Store tabs, as the listings name them
    public const string BrokenStoreName = "Broken";
    /// <summary>
    /// As constants these names can be used as switch cases, which requires their values to differ
    /// from one another.
    /// </summary>
    public const string CareerStoreName = "Career";
    public const string ClothingStoreName = "Clothing";
    public const string FleaMarketStoreName = "FleaMarket";
    public const string FoodStoreName = "Food";
    /// <summary>
    /// The values here are shortened, "HomeReno" and "ChristmasFurn" for example, so use the
    /// constant instead of typing the name out.
    /// </summary>
    public const string HomeRenoStoreName = "HomeReno";
    public const string PetsStoreName = "Pets";
    public const string SpecialStoreName = "Special";
    public const string ChristmasFurnStoreName = "ChristmasFurn";
    public const string ThanksgivingFurnStoreName = "ThanksgivingFurn";
    public const string FurnitureStoreName = "Furniture";
    public const string PeepUpgradesStoreName = "PeepUpgrades";
    /// <summary>
    /// The prefix keeps this tab apart from "Furniture", which an exact comparison treats as a
    /// different name.
    /// </summary>
    public const string ResortFurnitureStoreName = "H2_Furniture";
}
