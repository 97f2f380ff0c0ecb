/*
 * Plays the client against its backend and checks uploads, lost and failed requests, scripts,
 * purchases, the console and account deletion. Tests start the game, let simulated seconds pass
 * with Play or PlayUntil, and then compare two views: GameSave for what the client holds and
 * Stored for what reached the backend. Faults have to be set before the request they are meant
 * for. Waits of about half a minute are there to get past the automatic upload.
 */
using Backend;
using Engine;

namespace Game.Tests.Save.Client;

public sealed class ClientTests : GameTest
{
    [Fact]
    public void Closing_the_window_saves_all_pending_changes()
    {
        Game.StartToMenu();
        Play(5);
        // A lock holds back ordinary uploads, so closing has to store the changes in spite of it.
        SaveController.LockSave("time_warp");
        GameSave.GainCurrency("CN", 70, "test");
        for (int key = 0; key < 35; key++)
            GameSave.SendIntToSave($"key{key}", key);
        World.Close();
        // SQLite deletes its write-ahead log when the last connection closes properly, so a
        // leftover file would mean that the database was not closed.
        Assert.False(File.Exists(Path.Combine(BackendConnection.PlayerFolder, "player.db-wal")));

        Game.Restart();
        PlayerData stored = Stored();
        Assert.Equal(70, stored.Currencies["CN"]);
        Assert.Equal(35, stored.UserData.Keys.Count(key => key.StartsWith("key", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(RequestKind.PlayerData)]
    [InlineData(RequestKind.TitleData)]
    [InlineData(RequestKind.Store)]
    public void A_request_that_nobody_answers_ends_in_one_alert_that_restarts(RequestKind kind)
    {
        Game.Launch();
        // The backend is null for a while after the launch, and the fault can be set only once it
        // exists.
        PlayUntil(() => Game.Backend is not null);
        Game.Backend.Faults.LoseNext(kind);
        // The lower bound matters as well: an alert long before 300 seconds would interrupt a
        // player whose backend is merely slow.
        Assert.InRange(PlayUntil(() => AlertPop.IsShowing("timeout"), 311), 299, 311);
        Assert.True(SaveController.SaveLocked);

        World.Find<AlertPop>()!.ButtonTap(0);
        PlayUntil(() => GameSystem.ActiveGameControl?.GameScene == GameScenes.MENU, 30);
        Assert.False(AlertPop.IsShowing("timeout"));
    }

    [Fact]
    public void After_a_failed_upload_not_even_a_forced_one_is_sent()
    {
        Game.StartToMenu();
        Play(60);
        Game.Backend.Faults.FailNext(RequestKind.WriteUserData, BackendErrorCode.Unknown);
        SaveController.AddKeyToSave("late", "1");
        PlayUntil(() => AlertPop.IsShowing("timeout"), 40);

        DateTime lastSent = SaveController.LastSaveSent;
        // Moves the clock on, so that an upload sent now would get another time than lastSent.
        Play(1);
        SaveController.ForceSave(saveEvenWhenLocked: true);
        Play(1);
        Assert.Equal(lastSent, SaveController.LastSaveSent);
    }

    [Fact]
    public void Scripts_run_one_by_one_and_a_failed_one_stops_the_rest()
    {
        Game.StartToMenu();
        Play(5);
        List<string> answers = [];
        EventManager.Cloud.CloudScriptResponse += (function, _) => answers.Add(function);
        EventManager.Cloud.OnCloudScriptRequest("LottoReset", null);
        EventManager.Cloud.OnCloudScriptRequest("PlanBToA", null);
        Play(1);
        Assert.Equal(["LottoReset", "PlanBToA"], answers);

        // The failing script goes first and a valid one waits behind it. If the queue went on
        // after the failure, LottoReset would be answered again and the count would be 3.
        EventManager.Cloud.OnCloudScriptRequest("NoSuchScript", null);
        EventManager.Cloud.OnCloudScriptRequest("LottoReset", null);
        Play(1);
        Assert.Equal(2, answers.Count);
        Assert.True(AlertPop.IsShowing("timeout"));
        // A change made after the failure must not reach the backend either, even when the
        // automatic upload would long have been due.
        GameSave.SockPileCount = 77;
        Play(60);
        Assert.DoesNotContain(":77,", Stored().UserData.GetValueOrDefault("islandGenericSave", ""));
    }

    [Fact]
    public void A_record_is_stored_as_it_is_whoever_changed_it()
    {
        Game.StartToMenu();
        Play(5);
        // Sets the field on the record itself, past the SockPileCount property, so the change has
        // to be found without a setter announcing it.
        GameSave.IslandGenericSave.sockPileCount = 61;
        Play(31);
        Assert.Contains(":61,", Stored().UserData["islandGenericSave"]);

        // The property writes 77 and the field then goes back to 61. Storing 61 proves that the
        // text is made from the record at upload time and not kept from the property's call.
        GameSave.SockPileCount = 77;
        GameSave.IslandGenericSave.sockPileCount = 61;
        Play(31);
        Assert.Contains(":61,", Stored().UserData["islandGenericSave"]);
    }

    [Fact]
    public void A_purchase_is_there_before_it_is_announced()
    {
        Game.StartToMenu();
        Play(5);
        GameSave.SetCurrency("CN", 500);
        // Neither value can occur in play, so the test also fails if the event is not raised.
        int owned = -1, coins = -1;
        EventManager.Cloud.ItemsPurchased += _ =>
        {
            owned = GameSave.GetServerInventoryItemCount("BedPineDouble");
            coins = GameSave.GetCurrency("CN");
        };
        EventManager.Cloud.OnPurchaseItem(DataStorage.GetStoreItem("BedPineDouble")!.GetStoreItem());
        Play(1);
        // Inside the handler the bed is already in the inventory but its price of 90 is not yet
        // taken off. Afterwards the balance is 500 - 90 = 410.
        Assert.Equal((2, 500), (owned, coins));
        Assert.Equal(410, GameSave.GetCurrency("CN"));
        Play(20);
        Assert.Equal(410, Stored().Currencies["CN"]);
    }

    [Fact]
    public void The_console_shows_and_changes_any_key()
    {
        StartWith(SavedHousehold.OfVersion(13));
        // EditedText works on the key chosen here, so the key has to be set first.
        GameSave.EditedKey = "malfunctionData";
        Assert.Equal("[{\"Room\":\"Kitchen\",\"Prop\":\"Sink\"}]", GameSave.EditedText);
        GameSave.EditedText = "[]";
        Assert.Equal("[]", GameSave.EditedText);
        Game.Restart();
        Assert.Equal("[]", GameSave.GetStringFromSave("malfunctionData"));
    }

    [Fact]
    public void A_deleted_account_takes_only_the_games_own_files_along()
    {
        Game.StartToMenu();
        Play(5);
        string portraits = Directory.CreateDirectory(Path.Combine(DataFolders.Data, "PeepTextures")).FullName;
        File.WriteAllText(Path.Combine(portraits, "ann.png"), "");
        // Lies in the same data folder as the portraits but is not the game's own, so a deletion
        // of the whole folder would show.
        string other = Path.Combine(DataFolders.Data, "notes.txt");
        File.WriteAllText(other, "not ours");
        string account = BaseClientPlugin.UUID;
        PlayFabClientPlugin.UnlinkAllAccountsAndDelete();
        Play(1);
        Assert.False(Directory.Exists(portraits));
        Assert.True(File.Exists(other));

        HeadlessGame.AcceptTerms();
        Game.Restart();
        Assert.NotEqual(account, BaseClientPlugin.UUID);
        Assert.True(GameSave.isNew);
    }
}
