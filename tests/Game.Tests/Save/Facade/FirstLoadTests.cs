using System.Globalization;
using Backend;
using Engine;
using Newtonsoft.Json;

namespace Game.Tests.Save.Facade;

public sealed class FirstLoadTests : GameTest
{
    [Fact]
    public void The_loading_screen_names_each_step()
    {
        List<string> jobs = [];
        Game.Launch();
        PlayUntil(() =>
        {
            string job = ProgressTracking.GetCurrentJob().Split('\n')[0];
            if (job.Length > 0 && jobs.LastOrDefault() != job)
                jobs.Add(job);
            return GameSystem.ActiveGameControl?.GameScene == GameScenes.MENU;
        });
        string[] steps = ["Loading_ServerData", "Loading_GetTime", "Loading_GameData", "Loading_ItemData"];
        Assert.Equal(steps.Select(Utils.Localize), jobs[..4]);
        Assert.Equal("Pine bed", DataStorage.GetStoreItem("BedPineDouble")!.GetStoreItem().name);
        Assert.Equal(90, DataStorage.GetStoreItem("BedPineDouble")!.GetStoreItem().cost);
    }

    [Fact]
    public void A_new_account_gets_its_starting_goods_once_whenever_it_first_stops()
    {
        // Closed before the goods came: the next start is still the first.
        Game.Launch();
        PlayUntil(() => GameSave.isNew);
        for (int start = 0; start < 3; start++)
        {
            World.Close();
            Game.Restart();
            Play(start * 4);
        }

        Play(20);
        Game.Restart();
        Play(20);
        PlayerData stored = Stored();
        Assert.True(GameSave.isNew, "The family that gets the introduction is still to come.");
        Assert.Equal(300, stored.Currencies["FD"]);
        Assert.Equal(300, GameSave.GetCurrency("FD"));
        Assert.Equal("BedPineDouble", Assert.Single(stored.Inventory).ItemId);
        Assert.Single(GameSave.ServerInventory);
        Assert.Equal("13", stored.UserData["saveVersion"]);
    }

    [Fact]
    public void The_real_tables_serve_a_new_family_without_a_complaint()
    {
        HeadlessGame.UseContent(HeadlessGame.ContentFolder);
        Game.StartToMenu();
        Play(10);
        Assert.Empty(Errors);
        Assert.Equal(17, GameSave.ServerInventory.Count);
        Assert.True(DataStorage.StoresMapping["Furniture"].Count > 100);
        Assert.NotEmpty(GameSave.AchievementProgress!);
        Assert.NotEqual("", GameSave.CurrentTitleFlagTodoList().id);
        Assert.NotNull(GameSave.FirstEvent());
    }

    [Fact]
    public void A_household_is_read_and_nothing_unchanged_is_written_back()
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        StartWith(save);
        Assert.False(GameSave.IsNewVillage);
        Assert.Single(GameSave.Pets);
        Assert.Equal(TimeSpan.FromHours(30), GameSave.UserPauseTime);
        Assert.Equal(3, GameSave.GetItemCount("Shell"));
        Assert.Equal(1, GameSave.GetGatchaPoolLevel("DigHole", "Shell"));
        Assert.Equal(0.1f, GameSave.GetMoney().interestRate);

