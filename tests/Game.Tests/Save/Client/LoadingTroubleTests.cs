using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Save.Client;

public sealed class LoadingTroubleTests : GameTest
{
    [Fact]
    public void Closing_during_the_loading_after_starting_all_over_leaves_a_new_game()
    {
        StartWith(SavedHousehold.OfVersion(13));
        GameSystem.ResetProfile(forced: true);
        Assert.True(PlayUntil(() => Preferences.GetInt("wasForced") == 0, seconds: 30));
        Game.Quit();

        Game.StartToMenu();
        Assert.True(GameSave.isNew);
        Assert.False(AlertPop.IsShowing("bad upgrade"));
    }

    [Fact]
    public void A_null_in_the_preferences_is_ignored()
    {
        File.WriteAllText(Path.Combine(DataFolders.Config, "preferences.json"), """{"storedID": null}""");
        Preferences.Reload();
        Game.StartToMenu();
        Assert.Equal(BaseClientPlugin.UUID, Preferences.GetText("storedID"));
    }

    [Fact]
    public void An_exception_in_a_step_of_loading_ends_in_the_alert_that_restarts()
    {
        static void Throw(string player) => throw new InvalidOperationException("A bug");
        EventManager.Cloud.GameServerLoggedIn += Throw;
        Game.Launch();
        bool isTold = PlayUntil(() => AlertPop.IsShowing("timeout"));
        EventManager.Cloud.GameServerLoggedIn -= Throw;
        Assert.True(isTold);
    }

    [Theory]
    [InlineData("\"name\":\"Tom Park\"", "\"name\":\"Tom Park\",\"poo\":{\"now\":[1]}", new[] { 0, 1, 2 })] // one field
    [InlineData("\"id\":1,", "\"id\":\"one\",", new[] { 0, 2 })] // one person
    [InlineData("{\"listIndex\":1,", "7,{\"listIndex\":1,", new[] { 0, 1, 2 })] // no person at all
    [InlineData("{\"listIndex\":2,", "{\"listInd", new[] { 0, 1 })] // the text itself
    public void An_unreadable_member_costs_only_itself_and_its_text_is_kept(string sound, string broken, int[] left)
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        var persons = JToken.Parse(save["villagers_000"]);
        save["villagers_000"] = save["villagers_000"].Replace(sound, broken, StringComparison.Ordinal);
        StartWith(save);

        Assert.Equal(left, GameSave.Villagers.Select(person => person.id));
        Assert.All(GameSave.Villagers, person => Assert.Equal((int)persons[person.id]!["age"]!, person.age));
        string kept = Assert.Single(Directory.GetFiles(Path.Combine(BackendConnection.PlayerFolder, "damaged")));
        Assert.EndsWith(save["villagers_000"], File.ReadAllText(kept));
    }
}
