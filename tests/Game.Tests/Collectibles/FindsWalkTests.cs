/*
 * Plays through finding, collecting, claiming and raffles much as a player would, by dragging
 * villagers and clicking in the menus. The constructor starts a new game and clears the goals that
 * have popped up, as tests need a free screen. Small helpers do the recurring work: one waits for
 * a find, one fetches it and one counts what is owned. Two tests draw many finds instead and
 * compare the outcome with the odds. Others move the clock ahead to see what remains after an
 * event or a break.
 */
using System.Numerics;
using Engine;
using Raffles;
using Screens;

namespace Game.Tests.Collectibles;

/// <summary>A new game in February, while the paper hearts can be collected.</summary>
public sealed class FindsWalkTests : IDisposable
{
    private readonly Player _player = new(new GameSetup { Start = new DateTime(2027, 2, 10, 10, 0, 0, DateTimeKind.Utc) });
    private readonly Villager _founder;

    /// <summary>
    /// The first goals pop up soon after the start, so they get two seconds to appear before they
    /// are read.
    /// </summary>
    public FindsWalkTests()
    {
        _founder = _player.StartNewGame();
        _player.Wait(2);
        ReadGoals();
    }

    /// <summary>
    /// Leaves out debris, which shares the list of pickups. The query runs anew at each use, so it
    /// reflects finds that have come or gone since.
    /// </summary>
    private static IEnumerable<PickupObject> Finds => CollectiblesManager.Pickups.Where(pickup => pickup.Trash is null);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_founder_tidies_up_and_brings_a_first_find_to_the_cabinet()
    {
        Assert.Equal(11, CollectiblesManager.DebrisCount);
        // The list shrinks with each piece fetched, so the next one is looked up again instead of
        // looping over the list.
        while (CollectiblesManager.Pickups.FirstOrDefault(pickup => pickup.Trash is not null) is { } piece)
            Fetch(piece);
        Assert.True(AchievementManager.GetAchievementProgress("HomeGarden") > 0);

        PickupObject find = WaitForFind();
        Fetch(find);
        // The find counts as new until its collection is opened, and the count drops to 0 while
        // the window is still open.
        Assert.Equal(1, GameSave.NumUnviewedCollectibles());
        _player.Click(World.Find<CollectionsIntObject>()!);
        _player.Click("Collection" + find.CollectionName);
        Assert.True(_player.SeesPartOf($"{Utils.Localize(find.CollectionName)}, 1 of "));
        Assert.Equal(0, GameSave.NumUnviewedCollectibles());
        _player.CloseWindow();

        _player.Click(World.Find<CollectionsCabCountDisplay>()!);
        _player.WaitUntil(() => _player.SeesPartOf(Utils.Localize("CollectiblesFound")));
    }

    [Fact]
    public void Finds_are_drawn_by_rarity_and_by_luck()
    {
        // The multiplier favours the less common finds: 30 becomes 45 and 10 becomes 15, while the
        // 60 stays.
        GameSave.SetTitleFlag("CollectibleSpawnWeights",
            """[{"name": "Common", "weight": 60}, {"name": "Uncommon", "weight": 30}, {"name": "Rare", "weight": 10}]""");
        GameSave.SetTitleFlag("LuckyRockDefaults", """{"weightMultiplier": 1.5}""");
        _player.InheritResort();
        _player.CloseWindows();
        _player.TravelToResort();
        _player.TravelHome();

        Dictionary<string, int> drawn = new() { ["Common"] = 0, ["Uncommon"] = 0, ["Rare"] = 0 };
        // Six items at 60, four at 45 and two at 15 give 360, 180 and 30 of 570. In 2000 draws
        // that makes about 1263, 632 and 105, the middles of the ranges below. The margins are
        // some 3.5 to 4 standard deviations, so a change of weights shows while chance seldom
        // does.
        for (int draw = 0; draw < 2000; draw++)
        {
            CollectiblesManager.SpawnRandomCollectible("Ornaments", force: true);
            // The new pickup is the last in the list. It is removed after counting, so finds don't
            // pile up over the draws.
            PickupObject find = CollectiblesManager.Pickups[^1];
            drawn[CollectiblesManager.GetRarity(find.CollectionName, find.CollectionNum)]++;
            find.Remove();
        }

        // 60 : 45 : 15 for each of its six common, four uncommon and two rare ones.
        Assert.InRange(drawn["Common"], 1180, 1345);
        Assert.InRange(drawn["Uncommon"], 550, 712);
        Assert.InRange(drawn["Rare"], 70, 141);
    }

