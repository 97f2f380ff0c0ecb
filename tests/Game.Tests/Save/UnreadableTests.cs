using System.Reflection;
using Engine;
using Newtonsoft.Json;

namespace Game.Tests.Save;

/// <summary>One broken text costs the player what lies under its key, and nothing else.</summary>
public sealed class UnreadableTests(UnreadableTests.WholeHousehold whole) : GameTest, IClassFixture<UnreadableTests.WholeHousehold>
{
    // Which title tables have been read so far depends on what the household does.
    private static readonly FieldInfo[] s_fields =
    [
        .. typeof(GameSave).GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(static field => field.Name != "titleTables"),
    ];

    // Any text is a name, an id or a plan.
    private static readonly string[] s_plain = ["GameSave", "UsersPlan", "player", "OfferwallLatestTransactionId"];

    public static TheoryData<string> Keys => [.. SavedHousehold.OfVersion(13).Keys.Except(s_plain)];

    [Theory]
    [MemberData(nameof(Keys))]
    public void An_unreadable_value_resets_only_its_own_key(string key)
    {
        Dictionary<string, string> save = SavedHousehold.OfVersion(13);
        save[key] = "{\"cut off";
        StartWith(save);
        Dictionary<string, string> broken = ReadState();
        Assert.Contains(Errors, error => error.Contains(key, StringComparison.Ordinal));

        // Persons who are gone need no rest from what they did.
        string follower = key == "villagers_000" ? "behaviourCooldowns" : "";
        string[] changed = [.. whole.State.Keys.Where(field => field != follower && whole.State[field] != broken[field])];
        Assert.True(changed.Length <= 1, string.Join(", ", changed));
    }

    /// <summary>All that the live save knows once both houses were shown.</summary>
    private Dictionary<string, string> ReadState()
    {
        foreach (GameScenes house in (GameScenes[])[GameScenes.GAME, GameScenes.HOUSE2])
        {
            EmptyHouse.Enter(house);
            Play(1);
            GameSave.LoadRoomSave();
            GameSave.LoadFurnitureSave();
            GameSave.LoadCollectibles();
        }

        GameSave save = World.Find<GameSave>()!;
        return s_fields.Where(field => field.Name is not ("loadedData" or "uuid"))
            .ToDictionary(field => field.Name, field => JsonConvert.SerializeObject(field.GetValue(save)));
    }

    public sealed class WholeHousehold
    {
        public WholeHousehold()
        {
            using var game = new UnreadableTests(this);
            game.StartWith(SavedHousehold.OfVersion(13));
            State = game.ReadState();
        }

        internal Dictionary<string, string> State { get; }
    }
}
