/*
 * Checks what the player's folder holds after the game closes, pauses or restarts, and after a
 * script or an event handler fails. The constructor brings the game to the menu and plays ten
 * seconds. Each test then queues changes through the save and event classes and triggers the
 * moment under test. It judges the result through OnDisk, which reads the account from the folder
 * anew at each use and so does not depend on what the client believes.
 */
using Backend;
using Engine;

namespace Game.Tests.Save.Client;

/// <summary>What is on the disk when the game closes, goes to the background or is in the middle of something.</summary>
public sealed class CheckpointTests : GameTest
{
    public CheckpointTests()
    {
        Game.StartToMenu();
        Play(10);
    }

    private PlayerData OnDisk => StoredAccount.Read(Game.Folder);

    [Theory]
    [InlineData("closed")]
    [InlineData("minimised")]
    [InlineData("restarted")]
    public void All_waiting_keys_currencies_and_scripts_are_stored_when_the_game_is(string left)
    {
        int items = OnDisk.Inventory.Count;
        for (int gift = 0; gift < 6; gift++)
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^BedPineDouble");
        // An upload carries at most ten keys, so 35 keys need four of them (10, 10, 10 and 5).
        // Storing just the batch that is due would fail here.
        for (int key = 0; key < 35; key++)
            GameSave.SendIntToSave($"key{key}", key);
        SaveController.AddCurrency(Currency.Coins, 70);
        if (left == "closed")
            World.Close();
        else if (left == "minimised")
            World.Pause(paused: true);
        else
            GameControlAccess.ResetGame();

        PlayerData stored = OnDisk;
        Assert.Equal(items + 6, stored.Inventory.Count);
        Assert.Equal(35, stored.UserData.Keys.Count(key => key.StartsWith("key", StringComparison.Ordinal)));
        Assert.Equal(70, stored.Currencies[Currency.Coins]);
    }

    [Fact]
    public void Coins_stored_on_minimising_count_once_when_they_are_uploaded_later()
    {
        SaveController.AddCurrency(Currency.Coins, 70);
        World.Pause(paused: true);
        World.Pause(paused: false);
        // Long enough for the automatic upload. Counting the coins again would make the balance
        // 140.
        Play(40);
        Assert.False(SaveController.CurrencyUpdatesPending());
        Assert.Equal(70, OnDisk.Currencies[Currency.Coins]);
    }

    [Fact]
    public void A_flag_is_not_stored_if_the_script_that_belongs_to_it_fails()
    {
        // The fault has to be set before the script is requested, as it strikes the next request
        // of its kind.
        Game.Backend.Faults.FailNext(RequestKind.Script, BackendErrorCode.Unknown);
        GameSave.SendBoolToSave("rewarded", value: true);
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^BedPineDouble");
        SaveController.ForceSave();
        Play(1);
        World.Close();
        Assert.DoesNotContain("rewarded", OnDisk.UserData.Keys);
    }

    [Fact]
    public void An_exception_while_a_purchase_is_received_undoes_the_payment()
    {
        static void Throw(List<ServerInventoryItem> items) => throw new InvalidOperationException("A bug");
        SaveController.AddCurrency(Currency.Coins, 5000);
        // Puts the 5000 coins on the disk first, so that there is a stored balance for the payment
        // to be undone to.
        SaveController.ForceSave();
        Play(1);
        int items = OnDisk.Inventory.Count;

        EventManager.Cloud.ItemsPurchased += Throw;
        EventManager.Cloud.OnPurchaseItem(DataStorage.GetStoreItem("BedPineDouble")!.GetStoreItem());
        bool isTold = Game.HappensWithin(10, () => AlertPop.IsShowing("timeout"));
        // Comes before the assertions, because a failed one would skip it and leave the throwing
        // handler subscribed.
        EventManager.Cloud.ItemsPurchased -= Throw;
        World.Close();

        Assert.True(isTold);
        Assert.Equal((5000, items), (OnDisk.Currencies[Currency.Coins], OnDisk.Inventory.Count));
    }
}