    [Fact]
    public void Two_short_visits_a_day_mostly_complete_the_season_s_collection_in_its_event()
    {
        // Two visits a day make 52 visits last 26 days. A player gets 104 chances at random and,
        // in visits 0, 2 and so on up to 50, another 26 hearts from strolling.
        const int Players = 40, Visits = 52, ChancesInVisit = 2;
        List<string> hearts = CollectiblesManager.GetCollectionCollectibles("PaperHearts");
        int complete = 0;
        for (int player = 0; player < Players; player++)
        {
            // Players share one save, so each has to begin with empty collections.
            GameSave.ResetCollection();
            for (int visit = 0; visit < Visits; visit++)
            {
                for (int chance = 0; chance < ChancesInVisit; chance++)
                    CollectiblesManager.SpawnRandomCollectible("", force: false);
                // In every second visit, one of a couple comes upon another one while strolling.
                if (visit % 2 == 0)
                    CollectiblesManager.SpawnCollectibleAt(hearts[RandomController.GetInt(hearts.Count, 0)], _founder.CurrentNode);
                // Copied first, because Discard takes the find out of the list that the query
                // reads.
                foreach (PickupObject find in Finds.ToArray())
                {
                    GameSave.GetCollectionSave()[find.CollectionName].Add(find.Identifier);
                    CollectiblesManager.Discard(find);
                }

                // Nothing left on the map may carry over and affect the next visit.
                GameSave.GetCollectiblesOnMapSave()!.Clear();
            }

            // One item still missing is enough for the player not to count as complete.
            complete += CollectiblesManager.GetSavedCollection("PaperHearts").Contains(false) ? 0 : 1;
        }

        // Nine of ten in the long run, but few players can be unlucky.
        Assert.InRange(complete, Players * 3 / 4, Players);
    }

    [Fact]
    public void The_season_s_collection_shows_whole_names()
    {
        NewMenuController.instance!.openCollectionMenuAt("PaperHearts");
        _player.Wait(0.5);
        // Checks the look of the open window, half a second after it was asked for, so that it has
        // time to be laid out.
        Assert.Empty(LookFaults.Find(_player.TopWindow));
    }

    [Fact]
    public void A_completed_collection_pays_once_and_a_double_is_sold()
    {
        // Each heart is fetched by the founder, so the reward comes the way it does in play, with
        // the last one.
        foreach (string heart in CollectiblesManager.GetCollectionCollectibles("PaperHearts"))
            Fetch(CollectiblesManager.SpawnCollectibleAt(heart, _founder.CurrentNode)!);
        Assert.IsType<CollectionReward>(_player.TopWindow);
        _player.Click("uiRewardTake");
        ReadGoals();

        // The collection is full, so this heart is a double, and selling it counts towards the
        // "Recycler" goal.
        Fetch(CollectiblesManager.SpawnCollectibleAt("PaperHeart1", _founder.CurrentNode)!);
        Assert.Equal(1, AchievementManager.GetAchievementProgress("Recycler"));
        // Unlocking an item again must not pay a second time. The prize is counted after a return
        // to the game, so one handed out late or restored from the save would show too.
        CollectiblesManager.UnlockCollectable("PaperHearts", 0);
        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        Assert.Equal(1, Owned("PaintingHarbour"));
        Assert.Equal(1, AchievementManager.GetAchievementProgress("MasterCollector"));
    }

