/*
 * Checks that the client's balance and the backend's stay in step while earning, spending,
 * purchases, delays and failures overlap. CurrencyValue is first tried alone with single numbers.
 * The larger tests then play random steps with a fixed seed, so a failure can be repeated, and
 * compare GameSave with Stored at the end. The last test covers the limits of a balance.
 */
using Backend;

namespace Game.Tests.Save.Controller;

public sealed class CurrencyTests : GameTest
{
    /// <summary>
    /// The expected balance is the reported one plus whatever the backend has not seen. In the
    /// first case the report equals the 90 sent, so just the later -5 is added: 85. In the last
    /// case the 30 sent are not in the reported 80 yet, so they are added: 110.
    /// </summary>
    [Theory]
    [InlineData(100, 90, 85, 90, 85)] // spent on while the upload was under way
    [InlineData(100, 100, 100, 70, 70)] // a purchase at the backend
    [InlineData(100, 100, 130, 130, 160)] // a gift as large as what was earned meanwhile
    [InlineData(100, 130, 130, 80, 110)] // a purchase before the upload arrives
    public void Unsynced_balance_changes_are_kept(int server, int sent, int client, int reported, int expected)
    {
        var currency = new CurrencyValue("CN", server) { Local = sent };
        // PreSave notes the current balance as sent. Equal numbers stand for no upload under way,
        // so it is left out then.
        if (sent != server)
            currency.PreSave();
        currency.Local = client;
        currency.Server = reported;
        Assert.Equal(expected, currency.Local);
    }

    [Fact]
    public void Coins_end_up_alike_on_both_sides_however_earning_buying_and_uploads_overlap()
    {
        Game.StartToMenu();
        Play(10);
        var random = new Random(3);
        long expected = GameSave.GetCurrency("CN");
        int bought = Stored().Inventory.Count;
        for (int step = 0; step < 300; step++)
        {
            int amount = random.Next(1, 200);
            switch (random.Next(5))
            {
                case 0:
                    GameSave.GainCurrency("CN", amount, "test");
                    expected += amount;
                    break;
                // A step that cannot be paid for matches no case and only lets time pass, so
                // expected stays right.
                case 1 when GameSave.GetCurrency("CN") >= amount:
                    GameSave.UseCurrency("CN", amount, "test");
                    expected -= amount;
                    break;
                case 2 when GameSave.GetCurrency("CN") >= 100:
                    EventManager.Cloud.OnPurchaseItem(DataStorage.GetStoreItem("BedPineDouble")!.GetStoreItem());
                    // The bed costs 90, so the check for 100 coins above is enough.
                    expected -= 90;
                    bought++;
                    break;
                case 3:
                    // Holds back one kind of request by 0 to 7 seconds while a step lasts under 3,
                    // so later steps happen before the answer.
                    Game.Backend.Faults.DelayNext(
                        random.Next(2) == 0 ? RequestKind.Script : RequestKind.WriteUserData,
                        Time.UtcNow.AddSeconds(random.Next(8)));
                    break;
            }

            Play(random.NextDouble() * 3);
        }

        // Gives delayed requests and the last uploads time to finish before both sides are
        // compared.
        Play(60);
        PlayerData stored = Stored();
        Assert.Equal(expected, GameSave.GetCurrency("CN"));
        Assert.Equal(expected, stored.Currencies["CN"]);
        Assert.Equal(bought, stored.Inventory.Count);
        Assert.Equal(bought, GameSave.ServerInventory.Count);
    }

    [Fact]
    public void After_a_failure_client_and_backend_agree_on_an_earlier_balance()
    {
        Game.StartToMenu();
        var random = new Random(4);
        for (int run = 0; run < 12; run++)
        {
            // Collects each balance of this run. Falling back to an earlier one is allowed after a
            // failure, but a mixture that never existed is not.
            HashSet<int> balances = [GameSave.GetCurrency("CN")];
            Game.Backend.Faults.FailNext(
                run % 2 == 0 ? RequestKind.Script : RequestKind.WriteUserData,
                BackendErrorCode.ServiceUnavailable);
            // Twenty steps of two seconds go past the half minute of the automatic upload, so the
            // fault is met in either kind of run.
            for (int step = 0; step < 20 && !AlertPop.IsShowing("timeout"); step++)
            {
                GameSave.GainCurrency("CN", random.Next(1, 50), "test");
                GameSave.SockPileCount++;
                balances.Add(GameSave.GetCurrency("CN"));
                Play(2);
            }

            Assert.True(AlertPop.IsShowing("timeout"));
            Game.Restart();
            Assert.Contains(GameSave.GetCurrency("CN"), balances);
            Assert.Equal(GameSave.GetCurrency("CN"), Stored().Currencies["CN"]);
        }

        // Without this the test would also pass if each failure lost all coins.
        Assert.True(GameSave.GetCurrency("CN") > 0);
    }

    /// <summary>
    /// Coins stop at two billion: 1,999,999,990 + 50 would be 40 over. The last case has an amount
    /// whose opposite does not fit into an int.
    /// </summary>
    [Theory]
    [InlineData(1_999_999_990, 50, 2_000_000_000)]
    [InlineData(30, -50, 0)]
    [InlineData(0, int.MinValue, 0)]
    public void A_balance_stays_within_its_bounds(int balance, int amount, int expected)
    {
        Game.StartToMenu();
        GameSave.SetCurrency("CN", balance);
        SaveController.AddCurrency("CN", amount);
        Assert.Equal(expected, GameSave.GetCurrency("CN"));
        // This currency may go up to the largest int. Adding 10 to 5 below it would turn negative
        // in plain int arithmetic.
        GameSave.SetCurrency("FD", int.MaxValue - 5);
        SaveController.AddCurrency("FD", 10);
        Assert.Equal(int.MaxValue, GameSave.GetCurrency("FD"));
    }
}
