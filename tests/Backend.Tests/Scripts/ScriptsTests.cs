/*
 * Calls the server scripts by name on an embedded backend and checks what they do to a player's
 * currencies, items and user data. A test opens its backend, runs scripts through RunForAnswer,
 * and then compares the JSON answer, the state that Read returns, or both. Run takes its place
 * where a script's error or bare result is what counts. Scripts in one test share an account, so
 * the expected balances add up over the calls before them.
 */
using Newtonsoft.Json.Linq;

namespace Backend.Tests.Scripts;

public sealed class ScriptsTests : BackendTest
{
    [Fact]
    public void An_account_gets_the_new_game_grant_once()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        RunForAnswer(backend, "NewGame", new { PlanId = "PlanA" });
        // Repeats the first call on the same account; a grant that was not remembered would bring
        // FD to 400.
        RunForAnswer(backend, "NewGame", new { PlanId = "PlanA" });
        PlayerData data = Read(backend);
        Assert.Equal(200, data.Currencies["FD"]);
        Assert.Equal(["Chair", "Soup"], data.Inventory.Select(item => item.ItemId));
    }

    /// <summary>
    /// A store's price goes before the default one: Chair costs 30 without a store and 25 in Shop.
    /// Basket also brings what it contains, listed ahead of it. An award is granted before the item
    /// bought, but only for some items: Soup is handed over as an award, while Kitten, which costs
    /// 80 in Shop, is not.
    /// </summary>
    [Theory]
    [InlineData("Chair", "", null, 30, "Chair")]
    [InlineData("Chair", "Shop", null, 25, "Chair")]
    [InlineData("Kitten", "Shop", null, 80, "Kitten")]
    [InlineData("Basket", "Shop", null, 50, "Chair,Soup,Basket")]
    [InlineData("Groceries1", "", null, 30, "Groceries1")] // half the price by default, because the discount is no number
    [InlineData("Chair", "Shop", "Soup", 25, "Soup,Chair")]
    [InlineData("Chair", "Shop", "Kitten", 25, "Chair")]
    public void A_purchase_costs_what_the_tables_say(string item, string store, string? award, int price, string brought)
    {
        EmbeddedBackend backend = OpenLoggedIn();
        // The request claims a cost of 1, which none of the expected prices match, so the test
        // also shows that the claim is ignored.
        JObject answer = RunForAnswer(backend, "PurchaseItem",
            new { item = new { id = item, StoreId = store, cost = 1, CustomData = new { awardItem = award } } });
        Assert.Equal("CN", (string?)answer["appliedcurrency"]);
        Assert.Equal(-price, (int)answer["currencies"]!["CN"]!);
        Assert.Equal(brought.Split(','), answer["items"]!.Select(bought => (string?)bought["ItemId"]));
        // The account starts with no CN and nothing refuses the purchase, so the balance goes
        // below zero and equals the negated price.
        Assert.Equal(-price, Read(backend).Currencies["CN"]);
        Assert.Equal(brought.Split(','), Read(backend).Inventory.Select(held => held.ItemId));
    }

    [Fact]
    public void Discounts_halve_the_price_and_a_caller_cannot_name_its_own()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        // Half of the Shop price of 25 is 12.5, which is charged as 12.
        Assert.Equal(
            12,
            (int)RunForAnswer(backend, "BuyDiscountedItem", new { ItemId = "Chair", PlanId = "PlanA", StoreId = "Shop" })["appliedcost"]!);
        // NewPrice asks for 1, yet the default price of 30 is charged in full.
        Assert.Equal(
            30,
            (int)RunForAnswer(backend, "BuyDiscountedUpgradeItem", new
            {
                ItemId = "Chair",
                Currency = "",
                NewPrice = 1,
            })["appliedcost"]!);
        Assert.NotEmpty((string)RunForAnswer(backend, "PurchaseItem", new { item = new { id = "Ghost" } })["error"]!);
        // 12 and 30 make 42, so the failed purchase of the unknown item took nothing.
        Assert.Equal(-42, Read(backend).Currencies["CN"]);
    }

    [Fact]
    public void Uses_stack_and_run_out()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        RunForAnswer(backend, "Deeplinking", "gift^Soup");
        // Commands are separated by commas. The unknown item and the unknown command are passed
        // over without spoiling the valid gift, so just one result comes back.
        JObject answer = RunForAnswer(backend, "Deeplinking", "gift^Soup,gift^Ghost,dance");
        Assert.True((bool)answer["itemgranted"]!);
        Assert.Empty(answer["currencies"]!);
        JToken stack = Assert.Single(answer["grantResults"]!);
        // Both gifts went into one stack: 6 uses after two gifts, or 3 for each.
        Assert.Equal(6, (int)stack["RemainingUses"]!);

        // Uses up the stack one by one. The sum also works for the last round, when the item has
        // left the inventory and the sum of nothing is 0.
        for (int left = 5; left >= 0; left--)
        {
            JObject used = RunForAnswer(backend, "ConsumeItem", new { item = stack });
            Assert.Equal((string?)stack["ItemInstanceId"], (string?)Assert.Single(used["items"]!)["ItemInstanceId"]);
            Assert.Equal(left, Read(backend).Inventory.Sum(item => item.RemainingUses));
        }

        Assert.Empty(Read(backend).Inventory);
        // Consuming a stack that is already gone is answered with an empty error, not with a
        // failure.
        Assert.Empty((string)RunForAnswer(backend, "ConsumeItem", new { item = stack })["error"]!);
    }

    [Fact]
    public void A_script_that_fails_changes_nothing()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        // CN comes with a valid amount and FD with text. The amount for CN must not stay behind
        // when the script fails on FD.
        Assert.NotNull(Run(backend, "UpdateUserCurrency", new Dictionary<string, object> { ["CN"] = 25, ["FD"] = "plenty" }).Error);
        Assert.NotNull(Run(backend, "SetLeaderboard").Error);
        Assert.All(Read(backend).Currencies.Values, balance => Assert.Equal(0, balance));
    }

    [Fact]
    public void Each_prize_is_drawn_as_often_as_the_pool_contains_it()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        // The pool holds one CN and two Soup prizes and is emptied before it is filled again, so
        // three draws bring exactly these. The prizes are sorted because their order within a
        // round is left open.
        for (int round = 0; round < 3; round++)
        {
            string?[] prizes = [.. Enumerable.Range(0, 3).Select(_ =>
                (string?)RunForAnswer(backend, "LottoDraw", new
                {
                    PlanId = "PlanA",
                    DataKey = "LottoPoolData",
                    Premium = 0,
                })["Reward"]!["RewardItemId"])];
            Assert.Equal(["CN", "Soup", "Soup"], prizes.Order(StringComparer.Ordinal));
        }

        // Three rounds bring three CN prizes, 7 each, and six Soup prizes with 6 uses each, which
        // makes 21 and 36.
        Assert.Equal(21, Read(backend).Currencies["CN"]);
        Assert.Equal(36, Read(backend).Inventory.Sum(item => item.RemainingUses));
        JObject raffle = RunForAnswer(backend, "RaffleDraw", new { PlanId = "PlanA", RaffleId = "Summer" });
        Assert.Equal("Chair", (string?)Assert.Single(raffle["Granted"]!)["ItemId"]);
    }

    [Fact]
    public void A_prize_that_is_of_use_only_once_is_not_drawn_by_its_owner()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        // The order counts here: Chair comes first, and once the player owns it the other three
        // draws can only bring CN.
        string?[] prizes = [.. Enumerable.Range(0, 4).Select(_ =>
            (string?)RunForAnswer(backend, "LottoDraw", new { DataKey = "ResortPool" })["Reward"]!["RewardItemId"])];
        Assert.Equal(["Chair", "CN", "CN", "CN"], prizes);
    }

    /// <summary>
    /// DeleteVillage leaves the save version, food and items in place; DeleteVillageV2 clears them
    /// too. Both remove the villagers and the CN.
    /// </summary>
    [Theory]
    [InlineData("DeleteVillage", "saveVersion,analyticInfo,settings", 200, "Chair,Soup")]
    [InlineData("DeleteVillageV2", "analyticInfo,settings", 0, "")]
    public void A_new_household_begins_in_the_same_account(string script, string kept, int food, string items)
    {
        EmbeddedBackend backend = OpenLoggedIn();
        foreach (string key in (string[])["villagers_000", "saveVersion", "analyticInfo", "settings"])
            Write(backend, key, "13");
        RunForAnswer(backend, "NewGame");
        // Gives the account some CN, since a balance of 0 after the script would otherwise prove
        // nothing.
        RunForAnswer(backend, "UpdateUserCurrency", new Dictionary<string, int> { ["CN"] = 500 });
        RunForAnswer(backend, script);

        PlayerData data = Read(backend);
        Assert.Equal(kept.Split(','), data.UserData.Keys);
        Assert.Equal((0, food), (data.Currencies["CN"], data.Currencies["FD"]));
        Assert.Equal(items, string.Join(',', data.Inventory.Select(item => item.ItemId)));

        // Only the second script requests the new-game grant again, at the next login.
        RunForAnswer(backend, "NewGame");
        // Both cases end at 200 for different reasons: the first still has its 200 and gets no
        // more, the second goes from 0 to 200.
        Assert.Equal(200, Read(backend).Currencies["FD"]);
    }

    [Fact]
    public void A_deleted_account_leaves_nothing_behind()
    {
        EmbeddedBackend backend = Open();
        LoginResult old = LogIn(backend);
        Write(backend, "villagers_000", "Ann");
        // Reading the whole save makes a backup, so the deletion has a copy to remove.
        Read(backend);
        Assert.Equal(true, Run(backend, "DeletePlayerAccount").FunctionResult);
        Assert.False(backend.IsLoggedIn);
        Assert.Empty(Directory.EnumerateFiles(Path.Combine(DataFolder, "copies")));

        // The same device logs in again and must get a new account with another id, not the
        // deleted one.
        LoginResult fresh = LogIn(backend);
        Assert.True(fresh.NewlyCreated);
        Assert.NotEqual(old.PlayerId, fresh.PlayerId);
        Assert.Empty(Read(backend).UserData);
    }

    [Fact]
    public void Expired_items_are_removed()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        RunForAnswer(backend, "PurchaseItem", new { item = new { id = "Basket" } });
        RunForAnswer(backend, "PurchaseItem", new { item = new { id = "TimeWarp" } });
        // Five seconds are enough for Basket and TimeWarp to expire. What came out of the basket
        // has a life of its own and stays.
        Now = Now.AddSeconds(5);
        RunForAnswer(backend, "CleanupNonConsumedItems");
        Assert.Equal(["Chair", "Soup"], Read(backend).Inventory.Select(item => item.ItemId));
    }
}
