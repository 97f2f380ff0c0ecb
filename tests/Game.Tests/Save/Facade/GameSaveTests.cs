using System.Numerics;
using Backend;
using Newtonsoft.Json;

namespace Game.Tests.Save.Facade;

/// <summary>Rules of single values and small records.</summary>
public sealed class GameSaveTests : GameTest
{
    [Fact]
    public void Timers_of_the_resort_are_its_own()
    {
        Game.StartToMenu();
        EmptyHouse.Enter(GameScenes.HOUSE2);
        GameSave.MaidTimer = Time.UtcNow;
        EmptyHouse.Enter(GameScenes.GAME);
        Assert.Equal(default, GameSave.MaidTimer);
    }

    [Fact]
    public void Game_time_stands_still_while_the_household_is_paused()
    {
        Game.StartToMenu();
        DateTime now = GameSystem.GetGameDateTime();
        GameSave.UserPausedAt = GameSystem.GetRealServerDateTime();
        Time.Advance(7200);
        Assert.Equal(TimeSpan.FromHours(2), GameSave.HasPausedFor());
        GameSave.UserPauseTime += GameSave.HasPausedFor();
        Assert.Equal(now, GameSystem.GetGameDateTime());
        GameSave.UserPausedAt = Time.UtcNow.AddDays(1);
        Assert.Equal(TimeSpan.Zero, GameSave.HasPausedFor());
    }

    [Fact]
    public void Furniture_stands_where_it_was_placed_also_after_a_restart()
    {
        Game.StartToMenu();
        EmptyHouse.Enter(GameScenes.GAME);
        GameSave.LoadFurnitureSave();
        for (int chair = 0; chair < 26; chair++)
            GameSave.FurnitureSaveNew.AddObject(new NewCondensedItem("Chair", "Chair", "SE", new Vector3(chair, 2, 0)));
        GameSave.RemoveFurnitureFromMap("Chair", 3, 2, 0);
        GameSave.RemoveFurnitureFromMap("Chair", 3.001f, 2, 0);
        GameSave.SaveFurniture();
        Play(30);
        Game.Restart();

        EmptyHouse.Enter(GameScenes.GAME);
        GameSave.LoadFurnitureSave();
        Assert.Equal(25, GameSave.GetFurnitureIdsOnMap()!.Count);
        Assert.False(GameSave.FurnitureExistsOnMap("Chair", 3, 2, 0));
        Assert.True(GameSave.FurnitureExistsOnMap("Chair", 25, 2.000001f, 0));
    }

