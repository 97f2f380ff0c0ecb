/*
 * Walks through the windows for finds, furniture sets, draws and pickups in one played game, and
 * photographs each. The steps run in a fixed order and share the game: the coins set at the start
 * are there for the draws, and the store that ShowSets leaves open is where ShowDraws begins. Keep
 * lets the game run for a moment before each picture.
 */
using System.Numerics;
using Raffles;
using Screens;

namespace Window.Tests.Collectibles;

/// <summary>In February, while the paper hearts can be collected.</summary>
public sealed class FindsWindowTests()
    : PlayedWindow(new GameSetup { Start = new DateTime(2027, 2, 10, 11, 0, 0, DateTimeKind.Utc) })
{
    [Fact]
    public void Finds_sets_and_draws_show_their_windows()
    {
        Player.StartNewGame();
        GameSave.SetCurrency(Currency.Coins, 5000);
        ShowCollections();
        ShowSets();
        ShowDraws();
        ShowPickups();
    }

    private void ShowCollections()
    {
        // Numbers 0, 2 and 5 leave gaps, so the windows show found and missing pieces side by
        // side.
        foreach (string collection in (string[])["PaperHearts", "Bugs", "Photos", "OldNewspaper"])
        {
            foreach (int number in (int[])[0, 2, 5])
                CollectiblesManager.UnlockCollectable(collection, number);
        }

        Player.Click("uiHudMenu");
        Player.Click("uiMenuCollections");
        Keep("collections-event");
        Player.Click("CollectionBugs");
        Keep("collections");
        Player.Click("CollectionPhotos");
        Player.Click("Photos3");
        Keep("collections-photos");
        Player.Click("CollectionOldNewspaper");
        Keep("collections-newspaper");
        ScreenManager.Instance.CloseAll();

        // These fill the gaps in the paper hearts, so 0 to 5 are all found and the reward appears.
        // The windows were closed before, to leave the view free for it.
        foreach (int number in (int[])[1, 3, 4])
            CollectiblesManager.UnlockCollectable("PaperHearts", number);
        Keep("collection-reward");
        Player.CloseWindow();
    }

    private void ShowSets()
    {
        FurnitureSetsManager.CheatForceCompleteFurnitureSet("SetOak");
        // One set is completed and another already claimed, so the list shows both states.
        FurnitureSetsManager.Instance.GetSetById("SetLaundryDay")!.ForceUpdateProgress(FurnitureSetsManager.SetProgress.Claimed);
        FurnitureSetsMenu.Show();
        Keep("furniture-sets");
        Player.Click("NightStandPine");
        Keep("furniture-sets-store");
    }

    private void ShowDraws()
    {
        Player.Click("uiStoreRaffle");
        Keep("raffle");
        Player.Click("BuyTicket");
        // The popup comes some time after the click, so the test waits for it instead of for a
        // fixed time.
        Player.WaitUntil(() => Player.TopWindow is RaffleRewardPopup);
        Keep("raffle-reward");
        ScreenManager.Instance.CloseAll();

        UI.Store.Purchase.Start(DataStorage.GetStoreItem("PremiumGambling")!);
        Player.WaitUntil(() => AlertPop.IsShowing("LottoManager"));
        Keep("lotto");
        AlertPop.Hide();
    }

    private void ShowPickups()
    {
        // The four finds lie 70 units apart in a row, at x = 1620, 1690, 1760 and 1830, each moved
        // to the grid node for its point.
        var lawn = new Vector3(1620, 1300, 0);
        foreach ((int index, string find) in ((string[])["Bugs1", "Minerals3", "Feathers2", "Photos1"]).Index())
            CollectiblesManager.SpawnCollectibleAt(
                find,
                Navigation.HvGrid.Instance.NodeFromWorldPoint(lawn + new Vector3(index * 70, 0, 0)));
        AchievementManager.UpdateAchievement("Glutiny", 100_000);
        Keep("goal-reached");
        PhotographWorld("pickups", new Vector2(1500, 1480), 330);
    }

    private void Keep(string name)
    {
        Player.Wait(0.8);
        Photograph(name);
    }
}
