using System.Text.RegularExpressions;
using Screens;

namespace Game.Tests.IslandEvents;

public sealed class EveryEventTests(EventHouse house) : IClassFixture<EventHouse>
{
    private static readonly Dictionary<string, string> s_kinds = new() { ["popup"] = "", ["mail"] = "EMAIL", ["call"] = "PHONE" };

    private static readonly Dictionary<string, string[]> s_groups = new()
    {
        ["all"] = ["Ann", "Tom", "Zoltan", "Lina", "Pim"],
        ["adult"] = ["Ann", "Tom"],
        ["older"] = ["Ann", "Tom", "Zoltan"],
        ["pupil"] = ["Zoltan", "Lina"],
        ["child"] = ["Zoltan", "Lina", "Pim"],
    };

    public static TheoryData<string> Ids => [.. ExpectedEffects.Rows.Select(row => row.Id)];

    private static string Page => ScreenManager.Instance.TopScreen switch
    {
        EventPopup popup => popup.Message,
        var letter => ((LetterScreen)letter!).Content,
    };

    [Fact]
    public void The_table_has_all_events_in_order_and_the_story_outweighs_the_rest()
    {
        house.Reset();
        Assert.Equal(135, IslandEventsManager.IslandEvents().Count);
        Assert.Equal(ExpectedEffects.Rows.Select(row => row.Id), IslandEventsManager.IslandEvents().Keys);
        Assert.Equal(Enumerable.Range(1, 135).Select(row => row is >= 2 and <= 16 ? 2000 : 1), IslandEventsManager.IslandEventWeights());
    }

    [Theory]
    [MemberData(nameof(Ids))]
    public void Each_answer_has_its_effect_and_no_other(string id)
    {
        ExpectedEffects.Row row = ExpectedEffects.Rows.Single(row => row.Id == id);
        foreach (int choice in new[] { 1, 0 })
        {
            Qualify(row);
            IslandEventDefinition ev = EventHouse.Show(id);
            string name = ev.villager!.FirstName;
            Assert.Equal(s_kinds[row.Kind], ev.eventType);
            Assert.Contains(name, s_groups.GetValueOrDefault(row.About, [row.About]));
            Assert.InRange(ev.reward, row.Least, row.Most);
            AssertPageShows("Desc", ev, name);

            List<string> changes = HouseholdChanges.Of(() => Answer(choice));

            AssertChanges([.. (choice == 0 ? row.A : row.B).SelectMany(pattern => Expand(pattern, ev))], changes);
            AssertPageShows(choice == 1 ? "ResultB" : ev.resultOption > 0 ? $"ResultA{ev.resultOption}" : "ResultA", ev, name);
            Assert.Empty(GameSave.IslandEventPending);
            Assert.Empty(house.House.Complaints);
        }
    }

    private static void Answer(int choice)
    {
        if (ScreenManager.Instance.TopScreen is EventPopup popup)
            popup.OptionSelected(choice);
        else if (choice == 0)
            ((LetterScreen)ScreenManager.Instance.TopScreen!).ChoiceA();
        else
            ((LetterScreen)ScreenManager.Instance.TopScreen!).ChoiceB();
    }

    private static void AssertPageShows(string suffix, IslandEventDefinition ev, string name)
    {
        string text = Utils.LocalizeGenderReplace(Utils.Localize($"eEvent{ev.id}{suffix}"), ev.villager!.Gender);
        Assert.EndsWith(text.Replace("[name]", name).Replace("[name2]", ev.villager2?.FirstName).Replace("[award]", $"{ev.reward}"), Page);
        Assert.DoesNotMatch(@"eEvent|[\[{]", Page);
    }

    private static IEnumerable<string> Expand(string pattern, IslandEventDefinition ev)
    {
        pattern = pattern
            .Replace("$", $"{ev.reward}")
            .Replace("OINTMENT", $"{DataStorage.GetStoreItem("Meds5")!.Cost}")
            .Replace("WINNINGS", $"CN{ev.reward - 20:+0;-0}")
            .Replace("PRIZE", ev.resultOption == 0 ? "gift=GoodGroceries[1-4]" : "")
            .Replace("it:", ev.villager!.FirstName + ":")
            .Replace("2nd:", ev.villager2?.FirstName + ":");
        if (pattern is "" or "CN+0")
            return [];
        string group = pattern.TrimStart('~').Split(':')[0];
        return s_groups.GetValueOrDefault(group, [group]).Select(name => pattern.Replace(group + ":", name + ":").Replace("+", @"\+"));
    }

    private static void AssertChanges(string[] patterns, List<string> changes)
    {
        string[] missing = [.. patterns.Where(pattern => pattern[0] != '~' && !changes.Exists(change => Fits(change, pattern)))];
        string[] surplus = [.. changes.Where(change => !patterns.Any(pattern => Fits(change, pattern)))];
        Assert.True(missing.Length + surplus.Length == 0, $"Missing: {string.Join(' ', missing)}. Surplus: {string.Join(' ', surplus)}.");

        static bool Fits(string change, string pattern) => Regex.IsMatch(change, $"^{pattern.TrimStart('~')}$");
    }

    private void Qualify(ExpectedEffects.Row row)
    {
        house.Reset();
        house.House.Complaints.Clear();
        // The whole story has happened, except this chapter and the end.
        IEnumerable<string> flags = ExpectedEffects.Rows.Where(other => other.Id != "GgTheDiscovery").SelectMany(other => other.A)
            .Append("flag=GgTheFootprintsEvent2").Except(row.A).Where(change => change.StartsWith("flag=", StringComparison.Ordinal));
        foreach (string flag in flags)
            GameSave.TriggerOnces.Add(flag["flag=".Length..]);
        if (row.Id.StartsWith("TheSecretAdmirer", StringComparison.Ordinal))
            EventHouse.People.Skip(1).ToList().ForEach(person => EventHouse.SetAge(person, 10));
        if (!row.Id.Contains("Diaper", StringComparison.Ordinal))
            return;
        GameSave.AddPendingKid(new VillagerSave("Baby", VillagerGender.female, 0) { skinTone = 0.5f });
        VillagerManager.Instance.FindCareGiver()!.SetCarryingBaby(1, destroy: false);
    }
}