    [Fact]
    public void Pending_item_uses_are_not_handed_out_again()
    {
        Game.StartToMenu();
        GameSave.ServerInventory.Clear();
        GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = "Soup", ItemInstanceId = "a", RemainingUses = 2 });
        GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = "Soup", ItemInstanceId = "b", RemainingUses = 3 });
        GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = "Soup", ItemInstanceId = "b", RemainingUses = 1 });
        Assert.Equal(3, GameSave.GetServerInventoryItemCount("Soup"));

        List<string?> handedOut = [];
        for (int use = 0; use < 4; use++)
        {
            ServerInventoryItem? item = GameSave.GetServerInventoryItemExcludeConsuming("Soup");
            handedOut.Add(item?.ItemInstanceId);
            if (item is not null)
                GameSave.ConsumingInstance(item.ItemInstanceId, item.RemainingUses);
        }

        Assert.Equal(["a", "a", "b", null], handedOut);
        EventManager.Cloud.OnItemsConsumed([new ServerInventoryItem { ItemId = "Soup", ItemInstanceId = "b" }]);
        Assert.Equal(2, GameSave.GetServerInventoryItemCount("Soup"));
        Assert.Equal(["a"], GameSave.BeingConsumed().Keys);
    }

    [Fact]
    public void A_duration_sale_runs_once_and_ends_by_itself()
    {
        Game.StartToMenu();
        DataStorage.SalesInfo.Add(new SalesInfoDefinition(new CatalogItem
        {
            ItemId = "Spring",
            ItemClass = "Sales",
            CustomData = "{\"sku\":\"BedPineDouble\",\"length\":90,\"oneTime\":true}",
        }));
        GameSave.HandleSwrveDeepLink(",salestart,salestart^Spring,salestart^Unknown,");
        Assert.Single(GameSave.GetActiveSales());
        Time.Advance(90 * 60 - 0.5);
        GameSave.CheckForCompletedSaleTimers();
        Assert.False(GameSave.IsSaleActive("Spring"));
        Assert.Null(DataStorage.GetStoreItem("BedPineDouble"));
        GameSave.TriggerNewDurationSale("Spring");
        Assert.Empty(GameSave.GetActiveSales());
        Play(10);
        Assert.Contains("\"completed\":true", Stored().UserData["sales"]);
    }

    [Fact]
    public void To_do_lists_follow_each_other_until_all_are_done()
    {
        Game.StartToMenu();
        EventManager.Cloud.OnCustomTitleData(new()
        {
            ["TodoList"] = """
                [{"id":"Old","active":false,"todoList":[]},{"id":"Move","active":true,"todoList":[{"id":"Unpack","progressCap":3}]},
                 {"id":"Cook","active":true,"todoList":[{"id":"Soup","progressCap":1}]}]
                """,
        });
        Assert.Equal("Move", GameSave.CurrentTitleFlagTodoList().id);
        GameSave.TodoListCompleted!.Add("Move");
        Assert.Equal("Cook", GameSave.NextTodoListCurrent().id);
        GameSave.ResetTodoProgress();
        Assert.Equal(1, GameSave.TodoProgress!["Soup"].max);
        GameSave.TodoListCompleted.Add("Cook");
        Assert.True(GameSave.AllTodoListsCompleted());
        Assert.Equal("", GameSave.NextTodoListCurrent().id);
    }

    [Theory]
    [InlineData("{\"TodoList\":\"1\",\"PlanA:TodoList\":\"2\"}", 1)]
    [InlineData("{\"PlanA:TodoList\":\" 2 \"}", 2)]
    [InlineData("{\"TodoList\":\"12.5\"}", 9)]
    [InlineData("{}", 9)]
    public void A_plain_title_data_key_takes_precedence_over_that_of_the_plan(string titleData, int expected)
    {
        Game.StartToMenu();
        EventManager.Cloud.OnCustomTitleData(JsonConvert.DeserializeObject<Dictionary<string, string>>(titleData)!);
        Assert.Equal(expected, GameSave.TitleFlagInt("TodoList", 9));
    }

    [Fact]
    public void A_table_is_read_once_until_the_title_data_changes()
    {
        Game.StartToMenu();
        EventManager.Cloud.OnCustomTitleData(new() { ["MortalityData"] = """{}""", ["Roulette"] = "[]" });
        Assert.Same(GameSave.TitleFlagRoulette(), GameSave.TitleFlagRoulette());
        Assert.Empty(GameSave.TitleFlagRoulette());
        SimLoopInfo.MortalityData first = SimLoopInfo.GetMortalityData();
        Assert.Same(first, SimLoopInfo.GetMortalityData());

        GameSave.SetTitleFlag("Roulette", "[{}]");
        Assert.Single(GameSave.TitleFlagRoulette());
        Assert.NotSame(first, SimLoopInfo.GetMortalityData());
    }

    [Fact]
    public void Persons_are_saved_with_all_their_fields()
    {
        VillagerSave person = new() { name = "Ann Lee Park", likes = [VillagerLikes.ants], TypeOfWorker = "maid", TempWorker = true };
        string json = JsonConvert.SerializeObject(person);
        Assert.DoesNotContain("\"tempWorker\"", json);
        Assert.Equal(json, JsonConvert.SerializeObject(JsonConvert.DeserializeObject<VillagerSave>(json)));
        Assert.Equal(("Ann Lee", "Park"), (person.FirstName, person.LastName));
        person.name = " Ann ";
        Assert.Equal(("Ann", ""), (person.FirstName, person.LastName));

        VillagerSave read = JsonConvert.DeserializeObject<VillagerSave>("{}")!;
        Assert.Equal((90, true, VillagerGender.none), (read.health, read.exists, read.gender));
        var copy = new VillagerSave(person, fullCopy: true);
        copy.likes.Clear();
        copy.disease.symptoms[0] = true;
        Assert.NotEmpty(person.likes);
        Assert.False(person.disease.symptoms[0]);
    }
}
