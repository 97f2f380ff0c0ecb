/*
 * Checks the rules for collections, furniture sets, raffles and timed appearances directly, mostly
 * without going through the menus. All tests share a household whose collections have finished
 * loading before the test begins. They put a save, a set or a raffle into a chosen state, call the
 * rule, and compare its answer or the requests it sends. Time passes only through the household's
 * Live methods, which matters to the rules that depend on it.
 */
using Engine;
using Game.Tests.Plans;
using Hearthvale.UI;
using Newtonsoft.Json;
using Raffles;

namespace Game.Tests.Collectibles;

public sealed class CollectionRulesTests : IDisposable
{
    private readonly Couple _house = new();

    /// <summary>
    /// Collections load while the house runs, so tests would otherwise ask for data that isn't
    /// there yet.
    /// </summary>
    public CollectionRulesTests() => _house.LiveUntil(() => CollectiblesManager.HasLoaded, 10);

    public void Dispose() => _house.Dispose();

    [Fact]
    public void Collections_of_older_saves_survive_a_crash()
    {
        // The older format keeps names and finds in two parallel lists. "Bugs" has its second
        // item, index 1, while "Gone" is no longer known, so its find must not count: the total is
        // 1, not 2.
        var old = new CollectionSave { names = ["Bugs", "Gone"], collection = [[false, true], [true]] };
        SaveController.UpdateKey("collections", new SaveValue(JsonConvert.SerializeObject(old)));
        SaveController.ForceSave();
        _house.Live(12);
        _house.Crash();
        GameSave.SaveCollections();
        _house.GoHome();

        Assert.Equal([1], CollectiblesManager.GetSavedCollection("Bugs").Index().Where(find => find.Item).Select(find => find.Index));
        Assert.Equal(1, CollectiblesManager.GetTotalCollectiblesFoundCount());
    }

    /// <summary>
    /// The cabinet's picture follows the number of finds. Three full collections give frame 5 and
    /// all of them the last frame, which only works if the number of places equals the number of
    /// items.
    /// </summary>
    [Fact]
    public void The_cabinet_has_a_place_for_everything_around_the_house()
    {
        CollectionsIntObject cabinet = World.Find<CollectionsIntObject>()!;
        Assert.Equal(CollectionsIntObject.Places, CollectionsIntObject.Collections.Sum(CollectiblesManager.GetTotalNumInCollection));
        Assert.Same(cabinet.collectionFrames[5], Show(CollectionsIntObject.Collections[..3]));
        Assert.Same(cabinet.collectionFrames[^1], Show(CollectionsIntObject.Collections));

        Engine.Drawing.Sprite? Show(string[] collections)
        {
            // Fills a collection by writing its complete list into the save, past the unlocking
            // and its rewards.
            foreach (string name in collections)
                GameSave.GetCollectionSave()[name] = CollectiblesManager.GetCollectionCollectibles(name);
            cabinet.UpdateCollectionDisplay();
            return cabinet.collectionRenderer!.Sprite;
        }
    }

    [Theory]
    [InlineData("Feathers")]
    [InlineData("Minerals")]
    [InlineData("Toys")]
    [InlineData("Ornaments")]
    public void The_last_find_of_a_collection_reaches_its_goal(string name)
    {
        // Items are numbered from 0, so the last one is the total less one. All the others are
        // unlocked first to show that the goal isn't reached too early.
        int last = CollectiblesManager.GetTotalNumInCollection(name) - 1;
        for (int number = 0; number < last; number++)
            CollectiblesManager.UnlockCollectable(name, number);
        Assert.False(AchievementManager.IsAchievementComplete(name));
        CollectiblesManager.UnlockCollectable(name, last);
        Assert.True(AchievementManager.IsAchievementComplete(name));
    }

    [Fact]
    public void Unknown_collections_and_items_give_empty_answers()
    {
        // A trailing number is dropped to find the collection; a name that is still unknown gives
        // an empty text.
        Assert.Equal("Bugs", CollectiblesManager.GetCollectionLockLocation("Bugs3"));
        Assert.Equal("", CollectiblesManager.GetCollectionLockLocation("Stamps"));
        Assert.False(CollectiblesManager.IsCollectionComplete("Stamps"));
        Assert.False(CollectiblesManager.IsCollectibleUnlocked("Bugs", 99));
        Assert.Null(CollectiblesManager.SpawnCollectibleAt("PaperHeart1", null));
    }

    [Fact]
    public void A_completed_set_stays_on_show_after_its_end_until_it_is_claimed()
    {
        // The end is the present event time, so the set is over as soon as it is made. It is
        // inactive while in progress, and active again once UpdateProgress finds it complete.
        FurnitureSetsManager.SetData expired = new(
            "Old",
            IsEnabled: true,
            Icon: null,
            0,
            default,
            HvEventSystem.EventDateTime(),
            ["DresserPine", "DresserPine"],
            "LampBanker",
            FamilyTrip: false);
        var set = new FurnitureSetsManager.UserSetProgress("Old", FurnitureSetsManager.SetProgress.InProgress) { SetData = expired };
        Assert.False(set.IsActive);

        set.UpdateProgress();
        Assert.True(set.IsActive);
        set.Claim();
        Assert.False(set.IsActive);
        // Claiming twice is harmless to the state but leaves exactly one complaint, which
        // Assert.Single hands on to be read.
        set.Claim();
        Assert.Contains("has already been claimed", Assert.Single(_house.Complaints));
    }