    /// <summary>
    /// Sixty days from 10 February is 11 April, when the collection no longer exists. Its last item
    /// still has to complete it, and the same item a second time is sold.
    /// </summary>
    [Fact]
    public void The_last_find_of_an_event_brings_the_prize_even_after_its_end_and_a_double_its_price()
    {
        int last = CollectiblesManager.GetCollectionCollectibles("PaperHearts").Count - 1;
        for (int heart = 0; heart < last; heart++)
            CollectiblesManager.UnlockCollectable("PaperHearts", heart);
        _player.ComeBackAfter(TimeSpan.FromDays(60));
        Assert.False(CollectiblesManager.CollectionExists("PaperHearts"));
        // The founder may have been promoted meanwhile.
        _player.CloseWindows();

        // While decorating, the prize is given at once but its window is held back. It opens only
        // after decorating ends, which is why the check for no window comes before the switch.
        InventoryBar.IsDecorating = true;
        CollectiblesManager.SellOrUnlockCollectible("PaperHearts", last);
        _player.Wait(1);
        Assert.Equal(1, Owned("PaintingHarbour"));
        Assert.IsNotType<CollectionReward>(_player.TopWindow);
        InventoryBar.IsDecorating = false;
        _player.WaitPastLifeEvents(() => _player.TopWindow is CollectionReward);

        // The coins are read after the prize, so the rise can come only from the second heart.
        int coins = GameSave.GetCurrency(Currency.Coins);
        CollectiblesManager.SellOrUnlockCollectible("PaperHearts", last);
        Assert.True(GameSave.GetCurrency(Currency.Coins) > coins);
    }

    [Fact]
    public void The_house_menu_counts_new_finds_only_while_they_can_be_looked_at()
    {
        CollectiblesManager.UnlockCollectable("PaperHearts", 0);
        Assert.True(IsCounted());
        _player.ComeBackAfter(TimeSpan.FromDays(60));
        Assert.False(IsCounted());

        // The count is read with the menu freshly opened, so windows left from before must be
        // closed first.
        bool IsCounted()
        {
            _player.CloseWindows();
            _player.Click("uiHudMenu");
            return World.Find<CollectionsMeterCount>()!.m_holder.Owner.ActiveSelf;
        }
    }

    [Fact]
    public void The_magazine_leads_to_a_missing_piece_and_the_set_is_claimed_once()
    {
        _player.Click(World.Find<MagazineIntObject>()!);
        _player.Click("NightStandPine");
        // The starting household lacks only this piece. Bought and put into the room, it completes
        // the set, which can then be claimed.
        _player.Buy("NightStandPine");
        _player.CloseWindow();
        _player.Drag(_player.FindInBar("NightStandPine"), new Vector2(1700, 1300));
        _player.PressEscape();

        _player.Click("uiHudMenu");
        _player.Click("uiMenuSets");
        _player.Click("uiSetsClaim");
        _player.Click("uiRewardTake");
        _player.WaitFor("uiSetsClaimed");

        // The claim must outlast a break: the button doesn't come back and the lamp is owned once,
        // not twice.
        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        _player.Click("uiHudMenu");
        _player.Click("uiMenuSets");
        _player.WaitFor("uiSetsClaimed");
        Assert.False(_player.Sees("uiSetsClaim"));
        Assert.Equal(1, Owned("LampBanker"));
    }

    [Fact]
    public void Each_lotto_and_raffle_is_drawn()
    {
        GameSave.SetCurrency(Currency.Coins, 2000);
        _player.OpenStore("uiStoreSpecial");
        // The first ticket is bought again at the end, so a lotto has to work more than once.
        foreach (string ticket in (string[])["Gambling", "PremiumGambling", "Gambling"])
        {
            _player.Click(_player.FindInStore(ticket).BuyButton);
            _player.Click("uiStoreBuy");
            _player.WaitUntil(static () => AlertPop.IsShowing("LottoManager"));
            _player.Click("OK");
        }

        foreach (string variant in (string[])[RaffleSystem.RaffleA, RaffleSystem.RaffleB, RaffleSystem.RaffleC])
        {
            RaffleSystem.SelectedRaffle = variant;
            // Prizes differ between the variants, so they are read after the variant is chosen.
            // Their total before and after shows that exactly one was handed out, whichever it is.
            string[] prizes =
                [.. RaffleSystem.Instance.RaffleOf(RafflePopup.TicketForSale)!.LottoItems.Select(prize => prize.RewardItemId)];
            int before = prizes.Sum(Owned);
            _player.Click(_player.FindInStore("RaffleTicket1").BuyButton);
            _player.WaitFor("30.00 %");
            _player.Click("BuyTicket");
            _player.Click("uiRewardTake");
            Assert.Equal(before + 1, prizes.Sum(Owned));
        }

        // Too little for a ticket: the player is led to more coins, and the 119 must not be
        // touched.
        GameSave.SetCurrency(Currency.Coins, 119);
        _player.Click(_player.FindInStore("RaffleTicket1").BuyButton);
        _player.Click("GetMoreCoins");
        Assert.Equal(119, GameSave.GetCurrency(Currency.Coins));
    }

