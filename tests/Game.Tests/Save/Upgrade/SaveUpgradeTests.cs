/*
 * Starts the game on saves of older layouts and checks that the same family comes out of each one,
 * that the save is then stored in layout 13, and that a save the game can't take stays as it was.
 * Each test puts a household into the backend, lets the game play for a while and then looks at
 * two places: CheckFamily reads the live GameSave, and Stored fetches what the backend holds. Play
 * has to come before Stored, because the test gives the game that time to write the upgraded save.
 */
using System.Numerics;

namespace Game.Tests.Save.Upgrade;

/// <summary>One family, stored as each older version of the game did it.</summary>
public sealed class SaveUpgradeTests : GameTest
{
    /// <summary>
    /// An upgraded save must have none of these keys left.
    /// </summary>
    private static readonly string[] s_oldKeys =
        ["launchDate", "sessions", "daysActiveLifetime", "numAdsViewed", "TutorialProgress", "furnOnMap_002"];

    public static TheoryData<int> Versions => [6, 7, 8, 9, 10, 11, 12];

    [Theory]
    [MemberData(nameof(Versions))]
    public void Older_saves_are_upgraded_without_loss_and_saved_again(int version)
    {
        StartWith(SavedHousehold.OfVersion(version));
        CheckFamily();
        // Saves of layouts 6 to 11 bring up this alert. Layout 12 doesn't, though it too ends up
        // as 13.
        Assert.Equal(version < 12, AlertPop.IsShowing("VersionError"));

        Play(60);
        Dictionary<string, string> stored = Stored().UserData;
        Assert.Equal("13", stored["saveVersion"]);
        Assert.Empty(s_oldKeys.Intersect(stored.Keys));
        // The first check could pass on what is merely in memory. After the restart the family has
        // to come out of the stored save.
        Game.Restart();
        CheckFamily();
    }

    [Fact]
    public void An_upgrade_that_was_cut_short_begins_again_without_loss()
    {
        List<Dictionary<string, string>> halfway = [];
        StartWith(SavedHousehold.OfVersion(6));
        // One snapshot a second catches the backend between two steps of the upgrade, if it ever
        // holds such a state. "13" must be among them, or the upgrade didn't finish within the 30
        // seconds.
        for (int second = 0; second < 30; second++)
        {
            Play(1);
            halfway.Add(Stored().UserData);
        }

        string[] versions = [.. halfway.Select(save => save["saveVersion"])];
        Assert.Contains("13", versions);
        // Snapshots with the same values are tried once, which spares a game start for each second
        // in which nothing was stored.
        foreach (Dictionary<string, string> save in halfway.DistinctBy(save => string.Join('\n', save.Values)))
        {
            using var game = new SaveUpgradeTests();
            game.StartWith(save);
            game.CheckFamily();
        }
    }

    /// <summary>
    /// 14 is one above the current layout, 5 is one below the oldest that can be upgraded, and null
    /// stands for a save without the key.
    /// </summary>
    [Theory]
    [InlineData("14", "VersionError")]
    [InlineData("5", "bad upgrade")]
    [InlineData(null, "bad upgrade")]
    public void A_save_that_cannot_be_read_is_left_alone_until_the_player_decides(string? version, string alert)
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(12);
        if (version is null)
            save.Remove("saveVersion");
        else
            save["saveVersion"] = version;
        Store(save);
        Game.Launch();
        PlayUntil(() => AlertPop.IsShowing(alert));
        Play(60);
        Assert.Equal(GameScenes.LOADING, GameSystem.ActiveGameControl!.GameScene);
        // The whole dictionary is compared, so a key that was added, changed or removed during the
        // minute fails the test.
        Assert.Equal(save, Stored().UserData);
    }

    private void CheckFamily()
    {
        EmptyHouse.Enter(GameScenes.GAME);
        Play(1);
        // The order counts in the comparisons below: villagers come first, then pending kids.
        VillagerSave[] persons = [.. GameSave.Villagers, .. GameSave.PendingKids];
        Assert.Equal(["Ann Park", "Tom Park", "Baby Park"], persons.Select(person => person.name));
        Assert.Equal([11, 24, 1], persons.Select(person => person.headSkinId));
        Assert.DoesNotContain(persons, person => person.bodySkinId == 32);
        FamilyRecord family = Assert.Single(GameSave.FamilyRecords);
        Assert.Equal((11, 24), (family.parent1!.headSkin, family.parent2!.headSkin));
        // The baby is one of the three persons above, yet the family record lists no child.
        Assert.Empty(family.children);

        GameSave.LoadFurnitureSave();
        Assert.Equal([("BedPineDouble", new Vector3(100, 200, 0)), ("LampClamp", new Vector3(320, 240, 0))],
            GameSave.FurnitureSaveNew.Select(piece => (piece.ObjId, piece.Location)));
        Assert.Equal((1, 1, 3), (GameSave.ResetCount, GameSave.PauseCount, GameSave.NumAdsViewedLifetime));
        Assert.Equal(new DateTime(2026, 5, 29, 8, 0, 0, DateTimeKind.Utc), GameSave.FirstLaunchDate);
        Assert.True(GameSave.HasTriggeredOnce("VillageCreated"));
        Assert.Equal("[\"Welcome\"]", GameSave.GetNewestStringFromSave("completedTutorials"));
        Assert.Equal("Kim", GameSave.Player);
    }
}
