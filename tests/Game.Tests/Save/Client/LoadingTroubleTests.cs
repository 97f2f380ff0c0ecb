/*
 * Disturbs the loading of a household: by quitting halfway, by throwing from an event, by writing
 * too early and by damaging the stored text. The faults are put in place before the launch or
 * restart that meets them, either in the files or as handlers on static events. Those handlers are
 * removed again by the test itself. Each test then checks which alert appears and which data
 * survives.
 */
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
        // The preference goes back to 0 while the new game is still loading, so quitting right
        // after it hits the loading and not the menu.
        PlayUntil(() => Preferences.GetInt("wasForced") == 0, seconds: 30);
        Game.Quit();

        Game.StartToMenu();
        Assert.True(GameSave.isNew);
        Assert.False(AlertPop.IsShowing("bad upgrade"));
    }

    [Fact]
    public void A_null_in_the_preferences_is_ignored()
    {
        File.WriteAllText(Path.Combine(DataFolders.Config, "preferences.json"), """{"storedID": null}""");
        // The file is changed behind the back of the preferences, which have to read it again to
        // see the null.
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
        bool isTold = Game.HappensWithin(10, () => AlertPop.IsShowing("timeout"));
        EventManager.Cloud.GameServerLoggedIn -= Throw;
        Assert.True(isTold);
    }

    [Fact]
    public void What_is_written_before_the_household_is_loaded_does_not_replace_it()
    {
        // Runs at the login, when the household's own settings are not there yet, so it would
        // write others in their place.
        static void WriteEarly(string player) => GameSave.SaveSettings();
        EventManager.Cloud.GameServerLoggedIn += WriteEarly;
        StartWith(SavedHousehold.OfVersion(13));
        EventManager.Cloud.GameServerLoggedIn -= WriteEarly;
        Assert.Contains(Errors, error => error.Contains("settings was written before", StringComparison.Ordinal));
        Play(40);
        // The household of version 13 has this switched on. It has to be on in memory and, after
        // the automatic upload, in the stored text too.
        Assert.True(GameSave.Settings!.reverseDayNight);
        Assert.Contains("\"reverseDayNight\":true", Stored().UserData["settings"]);
    }

    [Fact]
    public void A_household_that_cannot_be_loaded_gives_way_to_its_last_sound_copy()
    {
        StartWith(SavedHousehold.OfVersion(13));
        Play(1);
        // Marks the sound state: finding 9 at the end proves that the copy was taken from here and
        // not from an older state.
        GameSave.SockPileCount = 9;
        Game.Quit();

        // Nothing reads a household that is this broken, nor the copy that each login makes.
        static void Throw(Dictionary<string, SaveValue> save)
        {
            // Looks for the key that is stored below, so the same handler lets the older copy
            // through.
            if (save.ContainsKey("broken"))
                throw new InvalidOperationException("A bug");
        }

        GameSave.UserDataDownloaded += Throw;
        Store(new() { ["broken"] = "1" });
        Game.Launch();
        PlayUntil(() => AlertPop.IsShowing("storage"), 30);
        // Button 1 accepts the copy; the game waits in the alert until then.
        AlertPop.Instance!.ButtonTap(1);
        PlayUntil(() => HeadlessGame.IsInMenu, 60);
        GameSave.UserDataDownloaded -= Throw;
        Assert.Equal((3, 9), (GameSave.Villagers.Count, GameSave.SockPileCount));
    }

    /// <summary>
    /// The last array holds the ids that have to be left. Damage within one person, or a stray 7
    /// between two, costs no person. Text broken off at the third person can be read only up to
    /// there, which leaves 0 and 1.
    /// </summary>
    [Theory]
    [InlineData("\"name\":\"Tom Park\"", "\"name\":\"Tom Park\",\"poo\":{\"now\":[1]}", new[] { 0, 1, 2 })] // one field
    [InlineData("\"id\":1,", "\"id\":\"one\",", new[] { 0, 1, 2 })] // one id
    [InlineData("{\"listIndex\":1,", "7,{\"listIndex\":1,", new[] { 0, 1, 2 })] // no person at all
    [InlineData("{\"listIndex\":2,", "{\"listInd", new[] { 0, 1 })] // the text itself
    public void An_unreadable_member_costs_only_itself_and_its_text_is_kept(string sound, string broken, int[] left)
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        // Parsed before the damage is done, to have the sound ages for comparison. Persons are
        // looked up by id, which works because id and position agree in this save.
        var persons = JToken.Parse(save["villagers_000"]);
        save["villagers_000"] = save["villagers_000"].Replace(sound, broken, StringComparison.Ordinal);
        StartWith(save);

        Assert.Equal(left, GameSave.Villagers.Select(person => person.id));
        Assert.All(GameSave.Villagers, person => Assert.Equal((int)persons[person.id]!["age"]!, person.age));
        string kept = Assert.Single(Directory.GetFiles(Path.Combine(BackendConnection.PlayerFolder, "damaged")));
        // Compares just the end, so the file may have something in front of the damaged text.
        Assert.EndsWith(save["villagers_000"], File.ReadAllText(kept));
    }
}