        List<string> written = [];
        EventManager.Save.SaveGameRequest += (data, _) => written.AddRange(data.Keys);
        Play(60);
        Assert.Empty(
            written.Intersect(
            [
                "villagers_000", "families_000", "pets_000", "furnOnMap_000", "money", "sales", "inventory_000", "triggerOnces_000",
            ]));
    }

    [Fact]
    public void Interest_is_paid_in_whole_coins_only()
    {
        StartWith(SavedHousehold.OfVersion(13));
        SaveController.SetCurrency(Currency.Coins, 105);
        Money bank = GameSave.GetMoney();
        bank.interestRate = 0.08f;
        Assert.Equal(8.4, bank.GetNextInterestPayment(), tolerance: 0.001);
        Assert.Equal(8, bank.InterestFor(days: 1));
    }

    [Fact]
    public void A_household_without_its_dates_is_no_new_one()
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        save.Remove("villageStarted");
        save.Remove("villagerLastSave");
        StartWith(save);
        Assert.Single(GameSave.Pets);
    }

    [Fact]
    public void Cooldowns_are_kept_for_persons_and_pets_who_are_still_there()
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        string person = "0", pet = "3", stranger = "99";
        string[] all = [person, pet, stranger];
        Dictionary<string, DateTime> cooldowns = new() { ["Nap"] = Time.UtcNow.AddHours(1) };
        save["behaviourCooldowns"] = JsonConvert.SerializeObject(all.ToDictionary(id => id, _ => cooldowns));
        StartWith(save);
        Assert.Equal([person, pet], all.Where(id => GameSave.IsBehaviourOnCooldown(id, "Nap")));
    }

    [Fact]
    public void Only_the_last_of_duplicate_death_events_is_kept()
    {
        LifeEventSave Death(int person, string name) =>
            new() { lifeEvent = ELifeEventId.eLifeEvent_Death, villagerUniqueID = person, targetName1 = name };
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        save["lifeEvents"] = JsonConvert.SerializeObject(new LifeEventQueue
        {
            eventQueue = [Death(7, "first"), Death(8, "Max"), Death(7, "second"), Death(7, "third")],
        });
        StartWith(save);
        Assert.Equal(["Max", "third"], GameSave.LifeEvents.eventQueue.Select(death => death.targetName1));
    }

    [Theory]
    [InlineData(20, 2)]
    [InlineData(30, 3)]
    public void A_day_counts_once_it_is_over(int hours, int days)
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        save["analyticInfo"] = JsonConvert.SerializeObject(new { daysActive = 2, lastDayPlayed = Time.UtcNow.AddHours(-hours) });
        StartWith(save);
        Assert.Equal(days, GameSave.DaysActive);
    }

    [Theory]
    [InlineData(22.5, true, false)]
    [InlineData(23.5, true, true)]
    [InlineData(23.5, false, false)]
    public void A_family_that_has_written_before_speaks_of_an_absence(double hours, bool hasWritten, bool isMissed)
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        save.Remove("dailyEmail");
        if (hasWritten)
            save["dailyEmail"] = "{}";
        save["analyticInfo"] = JsonConvert.SerializeObject(new { lastTimePlayed = Time.UtcNow.AddHours(-hours) });
        StartWith(save);
        Assert.Equal(isMissed, GameSave.DailyEmail.commentOnTimeSinceLastPlay);
    }

    [Theory]
    [InlineData("2020-12-01", "2021-01-10", true, "2026-06-01", false)]
    [InlineData("2020-12-01", "2021-01-10", true, "2026-12-24", true)]
    [InlineData("2020-12-01", "2021-01-10", true, "2027-01-05", true)]
    [InlineData("2020-12-01", "2021-01-10", false, "2026-12-24", false)]
    [InlineData("2026-05-30", "2026-06-02", false, "2026-06-01", true)]
    public void Yearly_sales_run_in_their_season(string start, string end, bool isYearly, string today, bool isOpen)
    {
        Time.Advance((DateTime.Parse(today, CultureInfo.InvariantCulture).AddHours(12) - Time.UtcNow).TotalSeconds);
        Game.StartToMenu();
        DataStorage.SalesInfo.Add(
            new SalesInfoDefinition(new CatalogItem { ItemId = "Snow", ItemClass = "Sales", CustomData = "{\"sku\":\"BedPineDouble\"}" }));
        EventManager.Cloud.OnCustomTitleData(new()
        {
            ["SaleData"] =
                $"[{{\"item\":\"Snow\",\"startDate\":\"{start}\",\"endDate\":\"{end}\",\"recurring\":{(isYearly ? "true" : "false")}}}]",
        });
        EventManager.Load.OnPlanSelected();
        Assert.Equal(isOpen, GameSave.IsSaleActive("Snow"));
        Assert.Equal(isOpen, GameSave.GetActiveSales().Count == 1);
    }
}
