using Backend;
using Engine;
using Game.Tests.Save;
using UI.Store;

namespace Game.Tests.Shell;

/// <summary>The player is told what keeps the household from being stored, and loses nothing by it.</summary>
public sealed class StorageNoticeTests : GameTest
{
    [Fact]
    public void A_damaged_household_goes_on_from_its_copy_once_the_player_says_so()
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(1);
        World.Close();
        File.WriteAllText(Path.Combine(BackendConnection.PlayerFolder, "player.db"), "nonsense");

        GameControlAccess.ResetGame();
        PlayUntil(() => AlertPop.IsShowing("storage"));
        Play(400);
        Assert.False(AlertPop.IsShowing("timeout"));
        World.Find<AlertPop>()!.ButtonTap(1);
        PlayUntil(() => GameSystem.ActiveGameControl?.GameScene == GameScenes.MENU, 30);
        Assert.Equal(3, GameSave.Villagers.Count);
        Assert.False(GameSave.isNew);
    }

    [Fact]
    public void Escape_does_not_end_the_game_when_a_household_is_damaged_and_has_no_copy()
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(1);
        World.Close();
        foreach (string file in Directory.GetFiles(BackendConnection.PlayerFolder, "*", SearchOption.AllDirectories))
            File.WriteAllText(file, "nonsense");

        GameControlAccess.ResetGame();
        PlayUntil(() => AlertPop.IsShowing("storage"));
        Play(1);
        Assert.False(AlertPop.TakeWayOut());
        Assert.False(World.IsQuitting);
    }

    [Fact]
    public void Play_goes_on_while_another_program_holds_the_household()
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(10);
        using (StoredAccount.Lock(Game.Folder))
        {
            GameSave.SockPileCount = 9;
            SaveController.ForceSave(saveEvenWhenLocked: true);
            PlayUntil(() => AlertPop.IsShowing("storage"), 1);
            GameSave.SockPileCount = 10;
        }

        Play(20);
        Assert.False(AlertPop.IsShowing("storage"));
        Assert.Contains("\"sockPileCount\":10", Stored().UserData["islandGenericSave"]);
    }

    [Fact]
    public void The_wheel_turns_only_for_a_save_that_takes_long()
    {
        StartWith(SavedHousehold.OfVersion(13));
        SceneObject wheel = GameHUD.Create().Owner.GetAllInChildren<SavingIndicator>().Single().m_loadingIndicator;
        int shown = wheel.ActiveSelf ? 1 : 0;
        Game.Ticked += () => shown += wheel.ActiveSelf ? 1 : 0;
        Game.Backend.Faults.DelayNext(RequestKind.WriteUserData, Game.Time.UtcNow.AddSeconds(0.3));
        Save(9);
        Play(1);
        Assert.Equal(0, shown);

        using (StoredAccount.Lock(Game.Folder))
        {
            Save(10);
            PlayUntil(() => wheel.ActiveSelf, 1);
        }

        PlayUntil(() => !wheel.ActiveSelf, 5);

        static void Save(int socks)
        {
            GameSave.SockPileCount = socks;
            SaveController.ForceSave(saveEvenWhenLocked: true);
        }
    }

    [Fact]
    public void While_nothing_can_be_stored_purchases_and_a_new_family_are_refused_and_the_reason_told_again()
    {
        StartWith(SavedHousehold.OfVersion(13));
        SaveController.AddCurrency(Currency.Coins, 5000);
        Play(10);
        IStoreItem bed = DataStorage.GetStoreItem("BedPineDouble")!;
        using (StoredAccount.Lock(Game.Folder))
        {
            GameSave.SockPileCount = 9;
            SaveController.ForceSave(saveEvenWhenLocked: true);
            TakeNote();
            Assert.False(Purchase.Start(bed));
            TakeNote();
            AlertPop.ShowBlocker("sellfurnBlock", "Selling", "Processing", null, priority: true, 600);
            TakeNote();
            AlertPop.Hide("sellfurnBlock");
            GameSystem.ResetProfile(forced: false);
            foreach (int right in new[] { 0, 1, 0 })
            {
                Play(0.1);
                AlertPop.Instance!.ButtonTap(right);
            }

            TakeNote();
            Assert.False(AlertPop.IsShowing(GameSystem.DeletingAlert));
        }

        Play(5);
        Assert.True(Purchase.Start(bed));
        PlayUntil(() => !Purchase.IsPending);
    }

    [Fact]
    public void While_nothing_can_be_stored_nobody_sets_out_and_who_is_on_the_way_learns_why()
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(10);
        string folder = BackendConnection.PlayerFolder;
        Directory.Move(folder, folder + "-away");
        File.WriteAllText(folder, "");
        GameSave.SockPileCount = 9;
        SaveController.ForceSave(saveEvenWhenLocked: true);
        TakeNote();
        World.Find<MenuControl>()!.PlayGame();
        TakeNote();
        Assert.False(HeadlessGame.IsBetweenScenes);

        GameControlAccess.GotoGame();
        TakeNote();
        Assert.True(SceneLoadControl.IsActive());
        TakeNote();

        File.Delete(folder);
        Directory.Move(folder + "-away", folder);
        PlayUntil(() => !HeadlessGame.IsBetweenScenes);
        Assert.False(AlertPop.IsShowing("storage"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Closing_while_nothing_can_be_stored_asks_the_player(bool stays)
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(10);
        using (StoredAccount.Lock(Game.Folder))
        {
            GameSave.SockPileCount = 9;
            World.RequestQuit();
            Assert.False(World.IsQuitting);
            Assert.True(AlertPop.IsShowing("storage"));
            AlertPop.Instance!.ButtonTap(stays ? 1 : 0);
            Assert.Equal(!stays, World.IsQuitting);
        }

        Play(1);
        World.RequestQuit();
        Assert.True(World.IsQuitting);
        Assert.Contains("\"sockPileCount\":9", StoredAccount.Read(Game.Folder).UserData["islandGenericSave"]);
    }

    [Fact]
    public void The_question_before_closing_goes_away_once_a_slow_disk_has_answered()
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(10);
        Game.Backend.Faults.DelayNext(RequestKind.Checkpoint, Game.Time.UtcNow.AddSeconds(5));
        TimeSpan usual = PlayFabClientPlugin.LongestWait;
        PlayFabClientPlugin.LongestWait = TimeSpan.Zero;
        World.RequestQuit();
        PlayFabClientPlugin.LongestWait = usual;
        Play(1);
        Assert.True(AlertPop.IsShowing("storage"));
        Play(10);
        Assert.False(AlertPop.IsShowing("storage"));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_stops_loading_with_a_notice_that_offers_to_leave()
    {
        // No folder can be made where a file is, whoever runs the test.
        string root = Path.Combine(Game.Folder, "file");
        File.WriteAllText(root, "");
        DataFolders.Use("hearthvale", root);
        Game.Launch();
        PlayUntil(() => AlertPop.IsShowing("storage"));
        Assert.Equal(StorageTrouble.ReadOnly, Game.Backend.Problem?.Trouble);
        Assert.All(Game.Exceptions, trace => Assert.Contains(nameof(Preferences), trace));
        AlertPop.Instance!.ButtonTap(0);
        Assert.True(World.IsQuitting);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_player_is_told_where_another_household_lies_that_was_put_in_place_during_play(bool isClosedFirst)
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(10);
        File.Delete(Path.Combine(BackendConnection.PlayerFolder, "player.db"));
        File.WriteAllText(Path.Combine(BackendConnection.PlayerFolder, "player.db"), "an older household");
        if (isClosedFirst)
        {
            World.Close();
            GameControlAccess.ResetGame();
        }

        PlayUntil(() => AlertPop.IsShowing("foundFile"), 30);
        string file = Assert.Single(Directory.GetFiles(Path.Combine(BackendConnection.PlayerFolder, "damaged")));
        Assert.Equal("an older household", File.ReadAllText(file));
        Assert.Equal(file, Game.Backend.FoundFile);
        AlertPop.Instance!.ButtonTap(0);
        Assert.Null(Game.Backend.FoundFile);
        PlayUntil(() => GameSave.Villagers.Count == 3, 30);
    }

    [Fact]
    public void Play_is_not_interrupted_every_few_seconds_when_a_game_on_another_machine_shares_the_folder()
    {
        string file = Path.Combine(BackendConnection.PlayerFolder, "player.db");
        StartWith(SavedHousehold.OfVersion(13));
        Play(10);
        File.WriteAllText(file, "another household");
        PlayUntil(() => AlertPop.IsShowing("foundFile"), 30);
        string first = Game.Backend.FoundFile!;
        AlertPop.Instance!.ButtonTap(0);

        File.WriteAllText(file, "another household, a little later");
        PlayUntil(() => Game.Backend.FoundFile is { } found && found != first, 30);
        Play(10);
        Assert.False(AlertPop.IsShowing("foundFile"));
        PlayUntil(() => AlertPop.IsShowing("foundFile"), 700);
    }

    [Fact]
    public void The_player_is_told_of_changes_that_a_damaged_log_has_lost()
    {
        Store(SavedHousehold.OfVersion(13));
        File.WriteAllText(Path.Combine(BackendConnection.PlayerFolder, "player.db-wal"), "what is left of the last commit");
        File.WriteAllText(Path.Combine(BackendConnection.PlayerFolder, "commit-count"), "1000");
        Game.StartToMenu();
        Assert.True(AlertPop.IsShowing("lostChanges"));
        Assert.Equal(3, GameSave.Villagers.Count);
    }

    private void TakeNote()
    {
        PlayUntil(() => AlertPop.IsShowing("storage"), 3);
        AlertPop.Instance!.ButtonTap(0);
    }
}
