/*
 * Makes the database unusable, once by overwriting it and once by locking it from a second
 * connection, and follows the storage alert. A damaged file needs the player's answer before the
 * game goes on from its copy. A locked one needs none: the alert goes away once the lock does, and
 * the newest state is stored.
 */
using Engine;
using Microsoft.Data.Sqlite;

namespace Game.Tests.Save.Client;

/// <summary>The player is told what keeps the household from being stored, and loses nothing by it.</summary>
public sealed class StorageNoticeTests : GameTest
{
    [Fact]
    public void A_damaged_household_goes_on_from_its_copy_once_the_player_says_so()
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(1);
        // The game has to let go of the database before its file can be replaced.
        World.Close();
        File.WriteAllText(Path.Combine(BackendConnection.PlayerFolder, "player.db"), "nonsense");

        GameControlAccess.ResetGame();
        Assert.True(PlayUntil(() => AlertPop.IsShowing("storage")));
        // Longer than the roughly 300 seconds after which an unanswered request raises the timeout
        // alert. A player who thinks it over must not run into that.
        Play(400);
        Assert.False(AlertPop.IsShowing("timeout"));
        World.Find<AlertPop>()!.ButtonTap(1);
        Assert.True(PlayUntil(() => GameSystem.ActiveGameControl?.GameScene == GameScenes.MENU, 30));
        Assert.Equal(3, GameSave.Villagers.Count);
        Assert.False(GameSave.isNew);
    }

    [Fact]
    public void Play_goes_on_while_another_program_holds_the_household()
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(10);
        // Without pooling, disposing the connection really closes the file instead of keeping it
        // open for reuse.
        using (var other = new SqliteConnection($"Data Source={Path.Combine(BackendConnection.PlayerFolder, "player.db")};Pooling=False"))
        {
            // The transaction takes SQLite's write lock when it begins and is rolled back at the
            // end of the block, which frees the database.
            other.Open();
            using SqliteTransaction transaction = other.BeginTransaction();
            GameSave.SockPileCount = 9;
            SaveController.ForceSave(saveEvenWhenLocked: true);
            Assert.True(PlayUntil(() => AlertPop.IsShowing("storage"), 1));
            // Changed while nothing can be stored, so finding 10 later shows that the current
            // state is written and not the 9 of the failed attempt.
            GameSave.SockPileCount = 10;
        }

        Play(20);
        Assert.False(AlertPop.IsShowing("storage"));
        Assert.Contains("\"sockPileCount\":10", Stored().UserData["islandGenericSave"]);
    }
}
