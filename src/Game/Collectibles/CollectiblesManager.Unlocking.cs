using Engine;
using Screens;

// A find joins its collection; a double is sold.
public sealed partial class CollectiblesManager
{
    private static readonly Dictionary<string, string> s_firstFindGoals = new()
    {
        ["Bugs"] = "Insects",
        ["Feathers"] = "Feathers",
        ["Minerals"] = "Minerals",
        ["Photos"] = "FondMemories",
        ["Toys"] = "Toys",
        ["Ornaments"] = "Ornaments",
    };

    private static readonly Dictionary<string, string[]> s_saleGoals = new()
    {
        ["Common"] = ["SuperRecycler", "Recycler"],
        ["Uncommon"] = ["SuperMonetizer", "Monetizer"],
        ["Rare"] = ["SuperSeller", "SuperDuperSeller"],
    };

    public static void SellOrUnlockCollectible(string collectionName, int collectionNum)
    {
        Instance?.OnStartup();
        if (FindItem(collectionName, collectionNum) is { } item && OwnedOf(collectionName).Contains(item.name))
            SellCollectible(collectionName, collectionNum);
        else
            UnlockCollectable(collectionName, collectionNum);
    }

    /// <summary>
    /// Whether all finds that match are owned, outside events and trips. The ghost's toy isn't asked for, as only her story brings it.
    /// False if none match.
    /// </summary>
    public static bool AreAllFound(Func<CollectionProperties, Collectible, bool> matches)
    {
        bool[] owned = [.. (Instance?._allCollections ?? []).Where(static collection => !collection.IsTimeLimited)
            .SelectMany(CandidatesOf)
            .Where(find => !find.IsGhostsToy && matches(find.Collection, find.Item))
            .Select(static find => OwnedOf(find.Collection.name).Contains(find.Item.name))];
        return owned.Length > 0 && !owned.Contains(false);
    }

    public static void UnlockCollectable(string collectionName, int num)
    {
        if (Instance is not { } manager)
            return;

        manager.OnStartup();
        CollectionProperties? collection = FindCollection(collectionName);
        if (collection?.allCollectibles.ElementAtOrDefault(num) is not { } item)
        {
            Log.Error($"Collection {collectionName} not found");
            return;
        }

        List<string> owned = GameSave.GetCollectionSave()[collectionName] = OwnedOf(collectionName);
        bool isNew = !owned.Contains(item.name);
        if (isNew)
        {
            owned.Add(item.name);
            GameSave.AddUnviewedCollectible(item.name);
            // Nobody should lose a find because the game is killed.
            SaveController.ForceSave();
        }

        EventManager.Game.OnCollectibleUnlocked();
        EventManager.Game.OnCollectibleIncrease(collectionName, num, item);
        if (isNew && s_firstFindGoals.TryGetValue(collectionName, out string? goal))
            AchievementManager.UpdateAchievement(goal, 1);
        AnalyticSystem.ReportEvent("COLLECTIBLE.Add", new Dictionary<string, object>
        {
            ["CollectibleId"] = $"{collectionName}_{num}",
            ["Location"] = GameController.IsMainHouse() ? "Home" : GameController.IsSecondHouse() ? "house2" : "familyTrip",
        });
        if (isNew && owned.Count >= collection.allCollectibles.Count)
            CompleteCollection(collection);
        else
            SoundController.PlayEffect("CollectibleFound");
    }

    public static void SellCollectible(string collectionName, int collectionNum)
    {
        if (FindItem(collectionName, collectionNum) is not { } item)
            return;

        GameSave.GainCoins(item.sellPrice, "SellCollectible", item.name);
        SoundController.Play("Coin");
        AchievementManager.UpdateAchievements(1, s_saleGoals.GetValueOrDefault(item.rarity, []));
        AnalyticSystem.ReportEvent("COLLECTIBLE.Sell", new Dictionary<string, object>
        {
            ["CollectibleId"] = $"{collectionName}_{collectionNum}",
            ["CoinsGained"] = item.sellPrice,
        });
    }

    // A find still counts if its event ended while it lay on the grass, and so does the collection that it completes.
    private static CollectionProperties? FindCollection(string name) =>
        Array.Find(Instance?._allCollections ?? [], collection => collection.name == name);

    private static Collectible? FindItem(string collectionName, int num) =>
        FindCollection(collectionName)?.allCollectibles.ElementAtOrDefault(num);

    private static void CompleteCollection(CollectionProperties collection)
    {
        SoundController.PlayEffect("CollectionDone");
        if (collection is { IsTimeLimited: true, reward.Length: > 0 })
        {
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + collection.reward);
            ScreenManager.OpenWhenFree(() => ShowPrize(collection));
        }

        AnalyticSystem.ReportEvent("COLLECTIBLE.Complete", new Dictionary<string, object>
        {
            ["CollectionId"] = collection.name,
            ["IsTimeLimited"] = collection.isEventCollection,
            ["IsFamilyTrip"] = !GameController.IsOwnedHouse(),
        });
        AchievementManager.UpdateAchievement("MasterCollector", 1);
    }

    private static void ShowPrize(CollectionProperties collection)
    {
        CollectionReward popup = ScreenManager.Instance.GetScreenInstance<CollectionReward>();
        popup.SetData(collection.rewardDesc, collection.reward);
        popup.Open();
    }
}
