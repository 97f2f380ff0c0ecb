extern alias Game;

namespace ContentBuilder.Tables;

/// <summary>Breeds of pets, outfits for new people, food and what guests like: title data that follows from the items.</summary>
internal static class CreatureTables
{
    private static readonly string[] s_foodGroups = ["grains", "meats", "dairy", "vegetables", "all", "pet"];

    private static readonly string[] s_types = ["Cat", "Dog", "Turtle", "Horse", "Rodent", "Arachnid", "Bird", "Axolotl"];

    public static void Read(TableCatalog catalog)
    {
        ReadBreeds(catalog);
        foreach (string like in Enum.GetNames<Game::VillagerLikes>())
            catalog.Define("like", like);

        Item[] food = catalog.Items.Where(item => item.Row.Has("group")).ToArray();
        catalog.AddTitleData("FoodData", new
        {
            foodAmounts = food.ToDictionary(item => item.Id, item => item.Row.Int("amount")),
            foodNutrients = food.ToDictionary(item => item.Id, item => new[] { item.Row.Choice("group", s_foodGroups) }),
            nutrientTimer = 86400,
        }, "tables/items/food.tsv");

        catalog.AddTitleData("h2HospitalityData", catalog.Items.Where(item => item.Row.Has("share"))
            .ToDictionary(item => item.Id, item => item.Row.Number("share")), "tables/items/hospitality.tsv");

        ILookup<string, string> outfits = catalog.Items.Where(item => item.Class == "clothingItem" && item.Row["rarity"] != "Reward")
            .ToLookup(item => item.Row["gender"], item => item.Id);
        catalog.AddTitleData(
            "AvailableOutfitIds",
            new { femaleIds = outfits["female"], maleIds = outfits["male"] },
            "tables/items/outfits.tsv");
    }

    private static void ReadBreeds(TableCatalog catalog)
    {
        Sheet sheet = catalog.Read(
            "breeds.tsv", "breed", "type", "adult", "senior", "mortal", "kidSize",
            "adultSize", "seniorSize", "crawl", "walk", "run", "sprint");
        var breeds = sheet.Rows.ToDictionary(row => row.Text("breed"));
        foreach (string breed in breeds.Keys)
            catalog.Define("breed", breed);

        foreach (Item pet in catalog.Items.Where(item => item.Row.Has("breed")))
            if (breeds.TryGetValue(pet.Row["breed"], out SheetRow? breed))
                pet.Data["Type"] = breed.Choice("type", s_types);

        catalog.AddTitleData("PetAgeData", breeds.ToDictionary(pair => pair.Key, pair => new
        {
            ageAdult = pair.Value.Int("adult"),
            ageSenior = pair.Value.Int("senior"),
            ageMortality = pair.Value.Int("mortal"),
            ageSlices = 20,
            sizeKid = pair.Value.Number("kidSize"),
            sizeAdult = pair.Value.Number("adultSize"),
            sizeSenior = pair.Value.Number("seniorSize"),
            baseCrawlSpeed = pair.Value.Int("crawl"),
            baseWalkSpeed = pair.Value.Int("walk"),
            baseRunSpeed = pair.Value.Int("run"),
            baseSprintSpeed = pair.Value.Int("sprint"),
            speedAdult = 1,
            speedSenior = 0.75,
        }), sheet.File);
    }
}
