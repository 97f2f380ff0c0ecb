using System.Text.RegularExpressions;
using Engine;
using Game.Tests.Architecture;
using Game.Tests.Plans;

namespace Game.Tests.DesignData;

/// <summary>A player never reads a text key: whatever the game asks for has words.</summary>
public sealed partial class TextKeysTests()
    : LivingHouse(1, new DateTime(2026, 5, 4, 9, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30))
{
    /// <summary>A call that takes a key, and what it is given.</summary>
    [GeneratedRegex("""\b(?:Localize|TryLocalize|LocalizeRandom|Think|Remark|SetCurrentThought)\("(?<key>[^" \\]+)"[,)]""")]
    private static partial Regex Asked { get; }

    [Fact]
    public void Every_key_in_the_code_has_a_text()
    {
        string[] without =
        [
            .. from file in SourceCode.GameFiles
               from Match call in Asked.Matches(File.ReadAllText(file))
               let key = call.Groups["key"].Value
               where !Utils.CanLocalize(key) && Utils.LocalizeRandom(key).Length == 0
               select $"{Path.GetFileName(file)}: {key}",
        ];
        Assert.Empty(without);
    }

    [Theory]
    [InlineData("home")]
    [InlineData("resort")]
    public void Everything_in_the_house_has_a_name(string house)
    {
        if (house == "resort")
        {
            GameControlAccess.GoToHouse2();
            LiveUntil(static () => GameController.IsSecondHouse() && !HeadlessGame.IsBetweenScenes, seconds: 60);
        }

        Villager person = People[0];
        string[] nameless =
        [
            .. from thing in World.FindAll<InteractiveObject>()
               where thing is not AbstractVillager && thing.IsPOI()
               let thought = thing.ObserveString(person)
               where !Utils.CanLocalize(thought)
                   || (Utils.Localize(thought).Contains("[target]") && DataStorage.GetNameForID(thing.Identifier) == thing.Identifier)
               select $"{thing.GetType().Name} {thing.Identifier}: {thought}",
        ];
        Assert.Empty(nameless);
    }
}
