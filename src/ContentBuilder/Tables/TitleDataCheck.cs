extern alias Game;

using ContentBuilder.Building;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Tables;

/// <summary>Reads title data into the game's own records, so that a misspelt field is found here and not in play.</summary>
internal static class TitleDataCheck
{
    private static readonly Dictionary<string, Type> s_records = new()
    {
        ["UsedPlayfabStores"] = typeof(Game::UsedStore[]),
        ["UsedStores"] = typeof(Game::FurnStore[]),
        ["UsedPetStores"] = typeof(Game::FurnStore[]),
        ["h2UsedResortStores"] = typeof(Game::FurnStore[]),
        ["AchievementCategories"] = typeof(Game::AchievementCategory[]),
        ["Achievements"] = typeof(Game::Achievement[]),
        ["TodoList"] = typeof(Game::TodoList[]),
        ["Roulette"] = typeof(Game::Roulette[]),
        ["Adoption"] = typeof(Game::AdoptionInfo),
        ["SaleData"] = typeof(Game::SaleDefinition[]),
        ["FurnitureSaleDefaults"] = typeof(Game::StoreSaleMenu.SaleDataDefaults),
        ["FirstTimeOfferData"] = typeof(Game::FirstTimeOfferData),
        ["RepairCosts"] = typeof(Dictionary<string, int>),
        ["LuxuryStat"] = typeof(Dictionary<string, int>),
        ["MalfunctionCaps"] = typeof(Dictionary<string, int>),
        ["GarbageDefaults"] = typeof(Game::GarbageDefaults),
        ["Collectibles-SpawnInfo"] = typeof(Game::CollectibleSpawnInfo),
        ["LawnAndGarden"] = typeof(Game::Hearthvale.GardenAndLawn.GardenLawnSettings),
        ["FoodClubDefaults"] = typeof(Game::FoodClubDefaults),
        ["BoardingSchoolLength"] = typeof(Game::BoardingSchoolAge),
        ["PetData"] = typeof(Game::PetData),
        ["CareerChanceData"] = typeof(Game::VillagerCareerData.CareerData),
        ["AgeData"] = typeof(Game::VillagerInfo.AgeData),
        ["GhostGirlData"] = typeof(Game::GhostGirlInfo.GGData),
        ["LoopCheckFrequency"] = typeof(Game::SimLoopInfo.LoopCheckFrequency),
        ["LoopEnergy"] = typeof(Game::SimLoopInfo.LoopEnergyData),
        ["LoopHealth"] = typeof(Game::SimLoopInfo.LoopHealthData),
        ["LoopFoodStore"] = typeof(Game::SimLoopInfo.LoopFoodStoreData),
        ["LoopDisease"] = typeof(Game::SimLoopInfo.LoopDiseaseData),
        ["LoopHappiness"] = typeof(Game::SimLoopInfo.LoopHappinessData),
        ["PeepCreation"] = typeof(Game::SimLoopInfo.PeepCreationInfo),
        ["Psychotherapy"] = typeof(Game::SimLoopInfo.PsychoTherapyInfo),
        ["GroomingData"] = typeof(Game::SimLoopInfo.PetUpgradeInfo),
        ["VetVisitData"] = typeof(Game::SimLoopInfo.PetUpgradeInfo),
        ["ObedienceData"] = typeof(Game::SimLoopInfo.PetUpgradeInfo),
        ["PetDayCareData"] = typeof(Game::SimLoopInfo.PetDayCareInfo),
        ["PetAgeData"] = typeof(Dictionary<string, Game::SimLoopInfo.PetAgeData>),
        ["PetStatsInitial"] = typeof(Game::SimLoopInfo.PetStatInitialData),
        ["MalfunctionWeights"] = typeof(Game::SimLoopInfo.MalfunctionWeights),
        ["PregnancyData"] = typeof(Game::SimLoopInfo.PregnancyData),
        ["MortalityData"] = typeof(Game::SimLoopInfo.MortalityData),
        ["FoodData"] = typeof(Game::SimLoopInfo.FoodData),
        ["SoundDropData"] = typeof(Game::SimLoopInfo.SoundDropData),
        ["h2General"] = typeof(Game::House2Info.GeneralData),
        ["h2Story"] = typeof(Game::House2Info.StoryData),
        ["h2PopularityFormula"] = typeof(Game::House2Info.PopularityFormulaValues),
        ["h2PopularityMeterData"] = typeof(Game::House2Info.PopularityMeterData),
        ["h2Guests"] = typeof(Game::House2Info.GuestData),
        ["h2Workers"] = typeof(Game::House2Info.WorkerData),
        ["h2Garbage"] = typeof(Game::GarbageDefaults),
    };

    private static readonly Dictionary<string, Type> s_items = new()
    {
        ["storeItem"] = typeof(Game::StoreItemDefinition.StoreItemCustomData),
        ["furnitureItem"] = typeof(Game::FurnitureItemDefinition.CustomData),
        ["peepUpgrade"] = typeof(Game::PeepUpgradeItemDefinition.CustomData),
        ["villagerItem"] = typeof(Game::VillagerItemDefinition.CustomData),
        ["clothingItem"] = typeof(Game::ClothingStoreItemDefinition.CustomData),
        ["petItem"] = typeof(Game::PetStoreItemDefinition.CustomData),
        ["Sales"] = typeof(Game::SalesInfoDefinition.SalesInfoCustomData),
    };

    private static readonly JsonSerializer s_strict =
        JsonSerializer.Create(new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error });

    public static void Run(TableCatalog catalog)
    {
        foreach ((string key, Type type) in s_records)
            if (catalog.TitleData.TryGetValue(key, out JToken? value))
                Check(value, type, (line, problem) => catalog.TitleDataFault(key, line, problem));

        // All single values are read as numbers.
        foreach ((string key, JToken value) in catalog.TitleData)
            if (value is JValue { Type: not (JTokenType.Integer or JTokenType.Float) })
                throw catalog.TitleDataFault(
                    key, LineOf(value), $"\"{key}\" must be a number without quotes, not {value.ToString(Formatting.None)}");

        if (!catalog.TitleData.TryGetValue("AgeData", out JToken? ages))
            throw new ContentException("tables/tuning", "", "\"AgeData\" is missing");
        if ((int?)ages["ageSlices"] is null or < 1)
            throw catalog.TitleDataFault(
                "AgeData",
                LineOf(ages["ageSlices"] ?? ages),
                "\"ageSlices\" must be at least 1, or nobody grows older");

        foreach (Item item in catalog.Items)
            Check(
                item.Data,
                s_items.GetValueOrDefault(item.Class) ?? throw item.Row.Fault($"there is no class \"{item.Class}\""),
                (_, problem) => item.Row.Fault(problem));
    }

    private static int LineOf(IJsonLineInfo token) => token.LineNumber;

    private static void Check(JToken value, Type type, Func<int, string, ContentException> fault)
    {
        try
        {
            value.ToObject(type, s_strict);
        }
        catch (JsonReaderException error)
        {
            throw fault(error.LineNumber, error.Message);
        }
        catch (JsonSerializationException error)
        {
            throw fault(error.LineNumber, error.Message);
        }
    }
}