    [Fact]
    public void The_resort_has_its_own_lotto_the_raffle_and_finds()
    {
        _player.InheritResort();
        GameSave.SetCurrency(Currency.Coins, 2000);
        _player.CloseWindows();
        _player.TravelToResort();
        PickupObject find = WaitForFind();
        // Noted now, because the find may be gone by the time the lotto and the raffle are done.
        string collection = find.CollectionName;
        ReadGoals();
        _player.OpenStore("uiStoreResortSpecial");
        _player.Click(_player.FindInStore("ResortGambling").BuyButton);
        _player.Click("uiStoreBuy");
        _player.WaitUntil(static () => AlertPop.IsShowing("LottoManager"));
        _player.Click("OK");
        _player.Click(_player.FindInStore("RaffleTicket1").BuyButton);
        _player.Click("BuyTicket");
        _player.Click("uiRewardTake");
        _player.CloseWindows();
        ReadGoals();

        // Somebody may have picked it up by themselves.
        if (find != null)
            _player.Drag(VillagerManager.Instance.villagers[0], find);
        // Waits for the collection rather than for the pickup, so it holds no matter who brought
        // the find in.
        _player.WaitUntil(() => CollectiblesManager.HasOneOfCollectionType(collection), seconds: 120);
    }

    [Fact]
    public void A_find_that_was_on_its_way_home_lies_there_the_next_day()
    {
        // The founder has only begun to deal with the find when the game is left, so it isn't
        // collected yet and must not be lost.
        CollectiblesManager.SpawnCollectibleAt("PaperHeart1", _founder.CurrentNode)!.AdvanceState(_founder);
        _player.ComeBackAfter(TimeSpan.FromHours(20));
        Assert.Contains(Finds, find => find.CollectionName == "PaperHearts");
    }

    /// <summary>
    /// Moves the clock 13 minutes at a time until a find turns up, at most ten times, or 130
    /// minutes. If there is still none, First throws and the test fails.
    /// </summary>
    private PickupObject WaitForFind()
    {
        for (int attempt = 0; attempt < 10 && !Finds.Any(); attempt++)
        {
            _player.Game.Time.Advance(TimeSpan.FromMinutes(13).TotalSeconds);
            _player.Wait(0.1);
        }

        return Finds.First();
    }

    /// <summary>
    /// An item without uses left to count has 0 and is taken as one; a stack with 3 uses counts as
    /// 3.
    /// </summary>
    private static int Owned(string item) =>
        GameSave.ServerInventory.Where(owned => owned.ItemId == item).Sum(owned => Math.Max(1, owned.RemainingUses));

    /// <summary>
    /// Stops as soon as a window is open, since that would be in the way of the click. A goal
    /// covered like that stays until the next call.
    /// </summary>
    private void ReadGoals()
    {
        while (AchievementPop.CurrentId is not null && _player.TopWindow is null)
            _player.Click("GoalReached");
    }

    private void Fetch(PickupObject pickup)
    {
        _player.Drag(_founder, pickup);
        // The variable is never reassigned, so this becomes true only because a removed object
        // compares equal to null. A check with "is null" would wait in vain.
        _player.WaitUntil(() => pickup == null, seconds: 120);
        ReadGoals();
    }
}
