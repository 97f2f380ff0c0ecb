/*
 * Writes JSON templates for the career table and the fame effects, started from the cheats menu.
 * The career template takes its names from the loaded career table through CategorizedCareerNames
 * and goes to a file and the log's caller. The effect template is built from the fixed list below
 * and goes only to the log. Neither changes the family's progress.
 */
using System.Globalization;
using CheatsMenu.Attributes;
using Engine;
using Newtonsoft.Json;

namespace Heritage;

/// <content>Empty tables for designers to fill in.</content>
public sealed partial class HeritageDataHandler
{
    /// <summary>
    /// Name is only a label, while Bonus, with "Bonus_" put before it, becomes the SubTypeID that
    /// ties an effect to its bonus. The two may differ, as with "CoinsPerPack" and
    /// "AmountOfCoinsPerPack", so change the second only together with the bonus's id.
    /// </summary>
    private static readonly (string Name, string Bonus)[] s_effectTemplates =
    [
        ("AdoptionSalaryTreshold", "AdoptionSalaryThreshold"), ("CoinsPerPack", "AmountOfCoinsPerPack"),
        ("HTFromBankAccount", "AmountOfHTFromBankAccount"), ("HTFromGarbage", "AmountOfHTFromGarbage"),
        ("HTPerNutrient", "AmountOfHTPerNutrient"), ("HTLossPerHunter", "ExactHTLossPerHungerLevel"), ("HTPerHealth", "ExactHTPerHealth"),
        ("RoomUpgradeForHappiness", "ExpectedRoomUpgradeForHappiness"), ("FoodToRecieveHealthDamage", "FoodToRecieveHealthDamage"),
        ("LottoData", "LottoData"), ("MaidSalary", "MaidSalary"), ("CareerToGainHT", "MinimumCareerToGainHT"),
        ("MinMaxHappiness", "MinMaxHappiness"), ("MinMaxHealth", "MinMaxHealth"), ("MinMaxHT", "MinMaxHT"), ("MinMaxPoo", "MinMaxPoo"),
        ("SicknessDamageFromHealth", "SicknessDamageFromHealth"), ("StartingBank", "StartingBank"), ("StartingPoo", "StartingPoo"),
    ];

    /// <summary>Writes every career at fame 0 to "Output.txt" in the data folder.</summary>
    [Cheat("Write Career Template", "Family Tree")]
    public static string CreateJsonStructure()
    {
        // One counter runs through all the categories, and each career takes its value before it
        // goes up. "None" gets -1; with two kitchen careers after it, they get 0 and 1, and the
        // first office career gets 2.
        int id = -1;
        CareerCategory Category(string name, List<string> careers) => new()
        {
            Name = name,
            Careers = careers.ConvertAll(career =>
                new Career { CategoryName = name, Name = career, ID = id++.ToString(CultureInfo.InvariantCulture) }),
        };

        var table = new CareerCategoryContainer { Name = SaveKey };
        // The order of these three calls sets the ids, since ConvertAll numbers the careers at
        // once. Swapping them would renumber the careers, and saved progress is matched by id.
        table.Categories.Add(Category(CareerCategory.Kitchen, CategorizedCareerNames.GetKitchenCareerNames()));
        table.Categories.Add(Category(CareerCategory.Office, CategorizedCareerNames.GetOfficeCareersNames()));
        table.Categories.Add(Category(CareerCategory.Workshop, CategorizedCareerNames.GetWorkshopCareersNames()));
        string json = JsonConvert.SerializeObject(table, Formatting.Indented), file = Path.Combine(DataFolders.Data, "Output.txt");
        Log.Info(file);
        WriteFile(file, json);
        return json;
    }

    /// <summary>
    /// Replaces an existing file. The text is passed as a single line, so the file ends with a line
    /// break.
    /// </summary>
    public static void WriteFile(string filepath, string data) => File.WriteAllLines(filepath, [data]);

    [Cheat("Log Fame Effect Template", "Family Tree")]
    public static void CreateFameJSONStructure()
    {
        var table = new FameEffectContainer { Name = "FameEffects" };
        // Each effect starts with the value 0 at fame 0, 1 and 2. Fame levels without an entry
        // leave a TierBonus unchanged, so higher levels need entries of their own.
        foreach ((string name, string bonus) in s_effectTemplates)
            table.Effects.Add(new FameEffect { Name = name, SubTypeID = "Bonus_" + bonus, EffectTiers = { [0] = 0, [1] = 0, [2] = 0 } });
        Log.Info(JsonConvert.SerializeObject(table, Formatting.Indented));
    }
}