    [Fact]
    public void The_menu_marks_the_sets_until_the_gift_for_one_is_taken()
    {
        HubEntry sets = MenuMenu.Entries.Single(entry => entry.BadgeId == "FurnitureSets");
        FurnitureSetsManager.UserSetProgress set = FurnitureSetsManager.Instance.GetActiveFurnitureSets()[0];
        // HasNews is asked again after each change, so the badge has to follow the progress of the
        // set rather than a value stored once.
        Assert.False(sets.HasNews!());
        set.ForceUpdateProgress(FurnitureSetsManager.SetProgress.Completed);
        Assert.True(sets.HasNews());
        set.Claim();
        Assert.False(sets.HasNews());
    }

    [Fact]
    public void Prizes_are_described_and_unknown_ones_left_out_of_a_raffle()
    {
        Assert.StartsWith("1,500,000 coins", LottoManager.Describe(Prize(Currency.Coins, 1_500_000)));
        Assert.StartsWith("A whole bag", LottoManager.Describe(Prize("Groceries1", 1)));
        Assert.StartsWith("You've won 2 of these", LottoManager.Describe(Prize("Groceries1", 2)));
        // An unknown item has no description. The raffle below relies on the same idea and leaves
        // it out.
        Assert.Null(LottoManager.Describe(Prize("Unicorn", 1)));

        // The unknown prize goes before the chances are worked out: weights 1 and 3 give 1/4 and
        // 3/4. Had it stayed, the sum would be 5 and the chances 0.2 and 0.6.
        var raffle = new Raffle { LottoItems = [Prize("Pool", 1), Prize("Unicorn", 1), Prize("ToyBlocks", 1) with { Weight = 3 }] };
        Assert.Equal([0.25f, 0.75f], raffle.RaffleItems.Select(prize => prize.Chance));

        static LottoItem Prize(string item, int amount) => new(item, amount, AmountInPool: 1, Weight: 1);
    }

    [Fact]
    public void The_resorts_ticket_draws_from_its_own_pool_and_an_unknown_ticket_costs_only_itself()
    {
        List<object?> draws = [];
        EventManager.Cloud.CloudScriptRequest += (_, arguments) => draws.Add(arguments);

        // The unknown ticket stands first, so the test also shows that it doesn't stop the two
        // after it. Each of those sends one request of its own type.
        EventManager.Cloud.OnItemsPurchased(
            [new() { ItemId = "RaffleTicket9" }, new() { ItemId = "RaffleTicket1" }, new() { ItemId = "ResortGambling" }]);

        Assert.Equal("RaffleSofas", Assert.Single(draws.OfType<RaffleRollRequestArgs>()).RaffleId);
        Assert.Equal(2, Assert.Single(draws.OfType<LottoDrawRequestArgs>()).Premium);
        _house.LiveUntil(() => AlertPop.IsShowing("LottoManager"), 10);
    }

    /// <summary>
    /// Steps are 1.2 seconds apart and an appearance lasts 2. The shell comes at the first step, is
    /// still there at the second, and is gone at the third, 2.4 seconds after it came. The fourth
    /// stays empty because one appearance per session is allowed.
    /// </summary>
    [Fact]
    public void An_appearance_group_shows_an_item_as_often_as_allowed_and_no_more_once_it_is_taken()
    {
        DataStorage.CollectibleAppearanceGroups.Add(new() { id = "Shore", appearanceChance = 100, appearanceDuration = 2 });
        DataStorage.CollectibleItems.Add(new()
        {
            id = "Shell",
            requiredItem = "Shell",
            appearanceGroup = "Shore",
            appearancesPerSession = 1,
        });
        var shell = (CollectibleObject)new SceneObject("Shell").Add(new CollectibleObject { identifier = "Shell" });
        var group = new CollectibleAppearanceGroup("Shore", [new Rect(100, 100, 10, 10)]);
        group.Init();

        Assert.Equal([true, true, false, false], [Step(), Step(), Step(), Step()]);
        // Coming back from a pause starts a new session, so the shell may appear once more.
        group.HandlePaused(isPaused: false);
        Assert.True(Step());
        // Taking the shell puts it among the items owned, and from then on it stays away.
        shell.AdvanceState(Couple.Ann);
        Assert.Equal(1, GameSave.GetItemCount("Shell"));
        Assert.Equal([false, false, false], [Step(), Step(), Step()]);

        bool Step()
        {
            // Time must pass before the update, which decides by the time gone by whether the
            // shell is shown.
            _house.Live(1.2);
            group.Update();
            return shell.Owner.ActiveSelf;
        }
    }
}
